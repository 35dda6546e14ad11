/*
 * Draws a cart button from two supplied pictures and picks its press action from the cart's state.
 * The shared cart provides the count, which selects the picture, and the checkout test, which
 * selects the destination.
 */
import type { RootRoutes } from '@pelto/navigation/routes'
import { type NavigationProp, useNavigation } from '@react-navigation/native'
import type { ComponentType } from 'react'
import { Pressable, type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native'
import { useCart } from './CartProvider'

type CartPicture = ComponentType<{ width: number; height: number }>

type Props = {
  onPress: () => void
  cartOpenImg: CartPicture
  cartImg: CartPicture
  width?: number
  height?: number
  style?: StyleProp<ViewStyle>
  accessible?: boolean
  accessibilityLabel?: string
  testID?: string
}

export function CartButton({
  onPress,
  cartOpenImg: CartOpen,
  cartImg: CartClosed,
  width = 24,
  height = 24,
  style,
  ...identifier
}: Props) {
  const { itemCount, canCheckout } = useCart()
  const navigation = useNavigation<NavigationProp<RootRoutes>>()
  // Checkout is tested at the moment of the press; when it is not possible, the person goes to
  // Account and onPress is not called.
  const press = () => (canCheckout() ? onPress() : navigation.navigate('Account', {}))

  return (
    <Pressable accessibilityRole="button" onPress={press} style={style} {...identifier}>
      {itemCount === 0 ? (
        <CartClosed width={width} height={height} />
      ) : (
        <View>
          <CartOpen width={width} height={height} />
          <Text style={styles.count}>{itemCount}</Text>
        </View>
      )}
    </Pressable>
  )
}

/**
 * The count is placed in fixed points, which do not follow width and height.
 */
const styles = StyleSheet.create({
  count: {
    position: 'absolute',
    top: 3,
    left: 11,
    color: 'white',
    fontSize: 8,
    fontWeight: '600',
    textAlign: 'center',
  },
})
