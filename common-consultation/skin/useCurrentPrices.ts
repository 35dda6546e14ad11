/*
 * Shows products as they were given until a sale calls for new prices, then fetches them again and
 * shows the newer ones. What was fetched is stored next to the products it was fetched for, and
 * counts only while the caller passes that same object. A failed fetch is reported and leaves the
 * shown prices alone.
 */
import { priceAgain } from '@qv/dralm-api/products/products'
import { reportRefusal } from '@qv/dralm-api/products/reportRefusal'
import { useNewPrices } from '@qv/dralm-api/salesEvents/useNewPrices'
import { getLocalization, LocalizationFormat } from '@qv/services/localization/localization'
import { useState } from 'react'
import type { ProductContentBySku } from '../recommendations/SkinRecommendations'

/**
 * One shared object: a default made anew in every render would never equal `update.of`, and
 * fetched prices would never show.
 */
const none: ProductContentBySku = {}

/** The same products, with new prices whenever a sale begins or ends */
export function useCurrentPrices(products = none): ProductContentBySku {
  // Callers must keep the identity of `products` between renders, since the comparison below is by
  // reference.
  const [update, setUpdate] = useState({ of: products, priced: products })
  const current = update.of === products ? update.priced : products
  const shown = Object.values(current).filter(product => product !== undefined)
  const market = getLocalization(LocalizationFormat.JUST_COUNTRY)
  const language = getLocalization(LocalizationFormat.CS_JUST_LANGUAGE)

  useNewPrices(market, shown, async () => {
    try {
      const newer = await priceAgain(shown, { market, language })
      const priced = Object.fromEntries(newer.map(product => [product.variants[0]?.sku, product]))
      // Marked with the products of the render that this callback belongs to, so an answer that
      // comes after a change of products is not shown.
      setUpdate({ of: products, priced })
    } catch (error) {
      reportRefusal('The new prices have failed', 'useCurrentPrices', error)
    }
  })
  return current
}
