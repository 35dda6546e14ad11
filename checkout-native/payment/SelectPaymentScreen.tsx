/*
 * Lets a person mark a saved payment, add, edit or delete one, and go on with the order. Pressing
 * a card marks it in local state alone; the button at the bottom writes it to the checkout store
 * before the screen is left. Adding and editing lead to other screens, with the type handed over
 * in the store and an id in the route, while deleting happens here under a busy layer. A choice
 * that the store receives after the last press overrules the mark.
 */
import { Heading } from '@qv/mobile-ui/base/Heading'
import { Spinner } from '@qv/mobile-ui/base/Spinner'
import { Button } from '@qv/mobile-ui/button/Button'
import { ErrorScreen } from '@qv/mobile-ui/errorScreen/ErrorScreen'
import { PageError } from '@qv/mobile-ui/page/PageError'
import { SafeArea } from '@qv/mobile-ui/safeArea/SafeArea'
import { fontFamily } from '@qv/mobile-ui/tokens/typography'
import { useOneRun } from '@qv/mobile-ui/useOneRun'
import { accessibility } from '@qv/services/accessibility'
import { type NavigationProp, StackActions, useNavigation } from '@react-navigation/native'
import { useState } from 'react'
import { Pressable, ScrollView, StyleSheet, Text, View } from 'react-native'
import { BottomBar } from '../look/BottomBar'
import { BusyLayer } from '../look/BusyLayer'
import { layout, themes, typography } from '../look/theme'
import { forEachBuyer } from '../navigation/forEachBuyer'
import { leaveChoice } from '../navigation/leaveChoice'
import type { CheckoutRoutes } from '../navigation/screens'
import { Messages } from '../services/messages/Messages'
import { clearMessages } from '../services/messages/messageStore'
import { useCheckoutStore } from '../services/order/checkoutStore'
import type { AvailablePayment } from '../services/order/OrderClient'
import { missingChoice, nextTurn } from '../services/order/paymentChoice'
import { findPayment } from '../services/order/samePayment'
import type { Payment } from '../services/profiles/PaymentProfileClient'
import { MissingChoice } from './MissingChoice'
import { PaymentCard } from './PaymentCard'
import { PaymentLogo } from './PaymentLogo'
import { deletePayment, tryForPerson } from './paymentChanges'
import { isEmptyPayment } from './paymentGroups'
import { usePaymentButtons, usePaymentTexts } from './paymentTexts'
import { usePaymentHelpers } from './usePaymentHelpers'
import { askAgainForPayments, useSavedPayments } from './useSavedPayments'

