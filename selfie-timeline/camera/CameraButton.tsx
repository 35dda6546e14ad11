/*
 * Gives the buttons below a new picture one look, a black box with a pale border and capitals, and
 * leaves width, colours and action to the stage that shows them.
 */
import { QVButton } from '@qv/mobile-ui/button/QVButton'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native'
import { Color } from '../selfies/Color'

type Props = {
  text: string
  /** The test identifier */
  label: string
  /**
   * Comes after `box` in the list, so whatever it names wins, as the width of 40% does.
   */
  style: StyleProp<ViewStyle>
  onPress: () => void
}

/** A button below a new picture */
export const CameraButton = ({ text, label, style, onPress }: Props) => (
  <QVButton
    disableAutoCapitalize
    btnText={text}
    btnAccessibilityLabel={label}
    btnStyles={[styles.box, style]}
    btnTextStyles={styles.label}
    onPress={onPress}
  />
)

const styles = StyleSheet.create({
  box: {
    minHeight: 44,
    paddingVertical: 10,
    borderWidth: 1,
    borderRadius: 0,
    borderColor: Color.PRIMARY_GHOST,
    backgroundColor: Color.PRIMARY_BLACK,
  },
  label: { ...textStyles.bodyMediumBold, textTransform: 'uppercase', color: Color.PRIMARY_GHOST },
})
