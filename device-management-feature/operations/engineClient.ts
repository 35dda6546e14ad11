import type { RwmGattClientService } from '@qv/qde-engine'
import { Logger } from '@qv/services/logging/Logger'
import { awaitConnectedId } from './connectedDevice'

type Client = RwmGattClientService

let loaded: Client | undefined

/**
 * Loads the engine with the first operation: it is large, and the app's start loads this package.
 */
export async function loadClient(): Promise<Client> {
  const engine = await import('@qv/qde-engine')
  loaded = engine.RwmGattClientService.getInstance()
  return loaded
}

/** For what needs no answer. It takes effect at once, unless it is the very first operation. */
export function tellClient(tell: (client: Client) => void) {
  if (loaded) return tell(loaded)
  loadClient()
    .then(tell)
    .catch(error => Logger.error('The device engine was not reached', 'BLEDeviceService', error))
}

/**
 * An operation on a device. It waits for one that is connecting, and fails with
 * `DMNotConnectedError` while the device is out of reach.
 */
export const onConnected =
  <Rest extends unknown[], Result>(
    operate: (client: Client, id: string, ...rest: Rest) => Promise<Result>,
  ) =>
  async (id: string, ...rest: Rest): Promise<Result> => {
    await awaitConnectedId(id)
    return operate(await loadClient(), id, ...rest)
  }
