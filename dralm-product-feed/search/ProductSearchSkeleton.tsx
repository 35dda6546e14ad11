/*
 * Draws the outline of a results page, a count and a button above three rows of two cards, inside
 * one `Skeleton` that moves them all.
 */
import { StyleSheet, View } from 'react-native'
import { Skeleton, SkeletonBox } from '../look/Skeleton'

/**
 * Serve as keys alone; their number is the number of rows.
 */
const rows = ['first', 'second', 'third']

/** Stands for a page of results that is loading. */
export function ProductSearchSkeleton({ isLighttheme }: { isLighttheme?: boolean }) {
  // A plain function, called and not rendered, that hands the theme to each box.
  const box = (style: object) => <SkeletonBox isLightTheme={isLighttheme} style={style} />
  // One element can stand in all six places, since it holds no state.
  const card = (
    <View style={styles.card}>
      {box(styles.picture)}
      {box(styles.line)}
      {box(styles.shortLine)}
    </View>
  )
  return (
    <Skeleton style={styles.page}>
      <View style={styles.header}>
        {box(styles.count)}
        {box(styles.button)}
      </View>
      {rows.map(row => (
        <View key={row} style={styles.row}>
          {card}
          {card}
        </View>
      ))}
    </Skeleton>
  )
}

/**
 * With 15 at the sides and 12 between, cards on a width of 390 are 174 wide, as `cardWidthIn`
 * gives for the list.
 */
const styles = StyleSheet.create({
  page: { flex: 1, overflow: 'hidden', paddingHorizontal: 15 },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingVertical: 12,
  },
  count: { width: 140, height: 16, borderRadius: 4 },
  button: { width: 104, height: 40, borderRadius: 4 },
  row: { flexDirection: 'row', gap: 12, marginBottom: 24 },
  card: { flex: 1, gap: 8 },
  picture: { height: 170, borderRadius: 4 },
  line: { height: 14, borderRadius: 4 },
  shortLine: { width: '60%', height: 14, borderRadius: 4 },
})
