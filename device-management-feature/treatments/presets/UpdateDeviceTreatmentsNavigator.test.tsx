/** @jest-environment ./testing/testEnvironment.cjs */

import { useDeviceStore } from '@qv/device-records/devices/deviceStore'
import { hexToB, hexToG, hexToR } from '@qv/device-records/palette/color'
import {
  DEFAULT_ACCENT_TREATMENT_ID,
  DEFAULT_TREATMENT_ID,
} from '@qv/device-records/treatments/defaultTreatmentIds'
import { defaultTreatment } from '@qv/device-records/treatments/defaultTreatments'
import type { GlisaneTreatment } from '@qv/device-records/treatments/GlisaneTreatment'
import {
  useMyTreatmentStore,
  useOrvantaTreatmentStore,
} from '@qv/device-records/treatments/treatmentStores'
import { OverlayStack } from '@qv/mobile-ui/overlay/OverlayStack'
import { useOverlayStore } from '@qv/mobile-ui/overlay/overlayStore'
import { endAtProvider } from '@qv/testing/endAtProvider'
import { openTestAccount } from '@qv/testing/openTestAccount'
import { pairDevice } from '@qv/testing/pairDevice'
import { readTestContent } from '@qv/testing/readTestContent'
import { renderScreens } from '@qv/testing/renderScreens'
import { signInAgain } from '@qv/testing/signInAgain'
import type { TestSandbox } from '@qv/testing/startTestSandbox'
import { act, fireEvent, screen, waitFor, within } from '@testing-library/react'
import {
  getDefaultDeviceTreatmentSlots,
  useDeviceTreatmentSlotStore,
} from '../../devices/treatmentSlotStore'
import { BLEDeviceService } from '../../operations/BLEDeviceService'
import { openColorSelect, openPresets } from '../openTreatmentStacks'
import { UpdateDeviceTreatmentsNavigator } from './UpdateDeviceTreatmentsNavigator'

type Simulated = Awaited<ReturnType<typeof pairDevice>>['simulated']

/**
 * Opened anew for each test and closed after it; the award test also reads the requests it has
 * received.
 */
let sandbox: TestSandbox
beforeEach(async () => {
  sandbox = await openTestAccount()
  await readTestContent(sandbox.origin)
  // The store outlives a test, so an alert left open by one would still be there in the next.
  useOverlayStore.getState().clearOverlays()
})
afterEach(async () => {
  // Undoes the spy on `syncDevice`, so its calls are not counted across tests.
  jest.restoreAllMocks()
  await sandbox.close()
})

/**
 * Id and name are the same, which lets `onPhone`, built from ids, be compared with `onDevice`,
 * built from names.
 */
const treatment = (name: string): GlisaneTreatment => ({ ...defaultTreatment, id: name, name })
const presets: [name: string, color: string][] = [
  ['Morning', '#00B5E2'],
  ['Noon', '#7123D9'],
  ['Evening', '#00A22D'],
]

/** A facial device that holds its first presets */
async function pair(count = presets.length) {
  const { device, simulated } = await pairDevice('Glisane')
  // Cleared first, so that a mark found later was set in the course of the test.
  useDeviceStore.getState().updateDeviceSyncRequired(device.serialNumber, false)
  // Slot 1 is taken by the defaults, so Morning, Noon and Evening get 2, 3 and 4. `#00B5E2`
  // becomes 0, 181, 226.
  const own = presets.slice(0, count).map(([name, color], index) => ({
    deviceSerialNumber: device.serialNumber,
    treatmentId: name,
    slotNumber: index + 2,
    red: hexToR(color),
    green: hexToG(color),
    blue: hexToB(color),
  }))
  // Stored back to front, as 4, 3, 2: a list that appears in order must have been sorted by slot
  // number.
  useDeviceTreatmentSlotStore.setState({
    deviceTreatmentSlots: [
      ...getDefaultDeviceTreatmentSlots(device.serialNumber),
      ...own.toReversed(),
    ],
  })
  // Night is known to the phone but has no slot, which makes it the candidate for a fourth preset.
  useMyTreatmentStore.setState({
    myTreatments: ['Night', ...presets.map(([name]) => name)].map(treatment),
  })
  return { device, simulated }
}

/** The whole stack, over a page that it leads back to */
async function open(show: (navigation: { navigate: (stack: string) => void }) => void) {
  const { container, routes } = renderScreens(
    { Home: null, UPDATE_DEVICE_TREATMENTS_STACK: UpdateDeviceTreatmentsNavigator },
    { beside: <OverlayStack>{null}</OverlayStack> },
  )
  act(() => show(container))
  // The header names the device, so finding it means that the first screen is up.
  await screen.findByText('Glisane A1')
  return routes
}

