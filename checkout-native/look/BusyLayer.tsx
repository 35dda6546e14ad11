import { Spinner } from '@qv/mobile-ui/base/Spinner'
import { accessibility } from '@qv/services/accessibility'
import { StyleSheet, View } from 'react-native'

/** Over a whole screen while a service is asked: nothing below can be touched. */
export const BusyLayer = ({ testId }: { testId: string }) => (
  <View style={styles.layer} {...accessibility(testId)}>
    <Spinner size="xl" />
  </View>
)

const styles = StyleSheet.create({
  layer: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(52, 52, 52, 0.1)',
  },
})
