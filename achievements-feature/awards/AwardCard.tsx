/*
 * Draws one award as a row: badge, titles, how often it was earned and its present state, followed
 * by an optional move handle and an optional checkbox. The card keeps no state of its own;
 * selection comes in as a prop and presses go out through callbacks. Lists of awards use it with
 * onPress, while a caller that wants only the controls to respond leaves that out.
 */
import type { DeviceColors } from '@qv/device-records/palette/deviceColors'
import { ContentText } from '@qv/mobile-ui/base/ContentText'
import { CheckCircleFilledIcon } from '@qv/mobile-ui/icons/markIcons'
import { vectorIcon } from '@qv/mobile-ui/icons/vectorIcon'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { accessibility } from '@qv/services/accessibility'
import type { ReactElement } from 'react'
import { Pressable, StyleSheet, Text, View } from 'react-native'
import type { Award } from '../records/Award'
import { AwardBadge } from './AwardBadge'
import { AwardState } from './AwardState'

type Props = {
  deviceColors: DeviceColors
  award: Award
  /** Without it, only the controls of the card can be pressed. */
  onPress?: () => void
  /** Moves the card, as `MovableAwardCard` has it */
  moveHandle?: ReactElement
  /**
   * Takes effect only together with onTogglePress; with one of the two missing, no checkbox is
   * drawn.
   */
  showSelection?: boolean
  /**
   * The owner must change this after onTogglePress, since the card doesn't flip it itself.
   */
  isSelected?: boolean
  onTogglePress?: () => void
}

/** One award among others, with how far the person has come. */
export function AwardCard({
  deviceColors,
  award,
  onPress,
  moveHandle,
  showSelection = false,
  isSelected = false,
  onTogglePress,
}: Props) {
  // Base of the labels for the card and its checkbox: id a-1 gives award-a-1 and award-a-1-select.
  // Tests find cards by the award- prefix, so a change here reaches them too.
  const label = `award-${award.id}`
  const facts = <AwardFacts award={award} deviceColors={deviceColors} />
  // The move handle and the checkbox stand beside the pressable facts, not inside them. A press on
  // either therefore doesn't open the award, and the checkbox stays a control of its own for
  // screen readers.
  return (
    <View style={styles.card}>
      {onPress ? (
        <Pressable
          role="button"
          onPress={() => onPress()}
          style={({ pressed }) => [styles.facts, pressed && styles.pressed]}
          {...accessibility(label)}
        >
          {facts}
        </Pressable>
      ) : (
        <View style={styles.facts} {...accessibility(label)}>
          {facts}
        </View>
      )}
      {moveHandle}
      {showSelection && onTogglePress && (
        <Pressable
          role="checkbox"
          accessibilityLabel={award.title}
          aria-checked={isSelected}
          onPress={() => onTogglePress()}
          style={({ pressed }) => [styles.control, pressed && styles.pressed]}
          {...accessibility(`${label}-select`)}
        >
          {isSelected ? (
            <CheckCircleFilledIcon size={24} color={colors.primaryBlack} />
          ) : (
            <EmptyCircleIcon size={24} color={colors.primaryBlack} />
          )}
        </Pressable>
      )}
    </View>
  )
}

/**
 * Two half-turn arcs of radius 9, from (3, 12) to (21, 12) and back, make a ring centred on (12,
 * 12). The constant may stand below AwardCard because it is read only when a card is drawn, after
 * the module has run.
 */
const EmptyCircleIcon = vectorIcon({ line: 'M3 12a9 9 0 1 1 18 0A9 9 0 1 1 3 12Z' })

/**
 * The count needs both multiple and a number above 0. Comparing with 0 matters: a bare
 * awardedCount of 0 would itself be drawn, and React Native refuses text outside a Text. An award
 * earned 2 times and now at 3 of 10 shows its title, 2 and 3/10.
 */
const AwardFacts = ({ award, deviceColors }: Pick<Props, 'award' | 'deviceColors'>) => (
  <>
    <AwardBadge award={award} width={60} height={67} />
    <View style={styles.texts}>
      <View style={styles.titleRow}>
        <View style={styles.titles}>
          <ContentText style={styles.title}>{award.title}</ContentText>
          <ContentText style={styles.secondaryTitle}>{award.secondaryTitle}</ContentText>
          <ContentText style={styles.subtitle}>{award.subtitle}</ContentText>
        </View>
        {award.multiple && award.awardedCount > 0 && (
          <View style={[styles.count, { backgroundColor: deviceColors.primaryA }]}>
            <Text style={styles.countText}>{award.awardedCount}</Text>
          </View>
        )}
      </View>
      <AwardState award={award} color={deviceColors.progress} />
    </View>
  </>
)

/**
 * The facts take all width that the controls leave. The titles may shrink, so a long title wraps
 * instead of pushing the count out of the row. The control is 44 wide and high around an icon of
 * 24, which gives a finger more room than the drawing.
 */
const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    backgroundColor: colors.primaryWhite,
  },
  facts: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 16 },
  pressed: { opacity: 0.6 },
  texts: { flex: 1, gap: 6 },
  titleRow: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  titles: { flexShrink: 1, gap: 2 },
  title: { ...textStyles.bodyMediumBold, color: colors.primaryBlack },
  secondaryTitle: { ...textStyles.bodySmall, color: colors.primaryBlack },
  subtitle: { ...textStyles.bodyXSmallBold, color: colors.primaryBlack },
  count: {
    minWidth: 28,
    height: 18,
    paddingHorizontal: 8,
    borderRadius: 9,
    alignItems: 'center',
    justifyContent: 'center',
  },
  countText: { ...textStyles.bodySmallBold, color: colors.white },
  control: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
})
