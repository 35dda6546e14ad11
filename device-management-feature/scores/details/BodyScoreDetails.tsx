/*
 * Stacks two forms of one score widget, a summary and a graph, and adds the goal summary under
 * them when a goal is stored. The score comes in through the props, while the goal is read from
 * its own store, so a goal that arrives later makes its part appear by itself.
 */
import { useNavigation } from '@react-navigation/native'
import { useCorvessaGoalStore } from '../../goals/goalStores'
import {
  CorvessaGoalsSummaryDisplayType,
  CorvessaGoalsSummarysWidget,
} from '../../goals/summary/CorvessaGoalsSummarysWidget'
import { isEmptyGoalSet } from '../../goals/WeeklyGoal'
import { openGoalSetting } from '../../routines/openRoutineStacks'
import {
  CorvessaKexiScoreDisplayType,
  CorvessaKexiScoreWidget,
} from '../week/CorvessaKexiScoreWidget'
import type { ScoreDetailsPart } from './FacialScoreDetails'

/** The week so far, and the goal that it is measured by. */
export function BodyScoreDetails({ scores, ...part }: ScoreDetailsPart) {
  const navigation = useNavigation()
  // The selector yields a boolean, so this component renders again when a goal appears or goes,
  // not at a change of its numbers.
  const hasGoal = useCorvessaGoalStore(s => !isEmptyGoalSet(s.weeklyGoal))
  const { corvessaKexiScoreData: data, forceNoKexiScore } = scores
  const widget = { ...part, data, forceNoKexiScore }
  return (
    <>
      <CorvessaKexiScoreWidget {...widget} displayType={CorvessaKexiScoreDisplayType.summary} />
      <CorvessaKexiScoreWidget {...widget} displayType={CorvessaKexiScoreDisplayType.graph} />
      {hasGoal && (
        <CorvessaGoalsSummarysWidget
          summaryDisplayType={CorvessaGoalsSummaryDisplayType.KexiScoreDetails}
          onPressEditGoalButton={() => openGoalSetting(navigation, part.device)}
        />
      )}
    </>
  )
}
