/*
 * Leads the person through four slides about a newly paired device and collects their wishes on
 * the third. On mounting it begins an edit from the saved goal; the wishes then live in the edit
 * store, which the last slide reads and Done saves from. Done, Skip and the close button all go
 * through `leave`, which opens the device's overview. Trying a sample routine is a detour that
 * comes back to the wishes.
 */
import { CloseButton } from '@qv/mobile-ui/header/HeaderButtons'
import { PeltoHeader } from '@qv/mobile-ui/header/PeltoHeader'
import { ContentPage } from '@qv/mobile-ui/page/ContentPage'
import { useContent } from '@qv/services/content/useContent'
import type { NativeStackScreenProps } from '@react-navigation/native-stack'
import { type ReactNode, useEffect } from 'react'
import { StyleSheet, View } from 'react-native'
import { withDemoMode } from '../../alerts/withDemoMode'
import { logDeviceEvent } from '../../deviceLog'
import { getLiveDevice, useLiveDevice } from '../../devices/state/useLiveDevice'
import { useDeviceColors } from '../../look/useDeviceColors'
import { useKeepsStack } from '../../navigation/keptStack'
import { openDeviceScreen } from '../../navigation/openDeviceScreen'
import { useIgnoredBackKey } from '../../navigation/useIgnoredBackKey'
import { useRunRoutineRouteStore } from '../../routeStores'
import { CorvessaGoalsConcernsWidget } from '../editing/CorvessaGoalsConcernsWidget'
import { useCorvessaEditGoalStore, useCorvessaGoalStore } from '../goalStores'
import { type Deck, SlideDeck } from '../SlideDeck'
import { useGoalReturns } from '../useGoalReturns'
import { CompleteSlide } from './CompleteSlide'
import type { BodyOnboardingRoutes } from './CorvessaOnboardingNavigator'
import { FETCH_ALL_CORVESSA_ONBOARDING, onboardingTexts } from './corvessaOnboardingPage'
import { OnboardingControls } from './OnboardingControls'
import { OnboardingSlide } from './OnboardingSlide'
import { RoutineSlide } from './RoutineSlide'
import { saveConcerns } from './saveConcerns'
import { WelcomeSlide } from './WelcomeSlide'

const source = 'CorvessaOnboardingScreen'
/**
 * Places in the `slides` array below. `complete` also serves as the number of slides that carry
 * the controls: 3, those at 0, 1 and 2.
 */
const [welcome, routine, benefits, complete] = [0, 1, 2, 3] as const

/** What a body device does, and what the person wants of it. */
export function CorvessaOnboardingScreen({
  navigation,
  route,
}: NativeStackScreenProps<BodyOnboardingRoutes, 'CORVESSA_ONBOARDING'>) {
  const { device } = route.params
  const deviceColors = useDeviceColors(device)
  const content = useContent(FETCH_ALL_CORVESSA_ONBOARDING, source)
  // Undefined when the device is not among the live ones; the routine slide is then told that
  // nothing can be tried.
  const isKnown = useLiveDevice(device, 'id') !== undefined
  // The saved goal may still be on its way. What the person has chosen by then stays.
  useEffect(
    () => useCorvessaEditGoalStore.getState().begin(useCorvessaGoalStore.getState().weeklyGoal),
    [],
  )
  useGoalReturns()
  useIgnoredBackKey()
  useKeepsStack('draft')

  // Looks the device up when the event happens, so the log has its state of that moment and not of
  // the last drawing.
  const log = (name: string) => logDeviceEvent(name, source, {}, getLiveDevice(device))

  /** Opens the device's overview in place of the introduction. */
  function leave(before: () => void) {
    // A second press after the screen has lost focus does nothing, so wishes are not saved twice
    // nor a skip logged twice. What `before` starts is not waited for: the overview opens even
    // while the service is still being asked.
    if (!navigation.isFocused()) return
    before()
    openDeviceScreen(navigation, 'DEVICE_OVERVIEW', { device })
  }
  const skip = () => leave(() => log('Device_Management_Skip_Onboarding'))

  function tryRoutine({ turnTo }: Deck) {
    log('Corvessa_Onboarding_Run_Routine')
    // In demo mode a question comes first, and cancelling it leaves the deck where it is. The
    // event above is logged either way.
    withDemoMode(() => {
      // Shows when the person comes back from the routine
      turnTo(benefits)
      // The sample routine opens from the parent navigator, since its stack lies beside the
      // introduction and not inside it.
      const root = navigation.getParent()
      if (root) useRunRoutineRouteStore.open(root, 'SAMPLE_ROUTINE', { device })
    })
  }

  // Returns early only after all hooks have run, as their order must not change between drawings.
  // Skipping is possible even while the texts load.
  if (content.status === 'loading')
    return (
      <ContentPage
        label="corvessa-onboarding"
        header={<PeltoHeader left={<CloseButton pressHandler={skip} />} />}
        content={content}
        busyLabel="corvessa-onboarding-busy"
        errorLabel="corvessa-onboarding-error"
      >
        {() => null}
      </ContentPage>
    )

  const texts = onboardingTexts(content)
  const controls = (slide: number, deck: Deck, skipText: string) => (
    <OnboardingControls
      slide={slide}
      count={complete}
      deck={deck}
      skipText={skipText}
      deviceColors={deviceColors}
      onSkip={skip}
    />
  )
  // The order has to match the indices named at the top: `isInView` and the return from the sample
  // routine rely on them. A slide put in between needs a new index there too.
  const slides: ((deck: Deck) => ReactNode)[] = [
    deck => (
      <WelcomeSlide
        texts={texts}
        deviceColors={deviceColors}
        isInView={deck.current === welcome}
        foot={controls(welcome, deck, texts.welcome.skip_button_text)}
      />
    ),
    deck => (
      <RoutineSlide
        texts={texts.routine}
        deviceColors={deviceColors}
        foot={controls(routine, deck, texts.routine.skip_button_text)}
        canTry={isKnown}
        onTry={() => tryRoutine(deck)}
      />
    ),
    deck => (
      <OnboardingSlide
        label="corvessa-onboarding-benefits"
        headline={texts.benefits.headline}
        deviceColors={deviceColors}
        foot={controls(benefits, deck, texts.benefits.skip_button_text)}
      >
        <View style={styles.benefits}>
          <CorvessaGoalsConcernsWidget />
        </View>
      </OnboardingSlide>
    ),
    () => (
      <CompleteSlide
        texts={texts}
        deviceColors={deviceColors}
        onDone={() => leave(() => saveConcerns(device))}
      />
    ),
  ]
  // The count follows the array, so it is 4 here, one more than the dots show, because the last
  // slide has its own button in place of the controls.
  return (
    <SlideDeck
      canSwipe
      count={slides.length}
      renderSlide={(index, deck) => slides[index]?.(deck)}
    />
  )
}

const styles = StyleSheet.create({ benefits: { flex: 1, paddingHorizontal: 16 } })
