/*
 * Shows two lists side by side: the treatment slots the phone stores for a device, and the slots
 * the simulated device itself reports. Adding a treatment or going back to the defaults changes
 * the phone's list alone and marks the device as needing a sync; syncing is a separate step,
 * handed to syncPresets. Stored slots are matched to the device by serial number, while the
 * simulated device is looked up by the id in the props. Both sides are turned into one common
 * shape before they are drawn, so the lists can be compared row by row.
 */
import { useDeviceStore } from '@qv/device-management-feature'
import { syncPresets } from '@qv/device-management-feature/devices/syncPresets'
import { useDeviceTreatmentSlotStore } from '@qv/device-management-feature/devices/treatmentSlotStore'
import { hexToB, hexToG, hexToR } from '@qv/device-records/palette/color'
import { treatmentColors } from '@qv/device-records/palette/deviceColors'
import type { GlisaneTreatment } from '@qv/device-records/treatments/GlisaneTreatment'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { small } from '@qv/mobile-ui/tokens/typography'
import { StyleSheet, Text, View } from 'react-native'
import { useShallow } from 'zustand/react/shallow'
import { benchStyles } from './benchStyles'
import { ChoiceRow } from './ChoiceRow'
import { setDefaultSlots } from './savedDevices'
import type { OperationsProps } from './TreatmentOperations'
import { useSimulatedDevice } from './useSimulatedDevice'

type Props = OperationsProps & { chosen: GlisaneTreatment; treatments: GlisaneTreatment[] }

/**
 * Common row shape for both lists. The three colour channels become one style string, so red 10,
 * green 20, blue 30 gives "rgb(10, 20, 30)".
 */
type Slot = { slotNumber: number; name: string; color: string }

/**
 * Highest slot number that add may give out.
 */
const lastSlot = 4

/** What the phone keeps for the device, what the device holds, and the way from one to the other. */
export function SlotOperations({ id, device, chosen, treatments, onError }: Props) {
  const { serialNumber } = device
  // The filter builds a new array on every call, so the result has to be compared item by item;
  // compared by reference, it would look changed each time.
  const kept = useDeviceTreatmentSlotStore(
    useShallow(s => s.deviceTreatmentSlots.filter(it => it.deviceSerialNumber === serialNumber)),
  )
  // Without a simulated device for this id the list is simply empty.
  const held = useSimulatedDevice(id)?.slots ?? []
  const { updateDeviceSyncRequired } = useDeviceStore.getState()

  const add = () => {
    // One above the highest number in use, and never below 2: no slots gives 2, slots 1 to 3 give
    // 4, and slot 4 in use gives 5, which is refused below. Both checks throw before the store is
    // touched, so a refused treatment changes neither the slots nor the sync mark.
    const slotNumber = Math.max(1, ...kept.map(it => it.slotNumber)) + 1
    if (kept.some(it => it.treatmentId === chosen.id)) throw new Error('It has a slot already')
    if (slotNumber > lastSlot) throw new Error('All slots are taken')
    // Slot 2 takes the first colour of the palette, slot 4 the third; a palette too short for the
    // index falls back to its first colour.
    const color = treatmentColors[slotNumber - 2] ?? treatmentColors[0]
    useDeviceTreatmentSlotStore.getState().addDeviceTreatmentSlots([
      {
        deviceSerialNumber: serialNumber,
        treatmentId: chosen.id,
        slotNumber,
        red: hexToR(color),
        green: hexToG(color),
        blue: hexToB(color),
      },
    ])
    updateDeviceSyncRequired(serialNumber, true)
  }
  // Replaces whatever the phone has stored for this device. The device still has its former slots
  // at that point, hence the sync mark.
  const empty = () => {
    setDefaultSlots(device)
    updateDeviceSyncRequired(serialNumber, true)
  }
  const sync = () => syncPresets(serialNumber)

  return (
    <>
      <ChoiceRow
        label="Slots"
        choices={[
          { label: 'Add treatment', run: add },
          { label: 'Only the default', run: empty },
          { label: 'Sync', run: sync },
        ]}
        onError={onError}
      />
      <View style={styles.lists}>
        <SlotList
          title={device.syncRequired ? 'Phone, not synced' : 'Phone, synced'}
          slots={kept.map(({ slotNumber, treatmentId, red, green, blue }) => ({
            slotNumber,
            name: treatments.find(it => it.id === treatmentId)?.name ?? 'Unknown',
            color: `rgb(${red}, ${green}, ${blue})`,
          }))}
        />
        <SlotList
          title="Device"
          slots={held.map(({ slotNumber, treatmentName, red, green, blue }) => ({
            slotNumber,
            name: String(treatmentName),
            color: `rgb(${red}, ${green}, ${blue})`,
          }))}
        />
      </View>
    </>
  )
}

/**
 * Sorts a copy by slot number, so the array passed in keeps its order and both lists read alike
 * whatever order their sources use. Number and name together make the row key.
 */
const SlotList = ({ title, slots }: { title: string; slots: Slot[] }) => (
  <View style={styles.list}>
    <Text style={[small, benchStyles.muted]}>{title}</Text>
    {slots
      .toSorted((one, other) => one.slotNumber - other.slotNumber)
      .map(({ slotNumber, name, color }) => (
        <View key={`${slotNumber} ${name}`} style={styles.slot}>
          <View style={[styles.dot, { backgroundColor: color }]} />
          <Text style={[small, benchStyles.fill]}>{`${slotNumber} ${name}`}</Text>
        </View>
      ))}
  </View>
)

const styles = StyleSheet.create({
  lists: { flexDirection: 'row', gap: 12 },
  list: { flex: 1, gap: 4 },
  slot: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  dot: { width: 12, height: 12, borderRadius: 6, borderWidth: 1, borderColor: colors.neutral300 },
})
