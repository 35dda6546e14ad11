/*
 * Reads the customer from the commerce platform and ends the customer's session there. Both
 * requests take locale, store and address from the current localization and configuration, so a
 * market must be held before either can go out. The stored session id ties them together: reading
 * the customer keeps the id that the answer brings, and ending the session sends the stored id and
 * then drops it. Failures are logged and turned into null, so callers have to check the result
 * instead of catching.
 */
import { getConfig } from '@pelto/services/configuration/configurationStore'
import { httpClient } from '@pelto/services/http/httpClient'
import { getLocalization, LocalizationFormat } from '@pelto/services/localization/localization'
import { describeError } from '@pelto/services/logging/describeError'
import type { AxiosResponse } from 'axios'
import { AuthClient } from './AuthClient'
import { currentSession } from './session'
import { getSessionId, removeSessionId, saveSessionId } from './sessionId'

const sessionHeader = 'x-sk-session-id'
const jsonHeaders = { Accept: 'application/json', 'Content-Type': 'application/json' }

/** The customer as the commerce platform answers it, as far as the app reads it. */
type MaraltCustomer = {
  accounts?: { id?: string; name?: string; accountType?: string }
  email?: string
  sessionId?: string
  gender?: string
  dateOfBirth?: string
  customProperties?: { preferredName?: string }
}

type CustomerMode = 'AUTHENTICATED_ID' | 'X-SK-SESSION-ID'

/** Where the calls go and for whom; locale and store are those of the current market. */
function customersAddress(path: string) {
  const language = getLocalization(LocalizationFormat.JUST_LANGUAGE)
  const country = getLocalization(LocalizationFormat.JUST_COUNTRY)
  // Otherwise the locale would read like "en_undefined" instead of "en_US". Both callers build the
  // address inside their try, so this ends as null with no request sent.
  if (country === 'undefined') throw new Error('The market is not known yet')
  const params = { locale: `${language}_${country}`, storeId: getConfig('MARALT_STORE_ID') }
  return { url: `${getConfig('MARALT_API_BASE_URL')}${path}`, params }
}

/** The customer, anonymous or signed in, and with it a session id to keep; null when it fails. */
export async function getMaraltUser(
  mode?: CustomerMode,
): Promise<AxiosResponse<MaraltCustomer> | null> {
  try {
    const { whileSignedIn } = currentSession()
    const client = new AuthClient()
    const { url, params } = customersAddress('/customers')
    const headers: Record<string, string | null> = { ...jsonHeaders }
    if (mode === 'AUTHENTICATED_ID') headers[sessionHeader] = await getSessionId()
    // With 'AUTHENTICATED_ID' the token is fetched without asking whether anyone is signed in; in
    // the other cases nobody signed in means no Authorization header.
    if (mode === 'AUTHENTICATED_ID' || (await client.isSignedIn())) {
      headers.Authorization = `bearer ${(await client.getAccessToken()).token}`
    }
    console.log('Customers API call header-->', { ...params, url })
    const request = httpClient.get<MaraltCustomer>(url, { params, headers })
    const answer = await whileSignedIn(request)
    // Awaited inside the try, so an id that cannot be stored also makes the result null, although
    // the customer has arrived.
    await keepSessionId(answer, { isPersonal: headers.Authorization !== undefined })
    return answer
  } catch (error) {
    console.log('Error - NextGenClient-getMaraltUser : ', describeError(error))
    return null
  }
}

/** Ends the session on the commerce platform; null when that fails, and the session id stays. */
export async function invalidateNextGenSession(): Promise<AxiosResponse | null> {
  try {
    const client = new AuthClient()
    const sessionId = await getSessionId()
    const token = (await client.isSignedIn()) ? (await client.getAccessToken()).token : ''
    const { url, params } = customersAddress('/customers/logout')
    const headers = { ...jsonHeaders, [sessionHeader]: sessionId, Authorization: `bearer ${token}` }
    const answer = await httpClient.delete(url, { params, headers })
    // Reached only after the request has succeeded. The answer does not wait for the removal, and
    // a failed removal does not turn it into null.
    removeSessionId().catch(() => {})
    return answer
  } catch (error) {
    console.log('Error - NextGenClient-invalidateNextGenSession : ', describeError(error))
    return null
  }
}

async function keepSessionId(
  { headers, data }: AxiosResponse<MaraltCustomer>,
  owner: { isPersonal: boolean },
) {
  const fromHeader = headers[sessionHeader]
  // The body counts only when the header is absent. An empty header is not nullish, so it stops at
  // the next line and the stored id stays.
  const sessionId = fromHeader ?? data?.sessionId
  if (!sessionId) return
  console.log(`Customers API: session id from the ${fromHeader ? 'header' : 'body'}`)
  await saveSessionId(sessionId, owner)
}
