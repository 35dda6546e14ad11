/*
 * Asks a device for its battery level on mounting and then every two minutes, and returns the
 * level that the live device holds. The answer is not taken from the call itself but read through
 * `useLiveDevice`, with 0 until one is known.
 */
import { useEffect } from 'react'
import { logDeviceError } from '../../deviceLog'
import { BLEDeviceService } from '../../operations/BLEDeviceService'
import { DMNotConnectedError } from '../../operations/connectedDevice'
import type { Device } from '../Device'
import { getLiveDevice, useLiveDevice } from '../state/useLiveDevice'

const everyMs = 120_000

async function update(device: Device) {
  const live = getLiveDevice(device)
  try {
    if (live) await BLEDeviceService.updateBatteryLevel(live.id)
  } catch (error) {
    // A device out of reach is an ordinary case here, so it is not logged.
    if (error instanceof DMNotConnectedError) return
    const message = 'Device Management:: updateBatteryLevel failed'
    logDeviceError(message, 'DeviceOverviewScreen', error, {}, live)
  }
}

/** In per cent, asked for now and then while the page is there */
export function useBatteryLevel(device: Device) {
  // Depends on the whole object, so a new `device` object restarts the timer and asks at once.
  useEffect(() => {
    void update(device)
    const clock = setInterval(() => void update(device), everyMs)
    return () => clearInterval(clock)
  }, [device])
  return useLiveDevice(device, 'batteryLevel') ?? 0
}
