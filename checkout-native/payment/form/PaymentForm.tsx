/*
 * Runs the whole form for a payment that is added or changed, from its first values to leaving the
 * screen. The form type picks the fields, while the payment type and the market's settings decide
 * whether a billing address is asked for. Submitting checks the fields and hands values and
 * address state to the caller, whose answer decides whether the screen closes. Leaving goes
 * through one guard that knows whether there are changes or a save is running. Two refs carry
 * state between renders: the values last shown, and the numbers typed for each kind of payment.
 */
import { useUnsavedWork } from '@qv/mobile-ui/alerts/useUnsavedWork'
import { FormScroll } from '@qv/mobile-ui/form/FormScroll'
import { SafeArea } from '@qv/mobile-ui/safeArea/SafeArea'
import { useOneRun } from '@qv/mobile-ui/useOneRun'
import { accessibility } from '@qv/services/accessibility'
import { type NavigationProp, useNavigation } from '@react-navigation/native'
import { type ReactNode, useEffect, useRef } from 'react'
import { type UseFormReturn, useForm } from 'react-hook-form'
import { StyleSheet, View } from 'react-native'
import { FormAddressSection } from '../../addresses'
import type { AddressForm } from '../../addresses/AddressForm'
import { ControlledCheckboxInput, FormButton, formStyles } from '../../form'
import { showInForm } from '../../form/savedRecord'
import { BusyLayer } from '../../look/BusyLayer'
import { themes } from '../../look/theme'
import { goBackTo } from '../../navigation/leaveChoice'
import type { CheckoutRoutes } from '../../navigation/screens'
import { Messages } from '../../services/messages/Messages'
import { useCheckoutStore } from '../../services/order/checkoutStore'
import { usePaymentButtons, usePaymentTexts } from '../paymentTexts'
import { useContentstackConfig } from '../useContentstackConfig'
import { CreditCardComposableSection, IbanComposableSection, PaymentMethodInfo } from '.'
import {
  type BillingAddress,
  billingAddressOf,
  type FormType,
  type PaymentFormValues,
} from './paymentToSave'
import { TermsOfUse } from './TermsOfUse'

/**
 * The settings read in this component; a further one has to be named here, too.
 */
const wantedConfiguration = { Checkout: ['useNewBillingAddress', 'enableStoredCredentials'] }

/**
 * One entry for each form type, so a new type does not compile until it has its fields here.
 */
const sections: Record<
  FormType,
  (form: UseFormReturn<PaymentFormValues>, isNew: boolean) => ReactNode
> = {
  // With a saved card the name and the expiry can change, but not the number.
  CCARD: (form, isNew) => (
    <CreditCardComposableSection form={form} paymentNumberEditable={isNew} showExpirationDate />
  ),
  SEPA: (form, isNew) => <IbanComposableSection form={form} paymentNumberEditable={isNew} />,
  OTHER: () => <PaymentMethodInfo />,
}

type Props = {
  /** Those of a saved payment. What changes of them is shown, but where people have changed the same. */
  defaultValues?: PaymentFormValues
  /** Without one there is nothing to fill in yet. */
  formType: FormType | undefined
  isNewPayment?: boolean
  /** Tells whether the payment was saved; then the screen goes. */
  onSubmit: (values: PaymentFormValues, address: BillingAddress) => Promise<boolean>
  /** Stands above the fields, and scrolls with them. */
  children?: ReactNode
}

/**
 * One shared object, because it is the default for a prop that an effect depends on: a new object
 * on each render would run that effect each time. The -1 stands for no known type, as in
 * cardTypeOf.
 */
const newPayment: PaymentFormValues = { paymentTypeId: -1 }

