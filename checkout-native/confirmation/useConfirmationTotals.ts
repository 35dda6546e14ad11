/*
 * Adds up the quantities of the lines and hands the sum to toConfirmationTotals with the order's
 * own totals, a formatter for the order's currency, and the labels and switches from the stores.
 */
import { useCurrencyFormatter } from '../review/useCurrencyFormatter'
import { useConfigStore } from '../services/configuration/configStore'
import type { OrderLineItem, OrderRecord } from '../services/order/orderFields'
import { useStringsStore } from '../services/strings/stringsStore'
import { type ConfirmationTotals, toConfirmationTotals } from './placedOrder'

/** What an order came to, in its own currency; undefined while it has no prices */
export function useConfirmationTotals(
  { orderTotals, currencyCode }: OrderRecord,
  lines: Pick<OrderLineItem, 'quantity'>[],
  showPsv: boolean,
): ConfirmationTotals | undefined {
  const { shippingLabel, handlingLabel, freeShipping } = useStringsStore(s => s.review)
  // Without checkout settings both switches are undefined, so the shipping label is used.
  const { showPickupHandling, hideTaxes } = useConfigStore(s => s.checkout) ?? {}
  const { formatCurrency } = useCurrencyFormatter(currencyCode)
  // A line without a quantity counts as 0: 2, none and 3 give 5.
  const quantity = lines.reduce((sum, line) => sum + (line.quantity ?? 0), 0)
  return toConfirmationTotals(orderTotals, quantity, {
    formatCurrency,
    shippingLabel: showPickupHandling ? handlingLabel : shippingLabel,
    freeShipping,
    hideTaxes,
    showPsv,
  })
}
