/** @jest-environment ./testing/testEnvironment.cjs */

import { endAtProvider } from '@qv/testing/endAtProvider'
import { startTestSandbox, type TestSandbox } from '@qv/testing/startTestSandbox'
import { useAuthStore } from './authStore'
import { dropBrokenSession, keepUnsent, useBrokenSession } from './brokenSession'
import { forgetWithPerson } from './session'

let answers = ''
forgetWithPerson(() => {
  answers = ''
})
// Runs while the answers are still there, before forgetWithPerson empties them; held keeps the
// value for the closure, which is called much later.
keepUnsent(() => {
  const held = answers
  return () => {
    answers = held
  }
})

const store = () => useAuthStore.getState()
let sandbox: TestSandbox

async function signInAs(person: string) {
  sandbox.person.choice = { person }
  await store().signIn()
  // Without an owner breakSession calls no taker, so the account has to be known before the
  // session breaks.
  await store().getUser()
}
async function giveUpSignIn() {
  sandbox.person.choice = 'close'
  await expect(store().signIn()).rejects.toMatchObject({ code: 'OKTA_CANCELLED' })
}
async function failToSignIn() {
  await expect(store().customSignIn('customer', 'wrong')).rejects.toThrow()
}

beforeEach(async () => {
  sandbox = await startTestSandbox()
  await signInAs('customer')
  answers = 'of the customer'
})
afterEach(() => sandbox.close())

// A row gives the end of the title, what the customer finds, and what happens in between. A
// given-up or failed sign-in leaves the broken session waiting; somebody else, a visitor's answers
// or a sign-out drops it.
test.each<[string, string, () => unknown]>([
  ['comes back', 'of the customer', () => {}],
  ['gives up a sign-in and comes back', 'of the customer', giveUpSignIn],
  ['fails to sign in and comes back', 'of the customer', failToSignIn],
  ['comes back after somebody else', '', () => signInAs('distributor')],
  ['comes back after a visitor who answered', '', dropBrokenSession],
  ['has signed out meanwhile', '', () => store().customSignOut()],
])(
  'after the provider has ended a session, its owner %s and finds "%s"',
  async (_, found, first) => {
    await endAtProvider(sandbox, 'customer')
    expect(store().isAuthenticated).toBe(false)
    expect(useBrokenSession.getState().isUntold).toBe(true)
    expect(answers).toBe('')
    await first()
    // Nothing returns before the owner does, not even for the distributor who is signed in at this
    // point.
    expect(answers).toBe('')
    await signInAs('customer')
    expect(answers).toBe(found)
    // The record is dropped by resumeSession before anything is put back, so this holds whoever
    // was here in between.
    expect(useBrokenSession.getState()).toMatchObject({ isUntold: false, unsent: [] })
  },
)

test('who signs out by themselves leaves nothing to come back to', async () => {
  await store().signOut()
  expect(useBrokenSession.getState().isUntold).toBe(false)
  await signInAs('customer')
  expect(answers).toBe('')
})
