/*
 * Shows how a session started on the device went: the score, the time and alerts, the metrics, and
 * products where the editors name some. The session's figures arrive as route parameters, the
 * score comes from its store and the texts from the content service. The page can be drawn before
 * the content is there, with default texts and no products.
 */
import { formatNumericDuration } from '@qv/device-records/formats/duration'
import { RunFigures } from '@qv/device-records/routines/RunFigures'
import { withDefaults } from '@qv/services/content/withDefaults'
import type { NativeStackScreenProps } from '@react-navigation/native-stack'
import { useDeviceColors } from '../../look/useDeviceColors'
import { useOwnContent } from '../../page/useDeviceContent'
import { useCorvessaKexiScoreStore } from '../../scores/scoreStores'
import { CorvessaKexiScoreWidget } from '../../scores/week/CorvessaKexiScoreWidget'
import { ProductUpsellWidget } from '../../suggestions/suggestions'
import { CompletePage } from '../complete/CompletePage'
import { completeDefaults, FETCH_ALL_SESSION_COMPLETE } from '../complete/completePages'
import { useHeadlines } from '../complete/useHeadlines'
import { VanticMetricsWidget } from '../complete/VanticMetricsWidget'
import type { QuickStartRoutes } from './CorvessaLumbraNavigator'

/** The end of a session that was started on the device */
export function CorvessaLumbraSessionCompleteScreen({
  navigation,
  route,
}: NativeStackScreenProps<QuickStartRoutes, 'CORVESSA_LUMBRA_SESSION_COMPLETE'>) {
  // The default covers an undefined flag, which is what arrives when the score did not fail or, as
  // in demo mode, was not asked for. Only a real failure forces the widget to do without a score.
  const { device, sessionLog, vanticMetricsData, kexiScoreQueryFailed = false } = route.params
  const content = useOwnContent(FETCH_ALL_SESSION_COMPLETE, 'CorvessaLumbraSessionCompleteScreen')
  const look = useDeviceColors(device)
  // Read from the store and not from the route, so the widget follows a score that changes while
  // the page is open.
  const score = useCorvessaKexiScoreStore(s => s.data)
  // Undefined until the content is ready, hence the optional access in all that follows.
  const entries = content.status === 'ready' ? content.entries : undefined
  const texts = withDefaults({ ...entries?.result, ...entries?.common }, completeDefaults)
  const headlines = useHeadlines(
    entries?.headlines?.in_progress_headlines,
    entries?.headlines?.complete_headlines,
  )
  // Falls back to an empty list, which leaves out the product widget altogether.
  const suggested = entries?.result?.upsell_skus ?? []
  // A missing log counts as zero seconds and zero alerts. The alert figure is marked as alarming
  // from one alert upwards.
  const { duration = 0, movementAlertCount = 0 } = sessionLog ?? {}

  return (
    <CompletePage
      label="corvessa-lumbra-session-complete-page"
      content={content}
      title={texts.title}
      doneText={texts.done_string}
      color={look.background}
      onDone={() => {
        // A second tap while the page is already leaving finds it out of focus and does nothing.
        // Otherwise it could close the page underneath as well.
        if (navigation.isFocused()) navigation.goBack()
      }}
    >
      <CorvessaKexiScoreWidget
        displayType="routine_summary"
        device={device}
        deviceColors={look}
        forceNoKexiScore={kexiScoreQueryFailed}
        data={score}
        inProgressHeadline={headlines.inProgress}
        completeHeadline={headlines.complete}
      />
      <RunFigures
        color={look.primaryA}
        figures={[
          { value: formatNumericDuration(duration), label: texts.total_time_label },
          {
            value: movementAlertCount,
            label: texts.scrub_alerts_label,
            isAlarming: movementAlertCount > 0,
          },
        ]}
      />
      <VanticMetricsWidget totals={vanticMetricsData} />
      {suggested.length > 0 && (
        <ProductUpsellWidget
          device={device}
          screen="CorvessaLumbraSessionCompleteScreen"
          skus={suggested}
          title={texts.you_might_consider_title}
        />
      )}
    </CompletePage>
  )
}
