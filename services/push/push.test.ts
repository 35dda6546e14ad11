/*
 * Runs both push wrappers against `bench`, which delivers pushes and messages and records calls.
 * The two differ in how they keep listeners: those for pushes add up until each is removed, while
 * an in-app event has a single place that the next callback takes over. The tests also check that
 * neither a push's text nor the credentials end up in what is logged or recorded.
 */
import { InsiderNotificationManager } from './InsiderNotificationManager'
import { PushNotificationActions } from './PushNotificationActions'

// Keeps the labels out of the output, and keeps the calls so that the first test can search them
// for the push's text.
beforeEach(() => void jest.spyOn(console, 'log').mockImplementation(() => {}))

test('every listener hears a push until it is removed', () => {
  const heard: string[] = []
  const first = PushNotificationActions.onPushReceived(() => heard.push('first'))
  PushNotificationActions.onPushReceived(event => heard.push(event.pushPayload.alert))
  bench.push({ alert: 'Hello' })
  // Ends this registration alone: "Again" reaches only the second listener, so three entries are
  // heard, not four.
  first.remove()
  bench.push({ alert: 'Again' })
  expect(heard).toEqual(['first', 'Hello', 'Again'])
  // A push may greet a person by name.
  expect(JSON.stringify(jest.mocked(console.log).mock.calls)).not.toContain('Hello')
})

test('the named user is known until it is cleared', async () => {
  // With no named user the wrapper gives an empty string instead of null.
  expect(await PushNotificationActions.getUserId()).toBe('')
  PushNotificationActions.setUserId('1234')
  expect(await PushNotificationActions.getUserId()).toBe('1234')
  PushNotificationActions.clearUserId()
  expect(await PushNotificationActions.getUserId()).toBe('')
})

test('the push service starts without its credentials being kept in the record', async () => {
  expect(await PushNotificationActions.init('a-secret', 'a-key')).toBe(true)
  const record = JSON.stringify(bench.calls('push'))
  expect(record).toContain('takeOff')
  expect(record).not.toMatch(/a-secret|a-key/)
})

// Callbacks are looked up when an event comes, so they can be set after `init`. The event names
// fill the indexes 0 to 5; type 6 finds no name and is passed over.
test('only the latest callback hears of an opened message, and none of a started session', () => {
  const heard: string[] = []
  InsiderNotificationManager.init('pelto', 'group')
  InsiderNotificationManager.onNotificationOpen(() => heard.push('earlier'))
  InsiderNotificationManager.onNotificationOpen(data => heard.push(String(data.ins_dl_url_scheme)))
  bench.inAppMessage({ ins_dl_url_scheme: 'pelto://devices' })
  bench.inAppMessage({ type: 6 })
  expect(heard).toEqual(['pelto://devices'])
})
