import { DeviceSubType, DeviceType } from '@qv/qde-engine/protocol/enumerations'
import type { ScannedDevice } from '@qv/qde-engine/stores/BLEDevice'
import { useScanStateStore } from '@qv/qde-engine/stores/scanStore'
import { BLEDeviceService } from '../operations/BLEDeviceService'

const searchMs = 8000

type Options = {
  logError: (message: string, error: unknown) => void
  /** Ends the search before its time, when nobody waits for it any more. */
  signal: AbortSignal
}

/** Looks for facial devices that wait for their firmware, and gives the one that was found first. */
export async function findStuckDevice({
  logError,
  signal,
}: Options): Promise<ScannedDevice | undefined> {
  if (signal.aborted) return undefined
  let hasFailed = false
  await new Promise<void>(resolve => {
    const timer = setTimeout(resolve, searchMs)
    const end = () => {
      clearTimeout(timer)
      resolve()
    }
    signal.addEventListener('abort', end)
    BLEDeviceService.startDeviceScan(DeviceType.Glisane, DeviceSubType.Undefined, searchMs).catch(
      error => {
        // The store still holds what an earlier search has found.
        hasFailed = true
        logError('startDeviceScan failed', error)
        end()
      },
    )
  })
  try {
    BLEDeviceService.stopDeviceScan()
  } catch (error) {
    logError('stopDeviceScan failed', error)
  }
  if (hasFailed) return undefined
  return useScanStateStore.getState().scanResults.find(it => it.isDFUMode)
}
