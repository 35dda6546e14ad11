/*
 * Offers payment in parts and keeps the number in the checkout store in step with what is
 * possible. The numbers on offer are worked out again from the payment's type and the order's
 * total; the person's tick and wish are held here, apart from the result. An effect then writes
 * the result to the store, from which a later mount starts again.
 */
import { CheckBox } from '@qv/mobile-ui/base/CheckBox'
import { ChoiceBox } from '@qv/mobile-ui/form/ChoiceBox'
import { fontFamily } from '@qv/mobile-ui/tokens/typography'
import { accessibility } from '@qv/services/accessibility'
import { useEffect, useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { inputStyles } from '../form/styles'
import { themes } from '../look/theme'
import { useConfigStore } from '../services/configuration/configStore'
import { useCheckoutStore } from '../services/order/checkoutStore'
import { chosenInstalments, instalmentsOf } from './instalments'
import { usePaymentTexts } from './paymentTexts'

/** Whether the order is paid in parts, and in how many. Where it cannot be, there is no such row. */
export function InstalmentRow() {
  const { installmentLabel = '' } = usePaymentTexts()
  const isOn = useConfigStore(s => Boolean(s.checkout?.enableInstallments))
  const typeId = useCheckoutStore(s => s.selectedPayment?.paymentTypeId)
  // Undefined while no payment is chosen or its type is not among those available.
  const type = useCheckoutStore(s => s.availablePaymentTypes?.find(({ id }) => id === typeId))
  const total = useCheckoutStore(s => s.order.orderTotals?.grandTotal ?? 0)
  const stored = useCheckoutStore(s => s.paymentInstallments)
  const [isChecked, setIsChecked] = useState(stored !== undefined)
  // Kept even when it cannot be had at the moment. Somebody who picked 6 loses it in the store
  // when the total falls too low, and has 6 again once the total allows it.
  const [wanted, setWanted] = useState(stored)

  const numbers = isOn ? instalmentsOf(type, total) : []
  const chosen = isChecked ? chosenInstalments(numbers, wanted) : undefined
  // Also runs when the row is not drawn, which takes a number that is no longer offered out of the
  // store. `chosen` is a plain number or undefined, so the same result does not write again.
  useEffect(() => {
    useCheckoutStore.getState().setPaymentInstallments(chosen)
  }, [chosen])

  // Has to stay below the hooks, which must run in the same order on each render, and below the
  // effect that clears the store.
  if (numbers.length === 0) return null
  const choices = numbers.map(number => ({ value: String(number), label: String(number) }))
  return (
    <View style={styles.row}>
      <CheckBox
        isTicked={isChecked}
        onPress={() => setIsChecked(!isChecked)}
        aria-label={installmentLabel}
        {...accessibility('payment-instalments')}
      />
      <Text style={styles.label}>{installmentLabel}</Text>
      <View style={[styles.numbers, !isChecked && styles.off]}>
        <ChoiceBox
          label={installmentLabel}
          choices={choices}
          selected={chosen === undefined ? undefined : String(chosen)}
          placeholder="-"
          disabled={!isChecked}
          onSelect={number => setWanted(Number(number))}
          style={inputStyles.inputBox}
          {...accessibility('payment-instalment-number')}
        />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 15 },
  label: {
    flex: 1,
    fontFamily: fontFamily.regular,
    fontSize: themes.fontSize.md,
    color: themes.colors.darkPrimary,
  },
  numbers: { width: 96 },
  off: { opacity: 0.4 },
})
