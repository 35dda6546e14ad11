import { callService } from '../http/callService'
import { isRecord } from '../isRecord'

/** The toggles that the app reads, by what they switch on. */
export const toggles = {
  /** The cart and the checkout that are part of the app, in place of the shop's pages */
  nativeCart: 'cx16_8118',
  /** Carts, accounts and sign-ups on the commerce platform, where the market is on it */
  commercePlatform: 'cx114-176',
  biometricSignIn: 'cx11-10364',
  /** The app's own terms, and the privacy options that open pages of the app */
  appTerms: 'cx11_9270',
  privacySwitches: 'cx11_9364',
  routineTab: 'cx11_6802',
  /** The Devices tab in every market */
  devicesTab: 'cx11_6834',
  wellnessConsultation: 'cx110-1322',
  shareSkinResults: 'cx110-1369',
} as const
export type ToggleName = (typeof toggles)[keyof typeof toggles]

export type FeatureToggle = { name: string; enabled: boolean }

export const pollingPeriod = 900000

const isToggle = (entry: unknown): entry is FeatureToggle =>
  isRecord(entry) && typeof entry.name === 'string' && typeof entry.enabled === 'boolean'

/** The toggles of a list that was stored or has come; undefined when it is none. */
export const readToggles = (list: unknown) =>
  Array.isArray(list) ? list.filter(isToggle) : undefined

/** The toggles for an account, or for nobody; undefined when the answer has none. */
export function requestToggles(url: string, accountNumber: string | undefined) {
  const query = accountNumber ? `?userId=${encodeURIComponent(accountNumber)}` : ''
  return callService({
    address: url + query,
    read: (answer?: { toggles?: unknown }) => readToggles(answer?.toggles),
  })
}

/** A toggle that the service did not send is off. */
export const isToggleOn = (list: FeatureToggle[], name: string) =>
  list.find(toggle => toggle.name === name)?.enabled ?? false
