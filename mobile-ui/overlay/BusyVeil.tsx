import { StyleSheet, View } from 'react-native'
import { colors } from '../tokens/colors'
import { addAlpha } from './addAlpha'
import { TurningRing } from './TurningRing'

/** Over a widget whose figures are being asked for; the former ones shine through. */
export const BusyVeil = ({ color }: { color: string }) => (
  <View style={styles.veil}>
    <TurningRing size={60} color={color} />
  </View>
)

const styles = StyleSheet.create({
  veil: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: addAlpha(colors.white, 0.85),
  },
})
