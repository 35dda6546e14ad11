/** @jest-environment ./testing/testEnvironment.cjs */

import { secureStorage } from '@qv/platform/secureStorage'
import { storage } from '@qv/platform/storage'
import { allAnswered } from '@qv/testing/allAnswered'
import { holdAnswer } from '@qv/testing/holdAnswer'
import { renderScreens } from '@qv/testing/renderScreens'
import { startTestSandbox, type TestSandbox } from '@qv/testing/startTestSandbox'
import { act } from '@testing-library/react'
import { privacyCenter } from '../../agreements/privacyCenter'
import { useFeatureFlagStore } from '../../featureToggles/featureFlagStore'
import {
  areGlobalVariablesKnown,
  getEnableBiometricLogin,
  loadGlobalVariablesFromStorage,
  setEnableBiometricLogin,
} from '../../globalVariables/globalStore'
import { AuthErrorCode } from '../authErrors'
import { useAuthStore } from '../authStore'
import { mayHoldSession } from './biometricGate'
import { usePresignInStore } from './usePresignInStore'

let sandbox: TestSandbox
let store: ReturnType<typeof usePresignInStore>

function Gate() {
  store = usePresignInStore()
  return null
}

beforeEach(async () => {
  sandbox = await startTestSandbox()
  sandbox.person.choice = { person: 'customer' }
  await useAuthStore.getState().signIn()
  await privacyCenter.loadAgreements('9001004711')
  // The gate wants this wish as well as the toggle; without it useBiometricLogin returns before it
  // looks for a session or a sensor.
  setEnableBiometricLogin(true)
  useFeatureFlagStore.setState({ featureToggles: [{ name: 'cx11-10364', enabled: true }] })
})
afterEach(async () => {
  jest.useRealTimers()
  jest.restoreAllMocks()
  await sandbox.close()
})

const denied = 'User has denied the use of biometry for this app.'

// The columns are the sensor, the page that is left, and whether session and wish survive. An
// error with an entry in the hook's endings signs out; the lockout and the missing sensor have
// none, so the hook ends as refused and touches neither.
test.each([
  ['lets a known face in', { next: 'success' }, 'TabNavEntry', true, true],
  ['signs out whoever cancels', { next: 'cancel' }, 'PreSignIn', false, false],
  [
    'signs out without the permission',
    { available: false, error: denied },
    'PreSignIn',
    false,
    false,
  ],
  ['keeps the session shut after too many tries', { next: 'lockout' }, 'PreSignIn', true, true],
  ['keeps the session shut without a sensor', { available: false }, 'PreSignIn', true, true],
] as const)('%s', async (_, sensor, route, signedIn, optedIn) => {
  bench.biometrics(sensor)
  const { routes } = renderScreens({ PreSignIn: Gate, TabNavEntry: null })
  await act(() => store.useBiometricLogin())
  // One route, not two: the gate must not stay behind the page that was entered.
  expect(routes()).toEqual([route])
  expect(Boolean(await useAuthStore.getState().getAccessToken())).toBe(signedIn)
  expect(getEnableBiometricLogin()).toBe(optedIn)
  expect(Boolean(await privacyCenter.getAgreement('pairing'))).toBe(signedIn)
  await allAnswered()
  const ended = await sandbox.requests('/commerce/customers/logout')
  // A cancel sends this request through leave. The row without the permission ends through
  // endHeldSession and customSignOut instead, and expects none.
  expect(ended).toHaveLength('next' in sensor && sensor.next === 'cancel' ? 1 : 0)
})

test('whoever cancels does not wait for a slow service', async () => {
  const answer = holdAnswer('delete', '/commerce/customers/logout')
  bench.biometrics({ next: 'cancel' })
  renderScreens({ PreSignIn: Gate, TabNavEntry: null })
  await act(() => store.useBiometricLogin())
  // The hook does not await tellServices, so it is done while the service's answer is still held
  // back.
  expect(store.loadingState).toBe(false)
  answer()
  await allAnswered()
  expect(await sandbox.requests('/commerce/customers/logout')).toHaveLength(1)
})

