/*
 * Draws a weekly goal in short rows: days per week, minutes a day with the areas they cover, and
 * the routines recommended for it. The goal comes from one of two stores and the wording from a
 * content query, and the place of display decides both the store and which parts appear. The rows
 * share one layout component. Nothing is saved here: a press on the edit button only calls back to
 * the owner.
 */
import { QVButton } from '@qv/mobile-ui/button/QVButton'
import type { vectorIcon } from '@qv/mobile-ui/icons/vectorIcon'
import { DataHeader } from '@qv/mobile-ui/page/DataHeader'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { accessibility } from '@qv/services/accessibility'
import type { CollectionsOf, Entry } from '@qv/services/content/contentQuery'
import { pictureSource } from '@qv/services/content/picture'
import { useContent } from '@qv/services/content/useContent'
import { withDefaults } from '@qv/services/content/withDefaults'
import { Image } from 'expo-image'
import type { ReactNode } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { CalendarIcon, GoalIcon, RoutineIcon, StopwatchIcon } from '../goalIcons'
import { useCorvessaEditGoalStore, useCorvessaGoalStore } from '../goalStores'
import { minutesOfGoal } from '../minutesOfGoal'
import { getLocalizedGoalStringFromConcerns } from '../routineTypesOfGoal'
import { EmptyGoalSet } from '../WeeklyGoal'
import { FETCH_GOAL_SUMMARY, goalSummaryDefaults } from './goalSummaryContent'

/** Where the goal is told */
export const CorvessaGoalsSummaryDisplayType = {
  /** The goal that is being set, before it is saved */
  GoalSettingSummary: 0,
  DeviceDetailsInformation: 1,
  KexiScoreDetails: 2,
} as const
/**
 * The union 0 | 1 | 2, derived from the object above, so a place added there widens the type and
 * the runtime check in the widget together.
 */
export type CorvessaGoalsSummaryDisplayType =
  (typeof CorvessaGoalsSummaryDisplayType)[keyof typeof CorvessaGoalsSummaryDisplayType]

const { GoalSettingSummary, DeviceDetailsInformation, KexiScoreDetails } =
  CorvessaGoalsSummaryDisplayType

type Props = {
  summaryDisplayType: CorvessaGoalsSummaryDisplayType
  /**
   * Optional: without it the edit button is still drawn, and a press on it does nothing.
   */
  onPressEditGoalButton?: () => void
}

