import type { ScannedDevice } from '@qv/qde-engine/stores/BLEDevice'
import { useBluetoothStateStore } from '@qv/qde-engine/stores/bluetoothStore'
import { useScanStateStore } from '@qv/qde-engine/stores/scanStore'
import { inTime } from '@qv/services/inTime'
import { useFocusEffect, useNavigation } from '@react-navigation/native'
import { useCallback, useEffect, useEffectEvent, useRef, useState } from 'react'
import { useBluetoothGate } from '../../bluetooth/useBluetoothGate'
import { logDeviceError } from '../../deviceLog'
import { BLEDeviceService } from '../../operations/BLEDeviceService'
import type { DeviceLine } from '../pairingRoutes'

const scanMs = 8000
/** So long a device must stay alone before it is opened by itself. */
const alonenessMs = 2000

type Options = DeviceLine & {
  autoSelect: boolean
  /** Opens what was found alone */
  open: (device: ScannedDevice) => void
}

/** Looks for devices while the screen is in view, and opens one that stays alone. */
export function useDeviceScan({ deviceType, deviceSubType, autoSelect, open }: Options) {
  const found = useScanStateStore(s => s.scanResults)
  const isScanning = useScanStateStore(s => s.isScanning)
  /** The engine has been asked, and has not begun yet. */
  const [isStarting, setStarting] = useState(() => useBluetoothStateStore.getState().isEnabled)
  const navigation = useNavigation()
  const withBluetooth = useBluetoothGate()
  /** A scan opens a device by itself once at most. */
  const isArmed = useRef(false)
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined)

  async function performStartScanning() {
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
    }
    setStarting(false)
  }

  const startScanning = () => withBluetooth(() => void performStartScanning())

  function openLoneDevice() {
    const [device, ...others] = useScanStateStore.getState().scanResults
    if (!device || others.length > 0) return
    BLEDeviceService.stopDeviceScan()
    open(device)
  }

  const armTimer = useEffectEvent((devices: ScannedDevice[]) => {
    if (devices.length !== 1 || !isArmed.current) return
    isArmed.current = false
    timer.current = setTimeout(openLoneDevice, alonenessMs)
  })
  useEffect(() => armTimer(found), [found])

  const startOnFocus = useEffectEvent(startScanning)
  useFocusEffect(
    useCallback(() => {
      startOnFocus()
      return () => {
        clearTimeout(timer.current)
        BLEDeviceService.stopDeviceScan()
      }
    }, []),
  )

  return { found, isScanning: isScanning || isStarting, startScanning }
}
