import type { BLEDevice } from '@qv/qde-engine/stores/BLEDevice'
import { useBluetoothStateStore } from '@qv/qde-engine/stores/bluetoothStore'
import {
  ConnectionState,
  type DeviceConnection,
  findConnection,
  useConnectionsStateStore,
} from '@qv/qde-engine/stores/connectionsStore'
import { useFirmwareStateStore } from '@qv/qde-engine/stores/firmwareStore'

/** An operation needs a device that is not connected. Some alerts show this error's message. */
export class DMNotConnectedError extends Error {
  override name = 'DMNotConnectedError'
}

function expectConnected(connection: DeviceConnection | undefined): BLEDevice {
  if (connection?.connectionState !== ConnectionState.ConnectedAsRwmGattClient)
    throw new DMNotConnectedError('The device is not connected')
  return connection.device
}

/** While its firmware is written, a device takes no treatment, whichever page asks for it. */
export function expectFree(id: string) {
  if (useFirmwareStateStore.getState().updating.has(id))
    throw new DMNotConnectedError('The device is getting new firmware')
}

const findSerialNumber = (serialNumber: string) =>
  useConnectionsStateStore.getState().getDeviceConnection(serialNumber)

export const expectConnectedSerialNumber = (serialNumber: string) =>
  expectConnected(findSerialNumber(serialNumber))

/**
 * How long an operation waits for a device that is connecting; one that is near takes a second or
 * two.
 */
const patienceMs = 8000

const comingStates: (ConnectionState | undefined)[] = [
  ConnectionState.Connecting,
  ConnectionState.ConnectedBleOnly,
]

/**
 * Whether the device may be about to connect: after a start, or when Bluetooth is back, the known
 * devices connect one after the other.
 */
function isComing(connection: DeviceConnection | undefined) {
  const { isEnabled } = useBluetoothStateStore.getState()
  // Until the engine knows of Bluetooth, it has not looked for any device.
  if (isEnabled === undefined)
    return connection?.connectionState !== ConnectionState.ConnectedAsRwmGattClient
  return isEnabled && comingStates.includes(connection?.connectionState)
}

async function untilSettled(find: () => DeviceConnection | undefined): Promise<void> {
  if (!isComing(find())) return
  await new Promise<void>(resolve => {
    const check = () => {
      if (!isComing(find())) end()
    }
    const timer = setTimeout(end, patienceMs)
    const stops = [
      useConnectionsStateStore.subscribe(check),
      useBluetoothStateStore.subscribe(check),
    ]
    function end() {
      clearTimeout(timer)
      for (const stop of stops) stop()
      resolve()
    }
  })
}

/** By Bluetooth id. Waits for a device that is connecting. */
export async function awaitConnectedId(id: string) {
  await untilSettled(() => findConnection(id))
  return expectConnected(findConnection(id))
}

/** Waits for a device that is connecting. */
export async function awaitConnectedSerialNumber(serialNumber: string) {
  await untilSettled(() => findSerialNumber(serialNumber))
  return expectConnectedSerialNumber(serialNumber)
}
