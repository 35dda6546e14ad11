/*
 * Gives the devices screen a function that starts the pairing of a device. A press first checks
 * the sign-in, then asks for the consents unless the body device flag leaves them to the pairing
 * itself, then asks for the Bluetooth permission and only then navigates.
 */
import { useAgreementSheet } from '@qv/mobile-ui/agreements/useAgreementSheet'
import { usePanels } from '@qv/mobile-ui/alerts/usePanels'
import { LoginPromptModal } from '@qv/mobile-ui/loginPrompt/LoginPromptModal'
import { useSignInTexts } from '@qv/mobile-ui/loginPrompt/useSignInTexts'
import { useMarketFlagsStore } from '@qv/services/configuration/marketFlags'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { useNavigation } from '@react-navigation/native'
import { useBluetoothPermission } from '../../bluetooth/useBluetoothPermission'
import { logDeviceEvent } from '../../deviceLog'
import type { MyDevicesEntries } from './myDevicesPage'

const source = 'MyDevicesScreen'

/** Leads to the pairing: past the sign-in, the consents and the phone's permission. */
export function usePairDevice() {
  const navigation = useNavigation()
  const { show } = usePanels()
  const withPermission = useBluetoothPermission()
  const askForConsents = useAgreementSheet()
  const shared = useSignInTexts()

  // Each text falls back to the shared one by itself, also when it is empty. Both callbacks are
  // answers without a follow-up, so pairing does not go on after the sign-in and takes another
  // press.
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

  function startPairing() {
    // Logged before the permission is asked for, so the event also counts attempts that end there.
    logDeviceEvent('Device_Management_Add_New_Device', source, {})
    void withPermission(() => {
      // The person may have left the screen while the permission was being settled, and must not
      // be pulled into the pairing from elsewhere.
      if (navigation.isFocused()) navigation.navigate('DEVICE_PAIRING_STACK')
    })
  }

  return (signInTexts: MyDevicesEntries['signIn']) => {
    // Both stores are read at the time of the press, so the function sees the current state
    // without making the screen render on each change.
    const { enableDeviceManagementBodyKexiMarkets } = useMarketFlagsStore.getState().flags
    if (!useAuthStore.getState().isAuthenticated) askToSignIn(signInTexts)
    // With several device lines, the pairing asks for consents once the line is chosen.
    else if (enableDeviceManagementBodyKexiMarkets) startPairing()
    else askForConsents('pairing', startPairing)
  }
}
