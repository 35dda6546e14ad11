/*
 * Takes the number of a card and keeps the card's type in step with it. Each edit writes two form
 * values: first the type that the digits point to, then the number itself. The logo beside the box
 * follows the type in the form, so it also changes when the form sets that value from elsewhere,
 * as it does on a switch between kinds of payment.
 */
import { TextBox } from '@qv/mobile-ui/base/TextBox'
import { FieldFrame } from '@qv/mobile-ui/form/FieldFrame'
import { type FieldProps, useField } from '@qv/mobile-ui/form/useField'
import { accessibility } from '@qv/services/accessibility'
import { type ComponentRef, useRef } from 'react'
import { type UseFormSetValue, useWatch } from 'react-hook-form'
import { StyleSheet, type TextInput, View } from 'react-native'
import { fieldLook, lockedFieldLook } from '../../form/styles'
import { PaymentLogo } from '../PaymentLogo'
import { cardTypeOf } from './cardRules'
import type { PaymentFormValues } from './paymentToSave'

type Props = Pick<FieldProps<PaymentFormValues>, 'control' | 'label' | 'rules'> & {
  optionalTagLabel?: string
  editable?: boolean
  availablePaymentTypeIds?: number[]
  /**
   * Needed beside the control because typing here also writes paymentTypeId, which is not this
   * input's own field.
   */
  setValue: UseFormSetValue<PaymentFormValues>
}

/** The number of a card, with the logo of the type that it says */
export function ControlledCreditCardInput({
  control,
  label,
  rules,
  optionalTagLabel,
  editable = true,
  availablePaymentTypeIds = [],
  setValue,
}: Props) {
  const input = useRef<ComponentRef<typeof TextInput>>(null)
  const paymentTypeId = useWatch({ control, name: 'paymentTypeId' })
  // A locked number, such as that of a saved card, gets its own look.
  const look = editable ? fieldLook : lockedFieldLook
  const { field, frame, inputStyle, described } = useField(
    { control, name: 'paymentNumber', label, rules, optionalTag: optionalTagLabel, look },
    () => input.current?.focus(),
  )

  // A number that fits no offered type gets the type -1, which the card rules then refuse.
  // Emptying the box leaves the type as it was, since there are no digits to judge by.
  function change(number: string) {
    // The rules of the number look at its type, so that comes first.
    if (number) setValue('paymentTypeId', cardTypeOf(number, availablePaymentTypeIds))
    // This hands the number to the form, which may check it at once and then reads the type set
    // above.
    field.onChange(number)
  }
  return (
    <FieldFrame {...frame}>
      <View style={styles.row}>
        <TextBox
          ref={input}
          value={String(field.value ?? '')}
          onChangeText={change}
          onBlur={field.onBlur}
          editable={editable}
          keyboardType="number-pad"
          autoComplete="cc-number"
          style={[inputStyle, styles.number]}
          {...described}
          {...accessibility('payment-card-number')}
        />
        <PaymentLogo paymentTypeId={paymentTypeId} />
      </View>
    </FieldFrame>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  number: { flex: 1, minWidth: 0 },
})
