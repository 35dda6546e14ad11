// A list of made-up products and nothing else, to measure how it scrolls.
import type { Product } from '@qv/dralm-api/products/Product'
import { ProductFeedUI } from '@qv/dralm-product-feed/list/ProductFeedUI'
import { loadFonts } from '@qv/mobile-ui/fonts/loadFonts'
import { registerRootComponent } from 'expo'
import { View } from 'react-native'

const count = 1000
/** Some that the sandbox draws */
const pictures = [
  '01110601',
  '01120801',
  '01108501',
  '01411101',
  '01510401',
  '01213001',
  '01172001',
]

/**
 * Everything follows from the number, so each run scrolls through the same list. Multiples of 11
 * are out of stock, and multiples of 5 cost a fifth less than their original price. Titles grow
 * with the remainder by 4, so that cards differ in length.
 */
function makeUp(number: number): Product {
  const id = `made-up-${number}`
  const variant = (place: number) => {
    // Whole prices from 10 to 199: product 3 at place 1 gives 111 + 11 = 122, so 132.
    const retail = 10 + ((number * 37 + place * 11) % 190)
    return {
      PId: id,
      key: `${number}-${place}`,
      ID: `${id}-${place}`,
      sku: `${id}-${place}`,
      Brand: ['Corvessa', 'Glisane', 'Tandrel'][number % 3],
      Title: `Made-up product ${number} ${'with a longer name '.repeat(number % 4)}`,
      Image: `/pictures/shop/${pictures[number % pictures.length]}.png`,
      availableQuantity: number % 11 ? 20 : 0,
      retailPrice: number % 5 ? retail : 0.8 * retail,
      retailPriceOriginal: retail,
      wholeSalePrice: 0.75 * retail,
      wholeSalePriceOriginal: 0.75 * retail,
      PV: retail / 2,
      variantLabel: `Variant ${place}`,
      variantColor: ['#C98F6B', '#8D5B3E', '#E9C6A8'][place],
      status: 'sellable',
      type: 'variants',
      bundleProducts: [],
    }
  }
  // Products 0, 4, 8 and so on get three variants, the others one.
  const variants = number % 4 === 0 ? [variant(0), variant(1), variant(2)] : [variant(0)]
  return { id, variants, isSelected: false }
}

/**
 * Made once, outside the component, so that drawing again passes the same array.
 */
const products = Array.from({ length: count }, (_, number) => makeUp(number))

// Not awaited: the app is registered without waiting for the fonts.
void loadFonts()

registerRootComponent(() => (
  <View style={{ flex: 1 }}>
    <ProductFeedUI
      productListData={products}
      validProductCount={count}
      showSearchProducts
      showDiscountedPrices
      allowMultiselection={false}
    />
  </View>
))
