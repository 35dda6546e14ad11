/*
 * Shows recommended products under two tabs, one by routine and one by focus. The product props go
 * to both pages, while the concerns for the focus page come from the consultation that the store
 * holds for `id`. A tab takes its label from the page's content, or English words if that is
 * absent or empty. A press is logged under names built from the tab and the questionnaire.
 */
import { RecommendedFocusProducts, RecommendedSkinRoutineProducts } from '@qv/common-consultation'
import { RecommendationTabs } from '@qv/common-consultation/recommendations/RecommendationTabs'
import type { TopProducts } from '@qv/common-consultation/recommendations/TopRecommendedProducts'
import { Logger } from '@qv/services/logging/Logger'
import type { RecommendationPage } from '../content/consultationPages'
import type { OpenQuestionnaireId } from '../entry/ConsultationSection'
import { eventIdentifier } from '../store/constants'
import { suggestedConcerns } from '../store/skinConcerns'
import { useConsultation } from '../store/useConsultation'

type Props = TopProducts & { id: OpenQuestionnaireId; labels: RecommendationPage['labels'] }

/**
 * The keys match the `tab` values below, so a new tab needs its event name here, too.
 */
const events = { routine: 'MySkinRoutine', focus: 'ByFocus' } as const

/** What is recommended, by the steps of a routine and by what it is good for */
export function RecommendedTabs({ id, labels, ...products }: Props) {
  const concerns = suggestedConcerns(useConsultation(id))
  const texts = products.skinRecommendationData
  return (
    <RecommendationTabs
      tabs={[
        {
          tab: 'routine',
          label: labels?.skin_routine || 'My skin routine',
          page: <RecommendedSkinRoutineProducts recommendationProductData={texts} {...products} />,
        },
        {
          tab: 'focus',
          label: labels?.by_focus || 'By focus',
          page: <RecommendedFocusProducts skinConcern={concerns} {...products} />,
        },
      ]}
      onPress={tab => {
        const name = events[tab]
        // For `skin_consultation` and the focus tab this gives `skinV3_ByFocus`.
        const event = `${eventIdentifier[id]}_${name}`
        Logger.event(
          event,
          'ConsultationRecommendation',
          {},
          `ZephlinProfile-TabBarClicked-${name}`,
        )
      }}
    />
  )
}
