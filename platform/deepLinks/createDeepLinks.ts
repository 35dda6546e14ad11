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

  const deepLinks: DeepLinks = {
    subscribe(listener) {
      listener({ params: linkParams(latest) })
      return deliveries.on(listener)
    },
    latestParams: async () => linkParams(latest),
  }
  function deliver(link: string) {
    latest = link
    deliveries.emit({ params: linkParams(link) })
  }
  return { deepLinks, deliver }
}
