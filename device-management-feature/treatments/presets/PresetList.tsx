/*
 * Lays out a device's slots as one scrolling page: the header, the card of slot 1, then the
 * draggable presets. The presets belong to the caller, and new orders, presses and removals are
 * handed back to it. Slot numbers and flags are worked out from each row's index at render time,
 * not read from the stored slot.
 */
import type { Device } from '@qv/device-records/devices/Device'
import type { GlisaneTreatment } from '@qv/device-records/treatments/GlisaneTreatment'
import { DraggableList } from '@qv/mobile-ui/draggableList/DraggableList'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { StyleSheet, View } from 'react-native'
import Animated, { useAnimatedRef } from 'react-native-reanimated'
import {
  getDeviceTreatmentSlot,
  useDeviceTreatmentSlotStore,
} from '../../devices/treatmentSlotStore'
import { SelectedDeviceHeader } from '../../widgets/SelectedDeviceHeader'
import { DeviceTreatmentManagementCard } from './DeviceTreatmentManagementCard'
import { type DevicePresetItem, maxPresets, slotNumberAt } from './devicePresets'

type Props = {
  device: Device
  /** In slot 1 */
  defaultTreatment: GlisaneTreatment
  /**
   * The order carries meaning: index 0 is slot 2 and index 2 is slot 4. An item at index 3 is past
   * `maxPresets`, so it is drawn as extra and has no handle.
   */
  presets: DevicePresetItem[]
  /** Nothing can be changed. */
  isBusy: boolean
  onReorder: (presets: DevicePresetItem[]) => void
  onPress: (treatment: GlisaneTreatment) => void
  onRemovePress: (treatment: GlisaneTreatment) => void
}

/** The slots of a facial device. The first one is fixed, the others can be dragged. */
export function PresetList({
  device,
  defaultTreatment,
  presets,
  isBusy,
  onReorder,
  onPress,
  onRemovePress,
}: Props) {
  // Shared with `DraggableList`, so it has to stay on the scroll view that contains that list.
  const page = useAnimatedRef<Animated.ScrollView>()
  // Looked up by treatment as well as device, because slot 1 can have more than one record.
  // Without a match the fixed card is left out, while the presets still appear.
  const firstSlot = useDeviceTreatmentSlotStore(s =>
    getDeviceTreatmentSlot(device.serialNumber, defaultTreatment.id, s.deviceTreatmentSlots),
  )
  // Rows are keyed by treatment id, so a treatment may occur just once in `presets`. A single
  // preset gets no handle, as there is nothing to swap it with.
  return (
    <Animated.ScrollView
      ref={page}
      style={[styles.page, isBusy && styles.busy]}
      contentContainerStyle={styles.content}
    >
      <View style={styles.head}>
        <SelectedDeviceHeader device={device} />
      </View>
      {firstSlot && (
        <View style={styles.row}>
          <DeviceTreatmentManagementCard
            isFixed
            treatment={defaultTreatment}
            treatmentSlot={firstSlot}
            slotNumber={1}
            onPress={() => onPress(defaultTreatment)}
          />
        </View>
      )}
      <DraggableList
        page={page}
        items={presets}
        keyOf={it => it.treatment.id}
        onReorder={onReorder}
        renderItem={({ treatment, treatmentSlot, isNew }, index) => (
          <View style={styles.row}>
            <DeviceTreatmentManagementCard
              treatment={treatment}
              treatmentSlot={treatmentSlot}
              slotNumber={slotNumberAt(index)}
              isNew={isNew}
              isExtra={index >= maxPresets}
              showMove={presets.length > 1 && index < maxPresets}
              onPress={() => onPress(treatment)}
              onRemovePress={() => onRemovePress(treatment)}
            />
          </View>
        )}
      />
    </Animated.ScrollView>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.primaryGray },
  // Touches reach the page beside a busy panel.
  busy: { pointerEvents: 'none' },
  content: { paddingBottom: 20 },
  head: { padding: 20 },
  row: { paddingBottom: 10, paddingHorizontal: 20 },
})
