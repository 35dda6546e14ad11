import type { Device } from '@qv/device-records/devices/Device'
import type { DeviceColors } from '@qv/device-records/palette/deviceColors'
import { usePartContent } from '@qv/device-records/partContent'
import { BusyVeil } from '@qv/mobile-ui/overlay/BusyVeil'
import { DeviceType } from '@qv/qde-engine/protocol/enumerations'
import { useToday } from '@qv/services/useToday'
import { View } from 'react-native'
import { useShallow } from 'zustand/react/shallow'
import { hasGoal, useCorvessaGoalStore } from '../../goals/goalStores'
import { getCorvessaKexiScore } from '../../service/scores'
import { readWeeklyGoal } from '../../service/weeklyGoal'
import { type CorvessaKexiScoreData, useCorvessaKexiScoreStore } from '../scoreStores'
import { useFreshScores } from '../useFreshScores'
import { CompactScore } from './CompactScore'
import { type RoutineHeadlines, RoutineScore } from './RoutineScore'
import { ScoreSummary } from './ScoreSummary'
import { WeekGraph } from './WeekGraph'
import { scoreOfThisWeek, weekScore } from './weekScore'
import { WEEK_SCORE_WIDGET, withWeekScoreDefaults } from './weekScoreTexts'

export const CorvessaKexiScoreDisplayType = {
  graph: 'graph',
  summary: 'summary',
  /** At the end of a routine or session */
  routine_summary: 'routine_summary',
  /** On the page of the device */
  summary_compact: 'summary_compact',
} as const
export type CorvessaKexiScoreDisplayType =
  (typeof CorvessaKexiScoreDisplayType)[keyof typeof CorvessaKexiScoreDisplayType]

const forms = {
  graph: WeekGraph,
  summary: ScoreSummary,
  routine_summary: RoutineScore,
  summary_compact: CompactScore,
}

const isGoalKnown = () => hasGoal(useCorvessaGoalStore.getState()) !== undefined

const weeklyScore = {
  deviceType: DeviceType.Corvessa,
  /** Without the goal, the score says nothing. */
  expiry: () => (isGoalKnown() ? useCorvessaKexiScoreStore.getState().dataCacheExpiry : 0),
  /** With the goal that it is measured by, which may have been changed on another phone */
  async load(language: string) {
    const goal = readWeeklyGoal(language).catch(error => {
      if (!isGoalKnown()) throw error
    })
    await Promise.all([getCorvessaKexiScore(language), goal])
  },
  failure: 'CorvessaKexiScore:: getCorvessaKexiScore failed',
  widget: 'CorvessaKexiScoreWidget',
}

type Props = RoutineHeadlines & {
  device: Device
  deviceColors: DeviceColors
  displayType: CorvessaKexiScoreDisplayType
  /** The score could not be asked for: none is shown, whatever is known. */
  forceNoKexiScore?: boolean
  /** What the host has asked for already */
  data?: CorvessaKexiScoreData
}

/** How far a person has come this week towards the goal for their body device. */
export function CorvessaKexiScoreWidget({
  device,
  deviceColors,
  displayType,
  forceNoKexiScore = false,
  data,
  ...headlines
}: Props) {
  const { fields } = usePartContent(WEEK_SCORE_WIDGET, 'CorvessaKexiScoreWidget')
  const held = useCorvessaKexiScoreStore(useShallow(({ data, dataDay }) => ({ data, dataDay })))
  const goal = useCorvessaGoalStore(
    useShallow(s => ({ goal: s.weeklyGoal, isWithoutGoal: s.isWithoutGoal })),
  )
  const today = useToday()
  const isBusy = useFreshScores(
    weeklyScore,
    device,
    // One of an earlier day, which could not be renewed since, is worth another question.
    data !== undefined && held.dataDay === today && isGoalKnown(),
  )
  const score = scoreOfThisWeek(held)
  const Form = forms[displayType]
  return (
    <View>
      <Form
        device={device}
        deviceColors={deviceColors}
        forceNoKexiScore={forceNoKexiScore}
        week={weekScore({ ...goal, score, forceNoKexiScore })}
        texts={withWeekScoreDefaults(fields)}
        {...headlines}
      />
      {isBusy && <BusyVeil color={deviceColors.distractor} />}
    </View>
  )
}
