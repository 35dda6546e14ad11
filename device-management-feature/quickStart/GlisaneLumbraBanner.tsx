import { colors } from '@qv/mobile-ui/tokens/colors'
import { useActiveTreatmentsStateStore } from '@qv/qde-engine/stores/activeTreatmentsStore'
import { useNavigation } from '@react-navigation/native'
import { lastingPanels } from '../alerts/lastingPanels'
import { logDeviceEvent } from '../deviceLog'
import { BLEDeviceService } from '../operations/BLEDeviceService'
import { usePartContent } from '../partContent'
import { useRunTreatmentRouteStore } from '../routeStores'
import { GlisaneLumbraNoTreatmentAlert } from '../treatments/run/views/GlisaneLumbraNoTreatmentAlert'
import { getTreatmentForDeviceAndSlotNumber } from '../treatments/treatmentFacts'
import { BannerView } from './BannerView'
import { GLISANE_BANNER } from './bannerTexts'
import { findAtWork } from './findAtWork'

const source = 'GlisaneLumbraBanner'

const tellUnknown = (syncRequired: boolean) =>
  lastingPanels().showOne(answer => (
    <GlisaneLumbraNoTreatmentAlert syncRequired={syncRequired} onOkayPress={answer()} />
  ))

/** Leads back to the facial device's running treatment. */
export function GlisaneLumbraBanner() {
  const navigation = useNavigation()
  const { fields } = usePartContent(GLISANE_BANNER, source)

  function open() {
    const { treatmentStates } = useActiveTreatmentsStateStore.getState()
    const found = findAtWork(treatmentStates, it => it.treatmentActive)
    if (!found) return tellUnknown(false)
    const { device, live, report } = found
    logDeviceEvent('DM_Glisane_Lumbra_Banner_Launch', source, {}, live)
    const treatment = report.treatment
      ? BLEDeviceService.createTreatmentForBLETreatment(report.treatment)
      : getTreatmentForDeviceAndSlotNumber(device, report.slotNumber ?? 0)
    if (!treatment) return tellUnknown(device.syncRequired)
    const { setInitialRoute, setInitialParams } = useRunTreatmentRouteStore.getState()
    setInitialRoute('TREATMENT_RUN')
    setInitialParams({ device, treatment, isLumbra: true })
    navigation.navigate('RUN_TREATMENT_STACK')
  }

  return (
    <BannerView
      label="glisane-lumbra-banner"
      message={fields.message}
      ground={[colors.glisanePrimaryA, colors.lightBlueBackground]}
      onPress={open}
      onClose={() => {
        logDeviceEvent('DM_Glisane_Lumbra_Banner_Close', source, {})
        useActiveTreatmentsStateStore.getState().setLumbraBannerDismissed(true)
      }}
    />
  )
}
