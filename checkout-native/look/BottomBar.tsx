import { SafeArea } from '@qv/mobile-ui/safeArea/SafeArea'
import { StyleSheet, View } from 'react-native'
import { FormButton, type FormButtonProps } from '../form/FormButton'
import { layout, themes } from './theme'

/** Holds the button that leads on, below what scrolls. */
export const BottomBar = (button: FormButtonProps) => (
  <SafeArea edges={['left', 'right', 'bottom']} style={styles.edge}>
    <View style={[layout.bottomBar, styles.bar]}>
      <FormButton {...button} />
    </View>
  </SafeArea>
)

const styles = StyleSheet.create({
  edge: { backgroundColor: themes.colors.white },
  // The button brings the other paddings itself.
  bar: { paddingHorizontal: 0, paddingBottom: 8 },
})
