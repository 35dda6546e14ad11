import { BusyVeil } from '@qv/mobile-ui/overlay/BusyVeil'
import { SafeArea } from '@qv/mobile-ui/safeArea/SafeArea'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { accessibility } from '@qv/services/accessibility'
import { StyleSheet, View } from 'react-native'

/** The height of a page's header, whose way back stays within reach */
const header = 60

/** Lies over a page whose answers are not there yet. */
export const BusyPage = () => (
  <SafeArea edges={['top']} style={styles.page} {...accessibility('zephlinme-busy')}>
    <View style={styles.body}>
      <BusyVeil color={colors.accentB700} />
    </View>
  </SafeArea>
)

const styles = StyleSheet.create({
  page: { ...StyleSheet.absoluteFill, pointerEvents: 'box-none' },
  body: { flex: 1, marginTop: header },
})
