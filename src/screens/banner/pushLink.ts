import type { PushEvent } from '@qv/platform/push/contract'
import { DeepLinkKeys } from '@qv/services/navigation/deepLinks'

/** Up to the next slash, quote or blank: the link may stand inside a longer text. */
const inText = /:\/\/(\w+)(?:\/([^/\s"']+))?/

/** The link of a push as key and identifier ("product/01001234"), if it leads anywhere. */
export function pushLink(event: PushEvent | undefined): string | undefined {
  const extras = event?.pushPayload.extras
  if (!extras) return undefined
  const places =
    extras.source === 'Insider'
      ? [extras.ins_dl_url_scheme]
      : [extras['com.urbanairship.actions'], extras['^d']]
  const text = places.find(place => typeof place === 'string')
  const [, word = '', identifier] = inText.exec(text ?? '') ?? []
  const key = Object.values(DeepLinkKeys).find(known => known.toLowerCase() === word.toLowerCase())
  if (!key) return undefined
  return identifier ? `${key}/${identifier}` : key
}
