import { ApolloClient, InMemoryCache } from '@apollo/client'
import { getConfig } from '../configuration/configurationStore'
import { createCmsClient } from './createCmsClient'
import { limitedHttpLink } from './limitedHttpLink'

/** One client for each address, made when the configuration first names it. */
function clientsByAddress<Client>(
  key: 'SEARCH_API_URL' | 'DRALM_API_URL',
  create: (address: string) => Client,
) {
  const clients = new Map<string, Client>()
  return (): Client | undefined => {
    const address = getConfig(key)
    if (!address) return undefined
    const client = clients.get(address) ?? create(address)
    clients.set(address, client)
    return client
  }
}

const withCache = (uri: string) =>
  new ApolloClient({ cache: new InMemoryCache(), link: limitedHttpLink({ uri }) })

const withoutCache = (uri: string) =>
  new ApolloClient({
    cache: new InMemoryCache(),
    link: limitedHttpLink({ uri }),
    defaultOptions: { query: { fetchPolicy: 'no-cache' } },
  })

export const getProductSearchClient = clientsByAddress('SEARCH_API_URL', withCache)
export const getPDPClient = clientsByAddress('DRALM_API_URL', withCache)
export const getProductFeedClient = clientsByAddress('DRALM_API_URL', withoutCache)

let contentStackClient: ApolloClient | undefined
export const getContentStackClient = () => {
  contentStackClient ??= createCmsClient('content-stack-cache')
  return contentStackClient
}
