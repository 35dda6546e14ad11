import { getConfigState } from '@pelto/services/configuration/configurationStore'
import { httpClient } from '@pelto/services/http/httpClient'
import type { UserAgreement } from './privacyCenterStore'

export type AgreementConsent = {
  personId: string
  /** Where in the app the choice was made. */
  source: string
  guid: string
  market: string
  conditionKey: string
  consentState: boolean
  /** The `uid` claim of the access token, or empty. */
  oktaId: string
}

async function agreementsOf(personId: string) {
  const { ORVANTA_CLOUD_URL, CUSTOMER_API_CLIENT_ID } = await getConfigState()
  const person = encodeURIComponent(personId)
  return {
    address: `${ORVANTA_CLOUD_URL}/privacy-center-api/v1/user-agreements/${person}`,
    // The service knows the app by its client id; the person's token is not for it.
    headers: {
      Accept: 'application/json',
      'Content-Type': 'application/json',
      client_id: CUSTOMER_API_CLIENT_ID,
    },
  }
}

export async function fetchAgreements(personId: string, country: string): Promise<UserAgreement[]> {
  const { address, headers } = await agreementsOf(personId)
  const { data } = await httpClient.get(`${address}/${country}`, { headers })
  if (!data) return []
  if (!Array.isArray(data)) throw new TypeError('The privacy centre answered without a list')
  return data
}

/** False when the service took the consents without saving them at once. */
export async function postConsents(personId: string, consents: AgreementConsent[]) {
  const { address, headers } = await agreementsOf(personId)
  const { status } = await httpClient.post(address, consents, { headers })
  return status === 200
}
