import { type ComponentRef, useContext, useId, useImperativeHandle, useRef } from 'react'
import {
  type Control,
  type FieldValues,
  type UseControllerProps,
  useController,
} from 'react-hook-form'
import type { View } from 'react-native'
import { useHeldChange } from '../base/useHeldChange'
import { colors } from '../tokens/colors'
import type { FieldLook } from './FieldFrame'
import { ShowContext } from './FormScroll'

export type FieldProps<Values extends FieldValues> = Pick<
  UseControllerProps<Values>,
  'name' | 'rules' | 'defaultValue'
> & {
  control: Control<Values>
  label: string
  /** Stands behind the label of a field that can stay empty. */
  optionalTag?: string
  look?: FieldLook
}

/**
 * Binds a field to its form. `takeFocus` is called when the form is refused and this is the first
 * field that is wrong.
 */
export function useField<Values extends FieldValues>(
  { control, name, rules, defaultValue, label, optionalTag, look }: FieldProps<Values>,
  takeFocus: () => void,
) {
  const { field, fieldState } = useController({ control, name, rules, defaultValue })
  const hold = useHeldChange(field.value)
  const message = fieldState.error?.message
  const isRequired = rules?.required !== undefined
  const errorId = useId()
  const place = useRef<ComponentRef<typeof View>>(null)
  const show = useContext(ShowContext)
  useImperativeHandle(field.ref, () => ({
    focus() {
      takeFocus()
      show(place.current)
    },
  }))

  return {
    field: {
      ...field,
      onChange(value: unknown) {
        hold()
        field.onChange(value)
      },
    },
    frame: { ref: place, label, isRequired, optionalTag, message, errorId, look },
    inputStyle: [fieldState.invalid && { borderColor: colors.errorMain }, look?.input],
    /** Tells screen readers what the frame shows. */
    described: {
      'aria-label': label,
      'aria-required': isRequired,
      'aria-invalid': fieldState.invalid,
      'aria-describedby': message ? errorId : undefined,
      // Phones read this in place of a description.
      accessibilityHint: message,
    },
  }
}
