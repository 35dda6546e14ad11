import type { ScannedDevice } from '@qv/qde-engine/stores/BLEDevice'
import { checkPermissionState } from '@qv/qde-engine/stores/bluetoothStore'
import { useScanStateStore } from '@qv/qde-engine/stores/scanStore'
import { inTime } from '@qv/services/inTime'
import { useFocusEffect, useNavigation } from '@react-navigation/native'
import { useCallback, useEffect, useEffectEvent, useRef, useState } from 'react'
import { useRetryWithBluetooth } from '../../bluetooth/useRetryWithBluetooth'
import { logDeviceError } from '../../deviceLog'
import { BLEDeviceService } from '../../operations/BLEDeviceService'
import { findPairedDevice } from '../findPairedDevice'
import type { DeviceLine } from '../pairingRoutes'

const scanMs = 8000
/** So long a device must stay alone before it is opened by itself. */
const alonenessMs = 2000

type Options = DeviceLine & {
  autoSelect: boolean
  /** Opens what was found alone */
  open: (device: ScannedDevice) => void
}

/**
 * Looks for devices while the screen is in view, and opens one that stays alone, unless it is paired
 * already. Goes on by itself when Bluetooth was off.
 */
export function useDeviceScan({ deviceType, deviceSubType, autoSelect, open }: Options) {
  const found = useScanStateStore(s => s.scanResults)
  const isScanning = useScanStateStore(s => s.isScanning)
  /** The engine has been asked, and has not begun yet. */
  const [isStarting, setStarting] = useState(true)
  const navigation = useNavigation()
  /** A scan opens a device by itself once at most. */
  const isArmed = useRef(false)
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined)

  async function startScanning() {
    clearTimeout(timer.current)
    useScanStateStore.getState().setScanResults([])
    isArmed.current = autoSelect
    setStarting(true)
    try {
      await inTime(BLEDeviceService.startDeviceScan(deviceType, deviceSubType, scanMs), scanMs)
      // The person has left before the engine was ready to search.
      if (!navigation.isFocused()) BLEDeviceService.stopDeviceScan()
    } catch (error) {
      logDeviceError('Device Management:: startDeviceScan failed', 'DeviceSelectScreen', error, {})
      // The person may have taken the permission back.
      await checkPermissionState().catch(() => {})
    }
    setStarting(false)
  }

  function openLoneDevice() {
    const [device, ...others] = useScanStateStore.getState().scanResults
    if (!device || others.length > 0 || findPairedDevice(device)) return
    BLEDeviceService.stopDeviceScan()
    open(device)
  }

  const armTimer = useEffectEvent((devices: ScannedDevice[]) => {
    if (devices.length !== 1 || !isArmed.current) return
    isArmed.current = false
    timer.current = setTimeout(openLoneDevice, alonenessMs)
  })
  useEffect(() => armTimer(found), [found])

  const isSearching = isScanning || isStarting
  const hasFoundNothing = !isSearching && found.length === 0
  const obstacle = useRetryWithBluetooth(hasFoundNothing, () => {
    if (navigation.isFocused()) void startScanning()
  })

  const startOnFocus = useEffectEvent(() => void startScanning())
  useFocusEffect(
    useCallback(() => {
      startOnFocus()
      return () => {
        clearTimeout(timer.current)
        BLEDeviceService.stopDeviceScan()
      }
    }, []),
  )

  return { found, isScanning: isSearching, obstacle, startScanning }
}
