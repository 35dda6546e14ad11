import { createEvents, extendBench } from '../bench/hub'
import type { DeepLinks, LinkDelivery, LinkParams } from './contract'
import { linkParams } from './linkParams'

export type { DeepLinks, LinkDelivery, LinkParams } from './contract'

const deliveries = createEvents<LinkDelivery>()
const key = 'bench:link'

// A link given in the page's address (?link=pelto://...) starts the app as a tapped one would.
const opened = new URLSearchParams(globalThis.location?.search).get('link')
if (opened) sessionStorage.setItem(key, opened)

const latest = (): LinkParams => {
  const link = sessionStorage.getItem(key)
  return link ? linkParams(link) : {}
}

extendBench({
  link(link: string) {
    sessionStorage.setItem(key, link)
    deliveries.emit({ params: latest() })
  },
})

export const deepLinks: DeepLinks = {
  subscribe(listener) {
    listener({ params: latest() })
    return deliveries.on(listener)
  },
  latestParams: async () => latest(),
}
