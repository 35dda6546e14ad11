/*
 * Shows the label of the chosen entry in a pressable box and opens a `ChoiceSheet` on a press. It
 * holds only whether the sheet is open: the value belongs to the caller, goes in as `selected` and
 * comes back through `onSelect`. The sheet reports a choice before its closing, so `onClose`
 * follows `onSelect`.
 */
import { screenReader } from '@qv/platform/screenReader'
import { type ComponentRef, type Ref, useState } from 'react'
import {
  Keyboard,
  Pressable,
  type PressableProps,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
} from 'react-native'
import { ChevronDownIcon } from '../icons/arrowIcons'
import { colors } from '../tokens/colors'
import { textStyles } from '../tokens/typography'
import type { Choice } from './ChoiceList'
import { ChoiceSheet } from './ChoiceSheet'

type Props = Omit<PressableProps, 'style' | 'children' | 'onPress'> & {
  ref?: Ref<ComponentRef<typeof Pressable>>
  label: string
  choices: Choice[]
  /** One that is not among the choices shows as none. */
  selected: string | undefined
  onSelect: (value: string) => void
  onOpen?: () => void
  onClose?: () => void
  placeholder?: string
  /** For the box and the text in it */
  style?: StyleProp<TextStyle>
}

/** A box with the chosen entry, which opens the sheet of all. */
export function ChoiceBox({
  label,
  choices,
  selected,
  onSelect,
  onOpen,
  onClose,
  placeholder,
  style,
  ...box
}: Props) {
  const [open, setOpen] = useState(false)
  // Undefined when nothing fits, which brings the placeholder and its colour. An empty label would
  // still count as chosen.
  const shown = choices.find(({ value }) => value === selected)?.label
  // Flattened because a style may be a nested list; what the caller gives wins over `styles.box`.
  const look: TextStyle = { ...styles.box, ...StyleSheet.flatten(style) }
  // In React Native a Text does not inherit text styles from the box around it, so these five go
  // to the Text, and the rest, such as height and border, to the Pressable.
  const { color, fontFamily, fontSize, fontWeight, lineHeight, ...boxStyle } = look

  function show() {
    // The keyboard would cover the sheet.
    Keyboard.dismiss()
    setOpen(true)
    onOpen?.()
  }

  // Runs after a choice as well as after leaving without one.
  function close() {
    setOpen(false)
    onClose?.()
  }

  return (
    <>
      <Pressable
        role={screenReader.roleOf('combobox')}
        aria-haspopup="dialog"
        aria-expanded={open}
        aria-label={label}
        accessibilityValue={{ text: shown }}
        style={boxStyle}
        onPress={show}
        {...box}
      >
        <Text
          numberOfLines={1}
          style={[
            styles.text,
            { color, fontFamily, fontSize, fontWeight, lineHeight },
            shown === undefined && styles.placeholder,
          ]}
        >
          {shown ?? placeholder}
        </Text>
        <ChevronDownIcon size={16} color={colors.primaryBlack} />
      </Pressable>
      <ChoiceSheet
        title={label}
        choices={choices}
        selected={selected}
        open={open}
        onSelect={onSelect}
        onClose={close}
      />
    </>
  )
}

const styles = StyleSheet.create({
  box: {
    height: 48,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 16,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: colors.neutral50,
    backgroundColor: colors.white,
    ...textStyles.bodyLarge,
    color: colors.primaryBlack,
  },
  text: { flex: 1 },
  placeholder: { color: colors.neutral70 },
})
