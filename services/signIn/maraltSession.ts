import type { HeldSession } from '@qv/platform/identity/contract'
import { needConfig } from '../configuration/configurationStore'
import { callService } from '../http/callService'
import { isFailure, ServiceError } from '../http/ServiceError'
import { serviceHeaders } from '../http/serviceHeaders'
import { getLocalization, LocalizationFormat } from '../localization/localization'
import { describeError } from '../logging/describeError'
import { AuthClient } from './AuthClient'
import { currentSession } from './session'
import { getSessionId, getVisitorSessionId, saveSessionId } from './sessionId'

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

async function askForCustomer(mode?: CustomerMode) {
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
  if (mode === 'AUTHENTICATED_ID' && !answer.data?.email)
    throw new ServiceError('rejected', 'The commerce platform took the person for a visitor')
  // A visitor's cart may still lie in the session that is there, so a look-up leaves it.
  if (mode || !(await whileSignedIn(getSessionId())))
    await keepSessionId(answer, { isPersonal: headers.Authorization !== undefined })
  return answer
}

/** The customer, anonymous or signed in, and with it a session id to keep; null when it fails. */
export async function getMaraltUser(
  mode?: CustomerMode,
): Promise<Answer<MaraltCustomer | undefined> | null> {
  try {
    return await askForCustomer(mode)
  } catch (error) {
    console.log('Error - NextGenClient-getMaraltUser : ', describeError(error))
    return null
  }
}

/** The session that is on its way into an account, or has got no answer: a visitor's cart may lie there. */
let joining: string | null | undefined

/**
 * Puts the visitor's session, and the cart in it, into the account of the person who has signed in.
 * It rejects when that fails, and can then be tried again.
 */
export async function joinSession(): Promise<void> {
  const { whileSignedIn } = currentSession()
  joining = await whileSignedIn(getSessionId())
  const visitors = await whileSignedIn(getVisitorSessionId())
  // Marked as personal before the request, which may join the session even if no answer comes.
  if (visitors) await saveSessionId(visitors)
  try {
    await askForCustomer('AUTHENTICATED_ID').catch(error => {
      if (!isFailure(error, 'refused')) throw error
      // A session that has run out has no cart either.
      return askForCustomer('X-SK-SESSION-ID')
    })
    joining = undefined
  } catch (error) {
    const isAnswered = error instanceof ServiceError && error.kind !== 'offline'
    if (visitors && isAnswered) await saveSessionId(visitors, { isPersonal: false })
    throw error
  }
}

/**
 * Gives what ends the person's session on the commerce platform, also when the phone has forgotten it
 * by then. A failure is logged.
 */
export async function holdNextGenSession({ getAccessToken }: HeldSession) {
  const sessionId = await getSessionId()
  // A visitor's session, which could not be joined to the account yet, holds nothing of this person.
  const isVisitors = sessionId === joining || (await getVisitorSessionId()) !== null
  return async function invalidateNextGenSession(): Promise<void> {
    if (isVisitors) return
    try {
      const headers = {
        ...serviceHeaders.json(),
        ...(sessionId && { [sessionHeader]: sessionId }),
        Authorization: `bearer ${await getAccessToken()}`,
      }
      await callService({ ...customersAddress('/customers/logout'), method: 'delete', headers })
    } catch (error) {
      console.log('Error - NextGenClient-invalidateNextGenSession : ', describeError(error))
    }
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
