import { TextField } from '@qv/mobile-ui/form/TextField'
import type { ComponentProps } from 'react'
import type { FieldValues } from 'react-hook-form'
import { fieldLook, lockedFieldLook, longFieldLook } from './styles'

export type ControlledProps<Props extends { optionalTag?: string }> = Omit<
  Props,
  'look' | 'optionalTag'
> & {
  /** Stands behind the label of a field that can stay empty. */
  optionalTagLabel?: string
}

type Props<Values extends FieldValues> = ControlledProps<ComponentProps<typeof TextField<Values>>>

/** A text of a form of the checkout */
export const ControlledTextInput = <Values extends FieldValues>({
  optionalTagLabel,
  ...field
}: Props<Values>) => (
  <TextField
    {...field}
    optionalTag={optionalTagLabel}
    look={field.editable === false ? lockedFieldLook : field.multiline ? longFieldLook : fieldLook}
  />
)
