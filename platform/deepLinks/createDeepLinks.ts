import { createEvents } from '../createEvents'
import type { DeepLinks, LinkDelivery, LinkParams } from './contract'

/** The parameters that the link service reads out of a link. */
function linkParams(link: string | null): LinkParams {
  if (!link) return {}
  const query = link.includes('?') ? link.slice(link.indexOf('?') + 1) : ''
  return { ...Object.fromEntries(new URLSearchParams(query)), '~referring_link': link }
}

/** `first` is the link that started the app, if one did; `deliver` takes each later one. */
export function createDeepLinks(first: string | null) {
  const deliveries = createEvents<LinkDelivery>()
  let latest = first
  let isHeard = false

  const deepLinks: DeepLinks = {
    subscribe(listener) {
      const hear = (delivery: LinkDelivery) => {
        isHeard = true
        listener(delivery)
      }
      if (!isHeard) hear({ params: linkParams(latest) })
      return deliveries.on(hear)
    },
    latestParams: async () => linkParams(latest),
  }
  function deliver(link: string) {
    latest = link
    isHeard = false
    deliveries.emit({ params: linkParams(link) })
  }
  return { deepLinks, deliver }
}
