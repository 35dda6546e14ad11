/*
 * Binds a `TextBox` to one field of a form and sets it in a `FieldFrame` with label and error.
 * Typed text goes to `field.onChange`, and the form's value comes back as the box's text.
 */
import { type ComponentRef, type ReactNode, type Ref, useImperativeHandle, useRef } from 'react'
import type { FieldValues } from 'react-hook-form'
import type { TextInput, TextInputProps } from 'react-native'
import { TextBox } from '../base/TextBox'
import { FieldFrame } from './FieldFrame'
import { type FieldProps, useField } from './useField'

type Input = ComponentRef<typeof TextInput>

/**
 * `defaultValue` is the form's here, not the text input's own.
 */
type Props<Values extends FieldValues> = FieldProps<Values> &
  Omit<TextInputProps, 'ref' | 'style' | 'defaultValue'> & {
    ref?: Ref<Input>
    hideLabel?: boolean
    action?: ReactNode
  }

/** A text of a form. What the text box takes can be said here, too. */
export function TextField<Values extends FieldValues>({
  control,
  name,
  rules,
  defaultValue,
  label,
  optionalTag,
  look,
  hideLabel,
  action,
  ref,
  ...box
}: Props<Values>) {
  const input = useRef<Input>(null)
  // The field needs a ref of its own to give the input the focus; the caller's ref is handed the
  // same input.
  useImperativeHandle(ref, () => input.current as Input)
  const { field, frame, inputStyle, described } = useField(
    { control, name, rules, defaultValue, label, optionalTag, look },
    () => input.current?.focus(),
  )
  // An unset value becomes an empty text, so that the form governs the box from the start.
  return (
    <FieldFrame {...frame} hideLabel={hideLabel} action={action}>
      <TextBox
        ref={input}
        value={field.value ?? ''}
        onChangeText={field.onChange}
        onBlur={field.onBlur}
        style={inputStyle}
        {...described}
        {...box}
      />
    </FieldFrame>
  )
}
