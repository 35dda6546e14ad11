/**
 * How a request failed:
 * - offline: no answer came, for want of a network or of time
 * - refused: the service does not take the person's token, or the app's
 * - notFound: it has no such thing
 * - rejected: it said no, and may have given a `code` of its own
 * - broken: it failed, or answered something that is no answer
 */
export type FailureKind = 'offline' | 'refused' | 'notFound' | 'rejected' | 'broken'

type Details = {
  /** The service's own code; of a request without an answer, the network's. */
  code?: string | number
  /** Of the HTTP answer, if there was one */
  status?: number
  answer?: unknown
}

/** A failed request to a service. A log sees nothing of the request or answer that it must not. */
export class ServiceError extends Error {
  readonly kind: FailureKind
  readonly code?: string | number
  readonly status?: number
  readonly #answer: unknown

  constructor(kind: FailureKind, message: string, { code, status, answer }: Details = {}) {
    super(message)
    this.name = 'ServiceError'
    this.kind = kind
    this.code = code
    this.status = status
    this.#answer = answer
  }

  /** What the service sent with its refusal, such as words for the person */
  get answer(): unknown {
    return this.#answer
  }
}

export const isFailure = (error: unknown, kind: FailureKind): error is ServiceError =>
  error instanceof ServiceError && error.kind === kind

/** What was asked for may have been done all the same. */
export const hadNoAnswer = (error: unknown): boolean =>
  isFailure(error, 'offline') || isFailure(error, 'broken')
