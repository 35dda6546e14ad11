/*
 * Shows an error alert with two paragraphs and two buttons, one to go on elsewhere and one to try
 * again. Texts and the route to go to come from the CMS through useAlertTexts, which brings in the
 * English defaults once loading has ended or has lasted a second. Closing, retrying and leaving go
 * to the parent's callbacks, as nothing here records whether the alert is open.
 */
import { CustomAlert } from '@qv/mobile-ui/alerts/CustomAlert'
import { ContentText } from '@qv/mobile-ui/base/ContentText'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { from, text } from '@qv/services/content/fields'
import { useOpenRoute } from '@qv/services/navigation/useOpenRoute'
import { StyleSheet } from 'react-native'
import { partQuery } from '../partContent'
import { useAlertTexts } from './useAlertTexts'

export const ACCOUNT_ERROR_ALERT = partQuery('fetchAllAccountErrorAlertComponent', {
  alert: from('all_account_error_alert_component', {
    title: text,
    message_one: text,
    message_two: text,
    retry_button_text: text,
    navigation_button_text: text,
    /** A route of the app */
    navigation: text,
  }),
})

/**
 * The second message and the route have no default: an English sentence can be made up here, but a
 * route has to come from the CMS.
 */
const defaults = {
  title: 'We could not check your account',
  message_one: 'Please check your connection and try again.',
  retry_button_text: 'Try again',
  navigation_button_text: 'Continue',
}

type Props = { onClosePress: () => void; onNavigatePress: () => void; onRetryPress: () => void }

/** A request needs the person's account, and no access token could be had. */
export function AccountErrorAlert({ onClosePress, onNavigatePress, onRetryPress }: Props) {
  const openRoute = useOpenRoute()
  const texts = useAlertTexts(ACCOUNT_ERROR_ALERT, 'AccountErrorAlert', defaults)
  const { navigation } = texts
  // The parent is told first, and the route opens after that. Where the CMS names no route, the
  // callback alone runs, so the parent must not count on a change of screen.
  const leave = () => {
    onNavigatePress()
    if (navigation) openRoute(navigation)
  }
  return (
    <CustomAlert
      style="error"
      title={texts.title}
      onClosePress={onClosePress}
      messageComponent={
        <>
          <ContentText style={styles.first}>{texts.message_one}</ContentText>
          <ContentText style={styles.second}>{texts.message_two}</ContentText>
        </>
      }
      buttons={[
        { text: texts.navigation_button_text, onButtonPress: leave },
        { text: texts.retry_button_text, onButtonPress: onRetryPress, variant: 'outlined' },
      ]}
    />
  )
}

const styles = StyleSheet.create({
  first: { ...textStyles.bodyMediumBold, marginBottom: 10, color: colors.primaryBlack },
  second: { ...textStyles.bodyMedium, color: colors.primaryBlack },
})
