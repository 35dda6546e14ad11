import { accessibility } from '@pelto/services/accessibility'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { h3, h5, small } from '@qv/mobile-ui/tokens/typography'
import {
  checkPermissionState,
  PermissionState,
  useBluetoothStateStore,
  useConnectionsStateStore,
} from '@qv/qde-engine'
import { useState } from 'react'
import { ScrollView, StyleSheet, Text, View } from 'react-native'
import { BenchButton } from './BenchButton'
import { benchStyles } from './benchStyles'
import { DeviceCard } from './DeviceCard'
import { DeviceSearch } from './DeviceSearch'

const speeds = [1, 10, 60]

/** As in the phone's settings, where the app cannot ask for it again. */
async function permitBluetooth(isPermitted: boolean) {
  bench.permission('bluetooth', isPermitted ? 'granted' : 'blocked')
  await checkPermissionState()
}

/**
 * A bench for the simulated beauty devices: for trying what no screen shows yet. It needs the
 * engine client that the root navigator starts, and `bench`, which phones in release lack.
 */
export function DeviceBenchScreen() {
  const connections = useConnectionsStateStore(s => s.deviceConnections)
  const isBluetoothOn = useBluetoothStateStore(s => s.isEnabled)
  const isPermitted = useBluetoothStateStore(s => s.permissionState === PermissionState.Granted)
  const [speed, setSpeed] = useState(() => bench.speed())
  return (
    <ScrollView
      style={styles.page}
      contentContainerStyle={styles.content}
      {...accessibility('device-bench-screen')}
    >
      <Text style={h3}>Device bench</Text>
      <View style={benchStyles.row}>
        {speeds.map(factor => (
          <BenchButton
            key={factor}
            label={`${factor}×`}
            selected={factor === speed}
            quiet
            run={() => setSpeed(bench.speed(factor))}
          />
        ))}
        <BenchButton
          label={isBluetoothOn ? 'Bluetooth off' : 'Bluetooth on'}
          quiet
          run={() => bench.bluetooth(!isBluetoothOn)}
        />
        <BenchButton
          label={isPermitted ? 'Forbid Bluetooth' : 'Permit Bluetooth'}
          quiet
          run={() => permitBluetooth(!isPermitted)}
        />
      </View>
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
    </ScrollView>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.neutral20 },
  content: { gap: 12, padding: 16, paddingBottom: 40 },
})
