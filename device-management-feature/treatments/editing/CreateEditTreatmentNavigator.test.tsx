/** @jest-environment ./testing/testEnvironment.cjs */

import { useDeviceStore } from '@qv/device-records/devices/deviceStore'
import { initContentStackData } from '@qv/device-records/referenceData/initContentStackData'
import type { GlisaneTreatment } from '@qv/device-records/treatments/GlisaneTreatment'
import { useMyTreatmentStore } from '@qv/device-records/treatments/treatmentStores'
import { OverlayStack } from '@qv/mobile-ui/overlay/OverlayStack'
import { useOverlayStore } from '@qv/mobile-ui/overlay/overlayStore'
import { cmsClient } from '@qv/services/cms/cmsClient'
import { endAtProvider } from '@qv/testing/endAtProvider'
import { holdAnswer } from '@qv/testing/holdAnswer'
import { openTestAccount } from '@qv/testing/openTestAccount'
import { pairDevice } from '@qv/testing/pairDevice'
import { readTestContent } from '@qv/testing/readTestContent'
import { renderScreens } from '@qv/testing/renderScreens'
import { signInAgain } from '@qv/testing/signInAgain'
import type { TestSandbox } from '@qv/testing/startTestSandbox'
import { act, fireEvent, screen, waitFor } from '@testing-library/react'
import {
  getDefaultDeviceTreatmentSlots,
  useDeviceTreatmentSlotStore,
} from '../../devices/treatmentSlotStore'
import { mapTreatmentToTreatmentData } from '../../service/treatmentData'
import { getMyTreatments, initTreatmentData } from '../../service/treatments'
import { openTreatmentEditor } from '../openTreatmentStacks'
import { CreateEditTreatmentNavigator } from './CreateEditTreatmentNavigator'

let sandbox: TestSandbox
// The order matters: the sandbox supplies the origin for the content, and the treatments must be
// loaded before a test looks one up by name. Overlays and slots are reset because their stores
// outlive a test.
beforeEach(async () => {
  sandbox = await openTestAccount()
  await readTestContent(sandbox.origin)
  await initContentStackData(cmsClient)
  await initTreatmentData('US-en')
  useOverlayStore.getState().clearOverlays()
  useDeviceTreatmentSlotStore.setState({ deviceTreatmentSlots: [] })
})
afterEach(() => sandbox.close())

/**
 * Reads the store at each call, so after a rename the old name finds nothing.
 */
const findMine = (name: string) =>
  useMyTreatmentStore.getState().myTreatments.find(it => it.name === name)

/** The whole stack, over a page that it leads back to */
async function open(params: Parameters<typeof openTreatmentEditor>[1]) {
  // Home lies beneath the editor, so `['Home']` as the list of routes tells that the editor has
  // closed.
  const { container, routes } = renderScreens(
    { Home: null, CREATE_EDIT_TREATMENT_STACK: CreateEditTreatmentNavigator },
    { beside: <OverlayStack>{null}</OverlayStack> },
  )
  act(() => openTreatmentEditor(container, params))
  await screen.findByTestId('treatment-edit-name')
  return routes
}

/**
 * Takes the last match, since a button of the page beneath may have the same name as one in a
 * panel opened over it. A string must match the whole name: 'Save' does not find 'Save treatment'.
 */
const press = async (name: string | RegExp) =>
  fireEvent.click((await screen.findAllByRole('button', { name })).at(-1) as HTMLElement)
const save = () => screen.getByRole<HTMLButtonElement>('button', { name: 'Save treatment' })
/**
 * The text of a card joins the area and its time without a space, as in 'Neck30 seconds'.
 */
const areas = () => screen.queryAllByTestId('treatment-zone-card').map(it => it.textContent)

test('a new treatment needs a name and an area, and survives a save that failed', async () => {
  const routes = await open({})
  expect(save().disabled).toBe(true)
  fireEvent.change(screen.getByTestId('treatment-edit-name'), { target: { value: 'Sunday' } })
  // A name alone does not enable saving; an area is still missing.
  expect(save().disabled).toBe(true)

  await press('Add an area')
  // Pressing the area's name leads to a choice in which Neck replaces Forehead, so a single card
  // is left.
  await press('Forehead')
  fireEvent.click(await screen.findByRole('radio', { name: 'Neck' }))
  await press('Save')
  await waitFor(() => expect(areas()).toEqual(['Neck30 seconds']))

  // The fault applies once, so the first save fails and the second one below gets through.
  const fault = { path: '/connected-devices', method: 'POST', status: 500, times: 1 }
  await sandbox.control('faults', fault)
  // Keeps the answer back until `answer()` is called, which leaves time to look at the page while
  // it is saving.
  const answer = holdAnswer('post', fault.path)
  fireEvent.keyUp(window, { key: 'Escape' })
  await screen.findByText('Leave without saving?')
  // Nobody leaves before it is known what has become of the treatment.
  fireEvent.click(save())
  await screen.findByTestId('treatment-edit-saving')
  // Before the save, the same key brought up the question about leaving. While saving it must do
  // nothing, and the close button is gone as well.
  fireEvent.keyUp(window, { key: 'Escape' })
  expect(screen.queryByText('Leave without saving?')).toBeNull()
  expect(screen.queryByRole('button', { name: 'Close' })).toBeNull()
  answer()
  await screen.findByText('Your treatment was not saved')
  await press('Ok')
  // Home and the editor: the failed save has left the editor open with its input, ready for
  // another attempt.
  expect(routes()).toHaveLength(2)
  fireEvent.click(save())
  await waitFor(() => expect(routes()).toEqual(['Home']))
  expect(findMine('Sunday')).toMatchObject({ type: 1, zones: [{ areaType: 9, duration: 30 }] })
})

