import { ApolloLink, HttpLink } from '@apollo/client'
import { throwError, timeout } from 'rxjs'
import { requestTimeout } from '../http/httpClient'

/** Fails when no answer comes in time: a dead connection must not hold a screen, or the start. */
export const limitedHttpLink = (options: HttpLink.Options) =>
  ApolloLink.from([
    new ApolloLink((operation, forward) =>
      forward(operation).pipe(
        timeout({
          first: requestTimeout,
          with: () => throwError(() => new Error(`No answer within ${requestTimeout} ms`)),
        }),
      ),
    ),
    // Like `httpClient`, without the cookies of web pages.
    new HttpLink({ credentials: 'omit', ...options }),
  ])
