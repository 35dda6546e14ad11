import { callService } from '../http/callService'
import { ServiceError } from '../http/ServiceError'
import { serviceHeaders } from '../http/serviceHeaders'
import { isRecord } from '../isRecord'
import { describeError } from '../logging/describeError'
import { Logger } from '../logging/Logger'
import { fillAddress } from './fillAddress'
import { type ApiName, getServiceConfig } from './getServiceConfig'
import { sendWithEid } from './sendWithEid'

/** How far a person has come in one consultation. */
export type SectionProgress = {
  /** 0 to 100 */
  percentageProgress?: number
  completedSections?: number
  numberOfSections?: number
}
/** By consultation, such as "skin-profile" */
export type ProgressMap = Partial<Record<string, SectionProgress>>

export type UserProfileProgress = { profilePercentageProgress?: ProgressMap }

export type ConsultationServiceError = {
  isServiceError: true
  /** "100" when no answer came */
  statusCode: number | '100'
  errorMsg: string
  isTimeOut: boolean
}

export type ConsultationCall = {
  apiName: ApiName
  /** Goes with a POST */
  body?: unknown
  /** Fills what stands in braces in the address of a GET. */
  urlParam?: Record<string, string>
}

function send<Answer>({ apiName, body, urlParam }: ConsultationCall, token: string | undefined) {
  const { method, url } = getServiceConfig()[apiName]
  return callService({
    method,
    address: method === 'get' ? fillAddress(url, urlParam) : url,
    // A visitor has no token, and is answered all the same where that is possible.
    headers: { ...serviceHeaders.cloud(), ...(token && { Authorization: `JWT ${token}` }) },
    body: method === 'get' ? undefined : body,
    read(answer: unknown) {
      // A save may be confirmed without a word.
      if (answer === undefined && method === 'post') return {} as Answer
      if (isRecord(answer)) return answer as Answer
      throw new Error('it is no record')
    },
  })
}

const timeOuts: unknown[] = ['ECONNABORTED', 'ETIMEDOUT']

function toServiceError(error: unknown, apiName: string): ConsultationServiceError {
  const { status, code } = error instanceof ServiceError ? error : {}
  if (status) {
    const reason = status === 401 ? 'failed authentication for' : 'failed'
    Logger.error(`skinV3:: ${apiName}: ${reason} http request`, 'HttpService', error)
  }
  return {
    isServiceError: true,
    statusCode: status ?? '100',
    errorMsg: describeError(error).message || 'General Error',
    isTimeOut: timeOuts.includes(code),
  }
}

/** The client of the consultations' service. A failed call resolves too, to a record that says so. */
export const HttpService = {
  invokeRESTApi<Answer extends object = UserProfileProgress>(
    call: ConsultationCall,
  ): Promise<Answer | ConsultationServiceError> {
    const fail = (error: unknown) => toServiceError(error, call.apiName)
    return sendWithEid(token => send<Answer>(call, token), fail).catch(fail)
  },
}
