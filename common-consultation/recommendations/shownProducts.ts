import type { Product } from '@qv/dralm-api/products/Product'
import type {
  ConcernedProduct,
  FocusArea,
  ProductContentBySku,
  ProductRow,
} from './SkinRecommendations'

export type FocusNames = ReadonlyMap<string, string>

/** The names of the focus areas by their keys */
export const focusNames = (areas: FocusArea[] | null | undefined): FocusNames =>
  new Map(areas?.flatMap(({ key, name }) => (key && name ? [[key, name]] : [])))

/** What a product is good for, in a line; areas without a name are left out. */
export const concernLine = (concerns: string[] | null | undefined, names: FocusNames) =>
  concerns
    ?.map(it => names.get(it))
    .filter(Boolean)
    .join(', ') ?? ''

type ShownProduct = {
  entry: string | ConcernedProduct
  product: Product
  /** Its place among all products of the row, from 0 */
  place: number
}

/** The products of a row that there is something to show of */
export const shownProducts = (
  { products }: ProductRow,
  content: ProductContentBySku,
): ShownProduct[] =>
  (products ?? []).flatMap((entry, place) => {
    const product = content[typeof entry === 'string' ? entry : entry.sku]
    return product?.id ? [{ entry, product, place }] : []
  })