/**
 * A string has to match the whole accessible name: "Remove" finds the button in the question, not
 * "Remove: Morning" in a row. More than one match fails the test.
 */
const press = (name: string | RegExp) => fireEvent.click(screen.getByRole('button', { name }))
/**
 * The pattern ends after the digit, which keeps out the remove buttons and handles whose labels
 * begin alike.
 */
const rows = () => screen.queryAllByTestId(/^device-preset-\d$/).map(it => it.textContent)
const save = () => fireEvent.click(screen.getByTestId('device-presets-save-btn'))
const isMarked = () => useDeviceStore.getState().devices[0]?.syncRequired

type Slot = { slotNumber: unknown; red?: unknown; green?: unknown; blue?: unknown }
const inColor = ({ slotNumber, red, green, blue }: Slot, name: unknown) =>
  `${slotNumber} ${name} ${[red, green, blue].join()}`
/**
 * In stored order and with slot 1, so the order of the records is checked along with their
 * content.
 */
const onPhone = () =>
  useDeviceTreatmentSlotStore.getState().deviceTreatmentSlots.map(it => inColor(it, it.treatmentId))
const onDevice = (simulated: Simulated) =>
  simulated.state?.slots.filter(it => it.slotNumber !== 1).map(it => inColor(it, it.treatmentName))

/**
 * Slot 1 has two records, one for each default treatment, both white.
 */
const defaults = [DEFAULT_TREATMENT_ID, DEFAULT_ACCENT_TREATMENT_ID].map(
  id => `1 ${id} 255,255,255`,
)

test('presets are put in order, and the device gets them in their colours', async () => {
  const { device, simulated } = await pair()
  const routes = await open(navigation => openPresets(navigation, { device }))
  expect(rows()).toEqual(['1Default', '2Morning', '3Noon', '4Evening'])

  const handle = screen.getByRole('button', { name: 'Move: Evening, 3 / 3' })
  handle.focus()
  // Evening is already last, so the first key changes nothing; the other two take it from third
  // place to first.
  for (const key of ['ArrowDown', 'ArrowUp', 'ArrowUp']) fireEvent.keyDown(handle, { key })
  expect(rows()).toEqual(['1Default', '2Evening', '3Morning', '4Noon'])
  // The same element still has the focus, so the row was moved and not built again, and further
  // key presses keep working.
  expect(document.activeElement).toBe(handle)

  save()
  await waitFor(() => expect(routes()).toEqual(['Home']))
  // Colours travel with their treatments: Evening keeps `#00A22D`, which is 0, 162, 45, on its way
  // from slot 4 to slot 2.
  const saved = ['2 Evening 0,162,45', '3 Morning 0,181,226', '4 Noon 113,35,217']
  expect(onDevice(simulated)).toEqual(saved)
  expect(onPhone()).toEqual([...defaults, ...saved])
  expect(isMarked()).toBe(false)
})

test('a treatment that another phone has renamed or deleted is so in the open list, too', async () => {
  const { device, simulated } = await pair()
  const routes = await open(navigation => openPresets(navigation, { device }))
  // `isDeleted` answers false while this list is empty, so it needs an entry before a missing
  // treatment can count as deleted.
  useOrvantaTreatmentStore.setState({ orvantaTreatments: [treatment('Of the maker')] })
  // Morning keeps its id under a new name, and Noon is gone, so Evening moves up from slot 4 to
  // slot 3.
  const left = [{ ...treatment('Morning'), name: 'Early' }, treatment('Evening')]
  await act(async () => useMyTreatmentStore.getState().setMyTreatments(left))
  expect(rows()).toEqual(['1Default', '2Early', '3Evening'])
  save()
  await waitFor(() => expect(routes()).toEqual(['Home']))
  expect(onDevice(simulated)).toEqual(['2 Early 0,181,226', '3 Evening 0,162,45'])
})

test('what did not reach the device stays on the phone, and the next try writes it', async () => {
  const { device, simulated } = await pair()
  // One refusal is enough: the second try goes through without the fault being taken back.
  await simulated.fault('writeSlot', 'refused')
  const params = { device, treatmentToRemove: treatment('Noon') }
  const routes = await open(navigation => openPresets(navigation, params))
  expect(rows()).toEqual(['1Default', '2Morning', '3Evening'])
  // Two defaults and three presets: Noon has left the open list, but the phone's record waits for
  // the save.
  expect(onPhone()).toHaveLength(5)

  const write = jest.spyOn(BLEDeviceService, 'syncDevice')
  // Pressed twice in a row, yet `syncDevice` may be called just once.
  save()
  save()
  await screen.findByText('Your presets have not reached the device')
  screen.getByText(/^Keep Glisane A1 close/)
  expect(write).toHaveBeenCalledTimes(1)
  const saved = ['2 Morning 0,181,226', '3 Evening 0,162,45']
  // The phone has the new list although the device refused it, and the mark records that a sync is
  // still owed.
  expect(onPhone()).toEqual([...defaults, ...saved])
  expect(onDevice(simulated)).toEqual([])
  expect(isMarked()).toBe(true)

  press('Try again')
  await waitFor(() => expect(routes()).toEqual(['Home']))
  expect(onDevice(simulated)).toEqual(saved)
  expect(isMarked()).toBe(false)
})

