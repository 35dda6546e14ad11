/*
 * Shows the rounded score as a ring, or an empty ring with a text when there is no goal or no
 * score. The text's key is built from the state, which is why no_kexi_score leads to the doubled
 * name no_kexi_score_score_text.
 */
import type { DeviceColors } from '@qv/device-records/palette/deviceColors'
import { CorvessaKexiScoreProgress } from './CorvessaKexiScoreProgress'
import { roundedScore, type WeekScore } from './weekScore'
import type { WeekScoreTexts } from './weekScoreTexts'

type Props = { deviceColors: DeviceColors; track: string; week: WeekScore; texts: WeekScoreTexts }

/** The score of the week, or a word for why there is none. */
export function WeekScoreRing({ deviceColors, track, week, texts }: Props) {
  const ring = { deviceColors, progressBackgroundColor: track }
  if (week.state === 'no_goal' || week.state === 'no_kexi_score')
    return (
      <CorvessaKexiScoreProgress
        {...ring}
        progressPercent={0}
        progressPercentText={texts[`${week.state}_score_text`]}
      />
    )
  // If a week in another state came without a score, roundedScore would give 0.
  return <CorvessaKexiScoreProgress {...ring} progressPercent={roundedScore(week)} />
}
