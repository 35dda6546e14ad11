/*
 * Holds the selected variants in the order of their selection, and tells of a refusal or a handing
 * on in a toast. A product counts as selected as soon as one of its variants is.
 */
import { isInStock, type Product, type ProductVariant } from '@qv/dralm-api/products/Product'
import { showQVToast, ToastTypes } from '@qv/mobile-ui/toast/showQVToast'
import { useState } from 'react'
import { isAvailable } from '../card/isAvailable'
import type { ProductFeedContentStackProps } from './feedTexts'

/**
 * Variants are compared by sku and not as objects, so a selected one is still recognised after its
 * product has been loaded anew.
 */
const has = (selected: ProductVariant[], { sku }: ProductVariant) =>
  selected.some(variant => variant.sku === sku)

const without = (selected: ProductVariant[], { sku }: ProductVariant) =>
  selected.filter(variant => variant.sku !== sku)

const say = (text: string) => showQVToast(ToastTypes.SIMPLE_TEXT_TOAST, text)

/** Several products that are selected to be handed on together */
export function useSelection(texts: ProductFeedContentStackProps = {}) {
  const [selected, setSelected] = useState<ProductVariant[]>([])

  function toggle(variant: ProductVariant) {
    // Both checks come before any change, so a refusal leaves the selection as it was. A variant
    // that fails both gets only this first text.
    if (!isInStock(variant))
      return say(texts.product_out_of_stock_label || 'This Product is Out Of Stock')
    if (!isAvailable(variant))
      return say(
        texts.product_unavailable_text ||
          'This product variant is not available in your country or region. You may select another available variant for this product.',
      )
    setSelected(has(selected, variant) ? without(selected, variant) : [...selected, variant])
  }

  /** Another variant of a product has been chosen, which may be selected. */
  function swap(variant: ProductVariant, previous: ProductVariant) {
    // With A1 and B1 selected, swapping A1 for A2 gives B1, A2. If the previous variant is not
    // selected, nothing changes.
    if (has(selected, previous)) setSelected([...without(selected, previous), variant])
  }

  function handOn(take: (variants: ProductVariant[]) => void) {
    take(selected)
    // This does not change selected within the running call, so the text below still counts what
    // was handed on.
    setSelected([])
    say(
      selected.length === 1
        ? `1 ${texts.product_added_successfully || 'product has been successfully added.'}`
        : `${selected.length} ${texts.products_added_successfully || 'products have been successfully added.'}`,
    )
  }

  const isSelected = ({ variants }: Product) => variants.some(variant => has(selected, variant))

  return { count: selected.length, isSelected, toggle, swap, handOn }
}
