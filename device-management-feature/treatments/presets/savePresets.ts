/*
 * Turns the order in which presets are listed into slot numbers, replaces the device's slots on
 * the phone with them and then starts the write to the device. The device is marked as out of step
 * before anything changes, and the phone's copy is complete before the sync begins.
 */
import { AwardInputType } from '@qv/achievements-feature/records/AwardInputType'
import type { Device } from '@qv/device-records/devices/Device'
import { useDeviceStore } from '@qv/device-records/devices/deviceStore'
import { getLocalization, LocalizationFormat } from '@qv/services/localization/localization'
import { lastWrite } from '@qv/services/storedState'
import { tellIfLost } from '@qv/services/tellIfLost'
import { getLiveDevice } from '../../devices/state/useLiveDevice'
import {
  getDefaultDeviceTreatmentSlots,
  useDeviceTreatmentSlotStore,
} from '../../devices/treatmentSlotStore'
import { sendAppEvent } from '../../sendAppEvent'
import { type DevicePresetItem, slotNumberAt } from './devicePresets'
import { syncKnownPresets } from './syncKnownPresets'

/**
 * Keeps the presets on the phone, then writes them to the device. When that fails, the device stays
 * marked, so that it can be synced later.
 */
export async function savePresets(device: Device, presets: DevicePresetItem[]): Promise<void> {
  const { serialNumber } = device
  const slots = useDeviceTreatmentSlotStore.getState()
  // The place in the list decides the slot, whatever number a preset had before. The presets are
  // copied, so the caller's objects keep their old numbers.
  const placed = presets.map((preset, index) => ({
    ...preset,
    treatmentSlot: { ...preset.treatmentSlot, slotNumber: slotNumberAt(index) },
  }))

  useDeviceStore.getState().updateDeviceSyncRequired(serialNumber, true)
  // The old slots go first, since the defaults and the whole list are added anew.
  slots.removeDeviceTreatmentSlotsForDevice(device)
  slots.addDeviceTreatmentSlots([
    ...getDefaultDeviceTreatmentSlots(serialNumber),
    ...placed.map(it => it.treatmentSlot),
  ])
  void tellIfLost(lastWrite('device-treatment-slot-storage'))
  const language = getLocalization(LocalizationFormat.CONTENT_STACK)
  // Events go out for new presets only and are not awaited.
  for (const preset of placed)
    if (preset.isNew)
      void sendAppEvent(getLiveDevice(device), language, AwardInputType.savePreset, preset)

  // A rejection here reaches the caller, with the phone's slots already replaced.
  await syncKnownPresets(serialNumber)
}
