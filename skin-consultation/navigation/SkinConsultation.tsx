/*
 * Decides between the slides that introduce the skin consultation and the list of its sections.
 * Signing in, the menu's content and the agreement together settle it, and the component switches
 * by itself when one of them changes. Visitors get the slides with a prompt to sign in; members
 * who have not agreed get them with a button that asks for their consent and then opens the list.
 * While the slides are shown, the side menu stays shut.
 */
import { CommonOnBoarding } from '@qv/common-consultation'
import { useDrawerOpens } from '@qv/common-consultation/drawer/useDrawerOpens'
import { ConsultationContent } from '@qv/common-consultation/page/ConsultationContent'
import { ConsultationPage } from '@qv/common-consultation/page/ConsultationPage'
import { useSignInAgain } from '@qv/common-consultation/page/useSignInAgain'
import { CarouselSkeleton } from '@qv/common-consultation/welcome/CarouselSkeleton'
import { useAgreementSheet } from '@qv/mobile-ui/agreements/useAgreementSheet'
import { useIsAgreed } from '@qv/mobile-ui/agreements/useIsAgreed'
import { BackArrow } from '@qv/mobile-ui/header/HeaderButtons'
import { PageSignInPrompt } from '@qv/mobile-ui/loginPrompt/PageSignInPrompt'
import { useOverlayStore } from '@qv/mobile-ui/overlay/overlayStore'
import { SafeArea } from '@qv/mobile-ui/safeArea/SafeArea'
import { accessibility } from '@qv/services/accessibility'
import { useContent } from '@qv/services/content/useContent'
import { Logger } from '@qv/services/logging/Logger'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { useNavigation } from '@react-navigation/native'
import type { NativeStackNavigationProp } from '@react-navigation/native-stack'
import { useEffect } from 'react'
import { StyleSheet, View } from 'react-native'
import { FETCH_SKIN_DRAWER_DATA, FETCH_SKIN_ONBOARDING_PAGE } from '../content/skinPages'
import { SkinMainList } from '../mainList/SkinMainList'
import { CommonFooter } from '../page/CommonFooter'
import type { SkinRoutes } from './skinRoutes'
import { useExitTexts } from './useExitTexts'

const component = 'SkinConsultation'

const styles = StyleSheet.create({ page: { flex: 1 } })

const skeleton = (
  <View style={styles.page} {...accessibility('skin-consultation-container-skeleton')}>
    <CarouselSkeleton />
  </View>
)

/** The sections for who has agreed to the consultation, and what it is about for the others */
export function SkinConsultation() {
  const navigation = useNavigation<NativeStackNavigationProp<SkinRoutes>>()
  const isMember = useAuthStore(s => Boolean(s.user?.user_profile?.sapId))
  const menu = useContent(FETCH_SKIN_DRAWER_DATA, component)
  const content = useContent(FETCH_SKIN_ONBOARDING_PAGE, component)
  const agreement = useIsAgreed('skin-consultation')
  const askForConsents = useAgreementSheet()
  // A menu that is still loading does not hold the list back, but one that has failed does, even
  // for somebody who has agreed. Without an agreement page the answer is no.
  const isBegun = isMember && menu.status !== 'failed' && Boolean(agreement.page?.isAgreed)
  // Gets undefined until the content is ready, as the shared strings come with the same request as
  // the slides.
  useExitTexts(content.status === 'ready' ? content.entries.commonStrings : undefined)
  // Runs once, when the page is mounted. Reading through `getState` avoids drawing this page again
  // whenever an overlay changes.
  useEffect(() => useOverlayStore.getState().clearPageOverlays(), [])
  useSignInAgain()
  // Logs each turn to begun, not each drawing: at once for a member whose agreement is already
  // known, or later when it arrives while this page is mounted.
  useEffect(() => {
    if (isBegun) Logger.event('skinV2MainListRevisit', component)
  }, [isBegun])

  // Has to stay below all the hooks, since React needs the same ones in the same order when
  // `isBegun` changes.
  if (isBegun) return <SkinMainList />
  // A visitor sees the slides as soon as they are loaded, and the sign-in prompt even without
  // them. A member waits for the agreement first and then for the slides. A failed menu takes the
  // agreement's place here, so that its error is the one shown.
  return (
    <ConsultationPage
      label="skin-consultation-container"
      title={content.page?.title}
      left={<BackArrow />}
    >
      <ShutMenu />
      <View style={styles.page} {...accessibility('sc-body')}>
        {!isMember && (
          <>
            {content.page && <CommonOnBoarding item={content.page.slides} count={3} />}
            <SafeArea edges={['bottom']}>
              <PageSignInPrompt label="skin-consultation" />
            </SafeArea>
          </>
        )}
        {isMember && (
          <ConsultationContent<object, object>
            content={menu.status === 'failed' ? menu : agreement}
            placeholder={skeleton}
            errorLabel="skin-consultation-error"
          >
            {() => (
              <ConsultationContent content={content} placeholder={skeleton}>
                {page => (
                  <View style={styles.page} {...accessibility('sc-onboarding-body')}>
                    <CommonOnBoarding item={page.slides} count={3} />
                    <CommonFooter
                      text={page.continue_btn}
                      onPress={() =>
                        askForConsents('skin-consultation', () =>
                          navigation.navigate('SkinMainList'),
                        )
                      }
                    />
                  </View>
                )}
              </ConsultationContent>
            )}
          </ConsultationContent>
        )}
      </View>
    </ConsultationPage>
  )
}

/** The menu would lead past the agreement. */
function ShutMenu() {
  // A component of its own, so the hook is in force only while the slides are mounted. Once the
  // list takes their place, `SkinMainList` sets its own condition for the menu.
  useDrawerOpens('never')
  return null
}
