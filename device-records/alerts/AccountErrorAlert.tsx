import { gql } from '@apollo/client'
import { CustomAlert } from '@qv/mobile-ui/alerts/CustomAlert'
import { ContentText } from '@qv/mobile-ui/base/ContentText'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { useOpenRoute } from '@qv/services/navigation/useOpenRoute'
import { StyleSheet } from 'react-native'
import { partQuery } from '../partContent'
import { useAlertTexts } from './useAlertTexts'

export const ACCOUNT_ERROR_ALERT = partQuery<{
  title: string
  message_one: string
  message_two: string
  retry_button_text: string
  navigation_button_text: string
  /** A route of the app */
  navigation: string
}>(gql`
  query fetchAllAccountErrorAlertComponent($locale: String!) {
    alert: all_account_error_alert_component(locale: $locale, fallback_locale: true) {
      items {
        title
        message_one
        message_two
        retry_button_text
        navigation_button_text
        navigation
      }
    }
  }
`)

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
