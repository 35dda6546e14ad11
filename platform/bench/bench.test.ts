/*
 * Steers the phone through the bench handle and checks what the app's facilities then report.
 * Settings go from the handle to localStorage and on to the facilities; a reload is played by
 * loading the phone module afresh, so that it reads the stored text again. The reset before each
 * test empties the settings, the records and the storage, which the tests share.
 */
import { appState } from '../appState'
import { biometrics } from '../biometrics'
import { deepLinks } from '../deepLinks'
import { network } from '../network'
import { permissions } from '../permissions'
import { phone } from '../phone'
import { splunkRum } from '../rum'

beforeEach(() => bench.reset())

/** The phone's facts as the app reads them after a reload. */
function phoneAfterReload(): typeof phone {
  let reloaded = phone
  // A copy of the entries, since the modules loaded below assign theirs onto the same global
  // object.
  const handle = { ...bench }
  jest.isolateModules(() => {
    // Within isolateModules the settings are built anew too, and so read localStorage again.
    reloaded = require('../phone').phone
  })
  // The handle had gone over to the modules just loaded.
  Object.assign(bench, handle)
  return reloaded
}

test('the phone can be set up before the app first runs', () => {
  localStorage.setItem('bench', '{"phone":{"platform":"android","build":120}}')
  // The API level was not stored and comes from the defaults, while the number 120 comes out as
  // text.
  expect(phoneAfterReload()).toMatchObject({
    platform: 'android',
    apiLevel: 34,
    buildNumber: '120',
  })
})

test('what was set holds over a reload, one part beside the other', () => {
  bench.phone({ platform: 'android' })
  bench.network(false)
  // Merges with what was set for the phone before; replacing it would lose the platform.
  bench.phone({ locale: 'fr-CA' })
  expect(phoneAfterReload()).toMatchObject({ platform: 'android', locale: 'fr-CA' })
  // Only what was set is stored, without the defaults.
  expect(JSON.parse(localStorage.getItem('bench') ?? '')).toEqual({
    phone: { platform: 'android', locale: 'fr-CA' },
    network: { online: false },
  })
})

test('a stored text that does not parse gives a new phone', () => {
  localStorage.setItem('bench', '{"phone":')
  // The parse error is caught and counts as nothing set, which leaves the default platform.
  expect(phoneAfterReload().platform).toBe('ios')
})

test('the app hears each change once, until it stops listening', () => {
  const heard: unknown[] = []
  const listeners = [
    appState.onChange(state => heard.push(state)),
    network.onChange(online => heard.push(online)),
  ]
  bench.appState('background')
  // Equal to the current state, so it is not passed on.
  bench.appState('background')
  bench.network(false)
  expect([appState.current, network.online]).toEqual(['background', false])
  for (const listener of listeners) listener.remove()
  // Also brings the state back to active for later tests, since the reset does not touch it.
  bench.appState('active')
  bench.network(true)
  expect(heard).toEqual(['background', false])
})

test('a link is delivered with its parameters and stays the latest', async () => {
  const heard: unknown[] = []
  const listener = deepLinks.subscribe(({ params }) => heard.push(params))
  const link = 'pelto://invite?sponsorID=US01&navReference=SignUp'
  bench.link(link)
  listener.remove()
  const params = { sponsorID: 'US01', navReference: 'SignUp', '~referring_link': link }
  // The subscriber is first called with empty parameters, before there is a link.
  expect(heard).toEqual([{}, params])
  expect(await deepLinks.latestParams()).toEqual(params)
})

test('a denied permission can be asked for, and the answer stays', async () => {
  // Denied for now, and blocked once the app has asked. What is set for bluetooth shows in
  // bluetoothScan.
  bench.permission('bluetooth', 'denied', 'blocked')
  const names = ['bluetoothScan', 'fineLocation'] as const
  expect(await permissions.check(names)).toEqual({
    bluetoothScan: 'denied',
    fineLocation: 'granted',
  })
  await permissions.requestMultiple(names)
  // The answer is left out and so is "granted", yet a blocked permission is not asked for and
  // stays blocked.
  bench.permission('fineLocation', 'blocked')
  expect(await permissions.request('fineLocation')).toBe('blocked')
  expect((await permissions.check(names)).bluetoothScan).toBe('blocked')
})

test('the sensor answers as the user does', async () => {
  const prompt = () => biometrics.simplePrompt({ promptMessage: 'Sign in' })
  expect(await prompt()).toEqual({ success: true })
  bench.biometrics({ next: 'cancel' })
  expect(await prompt()).toEqual({ success: false, error: 'User cancellation' })
  bench.biometrics({ next: 'lockout' })
  // A lockout rejects, whereas a cancelled prompt resolves with an error.
  await expect(prompt()).rejects.toThrow('Too many attempts')
  bench.biometrics({ available: false })
  expect(await biometrics.isSensorAvailable()).toEqual({
    available: false,
    error: 'No identities are enrolled.',
  })
})

test('the record tells what a service was given, but no token', async () => {
  await splunkRum.start({
    realm: 'us1',
    rumAccessToken: 'a-secret',
    applicationName: 'Pelto',
    globalAttributes: {},
    deploymentEnvironment: 'production',
  })
  expect(bench.calls('rum')).toMatchObject([
    { name: 'start', args: [{ applicationName: 'Pelto' }] },
  ])
  // Searches the whole record, since toMatchObject lets further fields pass unnoticed.
  expect(JSON.stringify(bench.calls('rum'))).not.toContain('a-secret')
})
