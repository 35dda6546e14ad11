/*
 * Draws grey boxes in the shape of headings and rows on an opaque page, which FilterDialog lays
 * over its content while new counts are on their way. It holds no state and takes only the theme.
 */
import { StyleSheet, View } from 'react-native'
import { Skeleton, SkeletonBox } from '../look/Skeleton'
import { searchColors } from '../look/searchTheme'

/**
 * By the styles below a group is 32 + 4 × 44 + 33 = 241 high, so three take 723.
 */
const groups = [0, 1, 2]
const rows = [0, 1, 2, 3]

/** Stands for the filters while they are counted. */
export const FilterDialogSkeleton = ({ isLighttheme }: { isLighttheme?: boolean }) => (
  <View style={[styles.page, { backgroundColor: searchColors(isLighttheme).background }]}>
    <Skeleton>
      {groups.map(group => (
        <View key={group}>
          <SkeletonBox isLightTheme={isLighttheme} style={styles.heading} />
          {rows.map(row => (
            <View key={row} style={styles.row}>
              <SkeletonBox isLightTheme={isLighttheme} style={styles.square} />
              <SkeletonBox isLightTheme={isLighttheme} style={styles.bar} />
            </View>
          ))}
          <SkeletonBox isLightTheme={isLighttheme} style={styles.divider} />
        </View>
      ))}
    </Skeleton>
  </View>
)

/**
 * Rows are 44 high like the least height of a MarkedRow. What does not fit on the screen is cut
 * off, since nothing here scrolls.
 */
const styles = StyleSheet.create({
  page: { flex: 1, paddingHorizontal: 20, paddingTop: 64, overflow: 'hidden' },
  heading: { width: '40%', height: 20, marginBottom: 12, borderRadius: 4 },
  row: { height: 44, flexDirection: 'row', alignItems: 'center', gap: 12 },
  square: { width: 20, height: 20, borderRadius: 4 },
  bar: { width: '60%', height: 14, borderRadius: 4 },
  divider: { height: 1, marginVertical: 16 },
})
