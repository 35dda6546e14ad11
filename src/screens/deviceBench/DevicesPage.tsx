import { h5, small } from '@qv/mobile-ui/tokens/typography'
import { PermissionState, useBluetoothStateStore, useConnectionsStateStore } from '@qv/qde-engine'
import { Text } from 'react-native'
import { benchStyles } from './benchStyles'
import { DeviceCard } from './DeviceCard'
import { DeviceSearch } from './DeviceSearch'

/** The devices around, and those that the app knows. */
export function DevicesPage() {
  const connections = useConnectionsStateStore(s => s.deviceConnections)
  const isBluetoothOn = useBluetoothStateStore(s => s.isEnabled)
  const isPermitted = useBluetoothStateStore(s => s.permissionState === PermissionState.Granted)
  return (
    <>
      <Text style={h5}>In reach</Text>
      {/* Begins anew, so that what failed for want of Bluetooth no longer stands there. */}
      <DeviceSearch key={`${isBluetoothOn} ${isPermitted}`} />
      <Text style={h5}>Known devices</Text>
      {connections.size === 0 && (
        <Text style={[small, benchStyles.muted]}>Devices appear here once they are connected.</Text>
      )}
      {[...connections].map(([id, connection]) => (
        <DeviceCard key={id} connection={connection} />
      ))}
    </>
  )
}
