import { usePanels } from '@qv/mobile-ui/alerts/usePanels'
import { LoginPromptModal } from '@qv/mobile-ui/loginPrompt/LoginPromptModal'
import { useSignInTexts } from '@qv/mobile-ui/loginPrompt/useSignInTexts'
import { useMarketFlagsStore } from '@qv/services/configuration/marketFlags'
import { describeError } from '@qv/services/logging/describeError'
import { Logger } from '@qv/services/logging/Logger'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { useNavigation } from '@react-navigation/native'
import { obtainBluetoothPermission } from '../../bluetooth/obtainBluetoothPermission'
import { logDeviceEvent } from '../../deviceLog'
import { useDeviceAgreement } from '../open/useDeviceAgreement'
import type { MyDevicesEntries } from './myDevicesPage'

const source = 'MyDevicesScreen'

/** Leads to the pairing: past the sign-in, the consents and the phone's permission. */
export function usePairDevice() {
  const navigation = useNavigation()
  const { show } = usePanels()
  const askForConsents = useDeviceAgreement()
  const shared = useSignInTexts()

  const askToSignIn = (texts: MyDevicesEntries['signIn']) =>
    show(answer => (
      <LoginPromptModal
        testIdentifier="devicePairing"
        loginPromptTitle={texts.modal_title || shared.title}
        loginPromptMessage={texts.modal_body_text || shared.message}
        sign_in={texts.sign_in_button_text || shared.signIn}
        showCloseButton
        closeModal={answer()}
        afterLoginNavigation={answer()}
      />
    ))

  async function startPairing() {
    logDeviceEvent('Device_Management_Add_New_Device', source, {})
    try {
      if ((await obtainBluetoothPermission()) && navigation.isFocused())
        navigation.navigate('DEVICE_PAIRING_STACK')
    } catch (error) {
      Logger.warn('Bluetooth permissions not read', { error: describeError(error) })
    }
  }

  return (signInTexts: MyDevicesEntries['signIn']) => {
    const { enableDeviceManagementBodyKexiMarkets } = useMarketFlagsStore.getState().flags
    if (!useAuthStore.getState().isAuthenticated) askToSignIn(signInTexts)
    // There the pairing asks by itself, once the device line is chosen.
    else if (enableDeviceManagementBodyKexiMarkets) void startPairing()
    else askForConsents('pairing', () => void startPairing())
  }
}
