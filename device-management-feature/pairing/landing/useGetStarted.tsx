/*
 * Returns the handler of the "Get started" button, which leads through the checks before a device
 * search. Some steps are awaited and others continue through callbacks, so a press can still be
 * under way when the next one comes. `lastPress` tells them apart, and a step that belongs to an
 * earlier press stops. Alerts and the list of device lines are opened as panels over the page, and
 * are cleared at a new press and before the next screen.
 */
import { useAgreementSheet } from '@qv/mobile-ui/agreements/useAgreementSheet'
import { CustomAlert } from '@qv/mobile-ui/alerts/CustomAlert'
import { usePanels } from '@qv/mobile-ui/alerts/usePanels'
import { askToSignIn } from '@qv/mobile-ui/loginPrompt/askToSignIn'
import { useOverlayStore } from '@qv/mobile-ui/overlay/overlayStore'
import { getDeviceSubType } from '@qv/qde-engine/bridge/deviceNaming'
import { DeviceType } from '@qv/qde-engine/protocol/enumerations'
import { useMarketFlagsStore } from '@qv/services/configuration/marketFlags'
import { getLocalization, LocalizationFormat } from '@qv/services/localization/localization'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { type NavigationProp, useNavigation } from '@react-navigation/native'
import { useRef } from 'react'
import { checkLocationSettingsEnabled } from '../../bluetooth/locationCheck'
import { useBluetoothGate } from '../../bluetooth/useBluetoothGate'
import { useBluetoothPermission } from '../../bluetooth/useBluetoothPermission'
import { logDeviceEvent } from '../../deviceLog'
import type { PairingRoutes } from '../pairingRoutes'
import { DeviceLineList } from './DeviceLineList'
import type { LandingTexts } from './pairingLandingPage'

const source = 'PairingLandingScreen'

/**
 * Sees to all that pairing needs, one after the other: an account, location services, Bluetooth, its
 * permission, the device line and its consents. Then it leads on.
 */
export function useGetStarted(texts: LandingTexts) {
  const navigation = useNavigation<NavigationProp<PairingRoutes>>()
  const { show } = usePanels()
  const withBluetooth = useBluetoothGate()
  const withPermission = useBluetoothPermission()
  const askForConsents = useAgreementSheet()
  // A ref and not state: the steps under way must see the newest press at once, and no render
  // depends on it.
  const lastPress = useRef<object>(undefined)

  async function handleGetStarted() {
    // The button can be pressed again beside an alert: each press ends what the one before has
    // begun.
    const press = {}
    // A fresh object equals no other, so it serves as the mark of this press without a counter.
    lastPress.current = press
    // Also takes away the alert or list of the press before, which would otherwise stay open
    // beneath the new ones.
    useOverlayStore.getState().clearPageOverlays()
    // False once the button has been pressed again or the person has left the page.
    const isCurrent = () => lastPress.current === press && navigation.isFocused()

    logDeviceEvent('Device_Management_Get_Started', source, {})
    // A device is paired for an account. Without one it would only fail at the end of the way.
    if (!useAuthStore.getState().isAuthenticated) return askToSignIn({ label: 'devicePairing' })
    // The phone may put a question to the person here, so much can change before the answer.
    const location = await checkLocationSettingsEnabled(source)
    if (!isCurrent()) return
    // Ends this press; the alert offers to start again.
    if (location === 'off') return showLocationSettingsRequiredAlert()
    // No return here: the search may still work, so the pairing goes on and the warning lies under
    // whatever opens next.
    if (location === 'unknown') showUnableToDetermineLocationSettingsAlert()
    // Checked again, because Bluetooth and its permission can take a trip to the phone's settings.
    const goOn = () => {
      if (isCurrent()) chooseLine()
    }
    // The permission is asked for inside the Bluetooth gate, so that question comes only after the
    // gate has let the press through.
    withBluetooth(() => void withPermission(goOn))
  }

  // The flag is read at the time of the choice. Where it is missing or off, the consents for
  // Glisane open without a question.
  function chooseLine() {
    const { enableDeviceManagementBodyKexiMarkets } = useMarketFlagsStore.getState().flags
    if (enableDeviceManagementBodyKexiMarkets) renderDeviceTypeSelectList()
    else showPairingAgreement(DeviceType.Glisane)
  }

  /** The list stays open below the consents, for a person who changes their mind there. */
  const renderDeviceTypeSelectList = () =>
    show(answer => (
      <DeviceLineList texts={texts} onClose={answer()} onChoose={showPairingAgreement} />
    ))

  // The device type is kept in the callback, so consents given after a change of mind belong to
  // the line pressed last.
  const showPairingAgreement = (deviceType: DeviceType) =>
    askForConsents(deviceType === DeviceType.Corvessa ? 'corvessa-pairing' : 'pairing', () =>
      onPairingAgreementContinue(deviceType),
    )

  function onPairingAgreementContinue(deviceType: DeviceType) {
    // Until now the list has stayed open under the consents. Both have to go before the
    // navigation, or they would cover the next screen.
    useOverlayStore.getState().clearPageOverlays()
    const country = getLocalization(LocalizationFormat.JUST_COUNTRY)
    // The person picks just the line; the subtype follows from it and the country. In the tests,
    // Corvessa gives Tandrel.
    const deviceSubType = getDeviceSubType(deviceType, country)
    navigation.navigate('DISCOVERY_INSTRUCTIONS', { deviceType, deviceSubType })
  }

  // "Switch on" runs the whole handler again from the sign-in check, as a new press, instead of
  // resuming the old one. Closing or cancelling needs no action, since the press has already
  // ended.
  const showLocationSettingsRequiredAlert = () =>
    show(answer => (
      <CustomAlert
        style="error"
        title={texts.location_settings_alert_title}
        message={texts.location_settings_alert_message}
        onClosePress={answer()}
        buttons={[
          {
            text: texts.enable_location_settings_button_title,
            onButtonPress: answer(handleGetStarted),
          },
          { text: texts.cancel_button_title, onButtonPress: answer(), variant: 'outlined' },
        ]}
      />
    ))

  // Nothing waits for this alert, so its button merely closes it.
  const showUnableToDetermineLocationSettingsAlert = () =>
    show(answer => (
      <CustomAlert
        style="warning"
        title={texts.unable_to_change_settings_alert_title}
        message={texts.unable_to_change_settings_alert_message}
        onClosePress={answer()}
        buttons={[{ text: texts.ok_string, onButtonPress: answer() }]}
      />
    ))

  return handleGetStarted
}
