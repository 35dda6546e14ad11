/*
 * Shows the chosen day between two arrows that lead to the days next to it. It keeps no state: an
 * arrow passes its target day to `onDay`, and the parent has to hand the new `day` back. An arrow
 * whose target lies outside `minDate` and `maxDate` is replaced by an empty space of the same
 * size.
 */
import { Heading } from '@qv/mobile-ui/base/Heading'
import { LiveText } from '@qv/mobile-ui/base/LiveText'
import { ChevronRightIcon } from '@qv/mobile-ui/icons/arrowIcons'
import { Layout } from '@qv/mobile-ui/page/layout'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { accessibility } from '@qv/services/accessibility'
import { daysFrom } from '@qv/services/localDay'
import { formatVisibleDate } from '@qv/services/localization/formatDate'
import { Pressable, StyleSheet, View } from 'react-native'

type Props = {
  title?: string
  /** Days as in "2024-05-01", of which the first and the last can be chosen too */
  day: string
  minDate: string
  maxDate: string
  onDay: (day: string) => void
}

/** A day, with the ways to the one before and the one after it. */
export function DaySelector({ title, day, minDate, maxDate, onDay }: Props) {
  // Days in the form yyyy-MM-dd sort as text just as they do in time, so plain comparison is
  // enough as long as all of them keep that form. For 2026-03-01 with that same day as `maxDate`,
  // the day after is 2026-03-02, which is greater, so there is no arrow forward.
  const before = daysFrom(day, -1)
  const after = daysFrom(day, 1)
  return (
    <View style={styles.selector}>
      <Heading style={styles.title}>{title}</Heading>
      <View style={styles.row}>
        <DayButton
          label="day-overview-previous-btn"
          day={before}
          isShown={before >= minDate}
          isBack
          onDay={onDay}
        />
        <LiveText style={styles.day} {...accessibility('day-overview-date')}>
          {formatVisibleDate(day)}
        </LiveText>
        <DayButton
          label="day-overview-next-btn"
          day={after}
          isShown={after <= maxDate}
          onDay={onDay}
        />
      </View>
    </View>
  )
}

type ButtonProps = {
  label: string
  /**
   * The day the button leads to, not the one shown.
   */
  day: string
  isShown: boolean
  isBack?: boolean
  onDay: (day: string) => void
}

function DayButton({ label, day, isShown, isBack = false, onDay }: ButtonProps) {
  // Keeps the width of the missing button, so the date does not move sideways at either end of the
  // range. It carries no label, so neither tests nor screen readers find a button here.
  if (!isShown) return <View style={styles.button} />
  // The button shows an icon alone, so its spoken name is the date it leads to. The same
  // right-pointing icon serves both ways and is turned by 180 degrees for the way back.
  return (
    <Pressable
      role="button"
      accessibilityLabel={formatVisibleDate(day)}
      onPress={() => onDay(day)}
      style={({ pressed }) => [styles.button, pressed && styles.pressed]}
      {...accessibility(label)}
    >
      <ChevronRightIcon size={24} color={colors.primaryBlack} style={isBack && styles.turned} />
    </Pressable>
  )
}

const styles = StyleSheet.create({
  selector: { alignItems: 'center', paddingVertical: 16 },
  title: { ...textStyles.bodyMediumBold, textAlign: 'center', color: colors.primaryBlack },
  row: { flexDirection: 'row', alignItems: 'center' },
  // As wide as the longest date, so that the arrows stay in their places
  day: {
    ...textStyles.bodyLarge,
    minWidth: 130,
    textAlign: 'center',
    color: colors.primaryBlack,
  },
  button: {
    width: Layout.DEFAULT_BUTTON_HEIGHT,
    height: Layout.DEFAULT_BUTTON_HEIGHT,
    alignItems: 'center',
    justifyContent: 'center',
  },
  pressed: { opacity: 0.6 },
  turned: { transform: [{ rotate: '180deg' }] },
})
