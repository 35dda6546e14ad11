/*
 * Draws the card at the top of a device's page, with its picture, name, settings button and
 * connection state, and for any device but a Corvessa the state of its head. The `device` passed
 * in gives the name and type, while whatever changes is read through `useDeviceState` and
 * `useLiveDevice`. `useHeadUsage` also asks the service, so showing this card is what starts that
 * request. The head's id and usage then meet in `headStatus`, which turns them into a text and
 * colours for the badge.
 */
import type { Device } from '@qv/device-records/devices/Device'
import { Heading } from '@qv/mobile-ui/base/Heading'
import { WholePicture } from '@qv/mobile-ui/base/WholePicture'
import { Layout } from '@qv/mobile-ui/page/layout'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { DeviceType, OdmCode } from '@qv/qde-engine/protocol/enumerations'
import { accessibility } from '@qv/services/accessibility'
import { useSharedText } from '@qv/services/cms/useSharedText'
import { pictureSource } from '@qv/services/content/picture'
import { StyleSheet, Text, TouchableOpacity, View } from 'react-native'
import { SettingsIcon } from '../../look/deviceIcons'
import { BatteryIndicator } from '../../widgets/BatteryIndicator'
import { StatusBadge } from '../../widgets/StatusBadge'
import { deviceStatus } from '../state/deviceStatus'
import { useDeviceState, useLiveDevice } from '../state/useLiveDevice'
import type { OverviewTexts } from './deviceOverviewPage'
import { headStatus } from './headStatus'
import { useHeadUsage } from './useHeadUsage'

type Props = { device: Device; texts: OverviewTexts; onSettingsPress: () => void }

/** A device with its state, and the way to its settings */
export function DeviceInfo({ device, texts, onSettingsPress }: Props) {
  const state = useDeviceState(device)
  // Anything that is not a Corvessa gets the Glisane pictures and the row for the head, so a new
  // device type would land there too.
  const isBody = device.deviceType === DeviceType.Corvessa
  // A level that is not known yet is drawn as 0 per cent.
  const batteryLevel = useLiveDevice(device, 'batteryLevel') ?? 0
  const headId = useLiveDevice(device, 'tcsHeadId')
  // Hooks must run in the same order on each render, so this one is called for a body device too,
  // though its result is shown only in the head row.
  const headUsage = useHeadUsage(device)
  // With `||` a code of 0 also falls back to Flex; `??` would replace only null and undefined.
  const odmCode = useLiveDevice(device, 'odmCode') || OdmCode.Flex
  // Battery and head are shown only while both hold, so that values from an earlier connection are
  // not shown as current.
  const isInReach = state.isConnected && state.isBluetoothOn
  // The order matters: the still picture comes first, the moving one second. A Glisane at work
  // thus gets `glisane_active_gifConnection`.
  const [still, active] = isBody
    ? [texts.corvessa_pngConnection, texts.corvessa_active_gifConnection]
    : [texts.glisane_pngConnection, texts.glisane_active_gifConnection]
  return (
    <View style={styles.card} {...accessibility('device-overview-info')}>
      <View style={styles.picture}>
        <WholePicture uri={pictureSource(state.isAtWork ? active : still)?.uri} />
      </View>
      <View style={styles.texts}>
        <View style={styles.head}>
          <Heading numberOfLines={2} style={styles.name}>
            {device.name}
          </Heading>
          <SettingsButton device={device} onPress={onSettingsPress} />
        </View>
        <View style={styles.row}>
          {isInReach && (
            <View style={styles.battery}>
              <BatteryIndicator batteryPercentage={batteryLevel} odmCode={odmCode} />
            </View>
          )}
          <StatusBadge {...deviceStatus(state, texts)} />
        </View>
        {!isBody && isInReach && (
          <View style={styles.row} {...accessibility('device-overview-head')}>
            <Text style={styles.label}>{texts.attached_head_label}</Text>
            <StatusBadge {...headStatus(headId, headUsage, texts)} />
          </View>
        )}
      </View>
    </View>
  )
}

function SettingsButton({ device, onPress }: { device: Device; onPress: () => void }) {
  // The button shows only an icon, so this text is what a screen reader has to read out.
  const name = useSharedText('settings', 'Settings')
  const hasUpdate = useLiveDevice(device, 'firmwareUpdateAvailable')
  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={name}
      onPress={() => onPress()}
      style={styles.settings}
      {...accessibility('device-overview-settings-btn')}
    >
      <SettingsIcon color={colors.primaryBlack} />
      {hasUpdate && <View style={styles.dot} />}
    </TouchableOpacity>
  )
}

/**
 * The name takes the width that the settings button leaves. The dot is placed absolutely, so it
 * appears over the icon without moving it, and its radius of 5 on a side of 10 makes it round.
 */
const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    padding: 16,
    backgroundColor: colors.white,
  },
  picture: { width: '25%' },
  texts: { flex: 1, gap: 8 },
  head: { flexDirection: 'row', alignItems: 'flex-start', gap: 8 },
  name: {
    ...textStyles.headlineSmall_H6,
    flex: 1,
    minWidth: 0,
    paddingTop: 8,
    color: colors.primaryBlack,
  },
  settings: {
    width: Layout.DEFAULT_BUTTON_HEIGHT,
    height: Layout.DEFAULT_BUTTON_HEIGHT,
    alignItems: 'center',
    justifyContent: 'center',
  },
  dot: {
    position: 'absolute',
    top: 9,
    right: 9,
    width: 10,
    height: 10,
    borderRadius: 5,
    borderWidth: 1,
    borderColor: colors.white,
    backgroundColor: colors.errorMain,
  },
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 10, rowGap: 4 },
  battery: { width: 30, height: 20 },
  label: { ...textStyles.bodyMedium, color: colors.primaryBlack },
})
