/*
 * Draws one outlined button in a padded white strip with a thin line on top. It holds no state:
 * the wording, the label and the press handler all come from whoever renders it.
 */
import { QVButton } from '@qv/mobile-ui/button/QVButton'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { StyleSheet, View } from 'react-native'

type Props = {
  text: string
  /** Its test identifier */
  label: string
  onPress: () => void
}

/** A tab's main button, always in view. */
export const LibraryFoot = ({ text, label, onPress }: Props) => (
  <View style={styles.foot}>
    <QVButton
      block
      variant="outlined"
      btnText={text}
      btnAccessibilityLabel={label}
      onPress={onPress}
    />
  </View>
)

const styles = StyleSheet.create({
  foot: {
    paddingVertical: 12,
    paddingHorizontal: 20,
    borderTopWidth: 1,
    borderColor: colors.neutral30,
    backgroundColor: colors.white,
  },
})
