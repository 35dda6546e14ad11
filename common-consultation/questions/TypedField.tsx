import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { type ComponentProps, useRef } from 'react'
import { StyleSheet, TextInput } from 'react-native'

type Props = Omit<ComponentProps<typeof TextInput>, 'onChangeText' | 'onBlur'> & {
  /** Its option is the answer. */
  isChosen: boolean
  /** With each letter: a press elsewhere may save the answers before the field hears of its end. */
  onType: (text: string, isFirstLetter: boolean) => void
  onEnd: () => void
}

/** A line to type an answer into */
export function TypedField({ isChosen, onType, onEnd, style, ...input }: Props) {
  const isTyping = useRef(false)
  return (
    <TextInput
      autoCorrect={false}
      onChangeText={text => {
        onType(text, !isTyping.current)
        isTyping.current = true
      }}
      onBlur={() => {
        isTyping.current = false
        onEnd()
      }}
      style={[styles.line, isChosen && styles.chosen, style]}
      {...input}
    />
  )
}

const styles = StyleSheet.create({
  line: {
    minHeight: 44,
    paddingHorizontal: 4,
    borderBottomWidth: 1,
    borderBottomColor: colors.neutral500,
    ...textStyles.input,
    color: colors.primaryBlack,
  },
  chosen: { borderBottomColor: colors.white, backgroundColor: colors.white },
})
