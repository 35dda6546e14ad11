import { httpClient } from '@qv/services/http/httpClient'

const { response } = httpClient.interceptors
const held = new Set<() => void>()
// What a failed test has left would keep the next ones waiting.
afterEach(() => {
  for (const letGo of held) letGo()
})

/**
 * Holds a service's next answer back until the test calls what this gives, however slow the machine is.
 * The service has done its work by then, or failed.
 */
export function holdAnswer(method: 'get' | 'post' | 'put' | 'delete', path: string) {
  const { promise, resolve } = Promise.withResolvers<void>()
  async function hold({ config }: { config?: { method?: string; url?: string } }) {
    if (config?.method !== method || !config.url?.includes(path)) return
    response.eject(holding)
    await promise
  }
  const holding = response.use(
    async answer => {
      await hold(answer)
      return answer
    },
    async error => {
      await hold(error)
      throw error
    },
  )
  function letGo() {
    held.delete(letGo)
    response.eject(holding)
    resolve()
  }
  held.add(letGo)
  return letGo
}
