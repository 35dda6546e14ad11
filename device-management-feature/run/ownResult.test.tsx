/** @jest-environment ./testing/testEnvironment.cjs */

import type { Device } from '@qv/device-records/devices/Device'
import type { Routine } from '@qv/device-records/routines/Routine'
import { defaultTreatment } from '@qv/device-records/treatments/defaultTreatments'
import { OverlayStack } from '@qv/mobile-ui/overlay/OverlayStack'
import { RwmGattClientService } from '@qv/qde-engine/client/RwmGattClientService'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { openTestAccount } from '@qv/testing/openTestAccount'
import { pairDevice } from '@qv/testing/pairDevice'
import { readTestContent } from '@qv/testing/readTestContent'
import { renderScreens } from '@qv/testing/renderScreens'
import { signInBriefly } from '@qv/testing/signInBriefly'
import type { TestSandbox } from '@qv/testing/startTestSandbox'
import { act, fireEvent, screen, waitFor } from '@testing-library/react'
import {
  useCorvessaLumbraRouteStore,
  useRunRoutineRouteStore,
  useRunTreatmentRouteStore,
} from '../routeStores'
import { CorvessaLumbraNavigator } from '../routines/quickStart/CorvessaLumbraNavigator'
import { RunRoutineNavigator } from '../routines/run/RunRoutineNavigator'
import { RunTreatmentNavigator } from '../treatments/run/RunTreatmentNavigator'

/**
 * Assigned by `outlast`, so every test has to go through it before the cleanup can close the
 * sandbox.
 */
let sandbox: TestSandbox
afterEach(() => sandbox.close())

/**
 * A single step of 120 seconds, the same length that the quick start asks for below.
 */
const routine: Routine = {
  id: 'legs',
  source: 0,
  name: 'Legs',
  description: '',
  isActive: true,
  type: 0,
  createdAt: 0,
  steps: [{ areaType: 0, duration: 120 }],
}

/**
 * One entry for each kind of run: the product line to pair, the navigator to render, how to set it
 * up, and the text that shows its result has been reached.
 */
const runs = {
  treatment: {
    line: 'Glisane',
    stack: RunTreatmentNavigator,
    // Fills the route store before anything is rendered, because the navigator gets no parameters
    // through `renderScreens`.
    prepare: (device: Device) =>
      useRunTreatmentRouteStore
        .getState()
        .setInitialParams({ device, treatment: defaultTreatment }),
    result: 'Treatment complete',
  },
  routine: {
    line: 'QVBodrix',
    stack: RunRoutineNavigator,
    prepare: (device: Device) =>
      useRunRoutineRouteStore.getState().setInitialParams({ device, routine, manual: false }),
    result: 'Your routine',
  },
  'quick start': {
    line: 'QVBodrix',
    stack: CorvessaLumbraNavigator,
    // The other two only set parameters; this one also presses the simulated device and returns
    // that promise, so that `outlast` waits for it.
    prepare(device: Device) {
      useCorvessaLumbraRouteStore.getState().setInitialParams({ device })
      return bench.devices.find('QVBodrix').press({ seconds: 120 })
    },
    result: 'Your session',
  },
}

/** The provider has ended the session while the device was at work, and the device has finished. */
async function outlast(kind: keyof typeof runs) {
  // The order matters from here on: the session is ended only after the run is seen on the
  // simulated device, and the run is hurried to its end only after that. Otherwise the test could
  // pass without the session ever ending in mid-run.
  const { line, stack, prepare, result } = runs[kind]
  sandbox = await openTestAccount()
  const endSession = await signInBriefly(sandbox, 'customer')
  await readTestContent(sandbox.origin)
  // Makes both award addresses answer with an error, so that no award comes between the run and
  // the result that the tests look for.
  for (const award of ['just-achieved-award', 'corvessa-just-achieved-award'])
    await sandbox.control('faults', {
      path: `/connected-devices/api/v1/${award}`,
      body: { code: 'qv006', message: 'None' },
    })
  const { device, simulated } = await pairDevice(line)
  bench.speed(5)
  await prepare(device)
  // HOME lies beneath the run, so that leaving the run has somewhere to lead; the last tests check
  // for exactly that.
  const { routes } = renderScreens(
    { HOME: null, RUN: stack },
    {
      initialState: { index: 1, routes: [{ name: 'HOME' }, { name: 'RUN' }] },
      beside: <OverlayStack>{null}</OverlayStack>,
    },
  )
  await waitFor(() => expect(simulated.state?.run).toBeDefined())
  // However long it takes to end the session, the device is still at work then.
  bench.speed(1)
  // Inside `act`, so that the state updates set off by the lost session are applied before the
  // checks that follow.
  await act(async () => {
    await endSession()
    await RwmGattClientService.getInstance().updateDeviceConnections()
  })
  // Guards the premise: had the run already finished, the test would no longer cover a session
  // that ends during it.
  expect(simulated.state?.run).toBeDefined()
  bench.speed(200)
  await screen.findByText('Please sign in again')
  // The result must not be on show while nobody is signed in.
  expect(screen.queryByText(result)).toBeNull()
  return { routes, result }
}

/**
 * Chooses who the sandbox will sign in, then presses the button. It returns only when the auth
 * store has a user, so the checks after it do not run too early.
 */
const signInAs = async (person: string) => {
  sandbox.person.choice = { person }
  fireEvent.click(screen.getByText('Sign in'))
  await waitFor(async () => expect(await useAuthStore.getState().getUser()).toBeDefined())
}

// Covers each kind of run, since each has its own navigator. The same person returns, so the
// result must appear and the sign-in request must be gone.
test.each(['treatment', 'routine', 'quick start'] as const)(
  'whoever has to sign in again after a %s finds their result',
  async kind => {
    const { result } = await outlast(kind)
    await signInAs('customer')
    await screen.findByText(result)
    expect(screen.queryByText('Please sign in again')).toBeNull()
  },
  30_000,
)

// Two ways in which the owner does not come back: somebody else signs in, or the request is
// dismissed with Escape. Both must end with HOME as the only route and no trace of the result.
test.each([
  ['another person who signs in', () => signInAs('customer2')],
  ['whoever goes back instead', async () => fireEvent.keyUp(document.body, { key: 'Escape' })],
])(
  '%s does not see the result of who was there before',
  async (_, come) => {
    const { routes, result } = await outlast('treatment')
    await come()
    await waitFor(() => expect(routes()).toEqual(['HOME']))
    expect(screen.queryByText(result)).toBeNull()
  },
  30_000,
)
