import { httpClient } from '@qv/services/http/httpClient'
import { waitFor } from '@testing-library/dom'

const underWay = new Set<unknown>()

httpClient.interceptors.request.use(config => {
  underWay.add(config)
  return config
})
httpClient.interceptors.response.use(
  answer => {
    underWay.delete(answer.config)
    return answer
  },
  error => {
    underWay.delete(error.config)
    throw error
  },
)

/** For the end of a test whose app asks in the background: a sandbox that closes would keep it waiting. */
export const allAnswered = () => waitFor(() => expect(underWay.size).toBe(0))
