/*
 * Draws the row at the foot of a slide: back, dots, next and skip. It keeps no state of its own;
 * the arrows ask the deck to turn, and skipping is left to the screen. Each slide gets its own
 * row, so the arrows count from the slide they stand on, while the dots follow the slide the deck
 * is showing.
 */
import type { DeviceColors } from '@qv/device-records/palette/deviceColors'
import { ChevronRightIcon } from '@qv/mobile-ui/icons/arrowIcons'
import { addAlpha } from '@qv/mobile-ui/overlay/addAlpha'
import { PageDots } from '@qv/mobile-ui/pager/PageDots'
import { SafeArea } from '@qv/mobile-ui/safeArea/SafeArea'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { accessibility } from '@qv/services/accessibility'
import { useSharedText } from '@qv/services/cms/useSharedText'
import { Pressable, StyleSheet, Text, View } from 'react-native'
import type { Deck } from '../SlideDeck'

/**
 * `slide` counts from 0 and `count` leaves out the closing slide. With a count of 3, Next on slide
 * 2 turns to 3, which has no dot and no controls.
 */
type Props = {
  /** On which slide they stand */
  slide: number
  /** How many slides have them */
  count: number
  deck: Deck
  skipText: string
  deviceColors: DeviceColors
  onSkip: () => void
}

/** The ways back and on between the slides, and the way out. */
export function OnboardingControls({ slide, count, deck, skipText, deviceColors, onSkip }: Props) {
  // The arrows have no visible words, so these texts are their names for screen readers; the
  // second argument is the English wording to fall back on.
  const back = useSharedText('goBack', 'Go back')
  const next = useSharedText('next', 'Next')
  return (
    <SafeArea edges={['bottom']}>
      <View style={styles.row}>
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={back}
          disabled={slide === 0}
          hitSlop={5}
          onPress={() => deck.turnTo(slide - 1)}
          style={[styles.circle, slide === 0 && styles.faint]}
          {...accessibility(`corvessa-onboarding-back-${slide}`)}
        >
          <ChevronRightIcon size={20} color={colors.primaryBlack} style={styles.turned} />
        </Pressable>
        <PageDots
          count={count}
          current={deck.current}
          looks={{
            current: { backgroundColor: colors.white },
            other: { backgroundColor: deviceColors.primaryA },
          }}
        />
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={next}
          hitSlop={5}
          onPress={() => deck.turnTo(slide + 1)}
          style={styles.circle}
          {...accessibility(`corvessa-onboarding-next-${slide}`)}
        >
          <ChevronRightIcon size={20} color={colors.primaryBlack} />
        </Pressable>
        <Pressable
          accessibilityRole="button"
          onPress={onSkip}
          style={styles.skip}
          {...accessibility(`corvessa-onboarding-skip-${slide}`)}
        >
          <Text style={styles.skipText}>{skipText}</Text>
        </Pressable>
      </View>
    </SafeArea>
  )
}

/**
 * A radius of 17 is half of 34 and makes the buttons round; with a `hitSlop` of 5 on each side
 * they take touches over 44 points, as high as the skip button. `faint` comes after `circle` in
 * the style list, so its weaker white wins on the first slide, where Back is disabled. `turned`
 * makes the back arrow out of the one that points right.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 16, padding: 16 },
  circle: {
    width: 34,
    height: 34,
    borderRadius: 17,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: addAlpha(colors.white, 0.5),
  },
  faint: { backgroundColor: addAlpha(colors.white, 0.2) },
  turned: { transform: [{ rotate: '180deg' }] },
  skip: { flex: 1, minHeight: 44, alignItems: 'flex-end', justifyContent: 'center' },
  skipText: {
    ...textStyles.bodyLarge,
    textDecorationLine: 'underline',
    color: colors.primaryBlack,
  },
})
