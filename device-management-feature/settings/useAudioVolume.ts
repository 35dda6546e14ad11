import type { Device } from '@qv/device-records/devices/Device'
import { DeviceType } from '@qv/qde-engine/protocol/enumerations'
import { useEffect, useState } from 'react'
import { useIsConnected, useLiveDevice } from '../devices/state/useLiveDevice'
import { BLEDeviceService } from '../operations/BLEDeviceService'
import { logError, logEvent } from './settingsLog'

/** The volume of a body device, as it told when it was connected or as it was set since. */
export function useAudioVolume(device: Device) {
  const { serialNumber, deviceType } = device
  const [volume, setShown] = useState<number>()
  const id = useLiveDevice(device, 'id')
  const isConnected = useIsConnected(device) && deviceType === DeviceType.Corvessa

  useEffect(() => {
    if (!isConnected || !id) return
    let isCurrent = true
    BLEDeviceService.getAudioVolume(id).then(
      value => isCurrent && setShown(value),
      error => logError({ serialNumber }, 'getAudioVolume failed', error),
    )
    return () => {
      isCurrent = false
      setShown(undefined)
    }
  }, [isConnected, id, serialNumber])

  async function setVolume(value: number) {
    if (!id) return
    try {
      await BLEDeviceService.setAudioVolume(id, value)
      logEvent(device, 'Device_Management_Set_Device_Volume', { volume: value })
      // No volume is shown for a device that has gone meanwhile.
      setShown(before => (before === undefined ? undefined : value))
    } catch (error) {
      logError(device, 'setAudioVolume failed', error)
    }
  }

  return { volume, setVolume }
}
