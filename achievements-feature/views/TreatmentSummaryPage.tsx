/*
 * Lays out a full page for one treatment: a header with back arrow and cart, and below it the
 * summary, which scrolls because it has no vertical scrolling of its own.
 */
import type { TreatmentLog } from '@qv/device-records/treatments/TreatmentLog'
import { BackArrow } from '@qv/mobile-ui/header/HeaderButtons'
import { MarketCart } from '@qv/mobile-ui/header/MarketCart'
import { PeltoHeader } from '@qv/mobile-ui/header/PeltoHeader'
import { SafeArea } from '@qv/mobile-ui/safeArea/SafeArea'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { accessibility } from '@qv/services/accessibility'
import { ScrollView, StyleSheet } from 'react-native'
import { TreatmentSummaryView } from './TreatmentSummaryView'

/**
 * Both may be missing: without a title the header keeps its buttons, and without a log the page
 * below it stays empty.
 */
type Props = { title?: string; treatmentLog?: TreatmentLog }

/** What a former treatment was worth. */
export const TreatmentSummaryPage = ({ title, treatmentLog }: Props) => (
  <SafeArea
    edges={['top', 'bottom']}
    style={styles.page}
    {...accessibility('treatment-summary-screen')}
  >
    <PeltoHeader title={title} left={<BackArrow />} right={<MarketCart inEveryMarket />} />
    <ScrollView style={styles.page}>
      {treatmentLog && <TreatmentSummaryView treatmentLog={treatmentLog} />}
    </ScrollView>
  </SafeArea>
)

/**
 * Shared by the safe area and the scroll view, so both fill the height in the same white.
 */
const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: colors.white } })
