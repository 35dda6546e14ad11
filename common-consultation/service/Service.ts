import { fillAddress } from '@qv/services/consultations/fillAddress'
import { sendWithEid } from '@qv/services/consultations/sendWithEid'
import { callService } from '@qv/services/http/callService'
import { ServiceError } from '@qv/services/http/ServiceError'
import { serviceHeaders } from '@qv/services/http/serviceHeaders'
import { describeError } from '@qv/services/logging/describeError'
import { type ConsultationServiceError, toServiceError } from './ConsultationServiceError'
import { type ApiName, getServiceConfig } from './getServiceConfig'

export type ServiceRequest = {
  apiName: ApiName
  /** Goes with a POST alone */
  body?: unknown
  /** Fills what stands in braces in the address of a GET. */
  urlParam?: Record<string, string>
}

async function send({ apiName, body, urlParam }: ServiceRequest, token = '') {
  const { url, method } = (await getServiceConfig())[apiName] ?? {}
  if (!url) {
    console.log('Invalid service entry for ApiName : ', apiName)
    return toServiceError()
  }
  return callService({
    method,
    address: method === 'post' ? url : fillAddress(url, urlParam),
    headers: { ...serviceHeaders.cloud(), Authorization: `JWT ${token}` },
    body: method === 'get' ? undefined : body,
    // A word may confirm a save, but it is no profile.
    mayBeText: method !== 'get',
    read: (answer: unknown, { status }) =>
      status === 200 || status === 201 ? answer : { errCode: status },
  })
}

function report(error: unknown): ConsultationServiceError {
  if (error instanceof ServiceError) {
    if (error.status && error.status !== 401) console.log('Error Code--->: ', error.status)
    return toServiceError(error)
  }
  console.log('/********************** Error ********************/')
  console.log('Error', describeError(error).message)
  console.log('/********************** Error End********************/')
  return toServiceError()
}

/** Consultations ask through `askService`, which knows for whom the answer is. */
export const Service = {
  /** Resolves to what the service answers, or to the record of a failure. */
  invokeRESTApi: (request: ServiceRequest): Promise<unknown> =>
    sendWithEid(token => send(request, token), report),
}
