import type { ServiceError } from '@qv/services/http/ServiceError'
import { Utils } from './Utils'

/** What a failed request gives in place of the service's answer */
export type ConsultationServiceError = {
  isAxiosError: true
  /** "100" when no answer came */
  statusCode: number | '100'
  /** What the service answered, or "General Error" */
  errorMsg: unknown
  isTimeOut: boolean
}

/** A screen's record of its last failure: empty, or with `isAxiosError` false, if there is none */
export type ServiceErrorRecord = ConsultationServiceError | { isAxiosError?: false }

/** Without `error`, for a request that was never sent */
export function toServiceError(error?: ServiceError): ConsultationServiceError {
  const { status, message = '', answer } = error ?? {}
  return {
    isAxiosError: true,
    statusCode: status ?? '100',
    errorMsg: Utils.isEmpty(answer) ? 'General Error' : answer,
    isTimeOut: message.includes('timeout'),
  }
}
