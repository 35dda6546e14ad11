/*
 * Offers a text box and a button that hands the typed product to addSkuToCart.
 */
import { useCart } from '@qv/services/cart/useCart'
import { useState } from 'react'
import { View } from 'react-native'
import { TextBox } from '../base/TextBox'
import { QVButton } from '../button/QVButton'

/** For developers: puts any product into the shop's cart. No screen shows it. */
export function AddProductExample() {
  const { addSkuToCart } = useCart()
  // The two parts differ only at the start: typing sets both to the same text, since there is one
  // box for them.
  const [product, setProduct] = useState({ sku: '01001234', id: '010012' })
  return (
    <View>
      <TextBox
        placeholder="SKU"
        value={product.sku}
        onChangeText={text => setProduct({ sku: text, id: text })}
      />
      <QVButton
        btnText="Add Product"
        disableAutoCapitalize
        onPress={() => void addSkuToCart(product.sku, product.id, 1)}
      />
    </View>
  )
}
