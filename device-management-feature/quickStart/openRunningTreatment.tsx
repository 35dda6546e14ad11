import type { Device } from '@qv/device-records/devices/Device'
import { runQuestions } from '@qv/mobile-ui/alerts/lastingPanels'
import {
  type ActiveTreatmentState,
  useActiveTreatmentsStateStore,
} from '@qv/qde-engine/stores/activeTreatmentsStore'
import type { StackNavigation } from '@qv/services/navigation/createRouteStore'
import { getLiveDevice } from '../devices/state/useLiveDevice'
import { BLEDeviceService } from '../operations/BLEDeviceService'
import { useRunTreatmentRouteStore } from '../routeStores'
import { GlisaneLumbraNoTreatmentAlert } from '../treatments/run/views/GlisaneLumbraNoTreatmentAlert'
import { getTreatmentForDeviceAndSlotNumber } from '../treatments/treatmentFacts'

/** Says that the app cannot show what a facial device runs. */
export const tellUnknownTreatment = (syncRequired: boolean) =>
  runQuestions().showOne(answer => (
    <GlisaneLumbraNoTreatmentAlert syncRequired={syncRequired} onOkayPress={answer()} />
  ))

const reportOf = (device: Device) =>
  useActiveTreatmentsStateStore.getState().treatmentStates.get(getLiveDevice(device)?.id ?? '')

/** What a facial device runs, if the app can show it. */
export function findRunningTreatment(device: Device, report = reportOf(device)) {
  if (report?.treatment) return BLEDeviceService.createTreatmentForBLETreatment(report.treatment)
  // Until the device is synced, its slots hold other treatments than the phone's record says.
  if (!report || device.syncRequired) return undefined
  return getTreatmentForDeviceAndSlotNumber(device, report.slotNumber ?? 0)
}

/** Follows the treatment that was started on the device. */
export function openRunningTreatment(
  navigation: StackNavigation,
  device: Device,
  report: ActiveTreatmentState | undefined,
) {
  const treatment = findRunningTreatment(device, report)
  if (!treatment) return tellUnknownTreatment(device.syncRequired)
  useRunTreatmentRouteStore.open(navigation, 'TREATMENT_RUN', { device, treatment, isLumbra: true })
}
