/*
 * Shows an error text in an alert, with a general message from the shared texts as the fallback.
 */
import { useSharedText } from '@qv/services/cms/useSharedText'
import { StyleSheet } from 'react-native'
import { AlertText } from '../base/LiveText'
import { colors } from '../tokens/colors'
import { textStyles } from '../tokens/typography'

/** Says, beside what the person pressed, that it did not work out. */
export function FailureMessage({ text }: { text?: string }) {
  const general = useSharedText('genericErrorMessage', 'There was an error. Please try again')
  // With `||` an empty `text` falls back as well, so the alert is not left blank.
  return <AlertText style={styles.message}>{text || general}</AlertText>
}

const styles = StyleSheet.create({
  message: {
    marginVertical: 8,
    ...textStyles.bodyMedium,
    textAlign: 'center',
    color: colors.errorMain,
  },
})
