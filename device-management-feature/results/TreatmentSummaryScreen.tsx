import { accessibility } from '@pelto/services/accessibility'
import { TreatmentSummaryView } from '@qv/achievements-feature/views/TreatmentSummaryView'
import { BackArrow } from '@qv/mobile-ui/header/HeaderButtons'
import { MarketCart } from '@qv/mobile-ui/header/MarketCart'
import { PeltoHeader } from '@qv/mobile-ui/header/PeltoHeader'
import { SafeArea } from '@qv/mobile-ui/safeArea/SafeArea'
import { colors } from '@qv/mobile-ui/tokens/colors'
import type { NativeStackScreenProps } from '@react-navigation/native-stack'
import { ScrollView, StyleSheet } from 'react-native'
import type { DeviceRoutes } from '../navigation/deviceRoutes'

/** What a former treatment was worth. */
export function TreatmentSummaryScreen({
  route,
}: NativeStackScreenProps<DeviceRoutes, 'TREATMENT_SUMMARY'>) {
  const treatmentLog = route.params?.treatmentLog
  return (
    <SafeArea
      edges={['top', 'bottom']}
      style={styles.page}
      {...accessibility('treatment-summary-screen')}
    >
      <PeltoHeader
        title={treatmentLog?.name}
        left={<BackArrow />}
        right={<MarketCart inEveryMarket />}
      />
      <ScrollView style={styles.page}>
        {treatmentLog && <TreatmentSummaryView treatmentLog={treatmentLog} />}
      </ScrollView>
    </SafeArea>
  )
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: colors.white } })
