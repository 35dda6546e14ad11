/*
 * Loads the introduction's content and hands it to the Carousel once PageBody has a page to give.
 * On the way, readIntroduction turns the page into slides and a way on, checked against the routes
 * of the navigator around this screen. Leaving through the Carousel records that the introduction
 * has been seen.
 */
import { PageBody } from '@qv/mobile-ui/page/PageBody'
import { SafeArea } from '@qv/mobile-ui/safeArea/SafeArea'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { accessibility } from '@qv/services/accessibility'
import { useContent } from '@qv/services/content/useContent'
import { setFirstTimeOnBoardingScreen } from '@qv/services/globalVariables/globalStore'
import { Logger } from '@qv/services/logging/Logger'
import { isBiometricGateActive } from '@qv/services/signIn/biometrics/biometricGate'
import { useFocusEffect, useNavigation } from '@react-navigation/native'
import { useCallback } from 'react'
import { StyleSheet } from 'react-native'
import { Carousel } from './Carousel'
import { FETCH_ALL_ONBOARDING, readIntroduction } from './onBoardingPage'

const markAsSeen = () => setFirstTimeOnBoardingScreen(false)

/** What the app is for, in a few pictures, on the first start. */
export function OnBoarding() {
  const content = useContent(FETCH_ALL_ONBOARDING, 'onBoarding')
  // Without a navigator state there are no names to check against. An empty list makes
  // readIntroduction fall back to PreSignIn, whatever route the content asks for.
  const { routeNames } = useNavigation().getState() ?? { routeNames: [] }
  // A session may wait behind the sensor, which the welcome page asks.
  const waysOn = isBiometricGateActive() ? [] : routeNames
  // The empty dependency list keeps the callback the same, so it logs once per focus and not again
  // after a render.
  useFocusEffect(useCallback(() => Logger.info('User navigated to the OnBoarding page.'), []))

  return (
    <PageBody
      content={content}
      busyLabel="onboarding-activity-indicator"
      errorLabel="error-container"
      signedIn={false}
    >
      {page => (
        <SafeArea edges={['bottom']} style={styles.page} {...accessibility('onboarding-container')}>
          <Carousel {...readIntroduction(page, waysOn)} onContinue={markAsSeen} />
        </SafeArea>
      )}
    </PageBody>
  )
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: colors.primaryBlack } })
