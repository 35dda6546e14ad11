import type { EngineEvents } from '@qv/platform/deviceEngine/contract'
import { inTime } from '@qv/services/inTime'
import { Logger } from '@qv/services/logging/Logger'
import { ReactNativeRwmGattClient as engine } from '../bridge/ReactNativeRwmGattClient'
import { findConnection, updateConnectedDevice } from '../stores/connectionsStore'
import { useFirmwareStateStore } from '../stores/firmwareStore'
import { logDeviceError } from './deviceLog'
import { needLink } from './keptLinks'

/** So long an update may tell of no progress: at its end the device starts anew. */
const silenceMs = 120_000
/** A timer that comes later than this was held up: the app has slept. */
const sleptMs = 5000

/** Whether there is newer firmware for the device; false when that cannot be found out. */
export async function checkForFirmwareUpgrade(id: string): Promise<boolean> {
  Logger.info(`QDE Engine: checkForFirmwareUpgrade for device.id = ${id}`)
  try {
    const isAvailable = await inTime(engine.checkAvailableFirmwareUpdate(id))
    Logger.info('QDE Engine: checkForFirmwareUpgrade SUCCEEDED')
    return isAvailable
  } catch (error) {
    const device = findConnection(id)?.device
    const message = 'QDE Engine: checkForFirmwareUpgrade FAILED'
    logDeviceError(message, 'RwmGattClientService', error, {}, device)
    return false
  }
}

/** Fails when the update neither ends nor goes on. */
function unlessSilent(update: Promise<void>): Promise<void> {
  let timer: ReturnType<typeof setTimeout> | undefined
  let stop = () => {}
  const silence = new Promise<never>((_, reject) => {
    const waitOn = () => {
      clearTimeout(timer)
      const due = Date.now() + silenceMs
      timer = setTimeout(() => {
        // The engine has gone on meanwhile, and is about to tell how far it is.
        if (Date.now() > due + sleptMs) waitOn()
        else reject(new Error('The update does not go on'))
      }, silenceMs)
    }
    waitOn()
    stop = useFirmwareStateStore.subscribe(waitOn)
  })
  return Promise.race([update, silence]).finally(() => {
    stop()
    clearTimeout(timer)
  })
}

/** Resolves when the device has its new firmware; the progress stands in the firmware store. */
export async function updateFirmware(id: string): Promise<void> {
  const { setFirmwareStatus, setUpdating } = useFirmwareStateStore.getState()
  const letGo = needLink(id)
  setFirmwareStatus(id, { percentComplete: 0 })
  setUpdating(id, true)
  try {
    await unlessSilent(engine.updateFirmware(id))
    updateConnectedDevice(id, { firmwareUpdateAvailable: false })
  } finally {
    setUpdating(id, false)
    letGo()
  }
}

/** Steps of less than one per cent are dropped. */
export function followFirmwareProgress(event: EngineEvents['onFirmwareUpdateProgress']) {
  const { firmwareStatuses, setFirmwareStatus } = useFirmwareStateStore.getState()
  const percentComplete = event.percentComplete * 100
  const lastProgress = firmwareStatuses.get(event.deviceId)?.percentComplete ?? 0
  if (percentComplete - lastProgress < 1) return
  Logger.info(`QDE Engine: onFirmwareUpdateProgress Event Received: ${percentComplete}`)
  setFirmwareStatus(event.deviceId, { percentComplete })
}
