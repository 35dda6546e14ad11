/*
 * Draws a pressable button that fills the width its page leaves between the side margins. One
 * colour value decides both the background and the label's colour, so the label keeps its
 * contrast. Disabling stops presses and swaps only the background.
 */
import { accessibility } from '@qv/services/accessibility'
import { type GestureResponderEvent, Pressable, Text, View } from 'react-native'
import { formButtonStyles, formStyles } from './styles'

export type FormButtonProps = {
  /** Anything but "black" is white. */
  color?: string
  label: string | undefined
  onPress?: (event: GestureResponderEvent) => void
  disable?: boolean
  outline?: boolean
  testId?: string
}

/**
 * Being disabled is tested first, so grey wins over either colour, while the label keeps the
 * colour that goes with `color`: white on grey for "black". PayPalButton takes its background from
 * here too.
 */
export const backgroundOf = (color: string, disable: boolean) =>
  disable
    ? formButtonStyles.disabledBackground
    : color === 'black'
      ? formButtonStyles.backgroundBlack
      : formButtonStyles.backgroundWhite

/** A button of the checkout, as wide as its page */
export const FormButton = ({
  color = 'black',
  label,
  onPress,
  disable = false,
  outline = false,
  testId,
}: FormButtonProps) => (
  <View style={formStyles.fieldBounds}>
    <Pressable
      accessibilityRole="button"
      disabled={disable}
      onPress={onPress}
      style={[
        formButtonStyles.buttonBox,
        backgroundOf(color, disable),
        outline && formButtonStyles.outlined,
      ]}
      {...(testId && accessibility(testId))}
    >
      <Text
        style={[
          formButtonStyles.buttonText,
          color === 'black' ? formButtonStyles.textWhite : formButtonStyles.textBlack,
        ]}
      >
        {label}
      </Text>
    </Pressable>
  </View>
)
