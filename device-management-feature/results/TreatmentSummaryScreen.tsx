/*
 * Passes a treatment log from the route to the shared summary page.
 */
import { TreatmentSummaryPage } from '@qv/achievements-feature/views/TreatmentSummaryPage'
import type { NativeStackScreenProps } from '@react-navigation/native-stack'
import type { DeviceRoutes } from '../navigation/deviceRoutes'

/** A former treatment, under its own name. */
export function TreatmentSummaryScreen({
  route,
}: NativeStackScreenProps<DeviceRoutes, 'TREATMENT_SUMMARY'>) {
  // The params are optional; without them both title and log are handed on as undefined.
  const treatmentLog = route.params?.treatmentLog
  return <TreatmentSummaryPage title={treatmentLog?.name} treatmentLog={treatmentLog} />
}
