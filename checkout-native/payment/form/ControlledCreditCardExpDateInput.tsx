/*
 * Asks for the expiry of a card with two choice boxes that look like one field. Month and year are
 * separate form values, but the check whether the card is over needs both, so it sits on the month
 * and a change of the year runs it again. Both boxes stand in the frame of the month, which shows
 * one message for the two.
 */
import { ChoiceBox } from '@qv/mobile-ui/form/ChoiceBox'
import { FieldFrame } from '@qv/mobile-ui/form/FieldFrame'
import { useField } from '@qv/mobile-ui/form/useField'
import { leadTo } from '@qv/platform/leadTo'
import { accessibility } from '@qv/services/accessibility'
import { type ComponentRef, useRef } from 'react'
import type { Control } from 'react-hook-form'
import { type Pressable, StyleSheet, View } from 'react-native'
import { fieldLook } from '../../form/styles'
import { isNotOver } from './cardRules'
import type { PaymentFormValues } from './paymentToSave'

/**
 * The texts may be missing while they are not known; each then falls back to an empty string.
 */
type Props = {
  control: Control<PaymentFormValues>
  label: string
  expMonthPlaceholder?: string
  expYearPlaceholder?: string
  invalidExpDateMessage?: string
  requiredMessage?: string
}

/**
 * Two digits each, from "01" to "12", so a stored month has to be padded in the same way to be
 * found among the choices.
 */
const months = Array.from({ length: 12 }, (_, index) => String(index + 1).padStart(2, '0')).map(
  month => ({ label: month, value: month }),
)

/**
 * The current year and the nine after it. In 2026 the first choice is labelled "2026" with the
 * value "26", which isNotOver turns back into 2000 + 26. The list is made on each render, so it
 * moves on with the calendar.
 */
function nextYears() {
  const now = new Date().getFullYear()
  return Array.from({ length: 10 }, (_, index) => String(now + index)).map(year => ({
    label: year,
    value: year.slice(-2),
  }))
}

/** Until when a card can be used */
export function ControlledCreditCardExpDateInput({
  control,
  label,
  expMonthPlaceholder = '',
  expYearPlaceholder = '',
  invalidExpDateMessage = '',
  requiredMessage = '',
}: Props) {
  // Each box has its own ref, so that useField can lead to the month or the year on its own.
  const monthBox = useRef<ComponentRef<typeof Pressable>>(null)
  const yearBox = useRef<ComponentRef<typeof Pressable>>(null)
  const required = { value: true, message: requiredMessage }
  // Passes while one half is missing, because the required rules report that. With both there,
  // "03" and "26" in April 2026 fail: the years are equal and 3 is less than 4, so the message is
  // returned. "04" would pass, as a card lasts to the end of its month.
  const isValid = (_: unknown, { expMonth, expYear }: PaymentFormValues) =>
    !expMonth || !expYear || isNotOver(expMonth, expYear) || invalidExpDateMessage
  const month = useField(
    { control, name: 'expMonth', label, rules: { required, validate: isValid }, look: fieldLook },
    () => leadTo(monthBox.current),
  )
  const year = useField(
    // Another year can make the month right.
    { control, name: 'expYear', label, rules: { required, deps: 'expMonth' }, look: fieldLook },
    () => leadTo(yearBox.current),
  )
  // The month's message goes first; the year's shows when the month has none.
  const message = month.frame.message || year.frame.message
  // Shared by both boxes. The error id is the month's even when the year is at fault, because the
  // month's frame is the one on screen.
  const described = {
    'aria-required': true,
    'aria-describedby': message && month.frame.errorId,
    accessibilityHint: message,
  }
  return (
    <FieldFrame {...month.frame} message={message}>
      <View style={styles.row}>
        <View style={styles.half}>
          <ChoiceBox
            ref={monthBox}
            label={[label, expMonthPlaceholder].filter(Boolean).join(', ')}
            choices={months}
            selected={String(month.field.value ?? '')}
            onSelect={month.field.onChange}
            onClose={month.field.onBlur}
            placeholder={expMonthPlaceholder}
            style={month.inputStyle}
            aria-invalid={month.described['aria-invalid']}
            {...described}
            {...accessibility('payment-expiry-month')}
          />
        </View>
        <View style={styles.half}>
          <ChoiceBox
            ref={yearBox}
            label={[label, expYearPlaceholder].filter(Boolean).join(', ')}
            choices={nextYears()}
            selected={String(year.field.value ?? '')}
            onSelect={year.field.onChange}
            onClose={year.field.onBlur}
            placeholder={expYearPlaceholder}
            style={year.inputStyle}
            aria-invalid={year.described['aria-invalid']}
            {...described}
            {...accessibility('payment-expiry-year')}
          />
        </View>
      </View>
    </FieldFrame>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-between' },
  half: { width: '45%' },
})
