/*
 * Checks that openSettingsFor leads to the app's settings when Android will not ask again.
 */
import { checkPermissionState } from '@qv/qde-engine/stores/bluetoothStore'
import { openSettingsFor } from './bluetoothObstacle'

test('Android’s settings open at the first press where it no longer asks', async () => {
  jest.spyOn(console, 'info').mockImplementation(() => {})
  bench.phone({ platform: 'android' })
  // Before it is asked, it says that it would ask.
  bench.permission('bluetooth', 'denied', 'blocked')
  await checkPermissionState()
  await openSettingsFor('forbidden')
  // The arrays must match in length, so one press makes exactly one call.
  expect(bench.calls('systemSettings')).toMatchObject([{ name: 'openApp' }])
})
