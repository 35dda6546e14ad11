import type { PageState } from '@qv/services/content/PageState'
import { useService } from '@qv/services/http/useService'
import { getLocalization, LocalizationFormat } from '@qv/services/localization/localization'
import { useNewPrices } from '../salesEvents/useNewPrices'
import { markNamed } from './markNamed'
import type { Product } from './Product'
import { ProductsBySkus } from './products'

/**
 * The products to which these SKUs belong, as far as the person's market has them; see `markNamed`.
 * They are asked for again when a sale begins or ends.
 */
export function useGetProductsBySkus(skus: string[]): PageState<Product[]> {
  const market = getLocalization(LocalizationFormat.JUST_COUNTRY)
  const language = getLocalization(LocalizationFormat.CS_JUST_LANGUAGE)
  const ask = async () => markNamed(await ProductsBySkus({ ids: skus, market, language }), skus)
  const answer = useService(`products ${skus.join()}`, skus.length > 0 ? ask : undefined)
  useNewPrices(market, answer.page ?? [], () => answer.status === 'ready' && answer.refresh())

  if (skus.length > 0) return answer
  return { status: 'ready', page: [], reloading: false, refresh: () => {} }
}
