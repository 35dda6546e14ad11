/*
 * Shows the form for a new or an opened shipping address and carries the entry on to the order.
 * The first values come from the checkout store, and a saved list that comes later is merged into
 * the open form by an effect. Continue validates first: a verified address is submitted at once
 * and the form is left, while any other entry is parked in the store and taken to the confirm
 * screen. The store fields shippingAddressToEdit and shippingAddressFormState therefore link this
 * form with the screens around it, and cancelling resets the store before it leaves.
 */
import { useUnsavedWork } from '@qv/mobile-ui/alerts/useUnsavedWork'
import { FormScroll } from '@qv/mobile-ui/form/FormScroll'
import { SafeArea } from '@qv/mobile-ui/safeArea/SafeArea'
import { useOneRun } from '@qv/mobile-ui/useOneRun'
import { accessibility } from '@qv/services/accessibility'
import { useSharedText } from '@qv/services/cms/useSharedText'
import { type NavigationProp, StackActions, useNavigation } from '@react-navigation/native'
import { useEffect, useEffectEvent } from 'react'
import { useForm } from 'react-hook-form'
import { StyleSheet } from 'react-native'
import { FormAddressSection, useShippingAddressTranslations } from '../../addresses'
import { notBlank } from '../../addresses/AddressFields'
import {
  ControlledCheckboxInput,
  ControlledTextInput,
  EMAIL_REGEX,
  FormButton,
  formStyles,
} from '../../form'
import { showInForm } from '../../form/savedRecord'
import { BusyLayer } from '../../look/BusyLayer'
import { themes } from '../../look/theme'
import { forEachBuyer } from '../../navigation/forEachBuyer'
import type { CheckoutRoutes } from '../../navigation/screens'
import { useMarketCountry } from '../../services/configuration/market'
import { Messages } from '../../services/messages/Messages'
import { clearMessages, showMessage } from '../../services/messages/messageStore'
import { messageTexts } from '../../services/messages/messageTexts'
import { noAddressEntry } from '../../services/order/addressChoice'
import { findAddress, isOwnId } from '../../services/order/addressList'
import { useCheckoutStore } from '../../services/order/checkoutStore'
import { drovikAddressToFormData } from '../../services/profiles/addressForm'
import {
  type ShippingAddress,
  TEMP_ADDRESS_ID,
} from '../../services/profiles/ShippingProfileClient'
import type { AddressEntry } from './AddressEntry'
import { addressFailure } from './addressFailure'
import { letGoOfAddress } from './addressRemoved'
import { leaveAddressForm } from './leaveAddressForm'
import {
  currentAddressChoice,
  located,
  useShippingAddressFormHelpers,
} from './useShippingAddressFormHelpers'

/**
 * The order of the cases matters. A parked entry wins over the address it came from, so what was
 * typed is still there when the form is built again. Without either, only the country of the
 * market is filled in.
 */
function startingValues(market: string): AddressEntry {
  const { shippingAddressFormState, shippingAddressToEdit } = useCheckoutStore.getState()
  if (shippingAddressFormState) return shippingAddressFormState
  if (!shippingAddressToEdit) return { country: market }
  // An address that carries TEMP_ADDRESS_ID serves one order, so its save box starts without a
  // tick. One with a number of its own, say 7, starts ticked.
  const isSaved = shippingAddressToEdit.beShippingAddressId !== TEMP_ADDRESS_ID
  return { ...drovikAddressToFormData(shippingAddressToEdit), save: isSaved }
}

