/*
 * Shows the summary of the treatment log handed over by navigation, under a title from the CMS.
 */
import type { TreatmentLog } from '@qv/device-records/treatments/TreatmentLog'
import { contentQuery } from '@qv/services/content/contentQuery'
import { from, text } from '@qv/services/content/fields'
import { useContent } from '@qv/services/content/useContent'
import { TreatmentSummaryPage } from './TreatmentSummaryPage'

const TREATMENT_SUMMARY_PAGE = contentQuery(
  'fetchAllAchievementsTreatmentSummaryPages',
  {
    result: from('all_achievements_treatment_summary_page', {
      title: text,
    }),
  },
  { missing: 'is empty' },
)

type Props = { route: { params: { treatmentLog: TreatmentLog } } }

/** A treatment of a day in the past. Only its title waits for the CMS. */
export function TreatmentCompleteScreen({ route }: Props) {
  const { status, page } = useContent(TREATMENT_SUMMARY_PAGE, 'TreatmentCompleteScreen')
  // While loading the title stays undefined, so the fallback does not flash up before the real
  // one. Afterwards the fallback replaces a missing page as well as an empty title, hence || and
  // not ??.
  const title = status === 'loading' ? undefined : page?.title || 'Treatment summary'
  return <TreatmentSummaryPage title={title} treatmentLog={route.params.treatmentLog} />
}
