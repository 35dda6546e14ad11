/*
 * Hands out the GraphQL clients of the product services and of the CMS, each made at first need
 * and then reused. The product getters read the address from the configuration store at every
 * call, so they return undefined until one is set and follow a later change of address.
 */
import type { ApolloClient } from '@apollo/client'
import { getConfig } from '../configuration/configurationStore'
import { createCmsClient } from './createCmsClient'
import { createProductClient } from './createProductClient'

/** One client for each address, made when the configuration first names it. */
function clientsByAddress(
  key: 'SEARCH_API_URL' | 'DRALM_API_URL',
  defaultOptions?: ApolloClient.DefaultOptions,
) {
  const clients = new Map<string, ApolloClient>()
  return (): ApolloClient | undefined => {
    const address = getConfig(key)
    if (!address) return undefined
    const client = clients.get(address) ?? createProductClient(address, defaultOptions)
    clients.set(address, client)
    return client
  }
}

export const getProductSearchClient = clientsByAddress('SEARCH_API_URL')
export const getPDPClient = clientsByAddress('DRALM_API_URL')
/**
 * This call has a map of its own, so the feed and `getPDPClient` get separate clients even at the
 * same address.
 */
export const getProductFeedClient = clientsByAddress('DRALM_API_URL', {
  query: { fetchPolicy: 'no-cache' },
})

let contentStackClient: ApolloClient | undefined
export const getContentStackClient = () => {
  contentStackClient ??= createCmsClient('content-stack-cache')
  return contentStackClient
}
