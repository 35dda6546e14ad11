/*
 * A one-line text field without state of its own: each change goes up through `onChange`, and the
 * keyboard's done key calls `onDone` without passing the name.
 */
import { TextBox } from '@qv/mobile-ui/base/TextBox'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { StyleSheet } from 'react-native'

type Props = {
  label?: string
  /**
   * Stays empty until something is typed, as `givenName` is only a placeholder.
   */
  name: string
  /** The device's name until the person gives it another */
  givenName?: string
  onChange: (name: string) => void
  onDone: () => void
}

export const DeviceNameInput = ({ label, name, givenName, onChange, onDone }: Props) => (
  <TextBox
    aria-label={label}
    returnKeyType="done"
    placeholder={givenName}
    placeholderTextColor={colors.neutral70}
    value={name}
    onChangeText={onChange}
    onSubmitEditing={onDone}
    style={styles.input}
  />
)

const styles = StyleSheet.create({
  input: { alignSelf: 'stretch', borderWidth: 0 },
})
