/*
 * Lists devices in an alert panel and offers to sync them now or later, leaving both actions to
 * the caller. Each device goes to a chip, which looks up its stored record and turns that, with
 * two shared texts, into a status badge. The panel keeps no state of its own: the list and its
 * texts come in as props, while the chips read the rest themselves.
 */
import type { Device } from '@qv/device-records/devices/Device'
import { partQuery, usePartContent } from '@qv/device-records/partContent'
import { AlertPanel } from '@qv/mobile-ui/alerts/AlertPanel'
import { TextLink } from '@qv/mobile-ui/alerts/TextLink'
import { Heading } from '@qv/mobile-ui/base/Heading'
import { QVButton } from '@qv/mobile-ui/button/QVButton'
import { useBackKeyCloses } from '@qv/mobile-ui/overlay/dialog'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { from, text } from '@qv/services/content/fields'
import { StyleSheet, Text, View } from 'react-native'
import { syncStatus } from '../../devices/state/deviceStatus'
import { useStoredDevice } from '../../devices/useStoredDevice'
import { StatusBadge } from '../../widgets/StatusBadge'
import type { EditTexts } from './treatmentEditPage'

type Props = {
  devices: Device[]
  texts: EditTexts
  onSyncNow: () => void
  onSyncLater: () => void
}

/** The devices that still have a treatment as it was before it was changed. */
export function DevicesToSync({ devices, texts, onSyncNow, onSyncLater }: Props) {
  // The back key takes the same way out as the link for later, so leaving by it does not ask for a
  // sync.
  useBackKeyCloses(onSyncLater)
  return (
    <AlertPanel>
      <Heading style={styles.title}>{texts.sync_overlay_devices_label}</Heading>
      <View style={styles.devices}>
        {devices.map((device, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: a device may hold the treatment twice
          <DeviceToSyncChip key={index} device={device} />
        ))}
      </View>
      <Text style={styles.instructions}>{texts.sync_overlay_instructions}</Text>
      <QVButton
        block
        btnText={texts.sync_overly_sync_now_button_text}
        btnAccessibilityLabel="treatment-edit-sync-now-btn"
        onPress={onSyncNow}
      />
      <TextLink
        label="treatment-edit-sync-later-btn"
        text={texts.sync_overlay_sync_later_button_text}
        textStyle={textStyles.bodyMedium}
        onPress={onSyncLater}
      />
    </AlertPanel>
  )
}

/**
 * Declared once outside the components, so that the chips share one query object instead of
 * building a new one on each render.
 */
const SYNC_STATES = partQuery('fetchAllDMStrings', {
  states: from('all_device_management_strings', {
    sync_required_string: text,
    synced_string: text,
  }),
})

function DeviceToSyncChip({ device }: { device: Device }) {
  // Name and status are both drawn from this record and not from the prop, so that the two belong
  // together.
  const current = useStoredDevice(device)
  const { fields } = usePartContent(SYNC_STATES, 'DeviceToSyncChip')
  return (
    <View style={styles.chip}>
      <Text style={styles.name}>{current.name}</Text>
      <StatusBadge {...syncStatus(current, fields)} />
    </View>
  )
}

/**
 * The chip has a least height and no fixed one, so it can grow when a long name wraps or the badge
 * moves to a second row.
 */
const styles = StyleSheet.create({
  title: { ...textStyles.headlineSmall_H6, color: colors.primaryBlack },
  devices: { gap: 8, marginVertical: 16 },
  chip: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignContent: 'center',
    alignItems: 'center',
    justifyContent: 'space-between',
    columnGap: 10,
    rowGap: 4,
    minHeight: 50,
    paddingVertical: 8,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderRadius: 5,
    borderColor: colors.neutral50,
  },
  name: { ...textStyles.bodyMedium, flexShrink: 1, color: colors.primaryBlack },
  instructions: { ...textStyles.bodyMedium, marginBottom: 20, color: colors.primaryBlack },
})
