/*
 * Shows a saved device as a pressable card with its picture, its name and badges for status,
 * firmware update and sync. Name, type and the sync flag come from the stored record, while status
 * and update badge come from the live state that the hooks look up with that record. Texts and
 * pictures arrive through one content query. Besides drawing, the card hands the saved time of the
 * last connection to the live state where that has none.
 */
import type { Device } from '@qv/device-records/devices/Device'
import { partQuery, usePartContent } from '@qv/device-records/partContent'
import { WholePicture } from '@qv/mobile-ui/base/WholePicture'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { phone } from '@qv/platform/phone'
import { DeviceType } from '@qv/qde-engine/protocol/enumerations'
import { accessibility } from '@qv/services/accessibility'
import { from, picture, text } from '@qv/services/content/fields'
import { pictureSource } from '@qv/services/content/picture'
import { useEffect } from 'react'
import { Pressable, StyleSheet, Text, View } from 'react-native'
import { setLastConnected } from '../operations/deviceState'
import { StatusBadge } from '../widgets/StatusBadge'
import { attentionColors, deviceStatus } from './state/deviceStatus'
import { useDeviceState, useLiveDevice } from './state/useLiveDevice'
import { useStoredDevice } from './useStoredDevice'

/**
 * The card reads the fields of all three groups from one flat object, so a field name may occur in
 * only one group. Both pictures of each device line are asked for, since a card can switch between
 * them while it is shown.
 */
const DEVICE_CARD = partQuery('fetchAllDeviceCard', {
  states: from('all_device_management_strings', {
    connected_string: text,
    asleep_string: text,
    charger_connected_string: text,
    last_connected_string: text,
    update_available_string: text,
    sync_required_string: text,
    bluetooth_off_string: text,
    session_in_progress_string: text,
    treatment_in_progress_string: text,
  }),
  pictures: from('all_device_management_assets', {
    glisane_pngConnection: picture,
    glisane_active_gifConnection: picture,
    corvessa_pngConnection: picture,
    corvessa_active_gifConnection: picture,
  }),
  common: from('all_common_strings', { unknown_string: text }),
})

type Props = {
  device: Device
  onPress: () => void
  /** Its place in the list */
  index: number
}

/**
 * Test drivers find a card by identifier and by label, on every phone. Who uses a screen reader hears
 * what the card says.
 */
const identify = (label: string) =>
  phone.screenReader
    ? accessibility(label)
    : { accessible: true, testID: label, accessibilityLabel: label }

/** A saved device in a list, with its live state. */
export function DeviceCard({ device, onPress, index }: Props) {
  // Everything below reads this record and not the prop, so the badges, the picture and the live
  // lookups all speak of the same device.
  const saved = useStoredDevice(device)
  const state = useDeviceState(saved)
  const hasUpdate = useLiveDevice(saved, 'firmwareUpdateAvailable')
  const { fields: texts } = usePartContent(DEVICE_CARD, 'DeviceCard')
  useKnownLastConnected(saved)

  const isBodyDevice = saved.deviceType === DeviceType.Corvessa
  // The order matters: the still picture is at 0 and the active one at 1, and `isAtWork` picks the
  // index. A Corvessa at work thus shows `corvessa_active_gifConnection`. A type other than
  // Corvessa gets the glisane pair.
  const picture = isBodyDevice
    ? [texts.corvessa_pngConnection, texts.corvessa_active_gifConnection]
    : [texts.glisane_pngConnection, texts.glisane_active_gifConnection]

  return (
    <Pressable
      accessibilityRole="button"
      onPress={onPress}
      style={({ pressed }) => [styles.card, pressed && styles.pressed]}
      {...identify(`glisane-card-${index}`)}
    >
      <View style={styles.pictureColumn}>
        <WholePicture
          uri={pictureSource(picture[state.isAtWork ? 1 : 0])?.uri}
          {...identify(`glisane-card-image-${index}`)}
        />
      </View>
      <View style={styles.texts}>
        <Text numberOfLines={2} style={styles.name} {...identify(`glisane-card-title-${index}`)}>
          {saved.name}
        </Text>
        <StatusBadge {...deviceStatus(state, texts)} />
        {hasUpdate && <StatusBadge {...attentionColors} text={texts.update_available_string} />}
        {saved.syncRequired && (
          <StatusBadge {...attentionColors} text={texts.sync_required_string} />
        )}
      </View>
    </Pressable>
  )
}

/** The engine may know a device without the time that was saved with it. */
function useKnownLastConnected(saved: Device) {
  const id = useLiveDevice(saved, 'id')
  // A live time of zero counts as unknown, just like a missing one.
  const isUnknown = !useLiveDevice(saved, 'lastConnected')
  const { lastConnected } = saved
  // Writes to shared state, so it waits until after the render. A live time is left alone, and
  // without a live id there is nothing to write to. The dependencies are plain values, so the
  // effect also runs when the id turns up later than the card.
  useEffect(() => {
    if (id && isUnknown && lastConnected) setLastConnected(id, lastConnected)
  }, [id, isUnknown, lastConnected])
}

/**
 * The flex values 1 and 5 give the picture about a sixth of the inner width, so both columns scale
 * with the phone.
 */
const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: 16,
    paddingHorizontal: 20,
    backgroundColor: colors.white,
  },
  pressed: { opacity: 0.6 },
  pictureColumn: { flex: 1 },
  texts: { flex: 5, gap: 6, paddingLeft: 16 },
  name: { ...textStyles.bodyLarge, color: colors.primaryBlack },
})
