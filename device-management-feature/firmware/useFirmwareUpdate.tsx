import type { Device } from '@qv/device-records/devices/Device'
import { usePanels } from '@qv/mobile-ui/alerts/usePanels'
import { useEffect, useRef, useState } from 'react'
import { ChargingCheckFailedAlert, NotChargingAlert } from '../alerts/ChargerAlerts'
import { DeviceDisconnectedAlert } from '../alerts/DeviceDisconnectedAlert'
import { getBluetoothObstacle } from '../bluetooth/bluetoothObstacle'
import { useRetryWithBluetooth } from '../bluetooth/useRetryWithBluetooth'
import { logDeviceError, logDeviceEvent } from '../deviceLog'
import { getLiveDevice } from '../devices/state/useLiveDevice'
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
  const { flash, isFlashing } = useFlash()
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

  async function updateFirmware() {
    setPhase('updating')
    const id = getLiveDevice(device)?.id
    // An update that still runs, as after its page was closed, is followed without these questions.
    const obstacle = id && isBeingFlashed(id) ? undefined : await findObstacle(id)
    if (!isOpen.current) return
    // The page itself says that there is no Bluetooth.
    if (obstacle && getBluetoothObstacle()) return setPhase('update_failed')
    if (!id || obstacle) return tell(obstacle ?? 'chargingUnknown')
    try {
      await flash(id, () => setPhase('validating'))
      logEvent('Device_Management_Update_Succeeded')
      setPhase('update_succeeded')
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
  const bluetoothObstacle = useRetryWithBluetooth(hasFailed, () => void updateFirmware())

  return { phase, isFlashing, bluetoothObstacle, update }
}
