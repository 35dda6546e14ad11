import * as Linking from 'expo-linking'
import { createEvents } from '../bench/hub'
import type { DeepLinks, LinkDelivery } from './contract'
import { linkParams } from './linkParams'

export type { DeepLinks, LinkDelivery, LinkParams } from './contract'

/**
 * On Android the way back from the sign-in page arrives as a link too. It holds the sign-in's code,
 * which must reach no log, and it would take the place of the link that invited the user.
 */
const isFromSignIn = (link: string) => /[?&]state=/.test(link)

const deliveries = createEvents<LinkDelivery>()
const first = Linking.getLinkingURL()
let latest = first && !isFromSignIn(first) ? first : null

Linking.addEventListener('url', ({ url }) => {
  if (isFromSignIn(url)) return
  latest = url
  deliveries.emit({ params: linkParams(url) })
})

export const deepLinks: DeepLinks = {
  subscribe(listener) {
    listener({ params: linkParams(latest) })
    return deliveries.on(listener)
  },
  latestParams: async () => linkParams(latest),
}
