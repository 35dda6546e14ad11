import { gql } from '@apollo/client'
import { accessibility } from '@pelto/services/accessibility'
import { contentQuery } from '@pelto/services/content/contentQuery'
import { useContent } from '@pelto/services/content/useContent'
import type { TreatmentLog } from '@qv/device-management-feature/treatments/TreatmentLog'
import { BackArrow, colors, MarketCart, PeltoHeader, SafeArea } from '@qv/mobile-ui'
import { ScrollView, StyleSheet } from 'react-native'
import { TreatmentSummaryView } from './TreatmentSummaryView'

const TREATMENT_SUMMARY_PAGE = contentQuery<{ result: { title: string } }>(
  gql`
    query fetchAllAchievementsTreatmentSummaryPages($locale: String!) {
      result: all_achievements_treatment_summary_page(locale: $locale, fallback_locale: true) {
        items {
          title
        }
      }
    }
  `,
  { missing: 'is empty' },
)

type Props = { route: { params: { treatmentLog: TreatmentLog } } }

/** A treatment of a day in the past. Only its title waits for the CMS. */
export function TreatmentCompleteScreen({ route }: Props) {
  const { page } = useContent(TREATMENT_SUMMARY_PAGE, 'TreatmentCompleteScreen')
  return (
    <SafeArea
      edges={['top', 'bottom']}
      style={styles.page}
      {...accessibility('treatment-summary-screen')}
    >
      <PeltoHeader title={page?.title} left={<BackArrow />} right={<MarketCart inEveryMarket />} />
      <ScrollView style={styles.page}>
        <TreatmentSummaryView treatmentLog={route.params.treatmentLog} />
      </ScrollView>
    </SafeArea>
  )
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: colors.white } })
