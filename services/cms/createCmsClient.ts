import { ApolloClient, ApolloLink, CombinedGraphQLErrors } from '@apollo/client'
import { ErrorLink } from '@apollo/client/link/error'
import { RetryLink } from '@apollo/client/link/retry'
import { Logger } from '../logging/Logger'
import { settings } from '../settings'
import { limitedHttpLink } from './limitedHttpLink'
import { StoredCache } from './storedCache'

/** The content's environments by the build's. */
const environments = { testing: 'public-test', production: 'public-prod', dev: 'public-dev' }

const address = () =>
  `${settings.cmsHost}/stacks/${settings.cmsStackKey}?environment=${environments.production}`

let fail = () => {}

/** Resolves when the CMS first fails to answer, while the request is tried once more. */
export const cmsFailure = new Promise<void>(resolve => {
  fail = resolve
})

const retryOnce = () =>
  new RetryLink({
    delay: { initial: 100, max: 300, jitter: true },
    attempts: {
      max: 2,
      retryIf: () => {
        console.log('Default Retrying ...')
        fail()
        return true
      },
    },
  })

/** Sees only the final outcome, once the retry is spent. */
const logErrors = () =>
  new ErrorLink(({ error }) => {
    if (!CombinedGraphQLErrors.is(error)) {
      Logger.error(`[Network error] ${error.message}`, 'apolloclient', error, {
        networkError: error,
      })
      return
    }
    for (const { message = '', locations, path } of error.errors) {
      Logger.error(
        `[GraphQL error] ${message}`,
        'apolloclient',
        { message, locations, path },
        { path, locations },
      )
    }
  })

/** A client of the CMS whose cache is kept in storage under a key of its own. */
export const createCmsClient = (cacheKey: string) =>
  new ApolloClient({
    cache: new StoredCache(cacheKey),
    link: ApolloLink.from([
      logErrors(),
      retryOnce(),
      limitedHttpLink({ uri: address(), headers: { access_token: settings.cmsDeliveryToken } }),
    ]),
  })
