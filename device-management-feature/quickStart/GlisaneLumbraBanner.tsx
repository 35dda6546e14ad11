/*
 * Fills the shared banner for a running facial treatment. A press looks the treatment up in the
 * stores at that moment and either opens it or tells the person that it cannot be shown. Closing
 * sets a flag in the treatments store, apart from the flag of the session's banner.
 */
import { usePartContent } from '@qv/device-records/partContent'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { useActiveTreatmentsStateStore } from '@qv/qde-engine/stores/activeTreatmentsStore'
import { withDefaults } from '@qv/services/content/withDefaults'
import { useNavigation } from '@react-navigation/native'
import { logDeviceEvent } from '../deviceLog'
import { BannerView } from './BannerView'
import { bannerDefaults, GLISANE_BANNER } from './bannerTexts'
import { findAtWork } from './findAtWork'
import { openRunningTreatment, tellUnknownTreatment } from './openRunningTreatment'

const source = 'GlisaneLumbraBanner'

/** Leads back to the facial device's running treatment. */
export function GlisaneLumbraBanner() {
  const navigation = useNavigation()
  const { fields, isLoading } = usePartContent(GLISANE_BANNER, source)
  // The default waits until loading ends, so it does not flash up before the editors' text.
  const { message } = isLoading ? fields : withDefaults(fields, bannerDefaults)

  function open() {
    const { treatmentStates } = useActiveTreatmentsStateStore.getState()
    const found = findAtWork(treatmentStates, it => it.treatmentActive)
    // Without a saved device there is no `syncRequired` to read, so the alert is told false.
    if (!found) return tellUnknownTreatment(false)
    const { device, live, report } = found
    logDeviceEvent('DM_Glisane_Lumbra_Banner_Launch', source, {}, live)
    openRunningTreatment(navigation, device, report)
  }

  return (
    <BannerView
      label="glisane-lumbra-banner"
      message={message}
      ground={[colors.glisanePrimaryA, colors.lightBlueBackground]}
      onPress={open}
      onClose={() => {
        logDeviceEvent('DM_Glisane_Lumbra_Banner_Close', source, {})
        useActiveTreatmentsStateStore.getState().setLumbraBannerDismissed(true)
      }}
    />
  )
}