test('a device that is not there is told, and after a save nobody asks before the way out', async () => {
  const { device, simulated } = await pair()
  const routes = await open(navigation => openPresets(navigation, { device }))
  press('Close')
  await screen.findByText('Leave without saving?')
  // Dismissing the question keeps the stack open.
  fireEvent.click(screen.getByTestId('custom-alert-close-btn'))
  expect(routes()).toEqual(['Home', 'UPDATE_DEVICE_TREATMENTS_STACK'])

  await simulated.leave()
  save()
  await screen.findByRole('dialog', { name: 'Not connected' })
  expect(isMarked()).toBe(true)
  // Both the dialog and the page have a "Close" button, so the dialog's is looked up inside it.
  // Once it is gone, `press` finds the page's alone.
  fireEvent.click(within(screen.getByRole('dialog')).getByRole('button', { name: 'Close' }))
  press('Close')
  expect(routes()).toEqual(['Home'])
})

test('a fourth preset can be saved once another one has made room', async () => {
  const { device, simulated } = await pair()
  const params = { device, treatment: treatment('Night') }
  const routes = await open(navigation => openColorSelect(navigation, params))
  const colors = await screen.findAllByRole('radio')
  const isInUse = (it: HTMLElement) => it.getAttribute('aria-disabled') === 'true'
  // Nine colours, of which the first three belong to Morning, Noon and Evening.
  expect(colors.map(isInUse)).toEqual([true, true, true, ...Array(6).fill(false)])
  // Place 4 is chosen, then replaced by 8; place 0 is in use, so pressing it leaves 8 checked.
  for (const place of [4, 8, 0]) fireEvent.click(colors[place] as HTMLElement)
  expect(colors.findIndex(it => it.getAttribute('aria-checked') === 'true')).toBe(8)
  press('Next')

  await screen.findByText('Glisane A1 is full')
  press('Choose one to remove')
  // With three presets held, Night lands at index 3 and is shown as slot 5, which cannot be saved.
  expect(rows()).toEqual(['1Default', '2Morning', '3Noon', '4Evening', '5Night'])
  expect(screen.queryByTestId('device-presets-save-btn')).toBeNull()
  expect(screen.queryByTestId('device-preset-5-remove-btn')).toBeNull()

  press('Remove: Morning')
  press('Remove')
  expect(rows()).toEqual(['1Default', '2Noon', '3Evening', '4Night'])
  // Forces a second try, so that the events below can be counted for two.
  await simulated.fault('writeSlot', 'refused')
  save()
  fireEvent.click(await screen.findByRole('button', { name: 'Try again' }))
  await waitFor(() => expect(routes()).toEqual(['Home']))
  expect(onDevice(simulated)).toEqual([
    '2 Noon 113,35,217',
    '3 Evening 0,162,45',
    '4 Night 197,63,139',
  ])

  // Whoever saves a new preset may earn an award, with each try.
  await waitFor(async () => {
    // Asked for repeatedly, as the requests may arrive after the page has closed. The arrays must
    // be equally long, so exactly two events pass.
    const events = await sandbox.requests('/connected-devices/api/v2/app-events')
    const event = { type: 2, data: { isNew: true, treatmentSlot: { slotNumber: 4 } } }
    expect(events).toMatchObject([event, event].map(body => ({ body, status: 200 })))
  })
})

test('the colour that somebody has chosen waits for them after the provider has ended their session', async () => {
  const { device } = await pair()
  const params = { device, treatment: treatment('Night') }
  const routes = await open(navigation => openColorSelect(navigation, params))
  // Looked up afresh on each call, since the elements may have been replaced after signing in
  // again.
  const color = async () => (await screen.findAllByRole('radio'))[4] as HTMLElement
  fireEvent.click(await color())
  await act(() => endAtProvider(sandbox, 'customer'))
  await screen.findByText(/^Your sign-in has run out/)
  await signInAgain()
  await waitFor(() => expect(screen.queryByText(/^Your sign-in has run out/)).toBeNull())
  // Home and the stack: signing in again has not closed the page.
  expect(routes()).toHaveLength(2)
  expect((await color()).getAttribute('aria-checked')).toBe('true')
})
