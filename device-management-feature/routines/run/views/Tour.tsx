import { accessibility } from '@pelto/services/accessibility'
import { ContentText } from '@qv/mobile-ui/base/ContentText'
import { Heading } from '@qv/mobile-ui/base/Heading'
import { addAlpha } from '@qv/mobile-ui/overlay/addAlpha'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { useState } from 'react'
import { Pressable, StyleSheet, Text, useWindowDimensions, View } from 'react-native'
import { fillIn } from '../../../formats/fillIn'
import { QuestionIcon } from '../../../look/runIcons'
import { useRoutineRunPage } from '../RoutineRunContext'

type Props = {
  /** Which part of the page is explained */
  place: number
  /** Nothing ends the tour. */
  onPlace: (place: number | undefined) => void
  /** Where the buttons at the top begin */
  top: number
  hasNext: boolean
}

type Spot = { x: number; y: number; radius: number; isAbove: boolean }

/** What a tip points at, on a page of this size */
function spotOf({ place, top, hasNext }: Props, width: number, height: number): Spot | undefined {
  const controls = height - 3 - 75
  return [
    { x: width / 2, y: controls, radius: 84, isAbove: true },
    { x: width - 10 - 27, y: top + 27, radius: 32, isAbove: false },
    { x: 45, y: controls, radius: 30, isAbove: true },
    { x: width - 45, y: controls, radius: 30, isAbove: true },
    { x: width / 2, y: height - 153 - (hasNext ? 160 : 80), radius: 8, isAbove: true },
  ][place]
}

/** Explains the page of a running step, part by part. Touches beside a tip do nothing. */
export function Tour(props: Props) {
  const { place, onPlace } = props
  const { texts } = useRoutineRunPage()
  const { width } = useWindowDimensions()
  const [height, setHeight] = useState(0)
  const spot = spotOf(props, width, height)
  const tip = texts.tooltips[place]
  const isLast = place >= texts.tooltips.length - 1
  const { x = width / 2, y = 0, radius = 0, isAbove = false } = spot ?? {}
  const edge = isAbove ? { bottom: height - y + radius } : { top: y + radius }
  return (
    <View
      style={StyleSheet.absoluteFill}
      onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
      {...accessibility('routine-run-tour')}
    >
      {/* All around the spot is dim. */}
      <View
        style={[
          styles.spot,
          { left: x - radius, top: y - radius, width: 2 * radius, height: 2 * radius },
        ]}
      />
      {height > 0 && (
        <View style={[styles.card, edge, { width: width - 32 }]}>
          <View style={[styles.arrow, { left: x - 16 - 7 }, isAbove ? styles.down : styles.up]} />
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

const styles = StyleSheet.create({
  spot: {
    position: 'absolute',
    borderRadius: 100,
    boxShadow: `0 0 0 2000px ${addAlpha(colors.primaryBlack, 0.5)}`,
  },
  card: {
    position: 'absolute',
    left: 16,
    gap: 4,
    marginVertical: 12,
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
