import type { Device } from '@qv/device-records/devices/Device'
import { usePanels } from '@qv/mobile-ui/alerts/usePanels'
import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { ChargingCheckFailedAlert, NotChargingAlert } from '../alerts/ChargerAlerts'
import { DeviceDisconnectedAlert } from '../alerts/DeviceDisconnectedAlert'
import { getBluetoothObstacle } from '../bluetooth/bluetoothObstacle'
import { useRetryWithBluetooth } from '../bluetooth/useRetryWithBluetooth'
import { logDeviceError, logDeviceEvent } from '../deviceLog'
import { isNewerVersion } from '../devices/compareVersion'
import { getLiveDevice, useLiveDevice } from '../devices/state/useLiveDevice'
import { BLEDeviceService } from '../operations/BLEDeviceService'
import { DMNotConnectedError } from '../operations/connectedDevice'
import type { UpdatePhase } from './deviceUpdatePage'
import { isBeingFlashed } from './flashDevice'
import { findPowerObstacle, type PowerObstacle } from './powerGate'
import { useFlash } from './useFlash'

const source = 'DeviceUpdateScreen'
const chargerCheckFailed = 'Device Management:: updateFirmware:: checkForChargerConnected failed'

/**
 * Brings a saved device to its newest firmware, from the question whether it has enough power. When
 * Bluetooth goes off meanwhile, it begins anew once that is back.
 */
export function useFirmwareUpdate(device: Device) {
  const [phase, setPhase] = useState<UpdatePhase>('preparing')
  const { flash, isFlashing, tellWritten } = useFlash()
  const version = useLiveDevice(device, 'orvantaDeviceFirmwareVersion')
  const [versionBefore] = useState(version)
  const { showOne } = usePanels()
  const isOpen = useRef(false)
  useEffect(() => {
    isOpen.current = true
    return () => {
      isOpen.current = false
    }
  }, [])

  const logEvent = (name: string) => logDeviceEvent(name, source, {}, getLiveDevice(device))
  const logError = (message: string, error: unknown) =>
    logDeviceError(message, source, error, {}, getLiveDevice(device))

  function findObstacle(id: string | undefined): Promise<PowerObstacle | undefined> {
    if (id) return findPowerObstacle(id, { needsConnection: true, logError })
    logError(chargerCheckFailed, new Error('The engine does not know the device'))
    return Promise.resolve('chargingUnknown')
  }

  /**
   * A device that was away when it started with its new firmware has it nevertheless. Its version says
   * so: that no newer one is on offer may also mean that nobody could find out.
   */
  const isNewer = (now: string | undefined) => isNewerVersion(now, versionBefore)

  /** Before another try, which would write the same firmware a second time */
  async function findOutcome(id: string): Promise<'written' | 'notConnected' | undefined> {
    try {
      await BLEDeviceService.refreshDeviceInfo(id)
    } catch (error) {
      if (error instanceof DMNotConnectedError) return 'notConnected'
      logError('Device Management:: refreshDeviceInfo failed', error)
    }
    return isNewer(getLiveDevice(device)?.orvantaDeviceFirmwareVersion) ? 'written' : undefined
  }

  function succeed() {
    logEvent('Device_Management_Update_Succeeded')
    setPhase('update_succeeded')
  }

  function succeedLate() {
    tellWritten()
    succeed()
  }

  async function updateFirmware() {
    setPhase('updating')
    const id = getLiveDevice(device)?.id
    // An update that still runs, as after its page was closed, is followed without these questions.
    const isRunning = id && isBeingFlashed(id)
    const outcome = id && !isRunning && phase !== 'preparing' ? await findOutcome(id) : undefined
    if (!isOpen.current) return
    if (outcome === 'written') return succeedLate()
    const obstacle = isRunning ? undefined : (outcome ?? (await findObstacle(id)))
    if (!isOpen.current) return
    // The page itself says that there is no Bluetooth.
    if (obstacle && getBluetoothObstacle()) return setPhase('update_failed')
    if (!id || obstacle) return tell(obstacle ?? 'chargingUnknown')
    try {
      await flash(id, () => setPhase('validating'))
      succeed()
    } catch (error) {
      logEvent('Device_Management_Update_Failed')
      logError('Device Management:: updateBLEFirmware failed', error)
      setPhase('update_failed')
    }
  }

  const tell = (obstacle: PowerObstacle) =>
    showOne(answer => {
      const answers = {
        onClosePress: answer(() => setPhase('update_failed')),
        onRetryPress: answer(() => {
          if (obstacle === 'notCharging') logEvent('Device_Management_Not_Charging_Retry')
          void updateFirmware()
        }),
      }
      if (obstacle === 'notCharging') return <NotChargingAlert {...answers} />
      if (obstacle === 'notConnected')
        return <DeviceDisconnectedAlert device={device} {...answers} />
      return <ChargingCheckFailedAlert {...answers} />
    })

  function update() {
    logEvent('Device_Management_Update')
    void updateFirmware()
  }

  const hasFailed = phase === 'update_failed'
  const isLate = (hasFailed || phase === 'preparing') && isNewer(version)
  const tellLate = useEffectEvent(succeedLate)
  useEffect(() => {
    if (isLate) tellLate()
  }, [isLate])
  const bluetoothObstacle = useRetryWithBluetooth(hasFailed, () => void updateFirmware())

  return { phase, isFlashing, bluetoothObstacle, update }
}
