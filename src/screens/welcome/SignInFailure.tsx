import { FailureMessage } from '@qv/mobile-ui/page/FailureMessage'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { accessibility } from '@qv/services/accessibility'
import { commonStringsState } from '@qv/services/cms/commonStrings'
import { Pressable, StyleSheet, Text, View } from 'react-native'
import { useSnapshot } from 'valtio'

const defaults = {
  biometricFailed: 'We could not confirm that it’s you. Please try again, or sign in another way.',
  again: 'Try again',
}

type Props = {
  /** The phone's sensor did not know the person, or could not ask. */
  isSensor: boolean
  /** The kind of the sensor, by which the shared strings name it */
  biometryType?: string
  /** Absent where nobody's session waits behind the sensor. */
  askSensorAgain?: () => void
}

/** Says why the person is still on the welcome page. */
export function SignInFailure({ isSensor, biometryType = 'Biometrics', askSensorAgain }: Props) {
  const { commonStrings } = useSnapshot(commonStringsState)
  return (
    <View style={styles.failure}>
      <FailureMessage
        text={isSensor ? commonStrings.biometricFailed || defaults.biometricFailed : undefined}
      />
      {askSensorAgain && (
        <Pressable
          accessibilityRole="button"
          hitSlop={8}
          onPress={askSensorAgain}
          {...accessibility('pre-sign-in-biometrics-btn')}
        >
          <Text style={styles.again}>{commonStrings[biometryType] || defaults.again}</Text>
        </Pressable>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  failure: { alignItems: 'center', marginHorizontal: 40, marginBottom: 10 },
  again: {
    ...textStyles.bodyMediumBold,
    textAlign: 'center',
    textDecorationLine: 'underline',
    color: colors.primaryBlack,
  },
})
