import { ApolloClient, ApolloLink, InMemoryCache } from '@apollo/client'
import { createProductClient } from '@qv/services/cms/createProductClient'
import { throwError } from 'rxjs'

/** Before the configuration has come, nobody knows where the service is. */
const withoutAddress = () =>
  new ApolloClient({
    cache: new InMemoryCache(),
    link: new ApolloLink(() =>
      throwError(() => new Error('The product service has no address yet')),
    ),
  })

let apolloClient = withoutAddress()

/** The client of the product service, to be taken anew for each question */
export const getApolloClient = () => apolloClient

/** Each configuration begins with an empty cache. What is on its way still arrives. */
export function updateProductApiUrl(uri: string | undefined) {
  if (uri) apolloClient = createProductClient(uri)
}
