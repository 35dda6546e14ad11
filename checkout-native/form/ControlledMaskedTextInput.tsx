import { type ComponentProps, useEffect } from 'react'
import { type FieldValues, useController } from 'react-hook-form'
import { ControlledTextInput } from './ControlledTextInput'
import { inMask, type MaskOptions, unmask } from './mask'

type Props<Values extends FieldValues> = ComponentProps<typeof ControlledTextInput<Values>> &
  MaskOptions & {
    /** Such as "99/99"; "a" stands for a letter and "*" for either. */
    mask: string
  }

/** A text that is shown in a mask. The form holds it without the mask's own signs. */
export function ControlledMaskedTextInput<Values extends FieldValues>({
  mask,
  maskAutocomplete,
  placeholderFillChar,
  usePlaceholder,
  editable = true,
  ...props
}: Props<Values>) {
  const { control, name, rules } = props
  const { field } = useController({ control, name, rules })
  const raw = unmask(field.value ?? '', mask)
  const shown = inMask(raw, mask, { maskAutocomplete, placeholderFillChar, usePlaceholder })

  const { value, onChange } = field
  useEffect(() => {
    if (value !== raw) onChange(raw)
  }, [value, raw, onChange])

  function change(text: string) {
    if (!editable) return
    const next = unmask(text, mask)
    // A press on backspace that removes a sign of the mask removes the character before it.
    const isBack = text.length < shown.length && next === raw
    onChange(isBack ? raw.slice(0, -1) : next)
  }

  return <ControlledTextInput value={shown} onChangeText={change} editable={editable} {...props} />
}
