/*
 * Draws a ChoiceField in the look that the checkout's fields share, with data as its choices and
 * the optional label renamed.
 */
import { ChoiceField } from '@qv/mobile-ui/form/ChoiceField'
import type { Choice } from '@qv/mobile-ui/form/ChoiceList'
import type { ComponentProps } from 'react'
import type { FieldValues } from 'react-hook-form'
import type { ControlledProps } from './ControlledTextInput'
import { fieldLook } from './styles'

/**
 * Without choices among the props, the list can come in only as data.
 */
type Props<Values extends FieldValues> = Omit<
  ControlledProps<ComponentProps<typeof ChoiceField<Values>>>,
  'choices'
> & { data: Choice[] }

/** One of a list, of which the form holds the value */
export const ControlledDropdownInput = <Values extends FieldValues>({
  data,
  optionalTagLabel,
  ...field
}: Props<Values>) => (
  <ChoiceField {...field} choices={data} optionalTag={optionalTagLabel} look={fieldLook} />
)
