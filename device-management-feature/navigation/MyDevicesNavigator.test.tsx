/** @jest-environment ./testing/testEnvironment.cjs */

import type { Device } from '@qv/device-records/devices/Device'
import { useDeviceStore } from '@qv/device-records/devices/deviceStore'
import { OverlayStack } from '@qv/mobile-ui/overlay/OverlayStack'
import { useOverlayStore } from '@qv/mobile-ui/overlay/overlayStore'
import { DeviceType } from '@qv/qde-engine/protocol/enumerations'
import { ConnectionState, useConnectionsStateStore } from '@qv/qde-engine/stores/connectionsStore'
import { entriesIn } from '@qv/sandbox/cms/content.ts'
import { all_common_strings } from '@qv/sandbox/content/devices/all_common_strings.ts'
import { all_device_rename_page } from '@qv/sandbox/content/devices/all_device_rename_page.ts'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { endSession } from '@qv/services/signIn/session'
import { readTestContent } from '@qv/testing/readTestContent'
import { renderScreens } from '@qv/testing/renderScreens'
import { startTestSandbox, type TestSandbox } from '@qv/testing/startTestSandbox'
import { withoutTexts } from '@qv/testing/withoutTexts'
import { act, fireEvent, screen, waitFor } from '@testing-library/react'
import { MyDevicesNavigator } from './MyDevicesNavigator'

/**
 * Two devices made by this differ only in serial number and name, so a mix-up between them shows
 * in the expected lists.
 */
const aDevice = (serialNumber: string, name: string): Device => ({
  serialNumber,
  name,
  deviceType: DeviceType.Glisane,
  syncRequired: false,
  muteAudio: false,
})

/** The devices of account 1001 */
const devices = [aDevice('GA1', 'Bathroom'), aDevice('GA2', 'Travel')]

/**
 * The sapId has to equal the userId of the connections below for the devices to count as this
 * person's own.
 */
const signInAs = (sapId: string) =>
  useAuthStore.setState({
    isAuthenticated: true,
    user: { person_id: `person-${sapId}`, user_profile: { sapId } },
  })

/** Above the list, as a press there opens it */
const openRename = (params?: object) =>
  renderScreens(
    { Devices: MyDevicesNavigator },
    {
      beside: <OverlayStack>{null}</OverlayStack>,
      initialState: {
        routes: [{ name: 'Devices', params: { screen: 'DEVICE_RENAME', params, initial: false } }],
      },
    },
  )

const input = () => screen.findByTestId<HTMLInputElement>('device-rename-input')
/**
 * Waits for the field to appear, whereas save expects its button at once; save therefore has to
 * follow typeName or another wait for the page.
 */
const typeName = async (value: string) => fireEvent.change(await input(), { target: { value } })
const save = () => fireEvent.click(screen.getByTestId('device-rename-save-btn'))
/**
 * Reads the store and not the screen, so it shows what was really saved.
 */
const names = () => useDeviceStore.getState().devices.map(({ name }) => name)

let sandbox: TestSandbox
beforeEach(async () => {
  sandbox = await startTestSandbox()
  await readTestContent(sandbox.origin)
  // The overlay store outlasts a test, so an alert left open by one would otherwise still lie over
  // the next.
  useOverlayStore.getState().clearOverlays()
  useDeviceStore.setState({ devices })
  // Gives each saved device a disconnected counterpart with the same serial number and 1001 as its
  // owner. Without a connection there would be no userId to tell whose device it is.
  const { setDeviceConnection } = useConnectionsStateStore.getState()
  for (const { serialNumber, name, deviceType } of devices)
    setDeviceConnection({
      connectionState: ConnectionState.Disconnected,
      device: {
        id: serialNumber,
        name,
        address: '',
        orvantaDeviceSerialNumber: serialNumber,
        type: deviceType,
        userId: '1001',
      },
    })
  signInAs('1001')
})
afterEach(async () => {
  jest.restoreAllMocks()
  await sandbox.close()
})

test('a device gets the typed name, and keeps what changed since its page was opened', async () => {
  const { container } = openRename({ device: devices[0] })
  expect((await input()).value).toBe('Bathroom')
  // Changes the stored device after the page was opened with a copy whose syncRequired is false.
  // Writing that copy back on saving would undo the change, so the result must hold both the new
  // name and true.
  act(() => void useDeviceStore.getState().updateDeviceSyncRequired('GA1', true))
  // The leading space is there to be trimmed: what is stored and shown is the name without it,
  // with the emoji intact.
  await typeName(' Travel 🧳')
  save()
  await screen.findByText('Travel 🧳')
  // The rename page was opened with initial set to false, which puts the list of devices beneath
  // it, so saving returns there.
  expect(container.getCurrentRoute()?.name).toBe('MY_DEVICES')
  expect(useDeviceStore.getState().devices).toEqual([
    { ...devices[0], name: 'Travel 🧳', syncRequired: true },
    devices[1],
  ])
})

test('a device is not left without a name, also where the editors have written nothing', async () => {
  // Both content types are replaced by entries without texts before the page renders, so the alert
  // and its button have to fall back on wording in the code.
  for (const [type, content] of Object.entries({ all_device_rename_page, all_common_strings })) {
    const entry = withoutTexts(entriesIn(content, 'US-en')[0])
    await sandbox.control('content', { type, entry })
  }
  openRename({ device: devices[0] })
  // A single space is not empty as a string, but it trims to nothing and must be refused like an
  // empty name.
  await typeName(' ')
  save()
  fireEvent.click(await screen.findByText('Ok'))
  // Pressing Ok only closes the alert. The field keeps the space as typed, and the stored names
  // stay as they were.
  expect(screen.queryByText('Your device needs a name')).toBeNull()
  expect((await input()).value).toBe(' ')
  expect(names()).toEqual(['Bathroom', 'Travel'])
})

// GA9 is in neither store, and the second case opens the page without parameters, so there is no
// device to look up at all.
test.each([
  ['is gone', { device: aDevice('GA9', 'Lost') }],
  ['a link does not name', undefined],
])('the page of a device that %s gives way to all devices', async (_, params) => {
  const { container } = openRename(params)
  await screen.findByText('Bathroom')
  expect(container.getCurrentRoute()?.name).toBe('MY_DEVICES')
})

test('whoever signs in next sees none of the devices of the person before', async () => {
  const { container } = openRename({ device: devices[0] })
  await input()
  // The old session ends and 1002 signs in within one act, so the rename page gets no signed-out
  // moment in which to close.
  act(() => {
    void endSession()
    signInAs('1002')
  })
  await waitFor(() => expect(container.getCurrentRoute()?.name).toBe('MY_DEVICES'))
  // The introduction is awaited first; checking for Bathroom before the list has rendered would
  // pass without proving anything.
  await screen.findByTestId('devices-intro-description')
  expect(screen.queryByText('Bathroom')).toBeNull()
})
