import { httpClient } from '@qv/services/http/httpClient'
import { AxiosError, type InternalAxiosRequestConfig } from 'axios'

type SentRequest = {
  method: string
  url: string
  params?: Record<string, unknown>
  headers: Record<string, unknown>
  body: unknown
}

type Answer = { status?: number; data?: unknown }

/** A form stays the text that it is. */
function readBody(data: unknown): unknown {
  try {
    return typeof data === 'string' ? JSON.parse(data) : data
  } catch {
    return data
  }
}

/**
 * For tests: answers the requests of the app's HTTP clients, and gives the list of what was sent.
 * An answer that throws is a lost connection.
 */
export function playServer(answer: (request: SentRequest) => Answer | Promise<Answer>) {
  const sent: SentRequest[] = []
  httpClient.defaults.adapter = async (config: InternalAxiosRequestConfig) => {
    const request = {
      method: config.method ?? 'get',
      url: config.url ?? '',
      ...(config.params && { params: config.params }),
      headers: config.headers.toJSON(),
      body: readBody(config.data),
    }
    sent.push(request)
    let given: Answer
    try {
      given = await answer(request)
    } catch {
      throw new AxiosError('Network Error', AxiosError.ERR_NETWORK, config)
    }
    const { status = 200, data } = given
    const response = { status, statusText: '', data, headers: {}, config }
    if (status < 300) return response
    const code = status < 500 ? AxiosError.ERR_BAD_REQUEST : AxiosError.ERR_BAD_RESPONSE
    const message = `Request failed with status code ${status}`
    throw new AxiosError(message, code, config, undefined, response)
  }
  return sent
}
