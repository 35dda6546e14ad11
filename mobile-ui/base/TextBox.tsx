import { useInHand } from '@qv/services/inHand'
import { type ComponentProps, useState } from 'react'
import { StyleSheet, TextInput } from 'react-native'
import { colors } from '../tokens/colors'
import { textStyles } from '../tokens/typography'

/** The box that a person types a text into. What was typed is in hand until the box goes. */
export function TextBox({
  value,
  onChangeText,
  style,
  ...input
}: Omit<ComponentProps<typeof TextInput>, 'defaultValue'>) {
  const [former, setFormer] = useState<string>()
  useInHand(former !== undefined && former !== (value ?? ''))
  function type(text: string) {
    setFormer(now => now ?? value ?? '')
    onChangeText?.(text)
  }
  return (
    <TextInput
      autoCorrect={false}
      value={value}
      onChangeText={type}
      style={[styles.box, style]}
      {...input}
    />
  )
}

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
