import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { TurningRing } from '../overlay/TurningRing'

const sizes = { s: 16, m: 24, xl: 48 } as const

type Props = { size: keyof typeof sizes; style?: StyleProp<ViewStyle> }

/** The largest one stands alone, in the middle of what is loading. */
export const Spinner = ({ size, style }: Props) => (
  <View style={[styles.centred, size === 'xl' && styles.alone, style]}>
    <TurningRing size={sizes[size]} />
  </View>
)

const styles = StyleSheet.create({
  centred: { alignItems: 'center', justifyContent: 'center' },
  alone: { flexGrow: 1 },
})
