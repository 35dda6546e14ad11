import type { PDPProduct, PDPVariant } from '@qv/dralm-api/products/productDetails'
import type { ComponentType, ReactNode } from 'react'
import type { BundlePart } from '../choice/parts'
import { type PageLabels, readTexts, type Texts, type TextTable } from '../page/readTexts'

/** What shows on the page */
export type Chosen = {
  product: PDPProduct
  /** None in a bundle */
  variant?: PDPVariant
  /** The products in a bundle */
  parts: BundlePart[]
  isOnSale: boolean
}

/** What the host of the page decides about its sections */
export type SectionOptions = {
  showActiveIngredients?: boolean
  showInactiveIngredients?: boolean
  showNutritionChart?: boolean
  /** Opens the page of a product in a bundle. */
  ingredientRedirectPress?: (sku: string) => void
  /** The site on which resources lie that name none */
  baseURL: string
}

type Description<Table extends TextTable, Content> = {
  texts: Table
  /** What there is to tell: of a variant its own, or else its product's; of a bundle that of its parts */
  choose: (chosen: Chosen) => Content
  /** Draws nothing where there is nothing to tell. */
  View: ComponentType<SectionOptions & { content: Content; texts: Texts<Table> }>
}

/** A section of the page, with all that belongs to it */
export const section = <Table extends TextTable, Content>({
  texts,
  choose,
  View,
}: Description<Table, Content>) => ({
  texts,
  choose,
  draw: (chosen: Chosen, labels: PageLabels | undefined, options: SectionOptions): ReactNode => (
    <View {...options} content={choose(chosen)} texts={readTexts(texts, labels)} />
  ),
})
