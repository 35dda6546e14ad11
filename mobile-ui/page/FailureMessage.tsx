import { commonStringsState } from '@pelto/services/cms/commonStrings'
import { StyleSheet, Text } from 'react-native'
import { useSnapshot } from 'valtio'
import { colors } from '../tokens/colors'
import { textStyles } from '../tokens/typography'

/** Says, beside what the person pressed, that it did not work out. */
export function FailureMessage({ text }: { text?: string }) {
  const { commonStrings } = useSnapshot(commonStringsState)
  return (
    <Text accessibilityRole="alert" style={styles.message}>
      {text || commonStrings.genericErrorMessage || 'There was an error. Please try again'}
    </Text>
  )
}

const styles = StyleSheet.create({
  message: {
    marginVertical: 8,
    ...textStyles.bodyMedium,
    textAlign: 'center',
    color: colors.errorMain,
  },
})
