import { needConfig } from '../configuration/configurationStore'
import { callService } from '../http/callService'
import { serviceHeaders } from '../http/serviceHeaders'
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

const agreementsOf = (personId: string, market = '') => ({
  address: `${needConfig('ORVANTA_CLOUD_URL')}/privacy-center-api/v1/user-agreements/${encodeURIComponent(personId)}${market}`,
  nameInLog: 'user agreements',
})

/** The service knows the app by its client id; the person's token is not for it. */
export const fetchAgreements = async (
  personId: string,
  country: string,
): Promise<UserAgreement[]> =>
  callService({
    ...agreementsOf(personId, `/${country}`),
    headers: serviceHeaders.cloud(),
    read(agreements: UserAgreement[] = []) {
      if (!Array.isArray(agreements)) throw new TypeError('There is no list of agreements')
      return agreements
    },
  })

/** False when the service took the consents without saving them at once. */
export const postConsents = async (personId: string, consents: AgreementConsent[]) =>
  callService({
    method: 'post',
    ...agreementsOf(personId),
    headers: serviceHeaders.cloud(),
    body: consents,
    read: (_, { status }) => status === 200,
  })
