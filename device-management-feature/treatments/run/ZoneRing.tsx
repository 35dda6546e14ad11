/*
 * Draws the countdown of a zone inside a progress ring, with one button on the ring's lower edge.
 * The remaining time comes in as a prop, while progress and the idle and paused states are read
 * from run.view. The button hands its press to run.pauseOrResume in every state; only its icon and
 * spoken name follow the state.
 */
import { formatNumericDuration } from '@qv/device-records/formats/duration'
import { PauseIcon, PlayIcon } from '@qv/mobile-ui/icons/treatmentIcons'
import { addAlpha } from '@qv/mobile-ui/overlay/addAlpha'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { accessibility } from '@qv/services/accessibility'
import { useSharedText } from '@qv/services/cms/useSharedText'
import { Pressable, StyleSheet, Text, View } from 'react-native'
import { useStore } from 'zustand'
import { CircularProgress } from '../../widgets/CircularProgress'
import type { TreatmentRun } from './treatmentRun'
import type { TreatmentRunTexts } from './treatmentRunPage'
import { TreatmentRunState } from './treatmentRunPorts'

/**
 * Shared by the ring and the disc, which is inset by this width on every side so that it fills the
 * inside of the ring.
 */
const stroke = 10
const buttonSize = 50

type Props = {
  run: TreatmentRun
  texts: TreatmentRunTexts
  size: number
  /** Seconds that are left of the zone */
  rest: number
}

/** The time that is left of a zone, with the button that starts, pauses and resumes. */
export function ZoneRing({ run, texts, size, rest }: Props) {
  // These two selectors give booleans, so they cause a new drawing only when one of them flips and
  // not with every change of the view.
  const isPaused = useStore(run.view, s => s.isPaused)
  const isIdle = useStore(run.view, s => s.runState === TreatmentRunState.Idle)
  // Looked up even when it is not needed, since a hook may not depend on a condition.
  const start = useSharedText('start', 'Start')
  // Used only when the run is not idle; before the start, the button is named by the text above.
  const pauseOrResume = isPaused ? texts.resume_treatment_button_text : 'Pause'
  // The play icon serves both for starting and for resuming.
  const Icon = isPaused || isIdle ? PlayIcon : PauseIcon
  // At a size of 140 the disc is 140 - 2 * 10 = 120 wide, and the button's left edge is at (140 -
  // 50) / 2 = 45, which centres it. The button comes last, so it lies over the ring and the disc.
  return (
    <View style={{ width: size, height: size }}>
      <Ring run={run} size={size} />
      <View
        style={[
          styles.disc,
          { width: size - 2 * stroke, height: size - 2 * stroke, borderRadius: size / 2 },
        ]}
      >
        <Text style={styles.time} role="timer" {...accessibility('treatment-run-time')}>
          {formatNumericDuration(rest)}
        </Text>
        <Text style={styles.label}>{texts.remaining_label}</Text>
      </View>
      <Pressable
        role="button"
        aria-label={isIdle ? start : pauseOrResume}
        onPress={run.pauseOrResume}
        style={({ pressed }) => [
          styles.button,
          { left: (size - buttonSize) / 2 },
          pressed && styles.pressed,
        ]}
        {...accessibility('treatment-run-pause-btn')}
      >
        <Icon size={28} color={colors.white} />
      </Pressable>
    </View>
  )
}

/** Moves several times a second, so it is drawn on its own. */
function Ring({ run, size }: Pick<Props, 'run' | 'size'>) {
  // Progress is selected here and not in ZoneRing, so that a step of it leaves the texts and the
  // button alone.
  const progress = useStore(run.view, s => s.progress)
  return (
    <CircularProgress
      size={size}
      strokeWidth={stroke}
      backgroundColor={addAlpha(colors.primaryN40, 0.35)}
      progressColor={colors.secondaryA80}
      blockingSize={47.5}
      rotation={90}
      progressPercent={progress}
    />
  )
}

/**
 * The button's bottom is -50 / 2 + 10 / 2 = -20, which puts its centre 5 above the lower edge, in
 * the middle of the stroke. It therefore hangs 20 below the ring, and whoever places the ring has
 * to leave that room.
 */
const styles = StyleSheet.create({
  disc: {
    position: 'absolute',
    top: stroke,
    left: stroke,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.white,
  },
  time: {
    ...textStyles.titleSmall,
    fontSize: 30,
    lineHeight: 36,
    textAlign: 'center',
    color: colors.glisanePrimaryB,
  },
  label: { ...textStyles.titleSmall, textAlign: 'center', color: colors.primaryN70 },
  button: {
    position: 'absolute',
    bottom: -buttonSize / 2 + stroke / 2,
    width: buttonSize,
    height: buttonSize,
    borderRadius: buttonSize / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.glisanePrimaryB,
  },
  pressed: { opacity: 0.7 },
})
