import { Pressable, StyleSheet, Text, View } from 'react-native'
import { CartImage, CartOpenImage } from '../artwork/headerIcons'

type Props = {
  itemCount: number
  onPress: () => void
  iconSize?: number
  accessible?: boolean
  accessibilityLabel?: string
  testID?: string
}

/** The cart with its number of items. */
export const CartButton = ({ itemCount, onPress, iconSize = 27, ...identifier }: Props) => (
  <Pressable accessibilityRole="button" onPress={onPress} style={styles.button} {...identifier}>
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
