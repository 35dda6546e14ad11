import type { Device } from '@qv/device-records/devices/Device'
import { needLink } from '@qv/qde-engine/client/keptLinks'
import { useEffect } from 'react'
import { useLiveDevice } from '../devices/state/useLiveDevice'
import { useKeepsStack } from '../navigation/keptStack'

/** A run that is left tells the device to stop, which a device that is near does within this time. */
const lastCommandMs = 3000

/**
 * For the page of a run: when the person's session ends while the device is at work, the page and the
 * device's link outlast that. Of a run that is over, the result is still to come.
 */
export function useKeptRun(device: Device, state: 'none' | 'atWork' | 'over') {
  const id = useLiveDevice(device, 'id')
  const hasBegun = state !== 'none'
  useKeepsStack(state === 'atWork' ? 'run' : hasBegun ? 'result' : undefined)
  useEffect(() => {
    if (!id || !hasBegun) return
    const letGo = needLink(id)
    return () => void setTimeout(letGo, lastCommandMs)
  }, [id, hasBegun])
}
