import { StyleSheet, View } from 'react-native'
import { searchColors } from '../look/searchTheme'

const groups = [0, 1, 2]
const rows = [0, 1, 2, 3]

/** Stands for the filters while they are counted. */
export function FilterDialogSkeleton({ isLighttheme }: { isLighttheme?: boolean }) {
  const colors = searchColors(isLighttheme)
  const grey = { backgroundColor: colors.neutraln30 }
  return (
    <View style={[styles.page, { backgroundColor: colors.background }]}>
      {groups.map(group => (
        <View key={group}>
          <View style={[styles.heading, grey]} />
          {rows.map(row => (
            <View key={row} style={styles.row}>
              <View style={[styles.square, grey]} />
              <View style={[styles.bar, grey]} />
            </View>
          ))}
          <View style={[styles.divider, grey]} />
        </View>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, paddingHorizontal: 20, paddingTop: 64, overflow: 'hidden' },
  heading: { width: '40%', height: 20, marginBottom: 12, borderRadius: 4 },
  row: { height: 44, flexDirection: 'row', alignItems: 'center', gap: 12 },
  square: { width: 20, height: 20, borderRadius: 4 },
  bar: { width: '60%', height: 14, borderRadius: 4 },
  divider: { height: 1, marginVertical: 16 },
})
