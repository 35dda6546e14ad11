import { endSession } from '../signIn/session'
import { createParamsStore, createRouteStore } from './createRouteStore'

type Routes = { DEVICE_UPDATE: { device: string }; DEVICE_UPDATE_REQUIRED: { since: number } }

const useRouteStore = createRouteStore<Routes>('DEVICE_UPDATE_STACK', 'DEVICE_UPDATE')
const useParamsStore = createParamsStore<{ title: string }>('HELP_STACK')
const navigation = { navigate: jest.fn() }

test('a stack finds its route and parameters when it opens, and the next person does not', async () => {
  const seen: object[] = []
  navigation.navigate.mockImplementation(stack => {
    const { initialRoute, initialParams } = useRouteStore.getState()
    seen.push({ stack, initialRoute, initialParams, help: useParamsStore.getState().initialParams })
  })
  useParamsStore.open(navigation, { title: 'Pairing' })
  useRouteStore.open(navigation, 'DEVICE_UPDATE_REQUIRED', { since: 7 })
  const help = { title: 'Pairing' }
  expect(seen).toEqual([
    { stack: 'HELP_STACK', initialRoute: 'DEVICE_UPDATE', initialParams: {}, help },
    {
      stack: 'DEVICE_UPDATE_STACK',
      initialRoute: 'DEVICE_UPDATE_REQUIRED',
      initialParams: { since: 7 },
      help,
    },
  ])

  await endSession()
  expect(useRouteStore.getState()).toMatchObject({ initialRoute: 'DEVICE_UPDATE' })
  expect(useRouteStore.getState().initialParams).toEqual({})
  expect(useParamsStore.getState().initialParams).toEqual({})
})

// The type check fails when one of these compiles; nothing runs them.
void (() => {
  // @ts-expect-error: it lacks the device
  useRouteStore.open(navigation, 'DEVICE_UPDATE', {})
  // @ts-expect-error: they are another route's
  useRouteStore.open(navigation, 'DEVICE_UPDATE', { since: 7 })
  // @ts-expect-error: the route does not know them
  useRouteStore.open(navigation, 'DEVICE_UPDATE', { device: 'GA1', since: 7 })
  // @ts-expect-error: the stack does not begin there
  useRouteStore.open(navigation, 'DEVICE_RENAME', { device: 'GA1' })
  // @ts-expect-error: it lacks the title
  useParamsStore.open(navigation, {})
  // @ts-expect-error: there is no such stack
  createParamsStore('HELP')
})
