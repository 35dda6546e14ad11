/*
 * Shows the result of a finished treatment: its summary, the history of scores, products that may
 * suit and the invitation to a selfie. The run's device and log come with the route, the words
 * from the content, and the parts below the summary decide for themselves what they show. The link
 * beside the score leads to explainScore, which opens a page or an alert depending on whether
 * there is a score. Leaving, by arrow or button, closes the whole stack instead of going one page
 * back.
 */
import { TreatmentSummaryView } from '@qv/achievements-feature/views/TreatmentSummaryView'
import type { TreatmentLog } from '@qv/device-records/treatments/TreatmentLog'
import { CustomAlert } from '@qv/mobile-ui/alerts/CustomAlert'
import { usePanels } from '@qv/mobile-ui/alerts/usePanels'
import { WholePicture } from '@qv/mobile-ui/base/WholePicture'
import { QVButton } from '@qv/mobile-ui/button/QVButton'
import { BackArrow } from '@qv/mobile-ui/header/HeaderButtons'
import { MarketCart } from '@qv/mobile-ui/header/MarketCart'
import { PeltoHeader } from '@qv/mobile-ui/header/PeltoHeader'
import { ContentPage } from '@qv/mobile-ui/page/ContentPage'
import { QVToast } from '@qv/mobile-ui/toast/QVToast'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { pictureSource } from '@qv/services/content/picture'
import { withDefaults } from '@qv/services/content/withDefaults'
import type { NativeStackScreenProps } from '@react-navigation/native-stack'
import { ScrollView, StyleSheet, View } from 'react-native'
import { logDeviceEvent } from '../deviceLog'
import { getLiveDevice } from '../devices/state/useLiveDevice'
import { useDeviceColors } from '../look/useDeviceColors'
import { closeStack } from '../navigation/closeStack'
import { useDeviceContent } from '../page/useDeviceContent'
import {
  KexiScoreHistoryDisplayType,
  KexiScoreHistoryWidget,
} from '../scores/history/KexiScoreHistoryWidget'
import { KexiScoreInfoType } from '../scores/KexiScoreInfoType'
import type { RunTreatmentRoutes } from '../treatments/run/runTreatmentRoutes'
import { SelfieTimelineNavWidget } from './SelfieTimelineNavWidget'
import { TreatmentSuggestions } from './TreatmentSuggestions'
import {
  FETCH_ALL_TREATMENT_COMPLETE,
  type TreatmentCompleteTexts,
  treatmentCompleteDefaults,
} from './treatmentCompletePage'

/** The link to what a score is made of; none below a full score. */
function scoreLink({ hasKexiScore, kexiScore }: TreatmentLog, texts: TreatmentCompleteTexts) {
  // Asked first, so that the number in `kexiScore` plays no part when the log says that there is
  // no score.
  if (!hasKexiScore) return texts.kexi_score_no_score_link_text
  // A score of 85 gets the link; 100 gives undefined, and the summary is then passed no link text.
  return kexiScore === 100 ? undefined : texts.kexi_score_info_link_text
}

/** The end of a run: what it was worth. */
export function TreatmentCompleteScreen({
  navigation,
  route,
}: NativeStackScreenProps<RunTreatmentRoutes, 'TREATMENT_COMPLETE'>) {
  const { device, treatmentLog } = route.params
  const content = useDeviceContent(FETCH_ALL_TREATMENT_COMPLETE, 'TreatmentCompleteScreen')
  const deviceColors = useDeviceColors(device)
  const { showOne } = usePanels()
  // Looks up the live device at each call, so an event carries the state at the moment of the
  // press and not that of the last render.
  const log = (event: string) =>
    logDeviceEvent(event, 'TreatmentCompleteScreen', {}, getLiveDevice(device))
  const close = () => closeStack(navigation)

  // Takes the texts as an argument because they exist only inside the page's render function, once
  // the content has loaded.
  function explainScore(texts: TreatmentCompleteTexts) {
    log('Kexi_Score_Info_Pressed')
    // With a score, the explanation is a page of its own, pushed so that going back returns to
    // this result. The return keeps the alert below for treatments without a score.
    if (treatmentLog.hasKexiScore)
      return navigation.push('KEXI_SCORE_INFO', {
        device,
        kexiScoreInfoType: treatmentLog.isAccent
          ? KexiScoreInfoType.accent
          : KexiScoreInfoType.regular,
      })
    // The picture is optional: without an address for it, `titleComponent` stays undefined and the
    // plain title is what the alert has left.
    const logo = pictureSource(texts.kexi_score_wide_logoConnection)?.uri
    showOne(answer => (
      <CustomAlert
        hideClose
        title={texts.kexi_score_no_score_link_text}
        titleComponent={logo ? <WholePicture uri={logo} height={50} /> : undefined}
        message={texts.kexi_score_no_score_alert_message}
        buttons={[{ text: texts.ok_string, onButtonPress: answer() }]}
      />
    ))
  }

  // The header is given apart from the content, so the arrow does not depend on the texts; the
  // title is simply undefined until the page has loaded.
  return (
    <ContentPage
      label="treatment-complete"
      header={
        <PeltoHeader
          title={content.page?.title}
          left={<BackArrow pressHandler={close} />}
          right={<MarketCart />}
        />
      }
      content={content}
      busyLabel="treatment-complete-busy"
      errorLabel="treatment-complete-error"
    >
      {(page, { entries }) => {
        // Later spreads win: a common string replaces one of the same name from the page. The
        // defaults are applied to the merged result, so they cover both sources.
        const texts = withDefaults({ ...page, ...entries.common }, treatmentCompleteDefaults)
        // The toast stands beside the scroll view and not in it, so that it does not move away
        // with the content.
        return (
          <>
            <ScrollView style={styles.page}>
              <TreatmentSummaryView
                treatmentLog={treatmentLog}
                kexiScoreMessageLinkText={scoreLink(treatmentLog, texts)}
                onKexiScoreMessageLinkPress={() => explainScore(texts)}
              />
              <View style={styles.widgets}>
                <KexiScoreHistoryWidget
                  deviceColors={deviceColors}
                  device={device}
                  displayType={KexiScoreHistoryDisplayType.graph}
                />
                <TreatmentSuggestions
                  device={device}
                  skus={entries.suggestions.product_upsell_skus}
                />
                <SelfieTimelineNavWidget />
              </View>
              <View style={styles.foot}>
                <QVButton
                  block
                  variant="outlined"
                  btnText={texts.done_button_text}
                  onPress={() => {
                    // Logged before closing, while the screen is still there. The back arrow uses
                    // the same `close` but logs nothing here, so this event stands for the button
                    // alone.
                    log('Treatement_Complete_Screen_Done_Pressed')
                    close()
                  }}
                />
              </View>
            </ScrollView>
            <QVToast />
          </>
        )
      }}
    </ContentPage>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.primaryGray },
  widgets: { gap: 16, paddingVertical: 16 },
  foot: { padding: 20, backgroundColor: colors.white },
})
