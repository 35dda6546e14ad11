/*
 * Draws a CheckField in the look of the checkout's forms and passes its props on, with the label
 * of the optional tag renamed.
 */
import { CheckField } from '@qv/mobile-ui/form/CheckField'
import type { ComponentProps } from 'react'
import type { FieldValues } from 'react-hook-form'
import type { ControlledProps } from './ControlledTextInput'
import { fieldLook, formStyles, inputStyles } from './styles'

/**
 * What follows the spread wins over fieldLook, so field and input end up without a style.
 */
const look = {
  ...fieldLook,
  field: undefined,
  row: [formStyles.checkboxContainer, { gap: 0 }],
  label: inputStyles.checkboxLabel,
  input: undefined,
  error: [inputStyles.errorMessage, { marginTop: -8, marginBottom: 12, paddingLeft: 20 }],
}

type Props<Values extends FieldValues> = ControlledProps<ComponentProps<typeof CheckField<Values>>>

/** A box to tick in a form of the checkout */
export const ControlledCheckboxInput = <Values extends FieldValues>({
  optionalTagLabel,
  ...field
}: Props<Values>) => <CheckField {...field} optionalTag={optionalTagLabel} look={look} />
