import type { ComponentProps } from 'react'
import { StyleSheet, TextInput } from 'react-native'
import { colors } from '../tokens/colors'
import { textStyles } from '../tokens/typography'

/** The box that a person types a text into. */
export const TextBox = ({ style, ...input }: ComponentProps<typeof TextInput>) => (
  <TextInput autoCorrect={false} style={[styles.box, style]} {...input} />
)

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
