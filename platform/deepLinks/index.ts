import { createEvents } from '../bench/hub'
import { outside } from '../bench/outside'
import type { DeepLinks, LinkDelivery } from './contract'
import { linkParams } from './linkParams'

export type { DeepLinks, LinkDelivery, LinkParams } from './contract'

/** The page opens as a tapped link would open the app: /?link=pelto://..., or /pelto/... itself. */
function linkInAddress(): string | null {
  const { href, pathname, search } = globalThis.location
  return pathname.startsWith('/pelto/') ? href : new URLSearchParams(search).get('link')
}

const deliveries = createEvents<LinkDelivery>()
let latest = linkInAddress()

outside.link.on(link => {
  latest = link
  deliveries.emit({ params: linkParams(link) })
})

export const deepLinks: DeepLinks = {
  subscribe(listener) {
    listener({ params: linkParams(latest) })
    return deliveries.on(listener)
  },
  latestParams: async () => linkParams(latest),
}
