/*
 * Writes the words that go with a comparison: the days between the two selfies, and a titled date
 * for each side. Both components take the same page and pair, so the parent can spread one object
 * into them, on the picture as well as below it. Without a pair they still render their text
 * elements, only empty of days and dates.
 */
import { fillIn } from '@qv/mobile-ui/base/fillIn'
import { FittingText } from '@qv/mobile-ui/button/FittingText'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { accessibility } from '@qv/services/accessibility'
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native'
import { Color } from '../selfies/Color'
import { selfieFormattedDateStringComponents } from '../selfies/selfieDates'
import type { ComparisonPage } from './comparisonPage'
import { daysApart, type SelfiePair } from './selfiePair'

type Props = { page: ComparisonPage; pair: SelfiePair | undefined }

/** How much time lies between two selfies */
export function DaysApart({ page, pair }: Props) {
  const { selfies_days_apart_text, selfies_same_day_text } = page
  // This text decides for the whole line: without it nothing is shown, not even the wording for
  // the same day.
  if (!selfies_days_apart_text) return null
  const days = daysApart(pair)
  // A difference of 0 takes its own wording, while 12 is filled into the other text as "12".
  // Without a pair the result is dropped below.
  const text = days === 0 ? selfies_same_day_text : fillIn(selfies_days_apart_text, String(days))
  return (
    <Text style={styles.days} {...accessibility('s-t-photo-compare-days-apart')}>
      {pair && text}
    </Text>
  )
}

type DatesProps = Props & {
  /** How the test identifiers begin */
  label: 's-t-photo-compare' | 's-t-photo-compare-overlay'
  /**
   * Applied after the row's own style, so the caller sets the width. Each side takes 45% of it: of
   * 170, that is 76.5 each with 17 between them.
   */
  style?: StyleProp<ViewStyle>
}

/** When each was taken */
export const SelfieDates = ({ page, pair, label, style }: DatesProps) => (
  <View style={[styles.dates, style]}>
    {(['before', 'after'] as const).map(side => (
      <View key={side} style={styles.side}>
        <FittingText
          fits
          style={[styles.title, sides[side]]}
          {...accessibility(`${label}-${side}-title`)}
        >
          {page[`${side}_text_header`]}
        </FittingText>
        {[0, 1].map(part => (
          <FittingText
            key={part}
            fits
            style={[styles.date, sides[side]]}
            {...accessibility(`${label}-${side}-date-${part}`)}
          >
            {pair && selfieFormattedDateStringComponents(pair[side].dateTimeFormatted, part)}
          </FittingText>
        ))}
      </View>
    ))}
  </View>
)

/**
 * The keys match the sides of a pair, so one name picks the selfie, its header and its alignment.
 * `as const` keeps the alignments as literals, which the style types require.
 */
const sides = { before: { textAlign: 'left' }, after: { textAlign: 'right' } } as const

const styles = StyleSheet.create({
  days: {
    ...textStyles.bodySmall,
    textAlign: 'center',
    textTransform: 'uppercase',
    color: Color.PRIMARY_BLACK,
  },
  dates: { flexDirection: 'row', justifyContent: 'space-between' },
  side: { width: '45%' },
  title: { ...textStyles.labelSmall, textTransform: 'uppercase', color: Color.PRIMARY_BLACK },
  date: { ...textStyles.bodyMedium, color: colors.primaryN70 },
})
