/*
 * Shows an empty cart as a plain icon, and any other count as an open cart with the number laid
 * over it.
 */
import { useSharedText } from '@qv/services/cms/useSharedText'
import { Pressable, StyleSheet, Text, View } from 'react-native'
import { accessibility } from '../accessibility'
import { CartImage, CartOpenImage } from '../artwork/headerIcons'

type Props = { itemCount: number; onPress: () => void; iconSize?: number; testId: string }

/**
 * Shared by the open cart and the patch behind its number, so the white digits seem cut into the
 * icon.
 */
const dark = '#252525'

/** The cart with its number of items. */
export function CartButton({ itemCount, onPress, iconSize = 27, testId }: Props) {
  // The count joins the spoken name only when it is not 0: "Cart, 3", but just "Cart".
  const name = useSharedText('cart', 'Cart')
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={itemCount === 0 ? name : `${name}, ${itemCount}`}
      onPress={onPress}
      style={styles.button}
      {...accessibility(testId)}
    >
      {itemCount === 0 ? (
        <CartImage width={iconSize} height={iconSize} />
      ) : (
        <View>
          <CartOpenImage width={iconSize} height={iconSize} color={dark} />
          <View style={styles.countRow}>
            <Text style={styles.count}>{itemCount}</Text>
          </View>
        </View>
      )}
    </Pressable>
  )
}

/**
 * The padding widens the touch area: an icon of 27 gives 52 points each way. The count needs its
 * hidden overflow for iOS to round the text's background.
 */
const styles = StyleSheet.create({
  button: { padding: 12.5 },
  // Wider than the cart, as a long number is
  countRow: { position: 'absolute', top: 3, left: -10, right: -10, alignItems: 'center' },
  count: {
    paddingHorizontal: 2,
    borderRadius: 3,
    overflow: 'hidden',
    backgroundColor: dark,
    color: 'white',
    fontSize: 8,
    fontWeight: '600',
  },
})
