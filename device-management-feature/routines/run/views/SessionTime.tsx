import { formatNumericDuration } from '@qv/device-records/formats/duration'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { accessibility } from '@qv/services/accessibility'
import { useRef } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { useLiveSession } from '../../../devices/state/useLiveSession'
import { useRoutineRunPage, useRunSteps } from '../RoutineRunContext'

/** What the device has told last: with a lost link the engine forgets it, while the session goes on. */
function useLastTold(seconds: number | undefined) {
  const last = useRef(seconds)
  if (seconds !== undefined) last.current = seconds
  return last.current ?? 0
}

/** Seconds of the step that runs. Led by hand, the device says how long it takes. */
function useStepTime() {
  const { device, isManual } = useRoutineRunPage()
  const { currentStep } = useRunSteps()
  const elapsed = useLastTold(useLiveSession(device, 'sessionTimeElapsed'))
  const ofDevice = useLastTold(useLiveSession(device, 'sessionDuration'))
  return { elapsed, total: isManual ? ofDevice : (currentStep?.routineStep.duration ?? 0) }
}

/** `total` is missing while the device has not told how long it works. */
type Props = { elapsed: number; total?: number; color: string }

export const TimeOfTotal = ({ elapsed, total, color }: Props) => (
  <Text role="timer" style={[styles.time, { color }]} {...accessibility('routine-run-time')}>
    <Text style={textStyles.bodyLargeBold}>{formatNumericDuration(elapsed)}</Text>
    {total !== undefined && ` / ${formatNumericDuration(total)}`}
  </Text>
)

export const SessionTime = ({ color }: { color: string }) => (
  <TimeOfTotal {...useStepTime()} color={color} />
)

export const SessionProgress = ({ color }: { color: string }) => (
  <TimeBar {...useStepTime()} color={color} />
)

export function TimeBar({ elapsed, total = 0, color }: Props) {
  const share = total > 0 ? Math.min(elapsed, total) / total : 0
  return (
    <View style={styles.track}>
      <View style={[styles.fill, { width: `${share * 100}%`, backgroundColor: color }]} />
    </View>
  )
}

const styles = StyleSheet.create({
  time: textStyles.bodyLarge,
  track: { height: 3, backgroundColor: colors.primaryWhite },
  fill: { height: '100%' },
})
