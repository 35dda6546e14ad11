/*
 * Fills the shared banner for a running body session and handles its two presses. The look and the
 * text are settled while rendering, but the session is looked up only on a press, from the stores
 * as they are then. Closing sets a flag in the sessions store, which `useQuickStartBanner` reads
 * to drop this banner and perhaps show the treatment's.
 */
import { getDeviceColors } from '@qv/device-records/palette/deviceColors'
import { usePartContent } from '@qv/device-records/partContent'
import { DeviceSubType, DeviceType } from '@qv/qde-engine/protocol/enumerations'
import { useActiveSessionsStateStore } from '@qv/qde-engine/stores/activeSessionsStore'
import { withDefaults } from '@qv/services/content/withDefaults'
import { getLocalization, LocalizationFormat } from '@qv/services/localization/localization'
import { Logger } from '@qv/services/logging/Logger'
import { useNavigation } from '@react-navigation/native'
import { withDemoMode } from '../alerts/withDemoMode'
import { logDeviceEvent } from '../deviceLog'
import { openQuickStart } from '../routines/openRoutineStacks'
import { BannerView } from './BannerView'
import { bannerDefaults, CORVESSA_BANNER } from './bannerTexts'
import { findAtWork } from './findAtWork'

const source = 'CorvessaLumbraBanner'

/** Leads back to the body device's running session. */
export function CorvessaLumbraBanner() {
  const navigation = useNavigation()
  const { fields, isLoading } = usePartContent(CORVESSA_BANNER, source)
  const { message } = isLoading ? fields : withDefaults(fields, bannerDefaults)
  // The colours follow the country and not the connected device: 'US' gives the Tandrel palette,
  // another country the Corvessa one.
  const isTandrel = getLocalization(LocalizationFormat.JUST_COUNTRY).toUpperCase() === 'US'
  const look = getDeviceColors(
    DeviceType.Corvessa,
    isTandrel ? DeviceSubType.Tandrel : DeviceSubType.Corvessa,
  )

  // Needs three things to agree: an active session, a connection under the same id, and a saved
  // device with that connection's serial number.
  function open() {
    const { sessionStates } = useActiveSessionsStateStore.getState()
    const found = findAtWork(sessionStates, it => it.sessionActive)
    // The session may go on after its device was removed from the list.
    if (!found) return Logger.warn('The banner found no session, connection or saved device')
    // The log gets the engine's view of the device, the navigation the saved record.
    logDeviceEvent('DM_Lumbra_Banner_Launch', source, {}, found.live)
    openQuickStart(navigation, found.device)
  }

  return (
    <BannerView
      label="corvessa-lumbra-banner"
      message={message}
      ground={[look.secondaryA, look.gradientDark]}
      onPress={() => withDemoMode(open, true)}
      onClose={() => {
        logDeviceEvent('DM_Lumbra_Banner_Close', source, {})
        useActiveSessionsStateStore.getState().setLumbraBannerDismissed(true)
      }}
    />
  )
}
