/*
 * Shows one row with an icon, a title and a number of minutes between a minus and a plus button.
 * The row keeps no number of its own: a press hands the id and the new value to onValueChanged,
 * and the row changes only when startingValue comes back different.
 */
import type { DeviceColors } from '@qv/device-records/palette/deviceColors'
import { LiveText } from '@qv/mobile-ui/base/LiveText'
import { PlusIcon, SubtractIcon } from '@qv/mobile-ui/icons/markIcons'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { accessibility } from '@qv/services/accessibility'
import { Image } from 'expo-image'
import { useEffect, useEffectEvent } from 'react'
import { Pressable, StyleSheet, Text, View } from 'react-native'

type Props = {
  deviceColors: DeviceColors
  startingValue: number
  maxValue: number
  title?: string
  /** The word for minutes */
  unit: string
  areaIconUrl?: string
  id: number
  onValueChanged: (id: number, value: number) => void
}

/** The minutes of a region of the body. What lies above the bound is lowered to it. */
export function CorvessaCustomizeAreaListCard({
  deviceColors,
  startingValue,
  maxValue,
  title,
  unit,
  areaIconUrl,
  id,
  onValueChanged,
}: Props) {
  const value = Math.min(startingValue, maxValue)
  // An effect event sees the latest id and callback, so neither has to be a dependency that would
  // run the effect again.
  const lower = useEffectEvent(() => onValueChanged(id, maxValue))
  useEffect(() => {
    // With 20 minutes and a bound of 10 the row shows 10 at once and reports 10. When that comes
    // back as startingValue, 10 > 10 is false and the reporting ends.
    if (startingValue > maxValue) lower()
  }, [startingValue, maxValue])

  const button = (Icon: typeof PlusIcon, by: 1 | -1, name: string) => {
    // Counts from the lowered value, not from startingValue. At 0 the minus button is disabled and
    // at maxValue the plus button; with a bound of 0 both are.
    const next = value + by
    const isDisabled = next < 0 || next > maxValue
    return (
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={`${by > 0 ? '+' : '−'}1 ${unit}: ${title ?? ''}`}
        disabled={isDisabled}
        onPress={() => onValueChanged(id, next)}
        style={styles.button}
        {...accessibility(`corvessa-goal-${name}-${id}`)}
      >
        <Icon size={20} color={isDisabled ? colors.neutral50 : colors.primaryBlack} />
      </Pressable>
    )
  }

  return (
    <View style={styles.card}>
      <Image
        source={areaIconUrl ? { uri: areaIconUrl } : undefined}
        contentFit="contain"
        tintColor={deviceColors.bodyOutline}
        style={styles.icon}
      />
      <Text numberOfLines={1} style={[styles.title, value === 0 && styles.unused]}>
        {title}
      </Text>
      {button(SubtractIcon, -1, 'less')}
      <LiveText style={styles.value} {...accessibility(`corvessa-goal-minutes-${id}`)}>
        {String(value)}
      </LiveText>
      {button(PlusIcon, 1, 'more')}
    </View>
  )
}

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: 8,
    paddingLeft: 12,
    backgroundColor: colors.primaryGrey,
  },
  icon: { width: 40, height: 40, marginRight: 12 },
  title: { ...textStyles.bodyLarge, flex: 1, color: colors.black },
  unused: { color: colors.neutral50 },
  button: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  value: { ...textStyles.bodyLargeBold, width: 24, textAlign: 'center', color: colors.black },
})
