import type { AxiosResponse } from 'axios'
import { describeError, pathOf } from '../logging/describeError'
import { httpClient } from './httpClient'
import { type FailureKind, ServiceError } from './ServiceError'

type AnswerDetails = { status: number; headers: Record<string, unknown> }

export type ServiceCall<Result, Answer> = {
  method?: 'get' | 'post' | 'put' | 'patch' | 'delete'
  /** Begins with `needConfig(...)`; what comes from outside is encoded. */
  address: string
  /** Stands in logs for an address whose path tells too much, such as where somebody lives. */
  nameInLog?: string
  /** See `serviceHeaders`. */
  headers?: Record<string, string>
  params?: Record<string, string | number | undefined>
  body?: unknown
  /** In milliseconds; 10000 unless given */
  timeout?: number
  /**
   * Makes the app's own record of the answer, which is undefined when it came empty. What it throws
   * ends the call as "broken", except a ServiceError, such as "rejected" with the service's code.
   */
  read?: (answer: Answer, details: AnswerDetails) => Result
  /** `read` takes a word too, such as one that confirms a change. A page never is an answer. */
  mayBeText?: boolean
}

function kindOf(status: number | undefined): FailureKind {
  if (!status) return 'offline'
  if (status === 401 || status === 403) return 'refused'
  if (status === 404) return 'notFound'
  return status < 500 ? 'rejected' : 'broken'
}

function toServiceError(error: unknown, request: string) {
  const { status, code: networkCode, message } = describeError(error)
  const { response } = error as { response?: { data?: { code?: unknown } } }
  const answer = response?.data
  const ownCode = answer?.code
  const code = typeof ownCode === 'string' || typeof ownCode === 'number' ? ownCode : undefined
  return status
    ? new ServiceError(kindOf(status), `${request} answered ${status}`, { status, code, answer })
    : new ServiceError('offline', `${request} had no answer: ${message}`, { code: networkCode })
}

/** Sends one request to a service; every failure is a `ServiceError`, whose kind says what to do. */
export async function callService<Result = void, Answer = unknown>(
  call: ServiceCall<Result, Answer>,
): Promise<Result> {
  const { method = 'get', address, headers, params, body, timeout, read, mayBeText = !read } = call
  const request = `${method.toUpperCase()} ${call.nameInLog ?? pathOf(address)}`
  let answer: AxiosResponse
  try {
    const config = { method, url: address, headers, params, data: body, timeout }
    answer = await httpClient.request(config)
  } catch (error) {
    throw toServiceError(error, request)
  }
  const { data, status } = answer
  // The sign-in page of a hotel's network comes as a success too. A word may confirm a change.
  const isNoAnswer = typeof data === 'string' && (mayBeText ? /^\s*</.test(data) : data !== '')
  if (isNoAnswer) throw new ServiceError('broken', `${request} answered text, not JSON`, { status })
  try {
    return read?.(data || undefined, { status, headers: answer.headers }) as Result
  } catch (error) {
    if (error instanceof ServiceError) throw error
    const { message } = describeError(error)
    throw new ServiceError('broken', `${request} answered what cannot be read: ${message}`, {
      status,
    })
  }
}