test('nobody is asked for their face where no session is left', async () => {
  await useAuthStore.getState().customSignOut()
  renderScreens({ PreSignIn: Gate, TabNavEntry: null })
  await act(() => store.useBiometricLogin())
  expect(bench.calls('biometrics')).toEqual([])
  // The hook returned before setAsked, so there is no asked session that could still be current.
  expect(store.canAskAgain).toBe(false)
})

test('whoever has shown their face can try again when the phone does not give their session', async () => {
  const { routes } = renderScreens({ PreSignIn: Gate, TabNavEntry: null })
  // A failed read counts as a yes in mayHoldSession, so the prompt still comes. When enter then
  // finds no user, it gets the same yes again and throws, which sets failed. The session asked
  // about is still current, so canAskAgain holds.
  const reading = jest.spyOn(secureStorage, 'getItem').mockRejectedValue(new Error('locked'))
  await act(() => store.useBiometricLogin())
  expect(store).toMatchObject({ failed: true, canAskAgain: true })
  reading.mockRestore()
  await act(() => store.useBiometricLogin())
  expect(routes()).toEqual(['TabNavEntry'])
})

test('a phone that is slow to say whether it holds a session may hold one', async () => {
  jest.useFakeTimers()
  jest.spyOn(secureStorage, 'getItem').mockReturnValue(new Promise(() => {}))
  // Not awaited yet: the read never settles, so the answer comes when the fake clock reaches the
  // 3000 ms of patienceMs and the catch turns the timeout into true.
  const answer = mayHoldSession()
  await jest.advanceTimersByTimeAsync(3000)
  expect(await answer).toBe(true)
})

test.each([
  ['with a sensor', {}, true],
  ['without one', { available: false }, false],
])('after damage, a sign-in on a phone %s leaves the wish for a face: %s', async (...it) => {
  const [, sensor, asksForFace] = it
  bench.biometrics(sensor)
  // Cut-off JSON cannot be parsed, so the stored wish is lost. The damage makes proveBySignIn ask
  // hasSensor, whose answer goes into the renewed records.
  await storage.setItem('peltoGlobalVariables', '{"damaged')
  await loadGlobalVariablesFromStorage()
  await useAuthStore.getState().signIn()
  expect(areGlobalVariablesKnown()).toBe(true)
  expect(getEnableBiometricLogin()).toBe(asksForFace)
})

// The wish is on from beforeEach, so true means the sign-in left it alone. 'Application retry
// limit exceeded.' becomes TRY_LIMIT_EXCEEDED, which hasSensor does not count as missing;
// 'Biometry is not available on this device.' becomes NO_HARDWARE, which it does, and the wish
// goes off.
test.each([
  ['knows no face', { available: false }, false],
  [
    'has no sensor',
    { available: false, error: 'Biometry is not available on this device.' },
    false,
  ],
  ['has blocked it', { available: false, error: 'Application retry limit exceeded.' }, true],
  ['refuses it to the app', { available: false, error: denied }, true],
  ['does not say why', { available: false, error: '' }, true],
])(
  'a sign-in on a phone that %s leaves the wish for a face as it should',
  async (_, sensor, asksForFace) => {
    bench.biometrics(sensor)
    await useAuthStore.getState().signIn()
    expect(getEnableBiometricLogin()).toBe(asksForFace)
  },
)

test('whoever signs in instead of showing their face has to say who they are', async () => {
  sandbox.person.choice = 'close'
  const { signIn } = useAuthStore.getState()
  await expect(signIn()).rejects.toMatchObject({ code: AuthErrorCode.OKTA_CANCELLED })
  // The session from beforeEach is gone too: a sign-in given up halfway must not lead back to it
  // past the sensor.
  expect(await useAuthStore.getState().getAccessToken()).toBeUndefined()
})
