/*
 * Shows the weekly score in large: the ring and a heading on a backdrop, then a band with either
 * an instruction or the goal button. `mainText` chooses the heading and `ScoreSummary` the content
 * of the band, both by `week.state`. Unlike the compact and the routine form, it has no link to
 * the week's page, so it takes just `setGoal` and `explain` from `useScorePages`.
 */
import { fillIn } from '@qv/mobile-ui/base/fillIn'
import { Heading } from '@qv/mobile-ui/base/Heading'
import { addAlpha } from '@qv/mobile-ui/overlay/addAlpha'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { accessibility } from '@qv/services/accessibility'
import { pictureSource } from '@qv/services/content/picture'
import { StyleSheet, View } from 'react-native'
import { InfoButton } from '../InfoButton'
import { ScoreBackdrop } from '../ScoreBackdrop'
import { ScoreBand } from '../ScoreBand'
import { GoalButton } from './GoalButton'
import { useScorePages } from './useScorePages'
import type { WeekScorePart } from './WeekScorePart'
import { WeekScoreRing } from './WeekScoreRing'
import { roundedScore } from './weekScore'
import { instructionOf } from './weekScoreTexts'

/**
 * Three states have a fixed text under their own name, such as `complete_text`. Any other state
 * counts as in progress and gets the rounded score filled in, so a new state would end up there
 * unless it is added to the condition.
 */
function mainText({ week, texts }: Pick<WeekScorePart, 'week' | 'texts'>) {
  const { state } = week
  if (state === 'no_goal' || state === 'no_kexi_score' || state === 'complete')
    return texts[`${state}_text`]
  return fillIn(texts.in_progress_text, String(roundedScore(week)))
}

/** The score of the week in large, with what to do next. */
export function ScoreSummary({ device, deviceColors, week, texts, ...part }: WeekScorePart) {
  const { setGoal, explain } = useScorePages(device, part.forceNoKexiScore)
  const { primaryA, primaryB } = deviceColors
  const { state } = week
  // The band follows the state in three ways. Without a goal it holds the button and no text,
  // without a score it has an instruction of its own, and for the remaining states `instructionOf`
  // finds one. That order matters, as `instructionOf` is not asked about the first two.
  return (
    <View {...accessibility('corvessa-kexi-score-summary')}>
      <ScoreBackdrop
        color={primaryA}
        picture={pictureSource(texts.background_imageConnection)}
        style={styles.panel}
      >
        <WeekScoreRing
          deviceColors={deviceColors}
          track={addAlpha(colors.white, 0.5)}
          week={week}
          texts={texts}
        />
        <Heading style={styles.text}>{mainText({ week, texts })}</Heading>
      </ScoreBackdrop>
      {state === 'no_goal' ? (
        <ScoreBand color={primaryA}>
          <GoalButton isOnDark text={texts.set_goal_button_text} onPress={setGoal} />
        </ScoreBand>
      ) : (
        <ScoreBand
          color={primaryA}
          text={
            state === 'no_kexi_score'
              ? texts.no_kexi_score_instructions
              : instructionOf(texts, state)
          }
        />
      )}
      <InfoButton color={primaryB} onPress={explain} />
    </View>
  )
}

/**
 * The panel stacks the ring above the heading and centres both; `textAlign` is needed as well, for
 * headings that wrap onto several lines.
 */
const styles = StyleSheet.create({
  panel: {
    alignItems: 'center',
    gap: 16,
    paddingTop: 32,
    paddingBottom: 24,
    paddingHorizontal: 20,
  },
  text: { ...textStyles.bodyLargeBold, textAlign: 'center', color: colors.white },
})
