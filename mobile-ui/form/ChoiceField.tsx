/*
 * Binds a `ChoiceBox` to one field of a form. The form's value goes in as `selected`, and a choice
 * goes back through `field.onChange`. The form hears of a blur when the sheet closes, by then with
 * the new value if one was chosen.
 */
import { leadTo } from '@qv/platform/leadTo'
import { type ComponentProps, type ComponentRef, useRef } from 'react'
import type { FieldValues } from 'react-hook-form'
import type { Pressable } from 'react-native'
import { ChoiceBox } from './ChoiceBox'
import { FieldFrame } from './FieldFrame'
import { type FieldProps, useField } from './useField'

/**
 * What is left out here is set from the form; `onOpen` and `placeholder` remain the caller's.
 */
type Props<Values extends FieldValues> = FieldProps<Values> &
  Omit<ComponentProps<typeof ChoiceBox>, 'ref' | 'selected' | 'onSelect' | 'onClose' | 'style'>

/** One entry of a list, of which the form holds the value. */
export function ChoiceField<Values extends FieldValues>({
  control,
  name,
  rules,
  defaultValue,
  label,
  optionalTag,
  look,
  ...box
}: Props<Values>) {
  const input = useRef<ComponentRef<typeof Pressable>>(null)
  const { field, frame, inputStyle, described } = useField(
    { control, name, rules, defaultValue, label, optionalTag, look },
    () => leadTo(input.current),
  )
  return (
    <FieldFrame {...frame}>
      <ChoiceBox
        ref={input}
        label={label}
        selected={field.value}
        onSelect={field.onChange}
        onClose={field.onBlur}
        style={inputStyle}
        {...described}
        {...box}
      />
    </FieldFrame>
  )
}
