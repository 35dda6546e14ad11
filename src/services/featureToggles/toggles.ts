import { httpClient } from '@pelto/services/http/httpClient'

export type FeatureToggle = { name: string; enabled: boolean }

export const pollingPeriod = 900000

/** The toggles for an account, or for nobody; undefined when the answer has none. */
export async function requestToggles(url: string, accountNumber: string | undefined) {
  const query = accountNumber ? `?userId=${encodeURIComponent(accountNumber)}` : ''
  const { data } = await httpClient.get<{ toggles?: FeatureToggle[] }>(url + query)
  return Array.isArray(data?.toggles) ? data.toggles : undefined
}

/** A toggle that the service did not send is off. */
export const isToggleOn = (toggles: FeatureToggle[], name: string) =>
  toggles.find(toggle => toggle.name === name)?.enabled ?? false
