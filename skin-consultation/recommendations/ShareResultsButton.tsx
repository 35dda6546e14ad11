/*
 * Draws the button that shares the recommendation results and runs the dialog behind it. A press
 * hands the loaded share page to `write`, which shows the mail dialog; from there the terms can be
 * opened, and going back from them calls `write` again with the same page. What has been typed
 * lives in a module variable instead of component state, so it is still there when the dialog
 * returns from the terms or the button is mounted anew. Without a loaded page a toast is shown
 * instead.
 */
import { CommonTermsAndConditions, MailShareModal } from '@qv/common-consultation'
import type { Mail } from '@qv/common-consultation/share/MailShareModal'
import { usePanels } from '@qv/mobile-ui/alerts/usePanels'
import { QVButton } from '@qv/mobile-ui/button/QVButton'
import { OverlayStyle } from '@qv/mobile-ui/overlay/overlayStore'
import { showQVToast, ToastTypes } from '@qv/mobile-ui/toast/showQVToast'
import { accessibility } from '@qv/services/accessibility'
import { getCommonStrings } from '@qv/services/cms/commonStrings'
import { pictureSource } from '@qv/services/content/picture'
import { useContent } from '@qv/services/content/useContent'
import { forgetWithPerson } from '@qv/services/signIn/session'
import { Image } from 'expo-image'
import { StyleSheet, useWindowDimensions, View } from 'react-native'
import {
  FETCH_SHARE_MODAL_DATA,
  type RecommendationPage,
  type SharePage,
} from '../content/recommendationPages'
import { sendMail } from './sendMail'

const label = 'sc-recommendation-share-btn'

/** It outlives the page, which a push can close while somebody writes. */
let mail: Mail | undefined
// Registered once, when the module is loaded, so that what one person has typed is not offered to
// the next.
forgetWithPerson(() => {
  mail = undefined
})

/** Opens a dialog for a mail about the person's results. */
export function ShareResultsButton({ texts }: { texts: RecommendationPage['share_button'] }) {
  const content = useContent(FETCH_SHARE_MODAL_DATA, 'SkinRecommendation')
  const { show } = usePanels()

  function write(page: SharePage) {
    show(answer => (
      <MailShareModal
        shareData={page}
        testIdentifier="FocusAreas"
        mail={mail}
        keepMail={typed => {
          // Not state, so keeping it draws nothing again; the dialog gets it the next time it is
          // rendered.
          mail = typed
        }}
        sendAction={sendMail}
        cancelModal={answer()}
        navigateToTermsandCondition={answer(() => readTerms(page))}
      />
    ))
  }
  const readTerms = (page: SharePage) =>
    void show(
      answer => <Terms page={page} goBack={answer(() => write(page))} />,
      OverlayStyle.BottomFullWidth,
    )

  function open() {
    if (content.page) return write(content.page)
    // Nobody should accept terms that they cannot read.
    if (content.status === 'failed') content.refresh()
    // Also reached while the page is still loading. Then nothing is refreshed, and a later press
    // can find the page there.
    const message =
      getCommonStrings().somethingWentWrong || 'Something went wrong. Please try again.'
    showQVToast(ToastTypes.ERROR, message)
  }

  // Where this gives nothing, the button is drawn without an icon.
  const icon = pictureSource(texts?.share_iconConnection)
  return (
    <QVButton
      block
      variant="outlined"
      btnText={texts?.text || 'Share'}
      onPress={open}
      icon={
        icon && (
          <Image
            source={icon}
            contentFit="contain"
            style={styles.icon}
            {...accessibility(`${label}-icon`)}
          />
        )
      }
      btnAccessibilityLabel={label}
      btnTextAccessibilityLabel={`${label}-label`}
    />
  )
}

/** As high as the phone */
function Terms({ page, goBack }: { page: SharePage; goBack: () => void }) {
  const { height } = useWindowDimensions()
  return (
    <View style={{ height }} {...accessibility('skin-consultation-container-email-share')}>
      <CommonTermsAndConditions
        title={page.terms_and_condition_title || 'Terms and Conditions'}
        data={page.terms_and_condition}
        navigateToMailModal={goBack}
      />
    </View>
  )
}

const styles = StyleSheet.create({ icon: { width: 20, height: 20 } })
