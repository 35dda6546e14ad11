/*
 * Puts the app's look and two hooks around TextInput. Each typed change goes to hold first and
 * then to the caller, who gives the text back as value. The remaining props come last, so a caller
 * can replace the defaults and what useDoneKey gives.
 */
import type { ComponentProps } from 'react'
import { StyleSheet, TextInput } from 'react-native'
import { colors } from '../tokens/colors'
import { textStyles } from '../tokens/typography'
import { useDoneKey } from './useDoneKey'
import { useHeldChange } from './useHeldChange'

/** The box that a person types a text into. */
export function TextBox({
  value,
  onChangeText,
  style,
  ...input
}: Omit<ComponentProps<typeof TextInput>, 'defaultValue'>) {
  // The hook gets an empty string for a missing value, while the input itself still gets
  // undefined.
  const hold = useHeldChange(value ?? '')
  const doneKey = useDoneKey()
  function type(text: string) {
    // Comes before onChangeText, so the hook knows of the typing before the caller can set a new
    // value.
    hold()
    onChangeText?.(text)
  }
  return (
    <TextInput
      autoCorrect={false}
      // Phones would begin a mail address with a capital letter.
      autoCapitalize={input.keyboardType === 'email-address' ? 'none' : undefined}
      value={value}
      onChangeText={type}
      style={[styles.box, style]}
      {...doneKey}
      {...input}
    />
  )
}

/**
 * In the box, color stands after the spread text style and so wins over a colour in it.
 */
const styles = StyleSheet.create({
  box: {
    height: 48,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: colors.neutral50,
    ...textStyles.input,
    color: colors.primaryBlack,
    backgroundColor: colors.white,
  },
})
