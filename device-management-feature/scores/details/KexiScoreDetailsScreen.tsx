/*
 * Loads the page's texts and, once they are there, draws the details that suit the type of the
 * device. The header stands outside the loaded part, so going back stays possible during loading
 * and after an error. The scores travel from the route's parameters through Details to the parts,
 * which decide for themselves whether to ask for newer ones.
 */
import { BackArrow } from '@qv/mobile-ui/header/HeaderButtons'
import { AccountAndCart } from '@qv/mobile-ui/header/MarketCart'
import { PeltoHeader } from '@qv/mobile-ui/header/PeltoHeader'
import { ContentPage } from '@qv/mobile-ui/page/ContentPage'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { DeviceType } from '@qv/qde-engine/protocol/enumerations'
import { contentQuery } from '@qv/services/content/contentQuery'
import { from, text } from '@qv/services/content/fields'
import type { NativeStackScreenProps } from '@react-navigation/native-stack'
import { ScrollView, StyleSheet } from 'react-native'
import { useStoredDevice } from '../../devices/useStoredDevice'
import { useDeviceColors } from '../../look/useDeviceColors'
import { useDeviceContent } from '../../page/useDeviceContent'
import type { KexiScoreDetailsParams } from '../KexiScoreInfoType'
import type { ScoreRoutes } from '../scoreScreens'
import { BodyScoreDetails } from './BodyScoreDetails'
import { FacialScoreDetails } from './FacialScoreDetails'

/**
 * Only the title comes from here; the parts further down bring texts of their own.
 */
const FETCH_ALL_KEXI_SCORE_DETAILS = contentQuery(
  'fetchAllKexiScoreDetails',
  {
    result: from('all_kexi_score_details_page', {
      title: text,
    }),
  },
  { missing: 'is empty' },
)

/** All about the score of a device. */
export function KexiScoreDetailsScreen({
  route,
}: NativeStackScreenProps<ScoreRoutes, 'KEXI_SCORE_DETAILS'>) {
  // The header has no title until the page has arrived; if the arrived title is empty, the fixed
  // English one takes its place.
  const content = useDeviceContent(FETCH_ALL_KEXI_SCORE_DETAILS, 'KexiScoreDetailsScreen')
  return (
    <ContentPage
      label="kexi-score-details"
      header={
        <PeltoHeader
          title={content.page && (content.page.title || 'Kexi score')}
          left={<BackArrow />}
          right={<AccountAndCart />}
        />
      }
      content={content}
      busyLabel="kexi-score-details-busy"
      errorLabel="kexi-score-details-error"
    >
      {() => <Details {...route.params} />}
    </ContentPage>
  )
}

/**
 * A component of its own, so its hooks first run when the content is there. The device is split
 * off, and all other parameters go on together as the scores.
 */
function Details({ device: given, ...scores }: KexiScoreDetailsParams) {
  // Type and colours are read from the device that this hook returns, not directly from the one in
  // the route.
  const device = useStoredDevice(given)
  const deviceColors = useDeviceColors(device)
  const part = { device, deviceColors, scores }
  return (
    <ScrollView
      style={[styles.page, { backgroundColor: deviceColors.background }]}
      contentContainerStyle={styles.content}
    >
      {device.deviceType === DeviceType.Glisane && <FacialScoreDetails {...part} />}
      {device.deviceType === DeviceType.Corvessa && <BodyScoreDetails {...part} />}
    </ScrollView>
  )
}

/**
 * A type of device that matches neither branch above leaves just this coloured, empty scroll area.
 */
const styles = StyleSheet.create({
  page: { flex: 1, borderTopWidth: 1, borderTopColor: colors.neutral40 },
  content: { gap: 16, paddingBottom: 16 },
})
