import { callService } from '@qv/services/http/callService'
import { ServiceError } from '@qv/services/http/ServiceError'
import { Logger } from '@qv/services/logging/Logger'
import { settings } from '@qv/services/settings'
import { currentSession } from '@qv/services/signIn/session'
import { getAccessToken } from './accessToken'
import { currentLanguage } from './currentLanguage'
import { type OperationName, operations } from './operations'
import { invalidResponse, ResponseCode, statusTextOf } from './responseCodes'

type Envelope<Data> = { code?: string; message?: string; data?: Data }

type Request<Result, Data> = {
  /** The content locale, such as "US-en", in which the service writes names and texts */
  language: string
  body?: unknown
  headers?: Record<string, string>
  /** Makes the app's own record of what came with a code that the operation accepts. */
  read?: (data: Data, code: string) => Result
  /** Each package has an error of its own for a visitor. */
  getToken?: () => Promise<string>
}

/**
 * Every request to the service that keeps what people do with their devices. It fails with the
 * package's token error for a visitor, with a `ServiceError` ("rejected" for a code that the
 * operation does not accept), and when the person has signed out before the answer came, since the
 * stores then belong to somebody else. A question is asked again if the language has changed
 * meanwhile.
 */
export async function askConnectedDevices<Result = void, Data = unknown>(
  name: OperationName,
  request: Request<Result, Data>,
): Promise<Result> {
  const { method, isQuestion = !method, path, timeout, accepts = [], label } = operations[name]
  const { body, headers, read, getToken = getAccessToken } = request
  const language = currentLanguage(request.language)

  function readEnvelope({ code, message, data }: Envelope<Data> = {}) {
    if (!code) throw new ServiceError('broken', invalidResponse)
    if (![ResponseCode.Success, ...accepts].some(it => it === code)) {
      const status = statusTextOf(code, message)
      Logger.warn(`API: ${label}: Command failed: ${status}`)
      throw new ServiceError('rejected', status, { code })
    }
    return read?.((data ?? undefined) as Data, code) as Result
  }

  const { whileSignedIn } = currentSession()
  const token = await whileSignedIn(getToken())
  const result = await whileSignedIn(
    callService({
      method,
      address: settings.connectedDevicesUrl + path,
      headers: { Accept: '*/*', Authorization: `Bearer ${token}`, language, ...headers },
      body,
      timeout,
      read: readEnvelope,
    }),
  )
  return isQuestion && language !== currentLanguage(language)
    ? askConnectedDevices(name, request)
    : result
}
