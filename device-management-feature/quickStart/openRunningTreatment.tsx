import type { Device } from '@qv/device-records/devices/Device'
import { runQuestions } from '@qv/mobile-ui/alerts/lastingPanels'
import type { ActiveTreatmentState } from '@qv/qde-engine/stores/activeTreatmentsStore'
import type { StackNavigation } from '@qv/services/navigation/createRouteStore'
import { BLEDeviceService } from '../operations/BLEDeviceService'
import { useRunTreatmentRouteStore } from '../routeStores'
import { GlisaneLumbraNoTreatmentAlert } from '../treatments/run/views/GlisaneLumbraNoTreatmentAlert'
import { getTreatmentForDeviceAndSlotNumber } from '../treatments/treatmentFacts'

/** Says that the app cannot show what a facial device runs. */
export const tellUnknownTreatment = (syncRequired: boolean) =>
  runQuestions().showOne(answer => (
    <GlisaneLumbraNoTreatmentAlert syncRequired={syncRequired} onOkayPress={answer()} />
  ))

/** Follows the treatment that was started on the device. */
export function openRunningTreatment(
  navigation: StackNavigation,
  device: Device,
  report: ActiveTreatmentState | undefined,
) {
  const treatment = report?.treatment
    ? BLEDeviceService.createTreatmentForBLETreatment(report.treatment)
    : report && getTreatmentForDeviceAndSlotNumber(device, report.slotNumber ?? 0)
  if (!treatment) return tellUnknownTreatment(device.syncRequired)
  useRunTreatmentRouteStore.open(navigation, 'TREATMENT_RUN', { device, treatment, isLumbra: true })
}
