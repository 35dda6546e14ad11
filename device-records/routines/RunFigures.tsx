import { FittingText } from '@qv/mobile-ui/button/FittingText'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { StyleSheet, Text, View } from 'react-native'

type Figure = {
  value: string | number
  label?: string
  /** There is something that the person could do better. */
  isAlarming?: boolean
}

/** What came of a run in numbers, side by side */
export const RunFigures = ({ figures, color }: { figures: Figure[]; color: string }) => (
  <View style={styles.row}>
    {figures.map(({ value, label, isAlarming }, index) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: a figure is its place
      <View key={index} accessible style={styles.figure}>
        <Text style={[styles.value, { color: isAlarming ? colors.errorMain : color }]}>
          {value}
        </Text>
        <FittingText fits numberOfLines={2} style={styles.label}>
          {label}
        </FittingText>
      </View>
    ))}
  </View>
)

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 8, padding: 16, backgroundColor: colors.white },
  figure: { flex: 1, alignItems: 'center', gap: 4 },
  value: { ...textStyles.headlineLarge_H4 },
  label: { ...textStyles.bodySmall, textAlign: 'center', color: colors.primaryBlack },
})
