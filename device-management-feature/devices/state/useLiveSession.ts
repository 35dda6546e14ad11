import type { Device } from '@qv/device-records/devices/Device'
import {
  type ActiveSessionState,
  useActiveSessionsStateStore,
} from '@qv/qde-engine/stores/activeSessionsStore'
import { useVanticStateStore, type VanticData } from '@qv/qde-engine/stores/vanticStore'
import { useLiveDevice } from './useLiveDevice'

/** One field of what a body device tells of its session, such as `useLiveSession(device, 'sessionTimeElapsed')`. */
export function useLiveSession<Field extends keyof ActiveSessionState>(
  device: Device,
  field: Field,
): ActiveSessionState[Field] | undefined {
  const id = useLiveDevice(device, 'id') ?? ''
  return useActiveSessionsStateStore(s => s.sessionStates.get(id)?.[field])
}

/** One field of a body device's live data; `undefined` until the first report. */
export function useLiveData<Field extends keyof VanticData>(
  device: Device,
  field: Field,
): VanticData[Field] | undefined {
  const id = useLiveDevice(device, 'id') ?? ''
  return useVanticStateStore(s => s.vanticDataMap.get(id)?.[field])
}
