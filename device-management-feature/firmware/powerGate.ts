import { Logger } from '@qv/services/logging/Logger'
import { BLEDeviceService } from '../operations/BLEDeviceService'
import { DMNotConnectedError } from '../operations/connectedDevice'

/** In per cent. With no more than that, a device gets new firmware only on its charger. */
const lowBattery = 30

export type PowerObstacle =
  | 'notCharging'
  | 'notConnected'
  /** Whether it is on its charger could not be found out. */
  | 'chargingUnknown'

type Options = {
  /** False for a device that is being paired */
  needsConnection: boolean
  logError: (message: string, error: unknown) => void
}

/** What keeps a device from getting new firmware, if anything. */
export async function findPowerObstacle(
  id: string,
  { needsConnection, logError }: Options,
): Promise<PowerObstacle | undefined> {
  try {
    const level = await BLEDeviceService.getBatteryLevel(id)
    Logger.debug(`Battery level: ${level}`)
    if (level > lowBattery) return undefined
  } catch (error) {
    if (needsConnection && error instanceof DMNotConnectedError) return 'notConnected'
    logError('Device Management:: getBatteryLevel failed', error)
  }
  try {
    const isCharging = await BLEDeviceService.checkForChargerConnected(id, needsConnection)
    return isCharging ? undefined : 'notCharging'
  } catch (error) {
    if (error instanceof DMNotConnectedError) return 'notConnected'
    logError('Device Management:: updateFirmware:: checkForChargerConnected failed', error)
    return 'chargingUnknown'
  }
}
