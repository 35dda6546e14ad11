import { useSharedText } from '@qv/services/cms/useSharedText'
import { Pressable, StyleSheet, Text, View } from 'react-native'
import { accessibility } from '../accessibility'
import { CartImage, CartOpenImage } from '../artwork/headerIcons'

type Props = { itemCount: number; onPress: () => void; iconSize?: number; testId: string }

/** The cart with its number of items. */
export function CartButton({ itemCount, onPress, iconSize = 27, testId }: Props) {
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
          <CartOpenImage width={iconSize} height={iconSize} />
          <Text style={styles.count}>{itemCount}</Text>
        </View>
      )}
    </Pressable>
  )
}

const styles = StyleSheet.create({
  button: { padding: 12.5 },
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
