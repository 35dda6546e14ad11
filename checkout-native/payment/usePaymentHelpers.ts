/*
 * Joins what the order offers, what is saved and which type is selected into groups for the
 * screens. groupPaymentTypes does the sorting, and the result is kept until one of these or the
 * label changes.
 */
import { useMemo } from 'react'
import { useCheckoutStore } from '../services/order/checkoutStore'
import { groupPaymentTypes, type PaymentTypeGroup } from './paymentGroups'
import { usePaymentTexts } from './paymentTexts'

/** The payment types that the current order offers, in groups */
export function usePaymentHelpers() {
  const offered = useCheckoutStore(s => s.availablePaymentTypes)
  const saved = useCheckoutStore(s => s.filteredPayments)
  const selected = useCheckoutStore(s => s.selectedPaymentType?.id)
  const { creditOption } = usePaymentTexts()

  return useMemo(() => {
    const { singlePaymentTypes, ...types } = groupPaymentTypes(offered, saved)
    const groups = [
      { label: creditOption, paymentTypes: types.groupedCreditPaymentTypes },
      ...singlePaymentTypes.map(type => ({ label: type.localizedName, paymentTypes: [type] })),
    ]
    const addableFormGroupTypes: PaymentTypeGroup[] = groups.map(group => ({
      ...group,
      selected: group.paymentTypes.some(({ id }) => id === selected),
    }))
    // Without an offer the lists are empty, but the card group would still be there with nothing
    // in it, so no group is returned at all.
    return { ...types, addableFormGroupTypes: offered ? addableFormGroupTypes : [] }
  }, [offered, saved, selected, creditOption])
}
