/*
 * Draws one option as a MarkedRow whose ring holds a dot, and whose label is bold, only while it
 * is selected.
 */
import { StyleSheet, View } from 'react-native'
import { MarkedRow, type MarkedRowProps } from './MarkedRow'

export const RadioButton = (props: MarkedRowProps) => (
  <MarkedRow
    {...props}
    role="radio"
    isBold={props.selected}
    mark={color => (
      <View style={[styles.ring, { borderColor: color }]}>
        {props.selected && <View style={[styles.dot, { backgroundColor: color }]} />}
      </View>
    )}
  />
)

/**
 * Each radius is half the width, which makes circles.
 */
const styles = StyleSheet.create({
  ring: {
    width: 20,
    height: 20,
    margin: 2,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1.5,
    borderRadius: 10,
  },
  dot: { width: 10, height: 10, borderRadius: 5 },
})
