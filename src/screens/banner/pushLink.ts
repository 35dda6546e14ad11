import type { InAppMessageData } from '@qv/platform/inAppMessages/contract'
import type { PushEvent } from '@qv/platform/push/contract'
import { DeepLinkKeys } from '@qv/services/navigation/deepLinks'

/** Where a tap on a push of the phone leads */
export const linkOfPush = ({ pushPayload: { extras } }: PushEvent) =>
  extras.ins_dl_url_scheme ?? extras.url ?? extras.deep_link

/** Where one leads that the app shows itself */
const placesInBanner = (extras: PushEvent['pushPayload']['extras']) =>
  extras.source === 'Insider'
    ? [extras.ins_dl_url_scheme]
    : [extras['com.urbanairship.actions'], extras['^d'], extras.url, extras.deep_link]

export const linkOfMessage = (event: InAppMessageData) =>
  event.data?.ins_dl_url_scheme ?? event.ins_dl_url_scheme

/** Up to the next slash, quote or blank: the link may stand inside a longer text. */
const inText = /:\/\/(\w+)(?:\/([^/\s"']+))?/

/**
 * The link of a push as key and identifier ("product/01001234"), if it leads anywhere. It is found in
 * all fields that are followed from the phone's own list of notifications.
 */
export function pushLink(event: PushEvent | undefined): string | undefined {
  const extras = event?.pushPayload.extras
  if (!extras) return undefined
  const text =
    placesInBanner(extras).find(place => typeof place === 'string' && place.includes('://')) ?? ''
  const [, word = '', identifier] = inText.exec(text) ?? []
  const key = Object.values(DeepLinkKeys).find(known => known.toLowerCase() === word.toLowerCase())
  // Where any other link of the app leads
  if (!key) return text.includes('pelto://') ? 'home' : undefined
  return identifier ? `${key}/${identifier}` : key
}
