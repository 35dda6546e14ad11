import type { Device } from '@qv/device-records/devices/Device'
import { appState } from '@qv/platform/appState'
import { useEffect, useEffectEvent, useRef, useState } from 'react'
import type { BluetoothObstacle } from '../bluetooth/bluetoothObstacle'
import { useIsConnected, useIsUpdating } from '../devices/state/useLiveDevice'
import { useStillWaiting } from './useStillWaiting'

/** When an alert last opened with its device connected already, by serial number */
const lastFound = new Map<string, number>()
/**
 * A second such alert within this time does not try again by itself: that would go on without end.
 */
const soonMs = 5000

/** Whether to try again for a device that is connected already as its alert opens */
function mayHaveCome({ serialNumber }: Device) {
  const now = Date.now()
  const isNews = now - (lastFound.get(serialNumber) ?? 0) > soonMs
  if (isNews) lastFound.set(serialNumber, now)
  return isNews
}

/**
 * For an alert that asks for a device. `goOn` is called as soon as the device is connected, or Bluetooth
 * is back, while the person waits for that. Later, and after an update, it is only offered.
 */
export function useDeviceReturn(
  device: Device,
  obstacle: BluetoothObstacle | undefined,
  goOn: () => void,
): { isUpdating: boolean; isOffered: boolean } {
  const isUpdating = useIsUpdating(device)
  const isStillWaiting = useStillWaiting()
  const hasUpdated = useRef(false)
  const isConnected = useIsConnected(device) && !isUpdating
  const [isOffered, setOffered] = useState(false)
  const before = useRef<{ isConnected: boolean; obstacle?: BluetoothObstacle }>(undefined)
  const tryAgain = useEffectEvent(() => {
    const isExpected = !hasUpdated.current && appState.current === 'active' && isStillWaiting()
    if (isExpected) goOn()
    else setOffered(true)
  })
  useEffect(() => {
    if (isUpdating) hasUpdated.current = true
  }, [isUpdating])
  useEffect(() => {
    const last = before.current
    before.current = { isConnected, obstacle }
    const hasCome = isConnected && (last ? !last.isConnected : mayHaveCome(device))
    const canBeReached = last?.obstacle && !obstacle
    if (hasCome || canBeReached) tryAgain()
  }, [isConnected, obstacle, device])
  return { isUpdating, isOffered: isOffered && isConnected }
}
