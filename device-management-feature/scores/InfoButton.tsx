import { InfoIcon } from '@qv/mobile-ui/icons/treatmentIcons'
import { accessibility } from '@qv/services/accessibility'
import { useSharedText } from '@qv/services/cms/useSharedText'
import { type StyleProp, StyleSheet, TouchableOpacity, type ViewStyle } from 'react-native'

type Props = { color: string; onPress: () => void; style?: StyleProp<ViewStyle> }

/** Leads to what a score is. It lies in the upper right corner unless it gets another place. */
export const InfoButton = ({ color, onPress, style = styles.corner }: Props) => (
  <TouchableOpacity
    accessibilityRole="button"
    accessibilityLabel={useSharedText('help', 'Help')}
    onPress={() => onPress()}
    style={[styles.button, style]}
    {...accessibility('kexi-score-info-btn')}
  >
    <InfoIcon color={color} />
  </TouchableOpacity>
)

const styles = StyleSheet.create({
  button: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  corner: { position: 'absolute', top: 0, right: 0 },
})
