/*
 * Decides whether a variant can be added to the cart and which message goes with it, checking
 * status, then quantity, then back-order date.
 */
import { getCountryFormattedDate } from '@qv/checkout-native/confirmation/dates'
import { type ProductStatus, statusOf } from '@qv/dralm-api/products/Product'
import type { Fields } from '../answers/ConsultationQuestion'

type Variant = {
  status?: string | ProductStatus | null
  availableQuantity?: number | null
  /** When it comes, where it has to be ordered first */
  backOrderDate?: string | number | Date | null
  isExclusive?: boolean | null
}

type StatusTexts = Fields<{
  /** With "%date%" */
  back_ordered_with_date: string
  out_of_stock: string
  discontinued: string
  not_released_for_sale: string
  stop_status: string
}>

/**
 * Leads from a status to the name of its CMS text. A status that is not listed gives no message.
 */
const reasons: Record<string, Exclude<keyof StatusTexts, 'back_ordered_with_date'>> = {
  DISCONTINUED: 'discontinued',
  NOT_RELEASED_FOR_SALE: 'not_released_for_sale',
  STOP_STATUS: 'stop_status',
}

/** Whether a variant can go into the cart, and what is to be said about it. */
export function productStatus(variant: Variant, texts: StatusTexts, locale: string) {
  // A missing status becomes an empty string, which is not "sellable", so the variant cannot be
  // added.
  const status = statusOf(variant) ?? ''
  const { availableQuantity, backOrderDate, isExclusive } = variant
  if (status !== 'sellable') {
    const reason = reasons[status]
    return { addToCart: false, statusMessage: (reason && texts[reason]) || undefined }
  }
  if ((availableQuantity ?? 0) <= 0)
    return { addToCart: false, statusMessage: (!isExclusive && texts.out_of_stock) || undefined }
  const date = getCountryFormattedDate(backOrderDate, locale)
  // A string pattern replaces just the first "%date%", and the function keeps a "$" in the date
  // literal. Without a date or a text the message is undefined, but the variant can still be
  // added.
  const message = date && texts.back_ordered_with_date?.replace('%date%', () => date)
  return { addToCart: true, statusMessage: message || undefined }
}
