import { needConfig } from '../configuration/configurationStore'
import { callService } from '../http/callService'
import { serviceHeaders } from '../http/serviceHeaders'
import { getLocalization, LocalizationFormat } from '../localization/localization'
import { describeError } from '../logging/describeError'
import { AuthClient } from './AuthClient'
import { currentSession } from './session'
import { getSessionId, removeSessionId, saveSessionId } from './sessionId'

const sessionHeader = 'x-sk-session-id'

/** The customer as the commerce platform answers it, as far as the app reads it. */
type MaraltCustomer = {
  accounts?: { id?: string; name?: string; accountType?: string }
  email?: string
  sessionId?: string
  gender?: string
  dateOfBirth?: string
  customProperties?: { preferredName?: string }
}

/** The platform's whole answer: the session id may come in a header. */
type Answer<Body> = { status: number; headers: Record<string, unknown>; data: Body }

const wholeAnswer = <Body>(data: Body, details: Omit<Answer<Body>, 'data'>): Answer<Body> => ({
  ...details,
  data,
})

type CustomerMode = 'AUTHENTICATED_ID' | 'X-SK-SESSION-ID'

/** Where the calls go and for whom; locale and store are those of the current market. */
function customersAddress(path: string) {
  const language = getLocalization(LocalizationFormat.JUST_LANGUAGE)
  const country = getLocalization(LocalizationFormat.JUST_COUNTRY)
  if (country === 'undefined') throw new Error('The market is not known yet')
  const params = { locale: `${language}_${country}`, storeId: needConfig('MARALT_STORE_ID') }
  return { address: needConfig('MARALT_API_BASE_URL') + path, params }
}

/** The customer, anonymous or signed in, and with it a session id to keep; null when it fails. */
export async function getMaraltUser(
  mode?: CustomerMode,
): Promise<Answer<MaraltCustomer | undefined> | null> {
  try {
    const { whileSignedIn } = currentSession()
    const client = new AuthClient()
    const { address, params } = customersAddress('/customers')
    const headers: Record<string, string> = { ...serviceHeaders.json() }
    const sessionId = mode === 'AUTHENTICATED_ID' && (await getSessionId())
    if (sessionId) headers[sessionHeader] = sessionId
    if (mode === 'AUTHENTICATED_ID' || (await client.isSignedIn())) {
      headers.Authorization = `bearer ${(await client.getAccessToken()).token}`
    }
    console.log('Customers API call header-->', { ...params, address })
    const answer = await whileSignedIn(
      callService({ address, params, headers, read: wholeAnswer<MaraltCustomer | undefined> }),
    )
    await keepSessionId(answer, { isPersonal: headers.Authorization !== undefined })
    return answer
  } catch (error) {
    console.log('Error - NextGenClient-getMaraltUser : ', describeError(error))
    return null
  }
}

/** Ends the session on the commerce platform; null when that fails, and the session id stays. */
export async function invalidateNextGenSession(): Promise<Answer<unknown> | null> {
  try {
    const client = new AuthClient()
    const sessionId = await getSessionId()
    const token = (await client.isSignedIn()) ? (await client.getAccessToken()).token : ''
    const headers = {
      ...serviceHeaders.json(),
      ...(sessionId && { [sessionHeader]: sessionId }),
      Authorization: `bearer ${token}`,
    }
    const answer = await callService({
      ...customersAddress('/customers/logout'),
      method: 'delete',
      headers,
      read: wholeAnswer,
    })
    removeSessionId().catch(() => {})
    return answer
  } catch (error) {
    console.log('Error - NextGenClient-invalidateNextGenSession : ', describeError(error))
    return null
  }
}

async function keepSessionId(
  { headers, data }: Answer<MaraltCustomer | undefined>,
  owner: { isPersonal: boolean },
) {
  const fromHeader = headers[sessionHeader]
  const sessionId = fromHeader ?? data?.sessionId
  if (typeof sessionId !== 'string' || !sessionId) return
  console.log(`Customers API: session id from the ${fromHeader ? 'header' : 'body'}`)
  await saveSessionId(sessionId, owner)
}
