import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { StyleSheet, TextInput } from 'react-native'

type Props = {
  label?: string
  name: string
  /** The device's name until the person gives it another */
  givenName?: string
  onChange: (name: string) => void
  onDone: () => void
}

export const DeviceNameInput = ({ label, name, givenName, onChange, onDone }: Props) => (
  <TextInput
    aria-label={label}
    autoCorrect={false}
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
  input: {
    ...textStyles.input,
    alignSelf: 'stretch',
    height: 48,
    paddingHorizontal: 12,
    borderRadius: 4,
    color: colors.primaryBlack,
    backgroundColor: colors.white,
  },
})
