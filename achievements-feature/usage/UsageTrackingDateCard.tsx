/*
 * Draws one cell of the usage calendar from the date and counts it is given. The kind of device
 * decides which pair of counts makes up the day's uses, and the uses in turn decide the filled
 * disc, the colour of the number and the spoken label. A ring marks today, and facial devices also
 * get a row of dots coloured by kind of treatment. A day that is not active cannot be pressed and
 * is hidden from screen readers.
 */
import { getDeviceColors } from '@qv/device-records/palette/deviceColors'
import { fillIn } from '@qv/mobile-ui/base/fillIn'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { fontFamily, textStyles } from '@qv/mobile-ui/tokens/typography'
import { type DeviceSubType, DeviceType } from '@qv/qde-engine/protocol/enumerations'
import { accessibility } from '@qv/services/accessibility'
import { useSharedText } from '@qv/services/cms/useSharedText'
import { localDay } from '@qv/services/localDay'
import {
  DateFormats,
  DateLength,
  formatDate,
  formatVisibleDate,
} from '@qv/services/localization/formatDate'
import { Pressable, StyleSheet, Text, View } from 'react-native'
import { onHighlight } from './onHighlight'

/**
 * Treatments beyond this draw no dot, but the spoken count still includes them.
 */
const maxDots = 4

type Props = {
  deviceType: DeviceType
  deviceSubType: DeviceSubType
  /** As in "2024-05-01" */
  date: string
  /** One of the days that can be opened */
  active: boolean
  /**
   * The two treatment counts matter for a Glisane device only, and the routine and session counts
   * below for a Corvessa device only.
   */
  treatmentLogCount: number
  accentTreatmentLogCount: number
  routineLogCount: number
  offlineSessionLogCount: number
  onPress: () => void
}

/** One day of the calendar, with how the device was used on it. */
export function UsageTrackingDateCard({
  deviceType,
  deviceSubType,
  date,
  active,
  treatmentLogCount,
  accentTreatmentLogCount,
  routineLogCount,
  offlineSessionLogCount,
  onPress,
}: Props) {
  const { usageHighlight } = getDeviceColors(deviceType, deviceSubType)
  const countText = useSharedText('usageCount', 'Uses: $1')
  const isFacial = deviceType === DeviceType.Glisane
  const isBody = deviceType === DeviceType.Corvessa
  // A facial device with 2 regular and 1 accent treatment comes to 3. A device of neither kind
  // comes to 0, so its days are not drawn as used.
  const uses =
    (isFacial ? treatmentLogCount + accentTreatmentLogCount : 0) +
    (isBody ? routineLogCount + offlineSessionLogCount : 0)
  // An inactive day stays unfilled whatever its counts say.
  const isUsed = active && uses > 0
  // Takes effect only on a day without uses, since a used day takes its number's colour from
  // onHighlight.
  const unusedColor = active && (isFacial || isBody) ? colors.primaryBlack : colors.neutral50
  // Regular treatments come first and the cut comes last: 3 regular and 2 accent give three purple
  // dots and one pink, and 4 or more regular leave no room for pink. The counts must be whole and
  // not negative, or Array() throws.
  const dots = [
    ...Array<string>(treatmentLogCount).fill(colors.glisaneRegularPurple),
    ...Array<string>(accentTreatmentLogCount).fill(colors.glisaneAccentPink),
  ].slice(0, maxDots)

  // The label drops its second part on an unused day, so no stray comma is read out. The month's
  // Text is there in each cell, though only a date ending in "-01" fills it, which keeps
  // neighbouring cells level. Number() turns the "05" at the end of a date into 5.
  return (
    <Pressable
      role="button"
      disabled={!active}
      aria-hidden={!active}
      accessibilityLabel={[
        formatVisibleDate(date, DateLength.long),
        isUsed && fillIn(countText, String(uses)),
      ]
        .filter(Boolean)
        .join(', ')}
      onPress={onPress}
      style={({ pressed }) => pressed && styles.pressed}
      {...accessibility(`usage-day-${date}`)}
    >
      <Text style={styles.month}>
        {date.endsWith('-01') && formatDate(date, DateFormats.MONTH_FORMAT)}
      </Text>
      <View style={[styles.ring, date === localDay() && { borderColor: usageHighlight }]}>
        <View style={[styles.disc, isUsed && { backgroundColor: usageHighlight }]}>
          <Text
            style={[
              styles.number,
              active && styles.bold,
              isUsed ? onHighlight : { color: unusedColor },
            ]}
          >
            {Number(date.slice(-2))}
          </Text>
        </View>
      </View>
      {isFacial && (
        <View style={styles.dots}>
          {active &&
            dots.map((backgroundColor, index) => (
              // biome-ignore lint/suspicious/noArrayIndexKey: a dot is its place
              <View key={index} style={[styles.dot, { backgroundColor }]} />
            ))}
        </View>
      )}
    </Pressable>
  )
}

/**
 * The ring has its border at all times, transparent except for today, so marking today moves
 * nothing. The fixed heights of the month and the dots do the same for cells where those are
 * empty.
 */
const styles = StyleSheet.create({
  pressed: { opacity: 0.6 },
  month: {
    ...textStyles.bodyXSmallBold,
    height: 16,
    lineHeight: 16,
    textAlign: 'center',
    textTransform: 'uppercase',
    color: colors.primaryBlack,
  },
  ring: {
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    width: 38,
    height: 38,
    borderWidth: 1,
    borderRadius: 19,
    borderColor: 'transparent',
  },
  disc: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 32,
    height: 32,
    borderRadius: 16,
  },
  number: textStyles.bodyMedium,
  bold: { fontFamily: fontFamily.bold },
  dots: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 3,
    height: 12,
  },
  dot: { width: 5, height: 5, borderRadius: 2.5 },
})
