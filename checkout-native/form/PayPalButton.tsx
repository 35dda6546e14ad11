/*
 * Draws a button that shows a logo in place of a label, with the margins, backgrounds and press
 * handling of FormButton.
 */
import { accessibility } from '@qv/services/accessibility'
import { Pressable, View } from 'react-native'
import { backgroundOf, type FormButtonProps } from './FormButton'
import { PayPalLogo } from './PayPalLogo'
import { formButtonStyles, formStyles } from './styles'

type Props = Pick<FormButtonProps, 'color' | 'disable' | 'onPress' | 'testId'>

/**
 * A logo has no text to read out, hence the fixed accessibility label. The outline is not optional
 * here, unlike in FormButton.
 */
export const PayPalButton = ({ color = 'black', disable = false, onPress, testId }: Props) => (
  <View style={formStyles.fieldBounds}>
    <Pressable
      accessibilityRole="button"
      accessibilityLabel="PayPal"
      disabled={disable}
      onPress={onPress}
      style={[
        formButtonStyles.payPalButton,
        formButtonStyles.outlined,
        backgroundOf(color, disable),
      ]}
      {...(testId && accessibility(testId))}
    >
      <PayPalLogo style={formButtonStyles.payPalImage} />
    </Pressable>
  </View>
)
