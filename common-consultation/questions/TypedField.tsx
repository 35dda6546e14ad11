import { useDoneKey } from '@qv/mobile-ui/base/useDoneKey'
import { ShowContext } from '@qv/mobile-ui/form/FormScroll'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import {
  type ComponentProps,
  type ComponentRef,
  type RefObject,
  useContext,
  useEffect,
  useEffectEvent,
  useRef,
} from 'react'
import { StyleSheet, TextInput } from 'react-native'

type Props = Omit<ComponentProps<typeof TextInput>, 'onChangeText' | 'onBlur' | 'ref'> & {
  ref?: RefObject<ComponentRef<typeof TextInput> | null>
  /** Its option is the answer. */
  isChosen: boolean
  /** With each letter: a press elsewhere may save the answers before the field hears of its end. */
  onType: (text: string, isFirstLetter: boolean) => void
  onEnd: () => void
}

/** A line to type an answer into */
export function TypedField({ ref, isChosen, onType, onEnd, style, ...input }: Props) {
  const own = useRef<ComponentRef<typeof TextInput>>(null)
  const field = ref ?? own
  const isTyping = useRef(false)
  const doneKey = useDoneKey()
  const show = useContext(ShowContext)
  const keepInView = useEffectEvent(() => {
    if (field.current?.isFocused()) show(field.current)
  })
  // The bar that comes with the first answer would cover it.
  useEffect(() => {
    if (isChosen) keepInView()
  }, [isChosen])
  return (
    <TextInput
      ref={field}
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
      {...doneKey}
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
