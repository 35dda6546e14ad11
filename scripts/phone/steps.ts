import type { Phone } from './openApp.ts'

/** From the first start to the welcome page, with the market that the phone suggests */
export async function reachWelcome({ press }: Phone) {
  await press('market-selection-form-submit')
  await press('carousel-skip')
}

/** What the app asks for on a first visit to Home */
export async function acceptTerms({ press, seeGone }: Phone) {
  await press('agreement-condition-check-0')
  await press('agreement-condition-check-1')
  await press('pelto-agreement-modal-continue-btn')
  await seeGone('pelto-agreement-modal-continue-btn')
}

/**
 * From the first start to Home, as a visitor or as somebody of the sandbox, such as "customer". The phone may
 * speak any language.
 */
export async function reachHome(phone: Phone, person?: string) {
  await reachWelcome(phone)
  await phone.press(person ? 'pre-sign-in-btn' : 'pre-sign-in-skip-btn')
  if (person) await phone.signInAs(person)
  await acceptTerms(phone)
}
