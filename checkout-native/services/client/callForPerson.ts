import { callService, type ServiceCall } from '@qv/services/http/callService'
import { settings } from '@qv/services/settings'
import { signedIn } from '@qv/services/signIn/signedIn'
import type { Market } from '../configuration/market'

export const gatewayOf = ({ environment }: Market) => settings.gateways[environment]

/** How the services for profiles and orders know the app */
export const headersOf = ({ clientId, clientSecret }: Market) => ({
  Accept: 'application/json',
  'Content-Type': 'application/json',
  client_id: clientId,
  client_secret: clientSecret,
})

/**
 * Sends a request in the name of whoever is signed in now. The answer is theirs alone: it rejects
 * once they have left.
 */
export async function callForPerson<Result = void, Answer = unknown>(
  market: Market,
  describe: (accountNumber: string) => ServiceCall<Result, Answer>,
): Promise<Result> {
  const { accountNumber, eid, whileSignedIn } = await signedIn()
  const headers = { ...headersOf(market), Authorization: `JWT ${eid}` }
  return whileSignedIn(callService({ ...describe(accountNumber), headers }))
}