/** The payment of an order: a saved one, or one that is added */
export const SelectPaymentScreen = forEachBuyer(() => {
  const texts = usePaymentTexts()
  const buttons = usePaymentButtons()
  const navigation = useNavigation<NavigationProp<CheckoutRoutes>>()
  const { addablePaymentTypes } = usePaymentHelpers()
  const payments = useCheckoutStore(s => s.filteredPayments)
  // Ids are counted in this list rather than in the one shown. If two payments here have the id 7,
  // neither can be edited or deleted, even where just one of them is on the screen.
  const all = useCheckoutStore(s => s.allPayments)
  // Of an empty list nobody can choose, and the next answer may have some.
  const { client, load } = useSavedPayments({ isAnew: payments.length === 0 })
  // Before any types have come the value is undefined and this is false, so the error page appears
  // for an empty answer and not for one that is still awaited.
  const hasNoTypes = useCheckoutStore(s => s.availablePaymentTypes?.length === 0)
  const { chosen, missing, choose, confirm } = useChosenPayment(payments)
  // Deleting is what goes through `run` here, and its busy flag puts the layer over the screen.
  const { isBusy, run } = useOneRun()

  // This is the category that the screen shows at its bottom and that a failed deletion is given,
  // so an old message does not outlive the next action.
  const clear = () => clearMessages(['PAYMENT_SELECT'])

  function add(type?: AvailablePayment) {
    clear()
    const saved = payments.find(payment => payment.paymentTypeId === type?.id)
    // A type for which `isEmptyPayment` holds is not added a second time if it is already saved:
    // the saved one is marked and the person stays on this screen.
    if (saved && isEmptyPayment(type)) return choose(saved)
    // Has to come before the navigation, as the route carries no type. The general button calls
    // this without one, which clears what an earlier press has left in the store.
    useCheckoutStore.getState().setSelectedPaymentType(type)
    navigation.navigate('Add Payment')
  }

  // Offered just for payments that pass `hasOwnId`, so the id exists and means a single payment.
  // The route relies on that, since it carries nothing else to find it by.
  function edit({ bePaymentTypeId }: Payment) {
    clear()
    // Routes are kept and logged, so they hold nothing of the payment itself.
    navigation.navigate('Edit Payment', { payment: { bePaymentTypeId } })
  }

  async function remove(payment: Payment) {
    // Without a client nothing can be deleted, and the messages stay as they are.
    if (!client) return
    clear()
    await tryForPerson('Failed to delete payment', 'PAYMENT_SELECT', () =>
      deletePayment(client, payment),
    )
  }

  /** Whether the service knows which one is meant, when it is to change or delete it */
  const hasOwnId = ({ bePaymentTypeId: id }: Payment) =>
    id !== undefined && id !== null && all.filter(each => each.bePaymentTypeId === id).length === 1

  function goOn() {
    clear()
    // Must run before the screen is left, because the mark lives in this screen's state. With
    // nothing marked it writes nothing, and the screen is left all the same.
    confirm()
    leaveChoice(navigation)
  }

  // The price came without ways of paying. The summary asks for another when it is back in front.
  if (hasNoTypes)
    return (
      <PageError
        label="select-payment-error"
        refresh={() => navigation.dispatch(StackActions.popTo('Order Summary'))}
      />
    )
  // A card is marked by comparing objects, so `chosen` has to be an entry of this very list and
  // not a copy of it. The spinner and the error stand below the cards, which therefore stay usable
  // while a load is under way or has failed.
  return (
    <View style={styles.screen} {...accessibility('select-payment')}>
      <ScrollView contentContainerStyle={styles.content}>
        <SafeArea edges={['left', 'right']}>
          <View style={styles.part}>
            <Heading style={typography.h2}>{texts.addNewPaymentSectionTitle}</Heading>
            <Text style={styles.text}>{texts.choosePaymentType}</Text>
            <View style={styles.logos}>
              {addablePaymentTypes.map(type => (
                <Pressable
                  key={type.id}
                  accessibilityRole="button"
                  accessibilityLabel={type.localizedName ?? undefined}
                  onPress={() => add(type)}
                  style={({ pressed }) => [styles.logo, pressed && styles.pressed]}
                  {...accessibility(`add-payment-${type.id}`)}
                >
                  <PaymentLogo paymentTypeId={type.id} />
                </Pressable>
              ))}
            </View>
          </View>
          <View style={layout.horizontalLine} />
          <View style={[styles.part, styles.savedTitle]}>
            <Heading style={[typography.h2, styles.grows]}>{texts.savedPaymentMethods}</Heading>
            <Button
              iconName="ADD"
              title={buttons.add}
              onPress={() => add()}
              backgroundColorOverride={themes.colors.black}
              textColorOverride={themes.colors.white}
              style={styles.add}
            />
          </View>
          {missing && (
            <View style={styles.missing}>
              <MissingChoice why={missing} />
            </View>
          )}
          <View accessibilityRole="radiogroup" aria-label={texts.savedPaymentMethods}>
            {payments.map((payment, index) => (
              <PaymentCard
                // biome-ignore lint/suspicious/noArrayIndexKey: ids can be missing, and a card keeps nothing
                key={index}
                payment={payment}
                selected={payment === chosen}
                onPressSelect={() => choose(payment)}
                onPressEdit={hasOwnId(payment) ? () => edit(payment) : undefined}
                onPressDelete={hasOwnId(payment) ? () => run(() => remove(payment)) : undefined}
              />
            ))}
          </View>
          {load === 'waiting' && <Spinner size="m" style={styles.part} />}
          {load === 'failed' && <ErrorScreen smallContainer refresh={askAgainForPayments} />}
        </SafeArea>
      </ScrollView>
      <BottomBar label={buttons.next} onPress={goOn} testId="select-payment-continue" />
      {isBusy && <BusyLayer testId="select-payment-busy" />}
      <Messages category="PAYMENT_SELECT" />
    </View>
  )
})

/**
 * The payment that is marked: the one that was pressed here, else that of the order. If the person gives
 * the order another one after that, such as a card just added, that is marked. One that is gone from
 * the list leaves none.
 */
function useChosenPayment(payments: Payment[]) {
  const selected = useCheckoutStore(s => s.selectedPayment)
  // With no choice in the store the turn is 0, so that a press with any higher turn counts.
  const turn = useCheckoutStore(s => s.chosenPayment?.turn ?? 0)
  const missing = useCheckoutStore(missingChoice)
  const [pressed, setPressed] = useState<{ payment: Payment; turn: number }>()
  // The later of two choices wins. If the store's choice has turn 3 and a press takes 4, the press
  // is marked; if a card is then added with turn 5, 4 is no longer greater and the store's payment
  // is marked again.
  const marked = pressed && pressed.turn > turn ? pressed.payment : undefined
  // Looked up anew in the list at each render, so a payment that has left the list also loses its
  // mark.
  const chosen = findPayment(payments, marked ?? selected)
  // While a press counts, the store's reason says nothing about it: the press is either in the
  // list, or 'gone'. Without such a press the store's reason is passed on.
  return {
    chosen,
    missing: marked ? (chosen ? undefined : 'gone') : missing,
    // The turn is taken at the press and not on confirming, so it can be compared with what the
    // store receives in between.
    choose: (payment: Payment) => setPressed({ payment, turn: nextTurn() }),
    confirm() {
      // A pressed payment that has left the list is still handed to the store, instead of silently
      // keeping the one from before. With neither of the two, the store is left as it is.
      const payment = chosen ?? marked
      if (payment) useCheckoutStore.getState().setSelectedPayment(payment)
    },
  } as const
}

const { colors, fontSize } = themes

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.whiteSmoke },
  content: { paddingBottom: 20 },
  part: { gap: 12, padding: 20 },
  text: {
    fontFamily: fontFamily.regular,
    fontSize: fontSize.md,
    lineHeight: 20,
    color: colors.darkPrimary,
  },
  logos: { flexDirection: 'row', flexWrap: 'wrap', gap: 12 },
  logo: { minWidth: 48, minHeight: 44, alignItems: 'center', justifyContent: 'center' },
  pressed: { opacity: 0.4 },
  missing: { paddingHorizontal: 20, paddingBottom: 20 },
  savedTitle: { flexDirection: 'row', alignItems: 'center' },
  grows: { flex: 1 },
  // Long words have little room beside the heading.
  add: { paddingHorizontal: 20 },
})
