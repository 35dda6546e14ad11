/*
 * Shows one pressable chip for each entry of filterData and hands a press to handleChange with the
 * facetId and the chip. It holds no state, so a chip disappears only when the parent passes a list
 * without it. The key joins facetId and Name, which keeps equal names from two facets apart.
 */
import { MultiplyIcon } from '@qv/mobile-ui/icons/markIcons'
import { Pressable, StyleSheet, Text, View } from 'react-native'
import { FontFamily } from '../look/FontFamily'
import { searchColors } from '../look/searchTheme'
import type { FilterChip } from './filterChoice'

type Props = {
  filterData: FilterChip[]
  /** Gives up the value of a chip. */
  handleChange: (facetId: string, chip: FilterChip) => void
  isLightTheme?: boolean
}

/** The chosen values, each to be given up with a press */
export function BreadcrumbList({ filterData, handleChange, isLightTheme }: Props) {
  const colors = searchColors(isLightTheme)
  return (
    <View style={styles.list}>
      {filterData.map(chip => (
        <Pressable
          key={`${chip.facetId} ${chip.Name}`}
          accessibilityRole="button"
          style={[styles.chip, { backgroundColor: colors.greyAccordian }]}
          onPress={() => handleChange(chip.facetId, chip)}
        >
          <Text style={[styles.name, { color: colors.primaryText }]}>{chip.Name}</Text>
          <MultiplyIcon size={16} color={colors.primaryText} />
        </Pressable>
      ))}
    </View>
  )
}

/**
 * The name may shrink within a chip no wider than the row, so a long one wraps and leaves room for
 * the icon.
 */
const styles = StyleSheet.create({
  list: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  chip: {
    minHeight: 36,
    maxWidth: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingHorizontal: 12,
    borderRadius: 18,
  },
  name: { flexShrink: 1, fontFamily: FontFamily.primary_regular, fontSize: 14, lineHeight: 20 },
})
