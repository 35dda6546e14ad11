import { outside } from '../bench/outside'
import { createDeepLinks } from './createDeepLinks'

export type { DeepLinks, LinkDelivery, LinkParams } from './contract'

/** The page opens as a tapped link would open the app: /?link=pelto://..., or /pelto/... itself. */
function linkInAddress(): string | null {
  const { href, pathname, search } = globalThis.location
  return pathname.startsWith('/pelto/') ? href : new URLSearchParams(search).get('link')
}

const { deepLinks, deliver } = createDeepLinks(linkInAddress())
outside.link.on(deliver)

export { deepLinks }
