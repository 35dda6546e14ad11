/*
 * Runs the device requests against a played server with a signed-in user. One test follows the
 * device store through two answers, the other counts the requests that two starts in a row send.
 */
import { useDeviceStore } from '@qv/device-records/devices/deviceStore'
import { DeviceType } from '@qv/qde-engine/protocol/enumerations'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { playServer } from '@qv/testing/playServer'
import { waitFor } from '@testing-library/dom'
import { getDevices, initDeviceData } from './devices'

const user = { sapid: '1', user_profile: { sapId: '1' } }

beforeEach(() => {
  useAuthStore.setState({
    user,
    getUser: async () => user,
    getAccessToken: async () => ({ token: 'token-1' }),
  })
})

test('the service’s devices replace the phone’s', async () => {
  const device = { serial_number: 'S1', device_type: 1, name: 'Mine', sync_required: false }
  // The second answer has a code but no data, and must empty the list instead of failing.
  const answers = [{ code: 'qv001', data: [{ ...device, mute_audio: true }] }, { code: 'qv006' }]
  playServer(() => ({ data: answers.shift() }))
  await getDevices('US-en')
  expect(useDeviceStore.getState().devices).toEqual([
    {
      serialNumber: 'S1',
      deviceType: DeviceType.Glisane,
      name: 'Mine',
      syncRequired: false,
      muteAudio: true,
    },
  ])
  await getDevices('US-en')
  expect(useDeviceStore.getState().devices).toEqual([])
})

test('a phone without devices asks for none at first', async () => {
  const sent = playServer(() => ({ data: { code: 'qv001' } }))
  await initDeviceData('US-en')
  // The first start has only noted in storage that there is nothing to tell.
  expect(sent).toEqual([])
  await initDeviceData('US-en')
  // Now both notes are found, one for devices and one for treatment slots, so two requests go out.
  // They are not awaited by initDeviceData, hence the waiting here.
  await waitFor(() => expect(sent).toHaveLength(2))
})
