import { describeError } from '@pelto/logging/describeError'
import { Logger } from '@pelto/logging/Logger'
import { openAddress } from '@qv/platform/openAddress'

/** Opens an address of the content in the phone's browser. */
export function openOutside(address: string) {
  openAddress(address).catch((error: unknown) =>
    Logger.warn('A page was not opened in the browser', { error: describeError(error) }),
  )
}
