/*
 * Puts the bench's pages under one header with switches for the simulation's speed, Bluetooth and
 * its permission. The header acts on the global `bench`, while the Bluetooth labels follow the
 * engine's store, so they change only when the engine has taken note. Speed and open page are
 * local state.
 */
import { SafeArea } from '@qv/mobile-ui/safeArea/SafeArea'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { h3 } from '@qv/mobile-ui/tokens/typography'
import { checkPermissionState, PermissionState, useBluetoothStateStore } from '@qv/qde-engine'
import { accessibility } from '@qv/services/accessibility'
import { type ComponentType, useState } from 'react'
import { ScrollView, StyleSheet, Text, View } from 'react-native'
import { BenchButton } from './BenchButton'
import { benchStyles } from './benchStyles'
import { DevicesPage } from './DevicesPage'
import { OperationsPage } from './OperationsPage'
import { SharedViewsPage } from './SharedViewsPage'

/**
 * If the bench runs at some other speed, none of these buttons is marked.
 */
const speeds = [1, 10, 60]

/**
 * The keys are both the button labels and the values of the page state, so a new page needs only
 * an entry here; the buttons follow this order.
 */
const pages = {
  Devices: DevicesPage,
  Operations: OperationsPage,
  'Shared views': SharedViewsPage,
} satisfies Record<string, ComponentType>

type PageName = keyof typeof pages
/**
 * `Object.keys` is typed as plain strings, hence the cast.
 */
const pageNames = Object.keys(pages) as PageName[]

/** As in the phone's settings, where the app cannot ask for it again. */
async function permitBluetooth(isPermitted: boolean) {
  // The permission has to change before the check, or the engine would look at the old one.
  // Awaiting the check keeps the button busy until it is done.
  bench.permission('bluetooth', isPermitted ? 'granted' : 'blocked')
  await checkPermissionState()
}

/**
 * A bench for the simulated beauty devices: for trying what no screen shows yet. It needs the
 * engine client that the root navigator starts, and `bench`, which phones in release lack.
 */
export function DeviceBenchScreen() {
  const isBluetoothOn = useBluetoothStateStore(s => s.isEnabled)
  const isPermitted = useBluetoothStateStore(s => s.permissionState === PermissionState.Granted)
  // Starts from the speed the bench already has, which may have been set on an earlier visit.
  // Later it takes what `bench.speed(factor)` returns, not the factor that was pressed.
  const [speed, setSpeed] = useState(() => bench.speed())
  const [page, setPage] = useState<PageName>('Devices')
  // Each page is a component of its own, so switching unmounts the old one and its local state is
  // lost.
  const Page = pages[page]
  return (
    <SafeArea style={styles.page}>
      <ScrollView contentContainerStyle={styles.content} {...accessibility('device-bench-screen')}>
        <Text style={h3}>Device bench</Text>
        <View style={benchStyles.row}>
          {pageNames.map(name => (
            <BenchButton
              key={name}
              label={name}
              selected={name === page}
              quiet
              run={() => setPage(name)}
            />
          ))}
        </View>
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
        <Page />
      </ScrollView>
    </SafeArea>
  )
}

/**
 * The extra space at the bottom lets the last controls scroll clear of the screen's edge.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.neutral20 },
  content: { gap: 12, padding: 16, paddingBottom: 40 },
})
