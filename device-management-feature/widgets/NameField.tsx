/*
 * Draws a labelled text box whose text is held by the caller: `value` comes in and each edit goes
 * out through `onChange`. The star beside the label shows while the value is blank, and spaces
 * alone count as blank.
 */
import { Heading } from '@qv/mobile-ui/base/Heading'
import { TextBox } from '@qv/mobile-ui/base/TextBox'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { accessibility } from '@qv/services/accessibility'
import { StyleSheet, Text, View } from 'react-native'

type Props = {
  /**
   * Also given to screen readers as the name of the box, without the star.
   */
  label: string
  placeholder?: string
  value: string
  /**
   * Gets the text as typed; trimming is done only to decide on the star.
   */
  onChange: (value: string) => void
  /** Its test identifier */
  testLabel: string
}

/** The name that a person gives to what they make. It must have one. */
export const NameField = ({ label, placeholder, value, onChange, testLabel }: Props) => (
  <View style={styles.field}>
    <Heading style={styles.label}>
      {label}
      {value.trim() === '' && <Text style={styles.required}> *</Text>}
    </Heading>
    <TextBox
      aria-label={label}
      placeholder={placeholder}
      placeholderTextColor={colors.neutral70}
      returnKeyType="done"
      value={value}
      onChangeText={onChange}
      {...accessibility(testLabel)}
    />
  </View>
)

const styles = StyleSheet.create({
  field: { gap: 10, paddingHorizontal: 20 },
  label: { ...textStyles.bodyLargeBold, color: colors.primaryBlack },
  required: { color: colors.accentA40 },
})
