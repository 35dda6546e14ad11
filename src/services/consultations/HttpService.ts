/*
 * Calls the consultations' service with the user's token and turns failures into values.
 * `sendAgainWhenRefused` gets the token and lets `send` make the request; an error that remains
 * becomes a record in `toServiceError`, which callers recognise by `isServiceError`. The address
 * and client id come from the configuration store at each attempt, so the configuration must be
 * loaded before the first call.
 */
import { getConfigState } from '@pelto/services/configuration/configurationStore'
import { httpClient } from '@pelto/services/http/httpClient'
import { describeError } from '@pelto/services/logging/describeError'
import { Logger } from '@pelto/services/logging/Logger'
import { useAuthStore } from '@pelto/services/signIn/authStore'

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
  errorMsg: unknown
  isTimeOut: boolean
}

type Call = { apiName: 'getUserProfile'; urlParam: { sapId: string } }

const paths: Record<Call['apiName'], string> = {
  getUserProfile: '/zephlinme/v1/profile/{sapId}',
}

async function send({ apiName, urlParam }: Call, token: string | undefined) {
  const { ORVANTA_CLOUD_URL, CUSTOMER_API_CLIENT_ID } = await getConfigState()
  // Encoding keeps the id within one path segment: "a/b" becomes "a%2Fb".
  const path = paths[apiName].replace('{sapId}', () => encodeURIComponent(urlParam.sapId))
  const { data } = await httpClient.get<UserProfileProgress>(`${ORVANTA_CLOUD_URL}${path}`, {
    headers: {
      Accept: 'application/json',
      'Content-Type': 'application/json',
      client_id: CUSTOMER_API_CLIENT_ID,
      Authorization: `JWT ${token}`,
    },
  })
  return data
}

const statusOf = (error: unknown) => describeError(error).status

const getToken = async () => (await useAuthStore.getState().getEid())?.token

async function sendAgainWhenRefused(call: Call) {
  try {
    return await send(call, await getToken())
  } catch (error) {
    // Only a 401 leads to a second attempt, with a token asked for anew, and there is no third. If
    // no token comes, the first error is passed on with its status.
    const token = statusOf(error) === 401 && (await getToken())
    if (!token) throw error
    return await send(call, token)
  }
}

function toServiceError(error: unknown, apiName: string): ConsultationServiceError {
  const status = statusOf(error)
  // Failures without a status, such as a lost connection, are not logged here.
  if (status) {
    const reason = status === 401 ? 'failed authentication for' : 'failed'
    Logger.error(`skinV3:: ${apiName}: ${reason} http request`, 'HttpService', error)
  }
  const { response } = error as { response?: { data?: unknown } }
  // A 500 with a body gives 500 and that body. A timeout without an answer gives "100", "General
  // Error" and `isTimeOut` true, which depends on the word "timeout" in the message.
  return {
    isServiceError: true,
    statusCode: status ?? '100',
    errorMsg: response?.data || 'General Error',
    isTimeOut: describeError(error).message.includes('timeout'),
  }
}

/** The client of the consultations' service. A failed call resolves too, to a record that says so. */
export const HttpService = {
  invokeRESTApi: (call: Call): Promise<UserProfileProgress | ConsultationServiceError> =>
    sendAgainWhenRefused(call).catch(error => toServiceError(error, call.apiName)),
}
