/*
 * Draws an option with a text field in it, whose state follows from its first value: none, the
 * marker `opened`, or typed text. A press on the row, or the focus while the question has no
 * answer, stores the marker; the next drawing then counts as chosen and moves the focus into the
 * field. Typing and leaving the field are passed to the parent, which keeps the answer.
 */
import { ContentText } from '@qv/mobile-ui/base/ContentText'
import { accessibility } from '@qv/services/accessibility'
import { type ComponentRef, useLayoutEffect, useRef } from 'react'
import { Pressable, StyleSheet, type TextInput, View } from 'react-native'
import { opened } from './answerRules'
import { optionStyles } from './OptionRow'
import { TypedField } from './TypedField'
import type { TypedOptionProps } from './typedOption'

/** An option that is a line of text */
export function FreeLine({
  text,
  title,
  index,
  values,
  isAlone,
  isRefused,
  onType,
  onEnd,
}: TypedOptionProps) {
  const line = useRef<ComponentRef<typeof TextInput>>(null)
  const [value] = values
  // The marker is a text too, so an opened line looks chosen while its field is shown empty.
  const isChosen = Boolean(value)
  const isOpened = value === opened
  // A layout effect, since it has to run before the effect of `TypedField` that looks for the focus.
  useLayoutEffect(() => {
    // Depends on `isOpened` alone, so later letters do not call for the focus again.
    if (isOpened) line.current?.focus()
  }, [isOpened])
  // A line has one field, number 0; `true` hands the answer back at once.
  const open = () => onType(0, opened, true)
  return (
    <Pressable
      accessible={false}
      tabIndex={-1}
      disabled={isRefused}
      onPress={() => (isChosen ? line.current?.focus() : open())}
      style={[optionStyles.row, isChosen && optionStyles.typed]}
      {...accessibility(`you-section-option-${index}`)}
    >
      <View style={[styles.texts, isRefused && optionStyles.refused]}>
        <ContentText
          style={optionStyles.text}
          {...accessibility(`you-section-option-text-${index}`)}
        >
          {text}
        </ContentText>
        <TypedField
          ref={line}
          aria-label={text || title}
          isChosen={isChosen}
          editable={!isRefused}
          value={isOpened ? '' : (value ?? '')}
          // Who only passes by with the keyboard keeps another answer.
          onFocus={() => isAlone && !isChosen && open()}
          onType={(typed, isFirstLetter) => onType(0, typed, isFirstLetter)}
          onEnd={() => onEnd(0)}
          {...accessibility(`you-section-option-input-${index}`)}
        />
      </View>
    </Pressable>
  )
}

const styles = StyleSheet.create({ texts: { flex: 1, gap: 4 } })
