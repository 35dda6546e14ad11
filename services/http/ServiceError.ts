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
}

/** A failed request to a service. It holds nothing of the request or answer that a log must not see. */
export class ServiceError extends Error {
  readonly kind: FailureKind
  readonly code?: string | number
  readonly status?: number

  constructor(kind: FailureKind, message: string, { code, status }: Details = {}) {
    super(message)
    this.name = 'ServiceError'
    this.kind = kind
    this.code = code
    this.status = status
  }
}

export const isFailure = (error: unknown, kind: FailureKind): error is ServiceError =>
  error instanceof ServiceError && error.kind === kind
