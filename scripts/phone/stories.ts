// What no browser can show: where the phone's own pages and the app's lie above each other, and what the
// phone does with them. Each goes on where the last one has ended.
import { withRole } from './eyes.ts'
import type { Phone } from './openApp.ts'

/** The identity provider's page lies below the question that has led to it, unless that makes way. */
export async function signInWhereAsked({ press, see, signInAs }: Phone) {
  await press('Take a first selfie')
  await press('I already have an account')
  await signInAs('customer')
  await see('Get started')
}

/** The pairing slides up over the tabs, and an iPhone shows it above the app's own view. */
export async function answerOverPage({ press, see }: Phone) {
  await press('Devices')
  await press('Pair a device')
  await press('Get started')
  await press('Glisane, for your face')
  await see('Pair your Glisane')
  await press('agreement-close-modal-btn')
  await press('pelto-header-close-btn')
}

/** The camera slides up, too, and closes with its person; the account page above it has to stay. */
export async function signOutOverPage({ press, see }: Phone) {
  await press('Home')
  await press('Get started')
  await press(withRole('checkbox'))
  await press('Continue')
  await press('Take your first selfie')
  await press('Got it')
  await press('pelto-header-account-btn')
  await press('Sign out')
  await see('Look around first')
}

/** Android may end the app while its browser is in front, and somebody fetches a code from their mail. */
export async function signInThoughEnded({ press, see, seePhonePage, end, signInAs }: Phone) {
  await press('Sign in')
  await seePhonePage()
  end()
  await signInAs('customer')
  await see(/^Welcome back/)
}

/** What was drawn before would be silent, or say test identifiers. */
export async function turnOnScreenReader({ device, app, see }: Phone) {
  const change = { ios: 'screenReaderChanged', android: 'touchExplorationDidChange' }
  app().emit(change[device.platform], true)
  await see(({ props }) => props.testID === 'app-container' && props.accessible == null)
}
