import { httpClient } from '@qv/services/http/httpClient'

/**
 * Holds a service's next answer back until the test calls what this gives, however slow the machine is.
 * The service has done its work by then.
 */
export function holdAnswer(method: 'get' | 'put', path: string) {
  const { promise, resolve } = Promise.withResolvers<void>()
  const { response } = httpClient.interceptors
  const holding = response.use(async answer => {
    const { config } = answer
    if (config.method !== method || !config.url?.includes(path)) return answer
    response.eject(holding)
    await promise
    return answer
  })
  return resolve
}
