/*
 * Lists the steps of a run: the current one, the next one and, once expanded, those after them.
 * The steps come from useRunSteps, while whether the list is expanded is local state. On each
 * render stepListHeight works out a fixed height from the number of rows and the window, and the
 * ScrollView scrolls what does not fit.
 */
import { formatNumericDuration } from '@qv/device-records/formats/duration'
import { FittingText } from '@qv/mobile-ui/button/FittingText'
import { ChevronDownIcon } from '@qv/mobile-ui/icons/arrowIcons'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { accessibility } from '@qv/services/accessibility'
import { useSharedText } from '@qv/services/cms/useSharedText'
import { useState } from 'react'
import { Pressable, ScrollView, StyleSheet, Text, useWindowDimensions, View } from 'react-native'
import { type RunStepEntry, useRoutineRunPage, useRunSteps } from '../RoutineRunContext'

/**
 * Used both for the styles and for the height of the list, so that the sum matches what is drawn.
 */
const heights = { row: 80, upcoming: 60 }

/** So many whole rows that the list takes less than half of the window. */
function stepListHeight(rows: number, upcoming: number, windowHeight: number) {
  const wanted = rows * heights.row + upcoming * heights.upcoming
  // How many upcoming rows have to go to stay within 45 percent of the window. With 2 rows, 4
  // upcoming and a window of 800, 400 is wanted and 360 allowed: 40 / 60 rounds up to 1, which
  // leaves 340.
  const excess = Math.ceil((wanted - 0.45 * windowHeight) / heights.upcoming)
  // A list that fits gives a negative excess, which must not add height, hence the 0 as lower
  // bound.
  return { height: wanted - Math.max(excess, 0) * heights.upcoming, isCut: excess > 0 }
}

/** The step that runs, the next one, and the others on a press. */
export function StepList() {
  const { run, look, texts } = useRoutineRunPage()
  const { currentStep, nextStep, upcomingSteps } = useRunSteps()
  const allSteps = useSharedText('allSteps', 'All steps')
  const [isExpanded, setExpanded] = useState(false)
  const { height: windowHeight } = useWindowDimensions()
  // A missing current or next step counts as 0 rows, and the upcoming ones count only while they
  // are drawn.
  const { height, isCut } = stepListHeight(
    Number(Boolean(currentStep)) + Number(Boolean(nextStep)),
    isExpanded ? upcomingSteps.length : 0,
    windowHeight,
  )
  // stepNumber starts at 0, so the first of five steps reads 1/5. The list bounces only if it was
  // cut, as there is nothing to scroll otherwise. The toggle stands outside the ScrollView to stay
  // put, and is left out when no further steps exist. Its arrow points up while the list is
  // closed.
  return (
    <View style={styles.list}>
      <ScrollView bounces={isCut} style={{ height }}>
        {currentStep && (
          <View style={styles.row}>
            <Text style={styles.number}>
              <Text style={{ color: look.primaryA }}>{currentStep.stepNumber + 1}</Text>/
              {run.steps.length}
            </Text>
            <Text style={[styles.name, textStyles.bodyLargeBold]}>{currentStep.area.name}</Text>
          </View>
        )}
        {nextStep && (
          <View style={styles.row}>
            <FittingText fits style={[styles.number, styles.next, { color: look.primaryA }]}>
              {texts.nextLabel}
            </FittingText>
            <StepTexts step={nextStep} />
          </View>
        )}
        {isExpanded &&
          upcomingSteps.map(step => (
            <View key={step.stepNumber} style={[styles.row, styles.upcoming]}>
              <View style={styles.number} />
              <StepTexts step={step} />
            </View>
          ))}
      </ScrollView>
      {upcomingSteps.length > 0 && (
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={allSteps}
          aria-expanded={isExpanded}
          onPress={() => setExpanded(!isExpanded)}
          style={styles.toggle}
          {...accessibility('routine-run-steps-btn')}
        >
          <View style={!isExpanded && styles.up}>
            <ChevronDownIcon size={24} color={colors.primaryBlack} />
          </View>
        </Pressable>
      )}
    </View>
  )
}

const StepTexts = ({ step: { area, routineStep } }: { step: RunStepEntry }) => (
  <>
    <Text style={styles.name}>{area.name}</Text>
    <Text style={styles.time}>{formatNumericDuration(routineStep.duration)}</Text>
  </>
)

/**
 * The right padding of 64 keeps the times clear of the toggle, which takes 12 + 44 = 56. The label
 * of the next step is 44 wide with a margin of 6, so its name lines up with the others behind
 * their column of 50.
 */
const styles = StyleSheet.create({
  list: { flexShrink: 1, backgroundColor: colors.primaryWhite },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    height: heights.row,
    paddingLeft: 20,
    paddingRight: 64,
  },
  upcoming: { height: heights.upcoming },
  number: { ...textStyles.bodyMedium, width: 50, color: colors.primaryBlack },
  next: { width: 44, marginRight: 6 },
  name: { ...textStyles.bodyLarge, flex: 1, color: colors.primaryBlack },
  time: { ...textStyles.bodyMedium, color: colors.primaryBlack },
  toggle: {
    position: 'absolute',
    top: -12,
    right: 12,
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 22,
    backgroundColor: colors.primaryWhite,
    boxShadow: '0 1px 6px rgba(0, 0, 0, 0.25)',
  },
  up: { transform: [{ rotate: '180deg' }] },
})
