/*
 * Shows the slides that explain the score, either just to read or as a step before a treatment.
 * Opening it marks the slides as shown for this user. If the route brings both a treatment and a
 * route to go on to, a button at the foot leads there; otherwise closing is the way out. The
 * slides themselves are left to the pager, which gets the page as it was loaded.
 */
import { QVButton } from '@qv/mobile-ui/button/QVButton'
import { CloseButton } from '@qv/mobile-ui/header/HeaderButtons'
import { PeltoHeader } from '@qv/mobile-ui/header/PeltoHeader'
import { ContentPage } from '@qv/mobile-ui/page/ContentPage'
import { PageFoot } from '@qv/mobile-ui/page/PageFoot'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { withDefaults } from '@qv/services/content/withDefaults'
import { Logger } from '@qv/services/logging/Logger'
import { StackActions } from '@react-navigation/native'
import type { NativeStackScreenProps } from '@react-navigation/native-stack'
import { useEffect } from 'react'
import { StyleSheet, View } from 'react-native'
import { logDeviceEvent } from '../../deviceLog'
import { getLiveDevice } from '../../devices/state/useLiveDevice'
import { closeStack } from '../../navigation/closeStack'
import { useDeviceContent } from '../../page/useDeviceContent'
import type { RunTreatmentRoutes } from '../../treatments/run/runTreatmentRoutes'
import { StorageKeys, setUserSpecificStorageItem } from '../../userStorage'
import { FETCH_ALL_KEXI_SCORE_ONBOARDING, onboardingDefaults } from './kexiScoreOnboardingPage'
import { OnboardingPager } from './OnboardingPager'

const source = 'KexiScoreOnboardingScreen'

/** What the score of a treatment is, on its own or before somebody's first treatment. */
export function KexiScoreOnboardingScreen({
  navigation,
  route,
}: NativeStackScreenProps<RunTreatmentRoutes, 'KEXI_SCORE_ONBOARDING'>) {
  // The screen can be opened without any parameters, so all three may be undefined.
  const { device, treatment, initialRoute } = route.params ?? {}
  const content = useDeviceContent(FETCH_ALL_KEXI_SCORE_ONBOARDING, source)

  // Runs once when the screen opens, without waiting for the content, so the slides count as shown
  // even if they fail to load or are closed at once. If the write fails, that is logged and the
  // slides go on as usual.
  useEffect(() => {
    setUserSpecificStorageItem(StorageKeys.KEXI_SCORE_ONBOARDING_SHOWN, true).catch(error =>
      Logger.error('It was not kept that the score has been explained', source, error),
    )
  }, [])

  const close = () => {
    logDeviceEvent('Device_Management_Close', source, {}, device && getLiveDevice(device))
    closeStack(navigation)
  }
  const goOn = () => {
    // A second quick press comes when the pushed screen already has the focus, and is dropped
    // here; without the check it would open the next screen twice.
    if (!treatment || !initialRoute || !navigation.isFocused()) return
    // Pushing keeps the slides beneath the new screen, so going back returns to them.
    navigation.dispatch(StackActions.push(initialRoute, { device, treatment }))
  }

  // The treatment's name wins over the page's title, and the default comes last; `||` passes over
  // empty texts too. The header stays blank until the content is ready, so no title is swapped
  // before the user's eyes.
  const title = treatment?.name || content.page?.title || onboardingDefaults.title
  return (
    <ContentPage
      label="kexi-score-onboarding"
      header={
        <PeltoHeader
          title={content.status === 'ready' ? title : ''}
          left={<CloseButton pressHandler={close} />}
        />
      }
      content={content}
      busyLabel="kexi-score-onboarding-busy"
      errorLabel="kexi-score-onboarding-error"
    >
      {(page, { entries }) => {
        // The defaults fill in the words of the button, which would otherwise be blank if the
        // content has none.
        const texts = withDefaults(page, onboardingDefaults)
        return (
          <>
            <View style={styles.page}>
              <OnboardingPager page={page} logo={entries.assets ?? {}} />
            </View>
            {treatment && initialRoute && (
              <PageFoot>
                <QVButton
                  block
                  btnText={texts.start_treatment_button_text}
                  btnAccessibilityLabel="kexi-score-onboarding-start-btn"
                  onPress={goOn}
                />
              </PageFoot>
            )}
          </>
        )
      }}
    </ContentPage>
  )
}

/**
 * The slides take all the height that the foot leaves, or the whole of it when there is no button.
 */
const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: colors.secondaryA80 } })
