import { fillIn } from '@qv/mobile-ui/base/fillIn'
import { TextField } from '@qv/mobile-ui/form/TextField'
import { useSharedText } from '@qv/services/cms/useSharedText'
import { type ComponentProps, useRef } from 'react'
import { type FieldValues, useController } from 'react-hook-form'
import { fieldLook, lockedFieldLook, longFieldLook } from './styles'

export type ControlledProps<Props extends { optionalTag?: string }> = Omit<
  Props,
  'look' | 'optionalTag'
> & {
  /** Stands behind the label of a field that can stay empty. */
  optionalTagLabel?: string
}

type Props<Values extends FieldValues> = ControlledProps<
  ComponentProps<typeof TextField<Values>>
> & {
  /**
   * How much can be typed. What is longer stays to be seen and is refused: cut without a word, a street
   * would lose its apartment. What was stored or looked up passes.
   */
  maxLength?: number
  /** Makes of what is typed what the form holds. */
  tidy?: (text: string) => string
}

/** A text of a form of the checkout */
export const ControlledTextInput = <Values extends FieldValues>(props: Props<Values>) =>
  props.maxLength || props.tidy ? <CheckedTextInput {...props} /> : <PlainTextInput {...props} />

const PlainTextInput = <Values extends FieldValues>({
  optionalTagLabel,
  ...field
}: ControlledProps<ComponentProps<typeof TextField<Values>>>) => (
  <TextField
    {...field}
    optionalTag={optionalTagLabel}
    look={field.editable === false ? lockedFieldLook : field.multiline ? longFieldLook : fieldLook}
  />
)

function CheckedTextInput<Values extends FieldValues>({
  maxLength = Number.POSITIVE_INFINITY,
  tidy = text => text,
  ...props
}: Props<Values>) {
  const message = fillIn(
    useSharedText('textTooLong', 'This is too long. There is room for $1 characters.'),
    String(maxLength),
  )
  const typed = useRef<string>(undefined)
  const rules = {
    ...props.rules,
    validate: (value?: string) =>
      value === undefined || value !== typed.current || value.length <= maxLength || message,
  }
  const { field, formState } = useController({ control: props.control, name: props.name, rules })

  function change(text: string) {
    const tidied = tidy(text)
    // Keyboards put a blank behind a word that they suggest.
    const value = tidied.length > maxLength ? tidied.trim() : tidied
    const isStored = value === formState.defaultValues?.[props.name]
    typed.current = isStored ? undefined : value
    field.onChange(value)
  }

  return <PlainTextInput onChangeText={change} {...props} rules={rules} />
}
