import { Pressable, StyleSheet, Text, View } from 'react-native'
import { FontFamily } from '../look/FontFamily'
import { searchColors } from '../look/searchTheme'

type Props = {
  children: string
  selected: boolean
  onPress: () => void
  isLightTheme?: boolean
}

export function RadioButton({ children, selected, onPress, isLightTheme }: Props) {
  const color = searchColors(isLightTheme).primaryText
  return (
    <Pressable
      accessibilityRole="radio"
      aria-checked={selected}
      style={styles.row}
      onPress={onPress}
    >
      <View style={[styles.ring, { borderColor: color }]}>
        {selected && <View style={[styles.dot, { backgroundColor: color }]} />}
      </View>
      <Text style={[styles.label, selected && styles.chosen, { color }]}>{children}</Text>
    </Pressable>
  )
}

const styles = StyleSheet.create({
  row: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 8 },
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
  label: { flex: 1, fontFamily: FontFamily.primary_regular, fontSize: 14, lineHeight: 20 },
  chosen: { fontFamily: FontFamily.primary_bold },
})
