import { gql } from '@apollo/client'
import { categoryTree, facets, productPage, sortAndPaging } from './searchSelections'

const types: Record<string, string> = {
  active: 'Boolean',
  page: 'Int',
  size: 'Int',
  pageOpt: 'Int',
  sizeOpt: 'Int',
}

type Question = {
  name: string
  /** What is asked for; the answer stands under this name. */
  field: string
  /** One with "!" has to be given. */
  variables: string
  selection: string
  /** Arguments that have another name than their variable */
  argumentNames?: Record<string, string>
}

function question({ name, field, variables, selection, argumentNames = {} }: Question) {
  const declared = variables.replace(/\w+/g, it => `$${it}: ${types[it] ?? 'String'}`)
  const given = variables.replace(/(\w+)!?/g, (_, it) => `${argumentNames[it] ?? it}: $${it}`)
  return gql(`query ${name}(${declared}) { ${field}(${given}) { ${selection} } }`)
}

const market = 'language market storeId'
const knownMarket = 'language! market! storeId'
const list = 'filterOpt sortOpt pageOpt sizeOpt'
const count = `${facets} pageableInfo { TotalCount }`

export type Version = {
  /** The service answers under names that end in V2, and is told of the commerce platform. */
  isCurrent: boolean
  /** The search in the cart; it leaves out what it does not need. */
  forCart?: boolean
}

/** What the search service can be asked. Each question is for a single field. */
export function searchQueries({ isCurrent, forCart = false }: Version) {
  const version = isCurrent ? 'V2' : ''
  const platform = isCurrent ? 'apiBaseUrl active' : ''
  const bundleSales = !forCart
  const storeName = { storeId: 'store_Id' }
  const listNames = { filter: 'filterOpt', sort: 'sortOpt', page: 'pageOpt', size: 'sizeOpt' }
  const category = 'category { Title Image Name Description ParentId }'

  return {
    PRODUCT_SEARCH: question({
      name: 'ProductSearch',
      field: `productSearch${version}`,
      variables: `${platform} ${knownMarket} searchTerm ${list}`,
      selection: `ProductContent { ${productPage({ bundleSales })} } ${facets} ${sortAndPaging}`,
      argumentNames: isCurrent && forCart ? {} : storeName,
    }),
    CATEGORY_SEARCH: question({
      name: 'CategoryProducts',
      field: `categoryProducts${version}`,
      variables: `${platform} ${market} categoryId ${isCurrent ? 'filter sort page size' : list}`,
      selection: `${category} ${facets}
        product { ${productPage({ bundleSales, bundleBackorder: !isCurrent })} } ${sortAndPaging}`,
      argumentNames: forCart ? {} : listNames,
    }),
    PRODUCT_SEARCH_FILTER: question({
      name: 'ProductSearch',
      field: `productSearch${version}`,
      variables: `${platform} ${knownMarket} searchTerm ${list}`,
      selection: count,
      argumentNames: storeName,
    }),
    PRODUCT_CATEGORY_FILTER: question({
      name: 'CategoryProducts',
      field: `categoryProducts${version}`,
      variables: `${platform} ${knownMarket} categoryId ${list}`,
      selection: count,
    }),
    GET_PRODUCTS_CATEGORY: question({
      name: 'ProductCategoryList',
      field: `productCategory${version}`,
      variables: `${platform} ${market}`,
      selection: categoryTree,
    }),
    GET_SUGGESTIONS_DID_YOU_MEAN: question({
      name: isCurrent ? 'ProductSuggestions' : 'ProductSuggestion',
      field: `productSuggestion${version}`,
      variables: `${platform} ${market} searchTerm`,
      selection: `searchTerm suggestion didYouMean ${forCart ? '' : 'imageURL'} skuProps { sku }`,
    }),
  }
}