/** A device with one of the person's own treatments */
async function pairHolder(treatment: GlisaneTreatment | undefined) {
  const { device, simulated } = await pairDevice('Glisane')
  // This replaces the whole slot list, so the default slots are put in again next to slot 2, which
  // holds the given treatment.
  useDeviceTreatmentSlotStore.setState({
    deviceTreatmentSlots: [
      ...getDefaultDeviceTreatmentSlots(device.serialNumber),
      {
        deviceSerialNumber: device.serialNumber,
        treatmentId: treatment?.id ?? '',
        slotNumber: 2,
        red: 0,
        green: 181,
        blue: 226,
      },
    ],
  })
  return { device, simulated }
}

test('a device that holds the treatment gets its changes, at the second attempt', async () => {
  const treatment = findMine('Slow Sunday')
  const { device, simulated } = await pairHolder(treatment)
  const isMarked = () => useDeviceStore.getState().devices[0]?.syncRequired
  // The device refuses one slot write, so the first sync fails and the second succeeds.
  await simulated.fault('writeSlot', 'refused')

  const routes = await open({ device, treatment })
  fireEvent.change(screen.getByTestId('treatment-edit-name'), { target: { value: 'Quiet $1' } })
  fireEvent.click(save())
  await screen.findByText('Treatments to sync')
  // The service has the new name under the same id before anything goes to the device. Until then
  // the device is marked as needing a sync.
  expect([findMine('Quiet $1')?.id, isMarked()]).toEqual([treatment?.id, true])

  await press('Sync now')
  await screen.findByText(/^Glisane A1 did not take the changes/)
  await press('Ok')
  // A failed sync must not clear the mark, or the device would keep the old treatment without
  // anyone being told.
  expect(isMarked()).toBe(true)
  await press('Sync now')
  await waitFor(() => expect(routes()).toEqual(['Home']))
  expect(isMarked()).toBe(false)
  expect(simulated.state?.slots.find(it => it.slotNumber === 2)?.treatmentName).toBe('Quiet $1')
})

test('areas that another head is not made for go only when the person agrees', async () => {
  const routes = await open({ treatment: findMine('Slow Sunday') })
  const before = areas()
  // A function, so that each use finds the radio as it is after the latest render.
  const accent = () => screen.getByRole('radio', { name: 'Accent head' })
  fireEvent.click(accent())
  await press('No')
  // Refusing leaves both the areas and the chosen head as they were.
  expect([areas(), accent().getAttribute('aria-checked')]).toEqual([before, 'false'])
  fireEvent.click(accent())
  await press('Yes')
  expect(areas().length).toBeLessThan(before.length)
  expect(accent().getAttribute('aria-checked')).toBe('true')

  fireEvent.keyUp(window, { key: 'Escape' })
  await screen.findByText('Leave without saving?')
  await press('Leave')
  await waitFor(() => expect(routes()).toEqual(['Home']))
  // Leaving drops the changes: the stored treatment still has all its areas, although the editor
  // showed fewer.
  expect(findMine('Slow Sunday')?.zones).toHaveLength(before.length)
})

