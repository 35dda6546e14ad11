/*
 * Lays a dimmed layer over the page of a running step, leaves one part of it bright and explains
 * that part on a card. The place comes in from outside, and onPlace reports the next one, or
 * undefined at the end. spotOf turns the place into an area, from which the card, its arrow and
 * the bright spot get their positions. Since the parts are not measured one by one, its numbers
 * have to agree with the styles of StepView, RunControls and RoundButton.
 */
import { ContentText } from '@qv/mobile-ui/base/ContentText'
import { fillIn } from '@qv/mobile-ui/base/fillIn'
import { Heading } from '@qv/mobile-ui/base/Heading'
import { QuestionIcon } from '@qv/mobile-ui/icons/runIcons'
import { addAlpha } from '@qv/mobile-ui/overlay/addAlpha'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { useHeldFocus } from '@qv/platform/heldFocus'
import { accessibility } from '@qv/services/accessibility'
import { type ComponentRef, useRef, useState } from 'react'
import { Pressable, StyleSheet, Text, useWindowDimensions, View } from 'react-native'
import { useRoutineRunPage } from '../RoutineRunContext'

type Props = {
  /** Which part of the page is explained */
  place: number
  /** Nothing ends the tour. */
  onPlace: (place: number | undefined) => void
  /** Where the buttons at the top begin */
  top: number
  /**
   * Measured by StepView; the last spot needs it to frame the list.
   */
  listHeight: number
}

/** What a tip points at; all around it is dim. */
type Spot = { left: number; top: number; width: number; height: number; isAbove: boolean }

/** Between a tip and what it points at */
const margin = 12

/**
 * Takes the centre: radius 30 around (45, 622) gives left 15, top 592 and a side of 60.
 */
const round = (x: number, y: number, radius: number, isAbove = true): Spot => ({
  left: x - radius,
  top: y - radius,
  width: 2 * radius,
  height: 2 * radius,
  isAbove,
})

/** On a page of this size */
function spotOf({ place, top, listHeight }: Props, width: number, height: number): Spot {
  // The middle of the controls' band, counted from below: 3 for the progress bar and half of the
  // band's 150. A page 700 high gives 622.
  const controls = height - 3 - 75
  // In the order of the tips: the disc, the insights button, sound, skip and the list of steps.
  // The 45 is the band's padding of 20 and half a button of 50.
  const spots = [
    round(width / 2, controls, 84),
    round(width - 10 - 27, top + 27, 32, false),
    round(45, controls, 30),
    round(width - 45, controls, 30),
    { left: 0, top: height - 153 - listHeight, width, height: listHeight, isAbove: true },
  ]
  // A tip beyond the fifth has no part to point at. It gets a spot without size at the top, so the
  // page is dim all over and the card hangs from the upper edge.
  return spots[place] ?? round(width / 2, 0, 0, false)
}

/** Explains the page of a running step, part by part. Touches beside a tip do nothing. */
export function Tour(props: Props) {
  const { place, onPlace } = props
  const { texts } = useRoutineRunPage()
  const { width } = useWindowDimensions()
  // The card waits until this is known, as its place is counted from the bottom edge.
  const [height, setHeight] = useState(0)
  const [cardHeight, setCardHeight] = useState(0)
  const box = useRef<ComponentRef<typeof View>>(null)
  useHeldFocus(box, true)
  const spot = spotOf(props, width, height)
  const tip = texts.tooltips[place]
  // Also true for an empty list of tips, so that the button then ends the tour.
  const isLast = place >= texts.tooltips.length - 1
  const { isAbove, ...area } = spot
  // On a small phone a long list leaves too little room above it.
  const highest = height - cardHeight - 2 * margin
  // The lower of two positions. With a height of 700 and a card of 160, `highest` is 516. A list
  // of 160 starts at 387 and gives 313, just above it; one of 400 would give 553, so 516 holds and
  // the card covers part of the list instead of leaving the page.
  const edge = isAbove
    ? { bottom: Math.min(height - area.top, highest) }
    : { top: area.top + area.height }
  const middle = area.left + area.width / 2
  // The spot is itself clear, and its wide shadow dims the rest. It is rounded unless it spans the
  // page, as the list does. The arrow's position is relative to the card, so the card's left edge
  // of 16 and half the arrow's 14 are taken off.
  return (
    <View
      ref={box}
      role="dialog"
      aria-modal
      accessibilityViewIsModal
      aria-label={tip?.title}
      style={styles.all}
      onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
      {...accessibility('routine-run-tour')}
    >
      <View style={[styles.spot, area, area.width < width && styles.round]} />
      {height > 0 && (
        <View
          style={[styles.card, edge, { width: width - 32 }]}
          onLayout={({ nativeEvent }) => setCardHeight(nativeEvent.layout.height)}
        >
          <View
            style={[styles.arrow, { left: middle - 16 - 7 }, isAbove ? styles.down : styles.up]}
          />
          <Heading style={styles.title}>{tip?.title}</Heading>
          <ContentText style={styles.text}>{tip?.message}</ContentText>
          <View style={styles.foot}>
            <QuestionIcon size={20} color={colors.neutral70} />
            <Text style={styles.progress}>
              {fillIn(texts.tooltipProgressText, String(place + 1), String(texts.tooltips.length))}
            </Text>
            <Pressable
              accessibilityRole="button"
              hitSlop={8}
              onPress={() => onPlace(isLast ? undefined : place + 1)}
              style={styles.button}
              {...accessibility('routine-run-tour-next-btn')}
            >
              <Text style={styles.buttonText}>
                {isLast ? texts.tooltipDoneButtonText : texts.tooltipNextButtonText}
              </Text>
            </Pressable>
          </View>
        </View>
      )}
    </View>
  )
}

/**
 * The vertical margin of the card makes the gap to the spot, so the positions above leave it out,
 * while `highest` counts it twice. The arrow is a turned square that half sticks out of the card.
 */
const styles = StyleSheet.create({
  // The header stays as it is: its button works.
  all: { ...StyleSheet.absoluteFill, overflow: 'hidden' },
  spot: {
    position: 'absolute',
    boxShadow: `0 0 0 2000px ${addAlpha(colors.primaryBlack, 0.5)}`,
  },
  round: { borderRadius: 100 },
  card: {
    position: 'absolute',
    left: 16,
    gap: 4,
    marginVertical: margin,
    padding: 16,
    borderRadius: 8,
    backgroundColor: colors.primaryWhite,
  },
  arrow: {
    position: 'absolute',
    width: 14,
    height: 14,
    backgroundColor: colors.primaryWhite,
    transform: [{ rotate: '45deg' }],
  },
  up: { top: -6 },
  down: { bottom: -6 },
  title: { ...textStyles.bodyMediumBold, color: colors.primaryBlack },
  text: { ...textStyles.bodySmall, color: colors.primaryBlack },
  foot: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    marginTop: 8,
    paddingTop: 12,
    borderTopWidth: 1,
    borderColor: colors.neutral40,
  },
  progress: { ...textStyles.bodySmall, flex: 1, color: colors.neutral70 },
  button: {
    height: 28,
    justifyContent: 'center',
    paddingHorizontal: 16,
    borderRadius: 4,
    backgroundColor: colors.primaryBlack,
  },
  buttonText: { ...textStyles.bodySmallBold, color: colors.primaryWhite },
})
