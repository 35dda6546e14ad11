import type { ProductCategoryNode } from '@qv/dralm-api/search/searchRecords'

/** A category below a main one */
export type SubCategory = NonNullable<ProductCategoryNode['categories']>[number]

/** A category whose products are wanted, from whichever level */
export type ChosenCategory = Pick<ProductCategoryNode, 'identifier' | 'name'>