test('what another phone changes comes into the editor, but for what was changed here', async () => {
  const treatment = findMine('Slow Sunday') as GlisaneTreatment
  const zones = treatment.zones.slice(0, 2)
  const there = { ...treatment, name: 'Named there', zones }
  // Replaces the service's list for one GET only, so each refresh below needs an answer of its
  // own.
  const answer = (items: GlisaneTreatment[]) =>
    sandbox.control('faults', {
      path: '/connected-devices/api/v1/treatments',
      method: 'GET',
      body: { code: 'qv001', data: items.map(mapTreatmentToTreatmentData) },
      times: 1,
    })
  const routes = await open({ treatment })
  const name = () => screen.getByTestId<HTMLInputElement>('treatment-edit-name')
  await answer([there])
  await act(() => getMyTreatments('US-en'))
  // Nothing has been changed here yet, so both the name and the two remaining areas come from the
  // other phone.
  expect([name().value, areas().length]).toEqual(['Named there', 2])

  fireEvent.change(name(), { target: { value: 'Named here' } })
  await answer([{ ...there, zones: treatment.zones }])
  await act(() => getMyTreatments('US-en'))
  // The merge goes field by field: the name typed here stays, while the untouched areas follow the
  // other phone back to the full number.
  expect([name().value, areas().length]).toEqual(['Named here', treatment.zones.length])

  // An empty list means that the treatment was deleted elsewhere. The save finds this out, keeps
  // the input and stores nothing until the person chooses to save again.
  await answer([])
  fireEvent.click(save())
  await screen.findByText('Deleted on another device')
  expect(name().value).toBe('Named here')
  expect(findMine('Named here')).toBeUndefined()
  await press('Save again')
  await waitFor(() => expect(routes()).toEqual(['Home']))
  expect(findMine('Named here')?.zones).toEqual(treatment.zones)
})

// The last column holds the routes expected after the sign-in. Two routes mean that the editor is
// still open with 'Half made' in it; one means that it has gone, and the name field with it.
test.each([
  ['goes on with what they had made', 'customer', ['Home', 'CREATE_EDIT_TREATMENT_STACK']],
  ['finds nothing of somebody else', 'distributor', ['Home']],
])('who signs in after the provider has ended a session %s', async (_, person, opened) => {
  const routes = await open({})
  const name = () => screen.queryByTestId<HTMLInputElement>('treatment-edit-name')
  fireEvent.change(name() as HTMLInputElement, { target: { value: 'Half made' } })
  await act(() => endAtProvider(sandbox, 'customer'))
  await screen.findByText(/^Your sign-in has run out/)
  // Decides who signs in next. The session that has ended was the customer's in both rows.
  sandbox.person.choice = { person }
  await signInAgain()
  await waitFor(() => expect(screen.queryByText(/^Your sign-in has run out/)).toBeNull())
  expect(routes()).toEqual(opened)
  expect(name()?.value).toBe(opened.length > 1 ? 'Half made' : undefined)
})

/** The provider ends the session while a treatment is being saved, whose answer comes with `answer`. */
async function cutOffSave() {
  const routes = await open({ treatment: findMine('Slow Sunday') })
  const isSaving = () => screen.queryByTestId('treatment-edit-saving') !== null
  // Must be in place before the press, or the answer could arrive before the session ends.
  const answer = holdAnswer('put', '/v1/treatments')
  fireEvent.click(save())
  // Waits until the PUT has reached the sandbox, so that the session ends during the save and not
  // before it was sent.
  await waitFor(async () => {
    const methods = (await sandbox.requests('/connected-devices/api/v1/treatments')).map(
      it => it.method,
    )
    expect(methods).toContain('PUT')
  })
  await act(() => endAtProvider(sandbox, 'customer'))
  await screen.findByText(/^Your sign-in has run out/)
  expect(isSaving()).toBe(true)
  return { routes, isSaving, answer }
}

test('a save that the end of the session has cut off is no failure beside the page that asks for a sign-in', async () => {
  const { isSaving, answer } = await cutOffSave()
  // The late answer ends the saving state but must not bring up the failure alert.
  answer()
  await waitFor(() => expect(isSaving()).toBe(false))
  expect(screen.queryByText('Your changes were not saved')).toBeNull()
})

test('nobody has to wait for a save that the end of their session has cut off', async () => {
  const { routes, isSaving } = await cutOffSave()
  // The answer is never released here, so closing has to work while the save is still pending. The
  // question about leaving does appear, since it is not known whether the changes were kept.
  await press('Close')
  await press('Leave')
  expect(isSaving()).toBe(false)
  expect(routes()).toEqual(['Home'])
})

test('who has signed in again before a save was answered has it sent once more', async () => {
  const { routes, answer } = await cutOffSave()
  // The sign-in comes first, so the answer released next still belongs to the request of the ended
  // session. The editor closes as after any good save.
  await signInAgain()
  answer()
  await waitFor(() => expect(routes()).toEqual(['Home']))
})

test('who leaves a treatment that is saved already loses nothing, and is not told so', async () => {
  const treatment = findMine('Slow Sunday')
  // A device that holds the treatment keeps the editor open after the save, with the question
  // about syncing.
  const { device } = await pairHolder(treatment)
  const routes = await open({ device, treatment })
  fireEvent.click(save())
  await screen.findByText('Treatments to sync')
  // It can't be changed any more beside the question about the device.
  expect(save().disabled).toBe(true)
  await act(() => endAtProvider(sandbox, 'customer'))
  await screen.findByText(/^Your sign-in has run out/)
  // Closing is enough here. No 'Leave' has to be pressed, unlike after a save that was cut off.
  await press('Close')
  await waitFor(() => expect(routes()).toEqual(['Home']))
})
