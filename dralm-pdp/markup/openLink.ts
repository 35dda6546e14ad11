import { openAddress } from '@qv/platform/openAddress'
import { describeError } from '@qv/services/logging/describeError'
import { Logger } from '@qv/services/logging/Logger'

/** Others could run a script in the app's own page, or open files. */
const followed = ['http:', 'https:', 'mailto:', 'tel:', 'sms:']

const isFollowed = (address: string) => {
  try {
    // The address of a page may leave out its site.
    return followed.includes(new URL(address, 'https://site').protocol)
  } catch {
    return false
  }
}

/** Opens a link of a product's texts outside the app. What does not open changes nothing here. */
export function openLink(address: string) {
  if (!isFollowed(address)) return
  openAddress(address).catch((error: unknown) =>
    Logger.warn('A link of a product was not opened', { error: describeError(error) }),
  )
}