/** The whole screen of a payment that is added or changed */
export function PaymentForm({
  defaultValues = newPayment,
  formType,
  isNewPayment = false,
  onSubmit,
  children,
}: Props) {
  const texts = usePaymentTexts()
  const buttons = usePaymentButtons()
  const navigation = useNavigation<NavigationProp<CheckoutRoutes>>()
  const { Checkout: configuration } = useContentstackConfig(wantedConfiguration)
  // The box for saving starts ticked for a saved payment, where it is also disabled, and unticked
  // for a new one.
  const form = useForm<PaymentFormValues>({
    defaultValues: { ...defaultValues, save: !isNewPayment },
  })
  // Holds the values the form was last given, so that newer ones can be compared with them. It
  // must be updated after showInForm, which needs the old values.
  const shown = useRef(defaultValues)
  useEffect(() => {
    showInForm(form, shown.current, defaultValues)
    shown.current = defaultValues
  }, [defaultValues, form])
  const { isBusy, run } = useOneRun()
  const { isDirty } = form.formState
  // A running save goes before unsaved changes, as the form is usually changed while it is being
  // saved.
  const leave = useUnsavedWork(isBusy ? 'saving' : isDirty ? 'changed' : 'unchanged')
  const selected = useCheckoutStore(s => s.selectedPaymentType?.id)
  // A card's number says its type, and a saved payment has one.
  const hasOwnType = !isNewPayment || formType === 'CCARD'
  // A new bank account leaves the form's own type at -1, so for it and for types without fields
  // the type chosen in the store is used.
  const typeId = hasOwnType ? form.watch('paymentTypeId') : selected
  const address = useBillingAddress(typeId, configuration)

  // Cards and accounts share the field for the number, and each finds its own again.
  const former = useRef(formType)
  // Kept in a ref because storing a number needs no new render. It lasts as long as the form is
  // open.
  const numbers = useRef<Partial<Record<FormType, PaymentFormValues>>>({})
  // Going from card to bank account stores the card's number and type under CCARD and, the first
  // time, sets '' and -1. Going back stores the IBAN under SEPA and returns the card's two values.
  useEffect(() => {
    const left = former.current
    // Also ends the first run, so the values that the form opened with are not wiped.
    if (left === formType) return
    former.current = formType
    const { paymentNumber, paymentTypeId } = form.getValues()
    // Nothing is stored when no form type was chosen before.
    if (left) numbers.current[left] = { paymentNumber, paymentTypeId }
    const own = formType && numbers.current[formType]
    form.setValue('paymentNumber', own?.paymentNumber ?? '')
    // Number and type move together, because the rule for a card number checks one against the
    // other.
    form.setValue('paymentTypeId', own?.paymentTypeId ?? -1)
    // Errors on the shared field belong to the kind of payment that was just left.
    form.clearErrors()
  }, [formType, form])

  // The callback runs only when all fields pass their rules. If the caller answers false, the form
  // stays open with what was typed.
  const submit = form.handleSubmit(async values => {
    if (await onSubmit(values, address)) leave(() => goBackTo('Select Payment', navigation))
  })

  function cancel() {
    // Of two presses the second would leave the list of payments, too.
    if (navigation.isFocused()) leave(navigation.goBack)
  }

  return (
    <SafeArea
      edges={['left', 'right', 'bottom']}
      style={styles.screen}
      {...accessibility('payment-form')}
    >
      <FormScroll>
        {children}
        <View style={formStyles.formContainer}>
          {formType && sections[formType](form, isNewPayment)}
          {address === 'shown' && <FormAddressSection form={form as unknown as AddressForm} />}
          <ControlledCheckboxInput
            control={form.control}
            name="save"
            label={texts.agreeToSavePaymentType ?? ''}
            disabled={!isNewPayment}
            {...accessibility('payment-save')}
          />
          <ControlledCheckboxInput
            control={form.control}
            name="default"
            label={texts.setAsDefault ?? ''}
            {...accessibility('payment-default')}
          />
          {configuration?.enableStoredCredentials === true && <TermsOfUse />}
          <FormButton
            label={buttons.next}
            disable={!formType}
            onPress={() => run(submit)}
            testId="payment-continue"
          />
          <FormButton
            color="white"
            outline
            label={buttons.cancel}
            onPress={cancel}
            testId="payment-cancel"
          />
        </View>
      </FormScroll>
      {isBusy && <BusyLayer testId="payment-busy" />}
      <Messages category="PAYMENT_FORM" />
    </SafeArea>
  )
}

function useBillingAddress(
  typeId: number | undefined,
  configuration: Record<string, unknown> | null | undefined,
) {
  const offered = useCheckoutStore(s => s.availablePaymentTypes)
  // Null and undefined differ here. Null gives "unknown", so an address is neither shown nor
  // dropped from a changed payment; undefined, like a setting other than true, gives false and
  // hides the address.
  const isWanted = configuration === null ? undefined : configuration?.useNewBillingAddress === true
  return billingAddressOf(typeId, offered, isWanted)
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: themes.colors.white } })
