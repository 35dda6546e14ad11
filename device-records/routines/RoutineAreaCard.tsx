/*
 * Shows one row with the name of a body area and a duration. The caller passes only the area's
 * number and the seconds; the name comes from the areas in the routine store, so it follows the
 * language in which they were last loaded.
 */
import { Layout } from '@qv/mobile-ui/page/layout'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { accessibility } from '@qv/services/accessibility'
import { StyleSheet, Text, View } from 'react-native'
import { formatNumericDuration } from '../formats/duration'
import type { RoutineStep } from './Routine'
import { useOrvantaCorvessaRoutineStore } from './routineStores'

type Props = {
  /** A step of a routine, or what was done of it */
  routineStep: Pick<RoutineStep, 'areaType' | 'duration'>
  /** The others have a rule above them. */
  isFirst: boolean
}

/** One area of the body, and for how long. */
export function CorvessaRoutineAreaCard({ routineStep, isFirst }: Props) {
  const { areaType, duration } = routineStep
  // Selects the name alone, so the row renders again only when that text changes. Until the areas
  // are loaded it is undefined, and the row shows just the duration.
  const name = useOrvantaCorvessaRoutineStore(
    s => s.orvantaAreas.find(it => it.type === areaType)?.name,
  )
  return (
    <View
      accessible
      style={[styles.row, !isFirst && styles.rule]}
      {...accessibility('routine-area-card')}
    >
      <Text style={styles.name}>{name}</Text>
      <Text style={styles.duration}>{formatNumericDuration(duration)}</Text>
    </View>
  )
}

const styles = StyleSheet.create({
  row: {
    minHeight: Layout.DEFAULT_BUTTON_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    paddingVertical: 10,
    marginHorizontal: 20,
  },
  rule: { borderTopWidth: 1, borderColor: colors.neutral40 },
  name: { ...textStyles.bodyMedium, flex: 1, color: colors.primaryBlack },
  duration: { ...textStyles.bodyMedium, color: colors.primaryBlack },
})
