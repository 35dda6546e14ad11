import * as Linking from 'expo-linking'
import type { DeepLinks } from './contract'
import { linkParams } from './linkParams'

export type { DeepLinks, LinkDelivery, LinkParams } from './contract'

export const deepLinks: DeepLinks = {
  subscribe(listener) {
    const deliver = (link: string | null) => listener({ params: link ? linkParams(link) : {} })
    deliver(Linking.getLinkingURL())
    return Linking.addEventListener('url', ({ url }) => deliver(url))
  },
  async latestParams() {
    const link = Linking.getLinkingURL()
    return link ? linkParams(link) : {}
  },
}
