/*
 * Shows a step's live insights above a bar with the mute and skip buttons, the area's name and the
 * time, with the progress below. During a pause the insights stay mounted and a translucent paused
 * view is laid over the whole step, so they need not be set up again afterwards. The covered
 * insights and controls are hidden from screen readers meanwhile.
 */
import { CorvessaRoutineType } from '@qv/device-records/routines/CorvessaRoutineType'
import { addAlpha } from '@qv/mobile-ui/overlay/addAlpha'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { StyleSheet, Text, View } from 'react-native'
import { LiveInsights } from '../../insights/LiveInsights'
import { useRoutineRunPage, useRunSteps } from '../RoutineRunContext'
import { PausedView } from './PausedView'
import { MuteButton, SkipButton } from './RunButtons'
import { SessionProgress, SessionTime } from './SessionTime'

/** The live data of the step in place of its picture; a pause lies over them. */
export function InsightsStep({ isPaused }: { isPaused: boolean }) {
  const { device, routine, look } = useRoutineRunPage()
  // `currentStep` may be undefined. The area's name is then left blank, and a restoring routine
  // counts as dry, because the negated flag is true when there is no step to ask.
  const { currentStep } = useRunSteps()
  // A routine that restores works without serum, but for some areas.
  const isDry = routine.type === CorvessaRoutineType.restore && !currentStep?.area.forceProductMeter
  // The order of the children matters: the paused view comes last and fills the root, so it is
  // drawn over the insights, the controls and the progress alike.
  return (
    <View style={[styles.page, { backgroundColor: look.vanticInsightsBackground }]}>
      <View aria-hidden={isPaused} style={styles.page}>
        <LiveInsights device={device} isDry={isDry} />
      </View>
      <View
        aria-hidden={isPaused}
        style={[styles.controls, { backgroundColor: look.vanticControlsBackground }]}
      >
        <MuteButton color={look.vanticInsightsText} />
        <SkipButton color={look.vanticInsightsText} />
        <View style={styles.texts}>
          <Text numberOfLines={1} style={[styles.area, { color: look.vanticInsightsText }]}>
            {currentStep?.area.name}
          </Text>
          <SessionTime color={look.vanticInsightsText} />
        </View>
      </View>
      <SessionProgress color={colors.accentB50} />
      {isPaused && (
        <View style={StyleSheet.absoluteFill}>
          <PausedView color={addAlpha(colors.neutral30, 0.9)} />
        </View>
      )}
    </View>
  )
}

/**
 * `page` serves the root and the insights alike, so the insights take all the height that the
 * controls and the progress leave. In the bar, `texts` takes the width beside the buttons and
 * aligns its lines to the far edge.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  controls: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    paddingVertical: 12,
    paddingHorizontal: 20,
  },
  texts: { flex: 1, alignItems: 'flex-end' },
  area: textStyles.bodyMediumBold,
})
