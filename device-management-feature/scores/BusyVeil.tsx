import { addAlpha } from '@qv/mobile-ui/overlay/addAlpha'
import { TurningRing } from '@qv/mobile-ui/overlay/TurningRing'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { StyleSheet, View } from 'react-native'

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
