/*
 * Records a newly paired device on the phone in place of whatever was kept of it before. It sends
 * an app event, marks the connection valid, swaps the saved record and gives a Glisane its default
 * treatment slots. The event and the check of the stored write are not awaited, so the caller goes
 * on before they have settled.
 */
import { AwardInputType } from '@qv/achievements-feature/records/AwardInputType'
import type { Device } from '@qv/device-records/devices/Device'
import { useDeviceStore } from '@qv/device-records/devices/deviceStore'
import { DeviceType } from '@qv/qde-engine/protocol/enumerations'
import type { BLEDevice } from '@qv/qde-engine/stores/BLEDevice'
import { lastWrite } from '@qv/services/storedState'
import { tellIfLost } from '@qv/services/tellIfLost'
import { removeSavedDevice } from '../../devices/removeSavedDevice'
import { getLiveDevice } from '../../devices/state/useLiveDevice'
import {
  getDefaultDeviceTreatmentSlots,
  useDeviceTreatmentSlotStore,
} from '../../devices/treatmentSlotStore'
import { BLEDeviceService } from '../../operations/BLEDeviceService'
import { sendAppEvent } from '../../sendAppEvent'

/** The device is the person's own from now on, as if they had never had it before. */
export function savePairedDevice(device: Device, connected: BLEDevice, language: string) {
  const { serialNumber, deviceType } = device
  // Where no live device is found for the record, the one just connected stands in.
  const live = getLiveDevice(device) ?? connected
  const { corvessaPairing, pairing } = AwardInputType
  void sendAppEvent(
    live,
    language,
    deviceType === DeviceType.Corvessa ? corvessaPairing : pairing,
    live,
  )
  BLEDeviceService.setDeviceValid(connected.id)
  // Has to come before `addDevice`, or it would take the new record away too.
  removeSavedDevice(device)
  useDeviceStore.getState().addDevice(device)
  // Asked for after `addDevice`, so that the last write is the one with the new device.
  void tellIfLost(lastWrite('device-storage'))
  if (deviceType === DeviceType.Glisane)
    useDeviceTreatmentSlotStore
      .getState()
      .addDeviceTreatmentSlots(getDefaultDeviceTreatmentSlots(serialNumber))
}
