import { ApolloClient, InMemoryCache } from '@apollo/client'
import { limitedHttpLink } from './limitedHttpLink'

/**
 * A client of the services of products and of searches. A product has one id in every market and
 * language, but not one price: a cache that knew records by their ids would show those of another.
 */
export const createProductClient = (
  uri: string,
  defaultOptions?: ApolloClient.DefaultOptions,
): ApolloClient =>
  new ApolloClient({
    cache: new InMemoryCache({ dataIdFromObject: () => undefined }),
    link: limitedHttpLink({ uri }),
    defaultOptions,
  })
