/*
 * Puts together the page that follows a routine. The run's facts arrive as route params, the score
 * comes from its store and the texts from the content service; all of them are handed to the cards
 * inside `CompletePage`. A sample routine swaps the score card for a picture with a text, while
 * the figures, insights and steps stay the same. Leaving closes the whole stack instead of going
 * back one screen.
 */
import { SessionFigures } from '@qv/device-records/routines/SessionFigures'
import { withDefaults } from '@qv/services/content/withDefaults'
import type { NativeStackScreenProps } from '@react-navigation/native-stack'
import { useDeviceColors } from '../../look/useDeviceColors'
import { closeStack } from '../../navigation/closeStack'
import { useOwnContent } from '../../page/useDeviceContent'
import { useCorvessaKexiScoreStore } from '../../scores/scoreStores'
import { CorvessaKexiScoreWidget } from '../../scores/week/CorvessaKexiScoreWidget'
import { ProductUpsellWidget } from '../../suggestions/suggestions'
import type { RunRoutineRoutes } from '../run/runRoutineRoutes'
import { useRoutineSuggestions } from '../useRoutineSuggestions'
import { CompletePage } from './CompletePage'
import { completeDefaults, FETCH_ALL_ROUTINE_COMPLETE } from './completePages'
import { SampleResult } from './SampleResult'
import { StepsDone } from './StepsDone'
import { useHeadlines } from './useHeadlines'
import { VanticMetricsWidget } from './VanticMetricsWidget'

/** The end of a routine: what it did for the week, and what was done. */
export function RoutineCompleteScreen({
  navigation,
  route,
}: NativeStackScreenProps<RunRoutineRoutes, 'ROUTINE_COMPLETE'>) {
  const { device, routine, routineLog, vanticMetricsData, isSampleRoutine } = route.params
  // Older or simpler calls may omit the flag; absent means that the query did not fail. When true,
  // it tells the score card to show no score, whatever the store holds.
  const { kexiScoreQueryFailed = false } = route.params
  const content = useOwnContent(FETCH_ALL_ROUTINE_COMPLETE, 'RoutineCompleteScreen')
  const look = useDeviceColors(device)
  // Read live, so a score that reaches the store while the page is open still shows up.
  const score = useCorvessaKexiScoreStore(s => s.data)
  // Page and common texts become one object; on an equal key the common one would win. Until the
  // content is ready there are just the defaults, which cover neither the headlines nor the
  // sample's text and picture.
  const texts = withDefaults(
    content.status === 'ready' ? { ...content.page, ...content.entries.common } : {},
    completeDefaults,
  )
  // Both lists go in together; a sample uses the in-progress headline alone, the score card gets
  // both.
  const headlines = useHeadlines(texts.in_progress_headlines, texts.complete_headlines)
  // Figures and steps are taken from the log, not from the routine's plan, so they tell what was
  // really done.
  const { sessions } = routineLog
  // The widget needs SKUs only. With an empty list it is left out, title included.
  const considered = useRoutineSuggestions(routine).considered.map(({ sku }) => sku)

  return (
    <CompletePage
      label="corvessa-routine-complete-page"
      content={content}
      title={texts.title}
      doneText={texts.done_string}
      color={look.background}
      onDone={() => closeStack(navigation)}
    >
      {isSampleRoutine ? (
        <SampleResult
          picture={texts.sample_routine_imageConnection}
          headline={headlines.inProgress}
          text={texts.sample_routine_complete_text}
          color={look.primaryA}
        />
      ) : (
        <CorvessaKexiScoreWidget
          displayType="routine_summary"
          device={device}
          deviceColors={look}
          forceNoKexiScore={kexiScoreQueryFailed}
          data={score}
          routine={routine}
          inProgressHeadline={headlines.inProgress}
          completeHeadline={headlines.complete}
        />
      )}
      <SessionFigures sessions={sessions} texts={texts} color={look.primaryA} />
      <VanticMetricsWidget totals={vanticMetricsData} />
      <StepsDone title={texts.areas_completed_title} sessions={sessions} />
      {considered.length > 0 && (
        <ProductUpsellWidget
          device={device}
          screen="RoutineCompleteScreen"
          skus={considered}
          title={texts.you_might_consider_title}
        />
      )}
    </CompletePage>
  )
}
