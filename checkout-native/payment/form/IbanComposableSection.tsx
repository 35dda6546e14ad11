/*
 * Shows the two bank account fields of the payment form, the holder and the IBAN, and holds the
 * rules for them. The market's country serves twice: as the start that the IBAN must have and as
 * the name put into the message when it has another. For a saved account both fields are locked.
 */
import { accessibility } from '@qv/services/accessibility'
import type { UseFormReturn } from 'react-hook-form'
import { ControlledTextInput } from '../../form'
import { useMarketCountry } from '../../services/configuration/market'
import { isValidIban } from '../../services/profiles/iban'
import { usePaymentTexts } from '../paymentTexts'
import type { PaymentFormValues } from './paymentToSave'

type Props = { form: UseFormReturn<PaymentFormValues>; paymentNumberEditable: boolean }

/** What is asked of a bank account, which lies in the market's country */
export function IbanComposableSection({ form: { control }, paymentNumberEditable }: Props) {
  const country = useMarketCountry()
  const texts = usePaymentTexts()
  const required = { value: true, message: texts.fieldRequired ?? '' }
  const otherCountry = (texts.invalidIbanCountry ?? '').replace('{country}', country)
  return (
    <>
      <ControlledTextInput
        control={control}
        name="paymentName"
        label={texts.accountHolderLabel ?? ''}
        rules={paymentNumberEditable ? { required } : undefined}
        editable={paymentNumberEditable}
        autoComplete="name"
        {...accessibility('payment-account-holder')}
      />
      <ControlledTextInput
        control={control}
        name="paymentNumber"
        label={texts.ibanLabel ?? ''}
        rules={{
          required,
          validate: {
            // Fewer than two characters do not say a country yet, so they pass here and are left
            // to the next check. In the market "DE", "D" passes and "FR" gets the message about
            // the country.
            country: (_, { paymentNumber: iban = '' }) =>
              iban.length < 2 || iban.startsWith(country) || otherCountry,
            // Runs after the country check, and the form reports the first failure, so a valid
            // IBAN from elsewhere gets the more exact message.
            iban: (_, { paymentNumber: iban = '' }) =>
              isValidIban(iban) || (texts.invalidIban ?? ''),
          },
        }}
        editable={paymentNumberEditable}
        autoComplete="off"
        autoCapitalize="characters"
        {...accessibility('payment-iban')}
      />
    </>
  )
}
