/*
 * Draws a bar from the percentage that the engine's firmware store holds for one device.
 */
import { colors } from '@qv/mobile-ui/tokens/colors'
import { useFirmwareStateStore } from '@qv/qde-engine/stores/firmwareStore'
import { type ColorValue, StyleSheet, View } from 'react-native'

type Props = {
  /** The device's Bluetooth id */
  id: string | undefined
  color: ColorValue
  /** What a screen reader calls it */
  label?: string
}

/** How much of its new firmware a device has. */
export function FlashProgress({ id = '', color, label }: Props) {
  // An unknown id or a device without a status counts as 0. The two parts share the width as flex
  // values that add up to 100: 37.4 leaves 62.6 white and is announced as 37.
  const percent = useFirmwareStateStore(s => s.firmwareStatuses.get(id)?.percentComplete ?? 0)
  return (
    <View
      accessible
      role="progressbar"
      aria-label={label}
      aria-valuemin={0}
      aria-valuemax={100}
      aria-valuenow={Math.round(percent)}
      style={styles.bar}
    >
      <View style={{ flex: percent, backgroundColor: color }} />
      <View style={{ flex: 100 - percent, backgroundColor: colors.white }} />
    </View>
  )
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignSelf: 'stretch', height: 7, marginHorizontal: 40 },
})