/** The weekly goal in a few lines: how often, how long, and which routines serve it. */
export function CorvessaGoalsSummarysWidget({ summaryDisplayType, onPressEditGoalButton }: Props) {
  // Compared by value, because GoalSettingSummary is 0 and a test for truth would read it the
  // wrong way round.
  const isBeingSet = summaryDisplayType === GoalSettingSummary
  // Both stores are read on every render although one goal is used, since hooks may not depend on
  // a condition.
  const saved = useCorvessaGoalStore(s => s.weeklyGoal)
  const edited = useCorvessaEditGoalStore(s => s.goal)
  // An unset goal becomes EmptyGoalSet, so the fields below can be read without a check. A missing
  // edited goal does not fall back to the saved one.
  const goal = (isBeingSet ? edited : saved) ?? EmptyGoalSet
  const content = useContent(FETCH_GOAL_SUMMARY, 'CorvessaGoalsSummarysWidget')

  // A value outside the three places draws nothing. The return stands after the hooks, so that
  // their order stays the same between renders.
  if (!Object.values(CorvessaGoalsSummaryDisplayType).includes(summaryDisplayType)) return null
  // While the query loads there are no texts at all, not even the defaults, so a default wording
  // is not shown first and then swapped. In any other status a missing page counts as empty and
  // the defaults come in.
  const texts: Entry<CollectionsOf<typeof FETCH_GOAL_SUMMARY>['result']> =
    content.status === 'loading' ? {} : withDefaults(content.page ?? {}, goalSummaryDefaults)
  // These three have no entry in goalSummaryDefaults; the empty strings keep them usable as
  // arguments below.
  const { restore_text = '', revitalize_text = '', recover_text = '' } = texts
  const target = pictureSource(texts.goal_target_iconConnection)
  const { total, areas } = minutesOfGoal(goal)
  // Two halves of one sentence around the bold areas. If both are empty the whole note goes, areas
  // included.
  const {
    minutes_per_day_explanation_text_1: beforeAreas,
    minutes_per_day_explanation_text_2: afterAreas,
  } = texts
  // An empty result leaves out the recommendation row.
  const recommended = getLocalizedGoalStringFromConcerns(
    goal,
    restore_text,
    revitalize_text,
    recover_text,
  )

  // DeviceDetailsInformation, for example, gets the two number rows and the button, but no header,
  // target picture or recommendation.
  return (
    <View style={styles.widget} {...accessibility('corvessa-goal-summary')}>
      {summaryDisplayType === KexiScoreDetails && (
        <DataHeader showExpand={false} icon={GoalIcon} title={texts.current_goal_header} />
      )}
      <View style={styles.rows}>
        {isBeingSet && target && (
          <Image source={target} contentFit="contain" style={styles.target} />
        )}
        <Row icon={CalendarIcon} label="corvessa-goal-days">
          <Bold>{`${goal.daysPerWeek} `}</Bold>
          {texts.days_per_week_text}
        </Row>
        <Row
          icon={StopwatchIcon}
          label="corvessa-goal-minutes"
          note={
            Boolean(beforeAreas || afterAreas) && (
              <>
                {beforeAreas}
                <Bold>{areas}</Bold>
                {afterAreas}
              </>
            )
          }
        >
          <Bold>{`${total} `}</Bold>
          {texts.minutes_per_day_text}
        </Row>
        {summaryDisplayType !== DeviceDetailsInformation && Boolean(recommended) && (
          <Row icon={RoutineIcon} label="corvessa-goal-recommendation">
            {texts.single_recommendation_text_1}
            <Bold>{recommended}</Bold>
            {texts.single_recommendation_text_2}
          </Row>
        )}
        {!isBeingSet && (
          <QVButton
            block
            variant="outlined"
            btnText={texts.update_goal_button_text ?? ''}
            btnAccessibilityLabel="corvessa-goal-edit-btn"
            btnStyles={styles.button}
            onPress={() => onPressEditGoalButton?.()}
          />
        )}
      </View>
    </View>
  )
}

type RowProps = {
  icon: ReturnType<typeof vectorIcon>
  /** Its test identifier */
  label: string
  /** Below, in small letters */
  note?: ReactNode
  /**
   * Lands inside a Text, so plain strings may stand beside Bold.
   */
  children: ReactNode
}

/**
 * The icon is renamed with a capital because JSX takes a lower-case tag for a built-in element.
 */
const Row = ({ icon: Icon, label, note, children }: RowProps) => (
  <View style={styles.row} {...accessibility(label)}>
    <Icon color={colors.primaryBlack} />
    <View style={styles.texts}>
      <Text style={styles.text}>{children}</Text>
      {note && <Text style={styles.note}>{note}</Text>}
    </View>
  </View>
)

/**
 * Sets the font family alone; nested in another Text it inherits size and colour, so it fits both
 * the large line and the small note.
 */
const Bold = ({ children }: { children: ReactNode }) => <Text style={styles.bold}>{children}</Text>

const styles = StyleSheet.create({
  widget: { backgroundColor: colors.white },
  rows: { gap: 16, padding: 16 },
  target: { width: 70, height: 70, alignSelf: 'center' },
  row: { flexDirection: 'row', gap: 12 },
  texts: { flex: 1, gap: 2, paddingTop: 1 },
  text: { ...textStyles.bodyLarge, color: colors.primaryBlack },
  note: { ...textStyles.bodySmall, color: colors.neutral70 },
  bold: { fontFamily: textStyles.bodyLargeBold.fontFamily },
  button: { marginTop: 4 },
})
