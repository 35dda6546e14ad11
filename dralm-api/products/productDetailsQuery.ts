import { gql, type TypedDocumentNode } from '@apollo/client'
import type { ServiceProductDetails } from './productDetails'

const image = '{ url alt thumbnail }'
const status = 'status { isBackordered status backorderedAvailableDate }'
const purchaseTypes = 'purchaseTypes { buyOnce subscription }'
const prices = `
  currencyCode retail wholesale retailSales wholesaleSales retailSubscription wholesaleSubscription
`
const productDetails = `productDetails {
  description includedItems highlights { iconUrl label } originCountry importer warnings
}`
const benefits = `benefits { benefits image ${image} youTubeVideoId }`
const results = `results {
  summary results { percentage text } report { text url } image ${image} youTubeVideoId
}`
const features = `features { image ${image} subtitle features backgroundColor }`
const ingredients = (keyPicture: string) => `ingredients {
  keyIngredients { name description ${keyPicture} }
  nutritionInformationImage ${image}
  productName allIngredients otherIngredients activeIngredients inactiveIngredients
  ingredientDisclaimers
}`
const disclaimerWarnings = `disclaimerWarnings { icon ${image} markdown }`
const usage = 'steps recommendations warnings additionalText youTubeVideoId'

const variant = `
  activeEventDisclaimer availableQuantity id nettoWeight size
  price { ${prices} }
  sku variantColor variantLabel
  points { wholesale { pv } }
  primaryBrand title
  productImages { url }
  description
  ${productDetails}
  ${benefits}
  ${results}
  ${features}
  usage { ${usage} image { url } markdown }
  ${ingredients('image { url }')}
  faqs { answers question }
  resources { url title image { url } }
  ${disclaimerWarnings}
  salesDisclaimer disclaimers
  ${status}
  isExclusive globalId
  ${purchaseTypes}
  salesText salesLabel pricingJson
`

const partVariant = `
  availableQuantity activeEventDisclaimer title variantColor variantLabel
  ${status}
  id
  price { ${prices} }
  points { wholesale { pv } }
  usage { recommendations warnings }
  ${ingredients('')}
  resources { url title image { url } }
  ${disclaimerWarnings}
  salesDisclaimer disclaimers
  productImages { url }
  sku brandFamily primaryBrand
`

const bundle = `
  availableQuantity availableChannels chargeShipping customerTypes grpDiscount isExclusive
  kitProducts {
    isMandatory
    product {
      activeEventDisclaimer
      variants { ${partVariant} }
      categories { displayName id }
      description id
      productImages { url }
      refundPolicy secondaryTitle shippingText title variantSelectLabel
      productDetails { description originCountry importer warnings }
    }
    quantity
  }
  cvDiscount
  points { wholesale { pv cv sb } }
  price { ${prices} }
  ${purchaseTypes}
  ${status}
  type wholesaleDiscount
`

export type ProductDetailsQuestion = { productById: string; market?: string; language?: string }

/** All that a product's own page shows */
export const GET_PRODUCT_BY_ID: TypedDocumentNode<
  { productById?: ServiceProductDetails | null },
  ProductDetailsQuestion
> = gql`
  query ProductById($productById: String!, $market: String, $language: String) {
    productById(id: $productById, market: $market, language: $language) {
      id salesDisclaimer activeEventDisclaimer
      variants { ${variant} }
      ${ingredients('image { url }')}
      ${features}
      ${benefits}
      ${results}
      sustainability {
        youTubeVideoId
        image ${image}
        description
        highlights { description image ${image} }
      }
      ${disclaimerWarnings}
      refundPolicy shippingText
      usage { ${usage} }
      faqs { answers question }
      ${productDetails}
      resources { title url }
      disclaimers title secondaryTitle
      productImages { url }
      description
      bundle { ${bundle} }
      error { name message status errors lines }
      salesText salesLabel salesDisclaimer
    }
  }
`
