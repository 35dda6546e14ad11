import {
  StyleSheet,
  ActivityIndicator as SystemIndicator,
  View,
  type ViewProps,
} from 'react-native'

/** The system's own indicator; a `style` replaces the layout as a whole. */
export const ActivityIndicator = (props: ViewProps) => (
  <View style={styles.fill} {...props}>
    <SystemIndicator size="large" />
  </View>
)

const styles = StyleSheet.create({ fill: { flex: 1, justifyContent: 'center' } })
