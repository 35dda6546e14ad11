/*
 * Shows the card fields of the payment form: the holder's name, the number and, where asked for,
 * the expiry. It brings together the texts, the payment types that the order offers and the rules
 * for each field. The number input uses the offered types to find the type of a card, and the
 * number's rule uses the same list to decide whether the order takes it.
 */
import { accessibility } from '@qv/services/accessibility'
import type { UseFormReturn } from 'react-hook-form'
import { ControlledTextInput } from '../../form'
import { useCheckoutStore } from '../../services/order/checkoutStore'
import { usePaymentTexts } from '../paymentTexts'
import { ControlledCreditCardExpDateInput } from './ControlledCreditCardExpDateInput'
import { ControlledCreditCardInput } from './ControlledCreditCardInput'
import { isCardTaken } from './cardRules'
import type { PaymentFormValues } from './paymentToSave'

type Props = {
  form: UseFormReturn<PaymentFormValues>
  /**
   * False for a saved card. Its number is then locked and goes without rules, as the buyer could
   * not correct it.
   */
  paymentNumberEditable: boolean
  showExpirationDate: boolean
}

/** What is asked of a card; its code comes with the order. */
export function CreditCardComposableSection({
  form: { control, setValue },
  paymentNumberEditable,
  showExpirationDate,
}: Props) {
  const texts = usePaymentTexts()
  // Without a priced order the list is empty, and then isCardTaken refuses any number.
  const offeredIds = useCheckoutStore(s => s.availablePaymentTypes)?.map(({ id }) => id) ?? []
  const required = { value: true, message: texts.fieldRequired ?? '' }
  const notRecognized = texts.creditCardNotRecognized ?? ''
  // The form checks these in order and stops at the first failure: something typed, then digits
  // alone, then a card that is taken. The last check therefore gets nothing but digits.
  const numberRules = {
    required,
    pattern: { value: /^\d+$/, message: notRecognized },
    // Reads all form values instead of its first argument, because the answer depends on number
    // and type together. A number whose type is -1 or not offered fails before its check digit
    // matters.
    validate: (_: unknown, { paymentNumber = '', paymentTypeId }: PaymentFormValues) =>
      isCardTaken(paymentNumber, paymentTypeId, offeredIds) || notRecognized,
  }
  return (
    <>
      <ControlledTextInput
        control={control}
        name="paymentName"
        label={texts.nameLabel ?? ''}
        rules={{
          required,
          pattern: { value: /^\D*$/, message: texts.numbersNotAllowed ?? '' },
        }}
        autoComplete="cc-name"
        {...accessibility('payment-card-name')}
      />
      <ControlledCreditCardInput
        control={control}
        setValue={setValue}
        label={texts.creditCard?.fieldLabel ?? ''}
        editable={paymentNumberEditable}
        availablePaymentTypeIds={offeredIds}
        rules={paymentNumberEditable ? numberRules : undefined}
      />
      {showExpirationDate && (
        <ControlledCreditCardExpDateInput
          control={control}
          label={texts.creditCardDate?.label ?? ''}
          expMonthPlaceholder={texts.creditCardDateMonthPlaceholder}
          expYearPlaceholder={texts.creditCardDateYearPlaceholder}
          invalidExpDateMessage={texts.creditCardDateInvalid}
          requiredMessage={texts.fieldRequired}
        />
      )}
    </>
  )
}
