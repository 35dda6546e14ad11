import * as Linking from 'expo-linking'
import { createDeepLinks } from './createDeepLinks'

export type { DeepLinks, LinkDelivery, LinkParams } from './contract'

/**
 * On Android the way back from the sign-in page arrives as a link too. It holds the sign-in's code,
 * which must reach no log, and it would take the place of the link that invited the user.
 */
const isFromSignIn = (link: string) => /[?&]state=/.test(link)

const first = Linking.getLinkingURL()
const { deepLinks, deliver } = createDeepLinks(first && !isFromSignIn(first) ? first : null)

Linking.addEventListener('url', ({ url }) => {
  if (!isFromSignIn(url)) deliver(url)
})

export { deepLinks }
