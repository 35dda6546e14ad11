import { useFirmwareStateStore } from '@qv/qde-engine/stores/firmwareStore'
import { BLEDeviceService } from '../operations/BLEDeviceService'

/** From here on the device has its new firmware and checks it. */
const writtenPercent = 99

const flashes = new Map<string, Promise<void>>()

/** 0 to 100. An earlier update's value stays until the next one begins. */
const flashProgress = (id: string) =>
  useFirmwareStateStore.getState().firmwareStatuses.get(id)?.percentComplete ?? 0

/** Calls `onWritten` once, when the progress has risen to the end. Gives back what stops it. */
function followProgress(id: string, onWritten: () => void) {
  let last = flashProgress(id)
  const stop = useFirmwareStateStore.subscribe(() => {
    const percent = flashProgress(id)
    const isWritten = percent > last && percent >= writtenPercent
    last = percent
    if (!isWritten) return
    stop()
    onWritten()
  })
  return stop
}

export const isBeingFlashed = (id: string) => flashes.has(id)

/**
 * Writes new firmware onto a device and resolves when the device is back with it. A call during an
 * update, as after its screen was left, follows that one.
 */
export async function flashDevice(id: string, onWritten: () => void = () => {}): Promise<void> {
  const flash =
    flashes.get(id) ?? BLEDeviceService.updateBLEFirmware(id).finally(() => flashes.delete(id))
  flashes.set(id, flash)
  const stop = followProgress(id, onWritten)
  try {
    await flash
  } finally {
    stop()
  }
}
