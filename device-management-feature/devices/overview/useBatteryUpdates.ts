/*
 * Keeps the battery level up to date while a page is mounted, by asking on mounting and then every
 * two minutes. It returns nothing: components read the level from the live device.
 */
import type { Device } from '@qv/device-records/devices/Device'
import { useEffect } from 'react'
import { logDeviceError } from '../../deviceLog'
import { BLEDeviceService } from '../../operations/BLEDeviceService'
import { DMNotConnectedError } from '../../operations/connectedDevice'
import { getLiveDevice } from '../state/useLiveDevice'

const everyMs = 120_000

async function update(serialNumber: string) {
  // Looked up anew on each round, so a device that connects later is asked from the next round on.
  const live = getLiveDevice({ serialNumber })
  try {
    if (live) await BLEDeviceService.updateBatteryLevel(live.id)
  } catch (error) {
    if (error instanceof DMNotConnectedError) return
    const message = 'Device Management:: updateBatteryLevel failed'
    logDeviceError(message, 'DeviceOverviewScreen', error, {}, live)
  }
}

/** The device tells its battery level now and then, for as long as the page is there. */
export function useBatteryUpdates({ serialNumber }: Device) {
  // Depends only on the serial number, so a changed record of the same device leaves the timer
  // running.
  useEffect(() => {
    void update(serialNumber)
    const clock = setInterval(() => void update(serialNumber), everyMs)
    return () => clearInterval(clock)
  }, [serialNumber])
}
