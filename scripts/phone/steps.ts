import type { Phone } from './openApp.ts'

/** From the first start to the welcome page, with the market that the phone suggests */
export async function reachWelcome(phone: Phone) {
  await phone.press('Continue')
  await phone.press('Skip')
}

/** What the app asks for on a first visit to Home */
export async function acceptTerms(phone: Phone) {
  await phone.press('agreement-condition-check-0')
  await phone.press('agreement-condition-check-1')
  await phone.press('Continue')
  await phone.seeGone('Before you begin')
}

/** From the first start to Home, as a visitor or as somebody of the sandbox, such as "customer" */
export async function reachHome(phone: Phone, person?: string) {
  await reachWelcome(phone)
  await phone.press(person ? 'Sign in' : 'Look around first')
  if (person) await phone.signInAs(person)
  await acceptTerms(phone)
}
