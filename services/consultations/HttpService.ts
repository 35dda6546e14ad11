import { needConfig } from '../configuration/configurationStore'
import { callService } from '../http/callService'
import { ServiceError } from '../http/ServiceError'
import { serviceHeaders } from '../http/serviceHeaders'
import { describeError } from '../logging/describeError'
import { Logger } from '../logging/Logger'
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

type Call = { apiName: 'getUserProfile'; urlParam: { sapId: string } }

const paths: Record<Call['apiName'], string> = {
  getUserProfile: '/zephlinme/v1/profile/{sapId}',
}

const send = ({ apiName, urlParam }: Call, token: string | undefined) =>
  callService({
    address:
      needConfig('ORVANTA_CLOUD_URL') +
      paths[apiName].replace('{sapId}', () => encodeURIComponent(urlParam.sapId)),
    headers: { ...serviceHeaders.cloud(), Authorization: `JWT ${token}` },
    read: ({ profilePercentageProgress }: UserProfileProgress) => ({ profilePercentageProgress }),
  })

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
  invokeRESTApi(call: Call): Promise<UserProfileProgress | ConsultationServiceError> {
    const fail = (error: unknown) => toServiceError(error, call.apiName)
    return sendWithEid(token => send(call, token), fail).catch(fail)
  },
}
