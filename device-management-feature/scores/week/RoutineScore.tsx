/*
 * Shows the week's score after a routine or session, in a panel with the ring, a headline and,
 * where there is a score, today's use. Below it, a band holds the instruction and a link to the
 * week's page. `week.state` decides which parts appear, while the choice of headline looks at the
 * score itself. Texts and headlines come from the host, and the actions from `useScorePages`.
 */
import type { Routine } from '@qv/device-records/routines/Routine'
import { ContentText } from '@qv/mobile-ui/base/ContentText'
import { fillIn } from '@qv/mobile-ui/base/fillIn'
import { FittingText } from '@qv/mobile-ui/button/FittingText'
import { QuestionIcon } from '@qv/mobile-ui/icons/runIcons'
import { addAlpha } from '@qv/mobile-ui/overlay/addAlpha'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { accessibility } from '@qv/services/accessibility'
import { pictureSource } from '@qv/services/content/picture'
import { StyleSheet, Text, TouchableOpacity, View } from 'react-native'
import { useDemoModeStore } from '../../demoModeStore'
import { ScoreBackdrop } from '../ScoreBackdrop'
import { ScoreBand } from '../ScoreBand'
import { GoalButton } from './GoalButton'
import { TodayScore } from './TodayScore'
import { useScorePages } from './useScorePages'
import type { WeekScorePart } from './WeekScorePart'
import { WeekScoreRing } from './WeekScoreRing'
import { roundedScore } from './weekScore'
import { instructionOf } from './weekScoreTexts'

export type RoutineHeadlines = {
  /** Its picture lies behind the score. */
  routine?: Routine
  /**
   * Also used when there is no goal or no score, since it is the headline for whatever is not
   * complete.
   */
  inProgressHeadline?: string
  /** From 100 on */
  completeHeadline?: string
}

/**
 * A routine without an image gives `undefined`. The general background does not step in then,
 * because the panel chooses between the two by whether there is a routine, not by whether it has a
 * picture.
 */
const pictureOf = ({ imageUrl }: Routine) => (imageUrl ? { uri: imageUrl } : undefined)

/**
 * Compares the unrounded score, so 99.6 is not complete and 100 is. A missing score counts as 0.
 * Without a goal the result is false even for a score of 120.
 */
const isComplete = ({ state, score }: WeekScorePart['week']) =>
  state !== 'no_goal' && (score?.kexiScore ?? 0) >= 100

/** What a routine or session that has just ended did for the week. */
export function RoutineScore({
  device,
  deviceColors,
  forceNoKexiScore,
  week,
  texts,
  routine,
  ...headlines
}: WeekScorePart & RoutineHeadlines) {
  const { setGoal, showWeek } = useScorePages(device, forceNoKexiScore)
  // Demo mode swaps the instruction in the band for its own text; the rest of what is drawn here
  // does not depend on it.
  const isDemo = useDemoModeStore(s => s.enabled)
  const { primaryA } = deviceColors
  const { state } = week
  // Decides on three parts at once: the progress text, today's score and the band. Where it is
  // false, the state can only be `no_goal` or `no_kexi_score`, and those are the two for which a
  // `routine_…_text` is looked up. A new state without a score has to be added here and needs such
  // a text.
  const hasScore = state !== 'no_goal' && state !== 'no_kexi_score'
  // `no_goal` puts the goal button beside the ring and drops the band, so the link to the week is
  // missing there as well as for `no_kexi_score`. The tint goes with the routine, even one that
  // has no picture. The white track at half opacity and the white texts are meant to stand on
  // `primaryA` or a picture.
  return (
    <View {...accessibility('corvessa-kexi-score-routine')}>
      <ScoreBackdrop
        color={primaryA}
        picture={routine ? pictureOf(routine) : pictureSource(texts.background_imageConnection)}
        isTinted={routine !== undefined}
        style={styles.panel}
      >
        <View style={styles.row}>
          <WeekScoreRing
            deviceColors={deviceColors}
            track={addAlpha(colors.white, 0.5)}
            week={week}
            texts={texts}
          />
          <View style={styles.beside}>
            <FittingText fits role="heading" aria-level={2} style={styles.headline}>
              {isComplete(week) ? headlines.completeHeadline : headlines.inProgressHeadline}
            </FittingText>
            <ContentText style={styles.text}>
              {hasScore
                ? fillIn(texts.routine_weekly_goal_progress_text, String(roundedScore(week)))
                : texts[`routine_${state}_text`]}
            </ContentText>
            {state === 'no_goal' && (
              <GoalButton isOnDark text={texts.compact_set_goal_button_text} onPress={setGoal} />
            )}
          </View>
        </View>
        {hasScore && <TodayScore deviceColors={deviceColors} week={week} texts={texts} />}
      </ScoreBackdrop>
      {hasScore && (
        <ScoreBand
          color={primaryA}
          text={isDemo ? texts.routine_demo_mode_instructions : instructionOf(texts, state)}
        >
          <TouchableOpacity
            accessibilityRole="link"
            onPress={() => showWeek()}
            style={styles.link}
            {...accessibility('corvessa-kexi-score-details-btn')}
          >
            <QuestionIcon size={20} color={colors.white} />
            <Text style={styles.linkText}>{texts.routine_weekly_breakdown_button_text}</Text>
          </TouchableOpacity>
        </ScoreBand>
      )}
    </View>
  )
}

/**
 * `minHeight` gives the link a larger touch area than its icon of 20 would. `flexShrink` lets a
 * long link text wrap beside the icon instead of running out of the row.
 */
const styles = StyleSheet.create({
  panel: { gap: 16, paddingVertical: 20, paddingHorizontal: 16 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  beside: { flex: 1, gap: 8 },
  headline: { ...textStyles.labelLarge, color: colors.white },
  text: { ...textStyles.bodyMedium, color: colors.white },
  link: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 44 },
  linkText: {
    ...textStyles.bodyMedium,
    flexShrink: 1,
    textDecorationLine: 'underline',
    color: colors.white,
  },
})