/** Where an order goes: a new address, or a saved one that is changed */
export const EditShippingAddressScreen = forEachBuyer(() => {
  const market = useMarketCountry()
  const texts = useShippingAddressTranslations()
  const navigation = useNavigation<NavigationProp<CheckoutRoutes>>()
  const { validateShippingAddressForm, submitShippingAddressForm } = useShippingAddressFormHelpers()
  const failed = useSharedText('genericErrorMessage', 'That did not work. Please try again.')
  const { isBusy, run } = useOneRun()
  // useForm keeps the defaultValues of its first render. Later changes in the store reach the
  // fields through the two effects below, not through this line.
  const form = useForm<AddressEntry>({ defaultValues: startingValues(market) })
  const { control, handleSubmit, formState } = form
  // A running submit outranks typed changes: while isBusy is true the state is 'saving', even if
  // the form is dirty as well.
  const leave = useUnsavedWork(isBusy ? 'saving' : formState.isDirty ? 'changed' : 'unchanged')
  const required = { value: true, message: texts.field_required }

  /** The saved address may have been changed on another phone, or removed. What somebody has typed stays. */
  const takeIn = useEffectEvent((list: ShippingAddress[]) => {
    const { shippingAddressToEdit: opened, shippingAddressFormState: entered } =
      useCheckoutStore.getState()
    // A new address has nothing to compare with the list. During a submit, or while an entry is
    // parked for the confirm screen, the fields must stay as they were sent.
    if (!opened || !isOwnId(opened.beShippingAddressId) || isBusy || entered) return
    const saved = findAddress(list, opened)
    // The same object means that the list brought nothing new for this address.
    if (saved === opened) return
    if (saved) {
      // The form gets both the version it was filled from and the new one. The new one then counts
      // as opened, so the next list is compared with it and not with the outdated version.
      showInForm(form, drovikAddressToFormData(opened), drovikAddressToFormData(saved))
      useCheckoutStore.setState({ shippingAddressToEdit: saved })
    } else {
      // This swaps the address's own number for TEMP_ADDRESS_ID. The next list then stops at the
      // first check above, and the message isn't shown a second time.
      letGoOfAddress()
      showMessage(messageTexts.addressRemovedElsewhere, 'INFO', 'SHIPPING_ADDRESS_FORM')
    }
  })
  const list = useCheckoutStore(s => s.shippingAddressList)
  // isBusy is a dependency so that a list that arrived during a submit is taken in once the submit
  // has ended.
  useEffect(() => {
    if (list && !isBusy) takeIn(list)
  }, [list, isBusy])
  // letGoOfAddress changes the store, but not the fields of a mounted form. This subscription
  // takes the tick off the save box when the opened address turns from a saved one into an unsaved
  // one, whether the list or a failed submit found that out.
  useEffect(() => {
    const isSaved = (address?: ShippingAddress) => isOwnId(address?.beShippingAddressId)
    const end = useCheckoutStore.subscribe(({ shippingAddressToEdit: now }, before) => {
      // What was removed elsewhere is saved again only for whoever wants that.
      if (now && !isSaved(now) && isSaved(before.shippingAddressToEdit))
        form.setValue('save', false)
    })
    return () => {
      end()
      clearMessages(['SHIPPING_ADDRESS_FORM'])
    }
  }, [form])

  async function submit(typed: AddressEntry) {
    // The choice and the session behind showFailure are recorded before the first await. Taken
    // later, they could already belong to a newer choice or to another person.
    const entry = located(typed, market)
    const choice = currentAddressChoice()
    const showFailure = addressFailure('SHIPPING_ADDRESS_FORM', failed)
    clearMessages(['SHIPPING_ADDRESS_FORM'])
    try {
      const validationResults = await validateShippingAddressForm(entry)
      // A missing analysis counts like a doubtful one: both lead to the confirm screen.
      if (validationResults.analysis?.verificationStatus === 'Verified') {
        await submitShippingAddressForm(entry, choice)
        return leave(() => leaveAddressForm(navigation))
      }
      // The entry has to be in the store before the confirm screen opens. From then on takeIn
      // leaves the form alone, too.
      useCheckoutStore.getState().setShippingAddressFormState(entry)
      // Unlike `navigate`, it leaves alone what has opened over the checkout meanwhile.
      navigation.dispatch(StackActions.push('Confirm Shipping Address', { validationResults }))
    } catch (error) {
      showFailure(error)
    }
  }

  function cancel() {
    // The store is reset before leaving, so a form opened later doesn't start with the cancelled
    // entry. If no screen lies below, leaveAddressForm decides where to go.
    useCheckoutStore.setState(noAddressEntry)
    leave(() => (navigation.canGoBack() ? navigation.goBack() : leaveAddressForm(navigation)))
  }

  return (
    <SafeArea
      edges={['left', 'right', 'bottom']}
      style={styles.screen}
      {...accessibility('edit-shipping-address')}
    >
      <FormScroll contentContainerStyle={formStyles.formContainer}>
        <ControlledTextInput
          control={control}
          name="shippingAddressName"
          label={texts.address_name}
          rules={{ required, pattern: notBlank(texts) }}
          autoComplete="name"
          {...accessibility('shipping-address-name')}
        />
        <FormAddressSection form={form} />
        {market !== 'PH' && (
          <ControlledTextInput
            control={control}
            name="email"
            label={texts.email_label}
            rules={{ required, pattern: { value: EMAIL_REGEX, message: texts.invalid_email } }}
            maxLength={50}
            // Keyboards put a blank behind what they suggest.
            tidy={text => text.trim()}
            keyboardType="email-address"
            autoComplete="email"
            autoCapitalize="none"
            {...accessibility('shipping-address-email')}
          />
        )}
        <ControlledTextInput
          control={control}
          name="shippingInstructions"
          label={texts.instructions_label}
          optionalTagLabel={texts.optional}
          multiline
          {...accessibility('shipping-address-instructions')}
        />
        <ControlledCheckboxInput
          control={control}
          name="save"
          label={texts.save_address}
          {...accessibility('shipping-address-save')}
        />
        <ControlledCheckboxInput
          control={control}
          name="default"
          label={texts.set_as_default}
          {...accessibility('shipping-address-default')}
        />
        <FormButton
          label={texts.continue_text}
          onPress={() => run(handleSubmit(submit))}
          testId="shipping-address-continue"
        />
        <FormButton
          color="white"
          outline
          label={texts.cancel_text}
          onPress={cancel}
          testId="shipping-address-cancel"
        />
      </FormScroll>
      {isBusy && <BusyLayer testId="shipping-address-busy" />}
      <Messages category="SHIPPING_ADDRESS_FORM" />
    </SafeArea>
  )
})

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: themes.colors.white } })
