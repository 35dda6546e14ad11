/*
 * Turns the obstacle that a pairing attempt reports into one alert. The kinds are tested in turn,
 * and what is left falls through to the alert about a failed charging check. The two ownership
 * kinds share a local layout whose single button closes, while the charging kinds also offer a
 * retry. Nothing is kept here: the person's answer leaves only through the two callbacks.
 */
import { CustomAlert } from '@qv/mobile-ui/alerts/CustomAlert'
import { ContentText } from '@qv/mobile-ui/base/ContentText'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { DeviceType } from '@qv/qde-engine/protocol/enumerations'
import { StyleSheet } from 'react-native'
import { ChargingCheckFailedAlert, NotChargingAlert } from '../../alerts/ChargerAlerts'
import type { Obstacle } from './createPairing'
import type { PairingTexts } from './devicePairingPage'
import { maskUserID } from './maskUserID'

type Props = {
  obstacle: Obstacle
  deviceType: DeviceType
  texts: PairingTexts
  onClosePress: () => void
  onRetryPress: () => void
}

/** Tells why a device cannot be paired, or not yet. */
export function PairingAlert({ obstacle, deviceType, texts, onClosePress, onRetryPress }: Props) {
  if (obstacle.kind === 'notCharging')
    return <NotChargingAlert onClosePress={onClosePress} onRetryPress={onRetryPress} />
  if (obstacle.kind === 'pairedByOther') {
    // Positions 2 to 5, counted from zero, are hidden: "abcdefgh" shows as "abXXXXgh".
    const owner = maskUserID(obstacle.owner, 2, 5, 'X')
    // The replacement is a function, so a dollar sign in the owner is inserted as it stands and
    // not read as a pattern. Only the first "$1" of a text is filled, and a missing text stays
    // undefined.
    const withOwner = (text?: string) => text?.replace('$1', () => owner)
    return (
      <OwnerAlert
        title={texts.device_already_claimed_alert_title}
        what={withOwner(texts.device_already_claimed_alert_message_one)}
        wayOn={withOwner(texts.device_already_claimed_alert_message_two)}
        button={texts.ok_string}
        onPress={onClosePress}
      />
    )
  }
  if (obstacle.kind === 'ownedByOther') {
    // The type of device changes only the second message; the title and the first message are
    // shared.
    const isBodyDevice = deviceType === DeviceType.Corvessa
    return (
      <OwnerAlert
        title={texts.different_user_alert_title}
        what={texts.different_user_alert_message_one}
        wayOn={
          isBodyDevice
            ? texts.corvessa_different_user_alert_message_two
            : texts.different_user_alert_message_two
        }
        button={texts.cancel_pairing_button_text}
        onPress={onClosePress}
      />
    )
  }
  // Any other kind ends here, such as `chargingUnknown`, so a new kind of obstacle shows this
  // alert until it gets a branch above.
  return <ChargingCheckFailedAlert onClosePress={onClosePress} onRetryPress={onRetryPress} />
}

type OwnerAlertProps = {
  title: string
  what?: string
  wayOn?: string
  button: string
  onPress: () => void
}

const OwnerAlert = ({ title, what, wayOn, button, onPress }: OwnerAlertProps) => (
  <CustomAlert
    style="error"
    hideClose
    title={title}
    messageComponent={
      <>
        <ContentText style={styles.what}>{what}</ContentText>
        <ContentText style={styles.wayOn}>{wayOn}</ContentText>
      </>
    }
    buttons={[{ text: button, variant: 'outlined', isCancel: true, onButtonPress: onPress }]}
  />
)

const styles = StyleSheet.create({
  what: { ...textStyles.bodyMediumBold, marginBottom: 12, color: colors.primaryBlack },
  wayOn: { ...textStyles.bodyMedium, color: colors.primaryBlack },
})
