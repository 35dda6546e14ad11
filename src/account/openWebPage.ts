import { describeError } from '@pelto/logging/describeError'
import { Logger } from '@pelto/logging/Logger'
import { openAddress } from '@qv/platform/openAddress'

/** Opens a page in the phone's browser. */
export const openWebPage = (address: string) =>
  openAddress(address).catch((error: unknown) =>
    Logger.warn('A page was not opened in the browser', { error: describeError(error) }),
  )
