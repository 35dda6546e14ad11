/*
 * Lets somebody choose one of the app's connections and run operations on it. The page holds the
 * choice as an id and looks the connection up at each render, so the panel below gets its current
 * state. That panel joins two views of the device, the engine's connection and the app's saved
 * record, and picks the operations by device type. Without a saved record only the operations are
 * replaced by a hint; the activity and the simulated device's controls remain.
 */
import { useDeviceStore } from '@qv/device-management-feature'
import { h4, small } from '@qv/mobile-ui/tokens/typography'
import {
  ConnectionState,
  type DeviceConnection,
  DeviceType,
  useConnectionsStateStore,
} from '@qv/qde-engine'
import { useState } from 'react'
import { Text, View } from 'react-native'
import { BenchButton } from './BenchButton'
import { benchStyles } from './benchStyles'
import { DeviceActivity } from './DeviceActivity'
import { DeviceControls } from './DeviceControls'
import { SessionOperations } from './SessionOperations'
import { TreatmentOperations } from './TreatmentOperations'

const isConnected = ({ connectionState }: DeviceConnection) =>
  connectionState === ConnectionState.ConnectedAsRwmGattClient

/** The operations that every device screen uses, at work on one device. */
export function OperationsPage() {
  // Copied into an array because a Map's values() iterator has no find, index or map to rely on
  // here.
  const connections = [...useConnectionsStateStore(s => s.deviceConnections).values()]
  // It stays chosen when its connection breaks.
  const [chosenId, choose] = useState(() => connections.find(isConnected)?.device.id)
  // Falls back to the first connection when nothing was connected at the first render, or when the
  // chosen device has left the list.
  const chosen = connections.find(it => it.device.id === chosenId) ?? connections[0]
  if (!chosen)
    return (
      <Text style={[small, benchStyles.muted]}>Connect a device on the page “Devices” first.</Text>
    )
  // The id of what is really shown, which after a fallback differs from chosenId. It marks the
  // button and keys the panel, so changing the device remounts the panel and drops the old error.
  const { id } = chosen.device
  return (
    <>
      <View style={benchStyles.row}>
        {connections.map(({ device }) => (
          <BenchButton
            key={device.id}
            label={device.name}
            selected={device.id === id}
            run={() => choose(device.id)}
            quiet
          />
        ))}
      </View>
      <DeviceOperations key={id} connection={chosen} />
    </>
  )
}

function DeviceOperations({ connection }: { connection: DeviceConnection }) {
  const { id, name, type, orvantaDeviceSerialNumber } = connection.device
  // The app's record is matched by serial number, whereas the engine's stores go by id.
  const saved = useDeviceStore(s =>
    s.devices.find(it => it.serialNumber === orvantaDeviceSerialNumber),
  )
  const [error, setError] = useState<string>()
  // Both components take the same props, so the choice can be made once here.
  const Operations = type === DeviceType.Corvessa ? SessionOperations : TreatmentOperations
  return (
    <View style={benchStyles.card}>
      <Text style={h4}>{name}</Text>
      <Text style={[small, benchStyles.muted]}>
        {isConnected(connection) ? 'Connected' : 'Not connected: every operation is refused'}
      </Text>
      <DeviceActivity id={id} />
      {saved ? (
        <Operations id={id} device={saved} onError={setError} />
      ) : (
        <Text style={small}>Forget it on the page “Devices” and connect it anew.</Text>
      )}
      {error !== undefined && (
        <Text accessibilityRole="alert" style={[small, benchStyles.error]}>
          {error}
        </Text>
      )}
      <DeviceControls id={id} />
    </View>
  )
}
