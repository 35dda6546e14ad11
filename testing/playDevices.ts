import { RwmGattClientService } from '@qv/qde-engine/client/RwmGattClientService'
import { useConnectionsStateStore } from '@qv/qde-engine/stores/connectionsStore'
import { useAuthStore } from '@qv/services/signIn/authStore'

export const pass = (ms: number) => jest.advanceTimersByTimeAsync(ms)

/** The outcome of an operation once the given time has passed. */
export async function after<T>(ms: number, operation: Promise<T>): Promise<T> {
  operation.catch(() => {})
  await pass(ms)
  return operation
}

/**
 * Each test of the file begins with the simulated devices as they leave the factory, a signed-in
 * person and an engine that is ready. Time passes only when the test says so.
 */
export function playDevices() {
  // Until the start has prepared the sign-in, nobody is told who the user is.
  beforeAll(async () => {
    jest.spyOn(console, 'info').mockImplementation(() => {})
    const settings = { oidcClientId: 'pelto-app', oidcDiscoveryUri: 'http://localhost/identity' }
    await useAuthStore.getState().initialize(settings)
  })

  beforeEach(async () => {
    jest.useFakeTimers()
    for (const level of ['debug', 'info', 'warn', 'error'] as const)
      jest.spyOn(console, level).mockImplementation(() => {})
    bench.reset()
    useConnectionsStateStore.setState({ deviceConnections: new Map() })
    useAuthStore.setState({ user: { user_profile: { sapId: '1001' } } })
    await after(1000, RwmGattClientService.getInstance().init2('production', 'US'))
  })

  afterEach(() => {
    jest.useRealTimers()
    jest.restoreAllMocks()
  })
}
