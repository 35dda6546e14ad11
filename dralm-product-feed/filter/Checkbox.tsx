import { Icon } from '@qv/mobile-ui/icons/Icon'
import { Pressable, StyleSheet, Text, View } from 'react-native'
import { FontFamily } from '../look/FontFamily'
import { searchColors } from '../look/searchTheme'

type Props = {
  children: string
  selected: boolean
  onPress: () => void
  isLightTheme?: boolean
}

/** A box to tick with its label, both of which take the touch. */
export function Checkbox({ children, selected, onPress, isLightTheme }: Props) {
  const color = searchColors(isLightTheme).primaryText
  return (
    <Pressable
      accessibilityRole="checkbox"
      aria-checked={selected}
      style={styles.row}
      onPress={onPress}
    >
      <View testID="checkbox">
        <Icon iconName={selected ? 'CHECK_SQUARE_FILLED' : 'SQUARE_ICON'} size={24} color={color} />
      </View>
      <Text style={[styles.label, { color }]}>{children}</Text>
    </Pressable>
  )
}

const styles = StyleSheet.create({
  row: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 8 },
  label: { flex: 1, fontFamily: FontFamily.primary_regular, fontSize: 14, lineHeight: 20 },
})
