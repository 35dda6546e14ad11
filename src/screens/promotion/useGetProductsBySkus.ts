import { type Product, ProductsBySkus } from '@qv/dralm-api'
import type { PageState } from '@qv/services/content/PageState'
import { useService } from '@qv/services/http/useService'

/** The products to which these SKUs belong, as far as the market has them. */
export function useGetProductsBySkus(
  skus: string[],
  market: string,
  language: string,
): PageState<Product[]> {
  const ask = () => ProductsBySkus({ ids: skus, market, language })
  const answer = useService(`products ${skus.join()}`, skus.length > 0 ? ask : undefined)
  if (skus.length > 0) return answer
  return { status: 'ready', page: [], reloading: false, refresh: () => {} }
}
