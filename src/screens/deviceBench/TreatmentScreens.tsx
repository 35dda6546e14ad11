/*
 * Offers a row of buttons that lead from the bench to the app's treatment screens, filled with the
 * given device and the chosen treatment. Three of them go through one shared helper for the device
 * management routes, the score introduction uses the routes of a treatment run, and the remaining
 * ones use ready-made openers. Every button works on the props of the current render, so a new
 * choice on the bench applies to the next press.
 */
import type { Device } from '@qv/device-management-feature'
import {
  useDeviceManagementRouteStore,
  useRunTreatmentRouteStore,
} from '@qv/device-management-feature/routeStores'
import {
  openPresets,
  openTreatmentEditor,
} from '@qv/device-management-feature/treatments/openTreatmentStacks'
import { useRunTreatment } from '@qv/device-management-feature/treatments/run/useRunTreatment'
import type { GlisaneTreatment } from '@qv/device-records/treatments/GlisaneTreatment'
import { useNavigation } from '@react-navigation/native'
import { ChoiceRow } from './ChoiceRow'

type Props = { device: Device; chosen: GlisaneTreatment; onError: (message?: string) => void }

/** The app's own screens for a device and a treatment */
export function TreatmentScreens({ device, chosen, onError }: Props) {
  const navigation = useNavigation()
  const run = useRunTreatment('TreatmentScreens')

  // These three routes take the same parameters and differ just in the screen that comes first;
  // the union keeps other route names out.
  const open = (first: 'TREATMENT_MANAGEMENT' | 'TREATMENT_DETAILS' | 'KEXI_SCORE_DETAILS') =>
    useDeviceManagementRouteStore.open(navigation, first, {
      device,
      treatment: chosen,
      isModal: true,
      isInitialRoute: true,
    })
  // Belongs to another route store than the screens above and names its follow-up route itself, so
  // it can't go through open.
  const explainScore = () =>
    useRunTreatmentRouteStore.open(navigation, 'KEXI_SCORE_ONBOARDING', {
      device,
      treatment: chosen,
      initialRoute: 'TREATMENT_RUN',
    })

  // Presets and the treatment editor receive the device alone, so the chosen treatment has no
  // influence on them.
  return (
    <ChoiceRow
      label="Screens"
      choices={[
        { label: 'Run', run: () => run(device, chosen) },
        { label: 'Library', run: () => open('TREATMENT_MANAGEMENT') },
        { label: 'Details', run: () => open('TREATMENT_DETAILS') },
        { label: 'Presets', run: () => openPresets(navigation, { device }) },
        { label: 'Scores', run: () => open('KEXI_SCORE_DETAILS') },
        { label: 'Score', run: explainScore },
        { label: 'New treatment', run: () => openTreatmentEditor(navigation, { device }) },
      ]}
      onError={onError}
    />
  )
}
