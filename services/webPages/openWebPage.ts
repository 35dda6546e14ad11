import { openAddress } from '@qv/platform/openAddress'
import { describeError } from '../logging/describeError'
import { Logger } from '../logging/Logger'
import { tellNoSuchPage } from '../navigation/useOpenRoute'

/**
 * Opens a page in the phone's browser. Where that fails, the person sees that nothing opened.
 * The content may have left the address out.
 */
export function openWebPage(address: string | null | undefined) {
  if (!address) return tellNoSuchPage(undefined)
  openAddress(address).catch((error: unknown) =>
    Logger.warn('A page was not opened in the browser', { error: describeError(error) }),
  )
}
