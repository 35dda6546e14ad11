/*
 * Shows the page of one device: it finds the stored record for the device named in the route,
 * loads the page's texts and puts the parts together. `DeviceOverviewScreen` deals with route,
 * contents and header, and leads to the device list when there is no device. `DeviceOverview`
 * holds what belongs to one device: its colours, the battery timer and the refresh. Its parts
 * fetch their own data when they are mounted, so a refresh works by expiring results and then
 * mounting them anew.
 */
import { AchievementsWidget } from '@qv/achievements-feature/challenges/AchievementsWidget'
import type { Device } from '@qv/device-records/devices/Device'
import { expireResults } from '@qv/device-records/runs/runResults'
import { BackArrow } from '@qv/mobile-ui/header/HeaderButtons'
import { AccountAndCart } from '@qv/mobile-ui/header/MarketCart'
import { PeltoHeader } from '@qv/mobile-ui/header/PeltoHeader'
import { ContentPage } from '@qv/mobile-ui/page/ContentPage'
import { RefreshControl } from '@qv/platform/refreshControl'
import { DeviceType } from '@qv/qde-engine/protocol/enumerations'
import { withDefaults } from '@qv/services/content/withDefaults'
import type { NativeStackScreenProps } from '@react-navigation/native-stack'
import { useMemo, useState } from 'react'
import { ScrollView, StyleSheet } from 'react-native'
import { logDeviceEvent } from '../../deviceLog'
import { useDeviceColors } from '../../look/useDeviceColors'
import type { DeviceRoutes } from '../../navigation/deviceRoutes'
import { useDevicesInstead } from '../../navigation/useDevicesInstead'
import { useDeviceContent } from '../../page/useDeviceContent'
import { getLiveDevice, useLiveDevice } from '../state/useLiveDevice'
import { useStoredDevice } from '../useStoredDevice'
import { BodyOverview } from './BodyOverview'
import { DeviceInfo } from './DeviceInfo'
import {
  FETCH_ALL_DEVICE_OVERVIEW,
  type OverviewTexts,
  overviewDefaults,
} from './deviceOverviewPage'
import { FacialOverview } from './FacialOverview'
import { useBatteryUpdates } from './useBatteryUpdates'

/** The page of one of the person's devices, from which everything with it starts. */
export function DeviceOverviewScreen({
  navigation,
  route,
}: NativeStackScreenProps<DeviceRoutes, 'DEVICE_OVERVIEW'>) {
  // A link can open this page without parameters, so even `params` may be missing.
  const given = route.params?.device
  const device = useStoredDevice(given)
  const content = useDeviceContent(FETCH_ALL_DEVICE_OVERVIEW, 'DeviceOverviewScreen')
  const entries = content.status === 'ready' ? content.entries : undefined
  // Where two groups share a field name, the later one wins, so the page's own `result` comes
  // last. Until the contents are ready the spreads add nothing and the defaults remain. The memo
  // keeps `texts` the same object until the entries change.
  const texts = useMemo(
    () =>
      withDefaults(
        {
          ...entries?.goal,
          ...entries?.states,
          ...entries?.pictures,
          ...entries?.common,
          ...entries?.result,
        },
        overviewDefaults,
      ),
    [entries],
  )
  // Called on each render, as a hook must be, and it takes effect as well when the device is
  // removed while its page is open.
  useDevicesInstead(!device)

  return (
    <ContentPage
      label="device-overview"
      header={
        <PeltoHeader
          title={entries && texts.title}
          left={<BackArrow />}
          right={<AccountAndCart />}
        />
      }
      content={content}
      busyLabel="device-overview-busy"
      errorLabel="device-overview-error"
    >
      {() =>
        device && (
          <DeviceOverview
            key={device.serialNumber}
            device={device}
            texts={texts}
            onSettingsPress={() => {
              // Read at the moment of the press, so the log carries the device's present state and
              // not that of the last render.
              const live = getLiveDevice(device)
              logDeviceEvent('Device_Management_Settings', 'DeviceOverviewScreen', {}, live)
              navigation.navigate('DEVICE_SETTINGS', { device })
            }}
          />
        )
      }
    </ContentPage>
  )
}

type Props = { device: Device; texts: OverviewTexts; onSettingsPress: () => void }

/**
 * The screen gives this a key from the serial number, so another device starts with a round and a
 * battery timer of its own.
 */
function DeviceOverview({ device, texts, onSettingsPress }: Props) {
  const look = useDeviceColors(device)
  const deviceSubType = useLiveDevice(device, 'subType')
  /** With each refresh its parts begin anew, and ask for what has expired. */
  const [round, setRound] = useState(0)
  // It stays outside the parts keyed by `round`, so a refresh does not restart its timer.
  useBatteryUpdates(device)
  // Both components take the same props, so the page can mount either one in the same place.
  const Actions = device.deviceType === DeviceType.Corvessa ? BodyOverview : FacialOverview
  return (
    <ScrollView
      style={{ backgroundColor: look.background }}
      contentContainerStyle={styles.content}
      refreshControl={
        <RefreshControl
          refreshing={false}
          tintColor={look.distractor}
          onRefresh={() => {
            // This must come before the new round. The parts ask as soon as they are mounted and
            // would otherwise find their old results still fresh.
            expireResults(device.deviceType)
            // Turns `info-0` into `info-1`, and the other keys likewise. React then drops the old
            // parts with their state, including the heads that `useHeadUsage` would not ask for
            // again.
            setRound(round + 1)
          }}
        />
      }
    >
      <DeviceInfo
        key={`info-${round}`}
        device={device}
        texts={texts}
        onSettingsPress={onSettingsPress}
      />
      <Actions key={`actions-${round}`} device={device} texts={texts} />
      <AchievementsWidget
        key={`achievements-${round}`}
        deviceType={device.deviceType}
        deviceSubType={deviceSubType}
      />
    </ScrollView>
  )
}

const styles = StyleSheet.create({ content: { gap: 16, paddingBottom: 24 } })
