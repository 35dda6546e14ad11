/*
 * Draws a ring, with a dot in it when selected; it only shows the state and handles no touch.
 */
import { StyleSheet, View } from 'react-native'
import { themes } from './theme'

/** The circle before something of which one is chosen */
export const RadioMark = ({ selected }: { selected: boolean }) => (
  <View style={styles.circle}>{selected && <View style={styles.dot} />}</View>
)

/**
 * A radius of half the width or more makes a square round: 10 for both 20 and 12.5.
 */
const styles = StyleSheet.create({
  circle: {
    width: 20,
    height: 20,
    marginRight: 20,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 10,
    borderColor: themes.colors.lightGrey,
  },
  dot: { width: 12.5, height: 12.5, borderRadius: 10, backgroundColor: themes.colors.black },
})
