import axios from 'axios'
import axiosRetry, { exponentialDelay, type IAxiosRetryConfig, isRetryableError } from 'axios-retry'

/** How long any service may take to answer, in milliseconds, unless a request says otherwise. */
export const requestTimeout = 10000

// On the process-wide client itself, so that whatever is made from it has these settings too.
axios.defaults.timeout = requestTimeout

// Android has one store of cookies for the app and all its web pages, and uses it unless told otherwise.
// Each request names its person by itself: a cookie could make it that of somebody else.
axios.defaults.withCredentials = false

export const httpClient = axios

/** A new client that tries again after a lost connection or a failure of the server. */
export function getRetryHttpClient(options: IAxiosRetryConfig = {}) {
  const client = httpClient.create()
  axiosRetry(client, {
    retryDelay: exponentialDelay,
    retryCondition: isRetryableError,
    ...options,
  })
  return client
}
