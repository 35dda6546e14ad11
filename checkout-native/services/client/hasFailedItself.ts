import { ServiceError } from '@qv/services/http/ServiceError'

/**
 * Whether a service has failed by itself, so that it is no longer at work on the request. Others that
 * stand before it only give up waiting.
 */
export const hasFailedItself = (error: unknown): boolean =>
  error instanceof ServiceError && (error.status ?? 0) >= 500 && error.status !== 504
