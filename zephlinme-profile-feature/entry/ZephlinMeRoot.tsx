/*
 * Chooses the first page of a consultation and then runs its stack of pages. Until the agreement
 * is known, and for somebody who has agreed also the texts, a busy page stands in; a failed
 * agreement gives an error page with a retry. Once `first` is set, the stack takes over, with one
 * screen for onboarding, one for the landing page and one for each section in `data`.
 */
import { ConsultationPage } from '@qv/common-consultation/page/ConsultationPage'
import { useIsAgreed } from '@qv/mobile-ui/agreements/useIsAgreed'
import { Spinner } from '@qv/mobile-ui/base/Spinner'
import { BackArrow } from '@qv/mobile-ui/header/HeaderButtons'
import { boundedScreen } from '@qv/mobile-ui/page/ScreenBoundary'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { useState } from 'react'
import { AgreementsIds } from '../store/constants'
import { ErrorScreen } from '../widgets/ErrorScreen'
import { useErrorHandler } from '../widgets/useErrorHandler'
import type { ConsultationRootData } from './ConsultationSection'
import { pages } from './pages'
import { landingRoute, onboardingRoute, type ProfileRoutes, sectionRoute } from './profileRoutes'
import { SectionPage } from './SectionPage'

type Props = {
  data: ConsultationRootData
  /** What the sections are called has come. */
  hasTexts: boolean
  /** Somebody opens a section. */
  onBegin: () => void
}

/** A consultation, as soon as it is known whether somebody has agreed to it */
export function ZephlinMeRoot({ data, hasTexts, onBegin }: Props) {
  const { id, title } = data
  const agreement = useIsAgreed(AgreementsIds[id] ?? '')
  const errorCode = useErrorHandler(agreement)
  // Settled once: a visitor who signs in stays where they are.
  const [first, setFirst] = useState<keyof ProfileRoutes>()
  // Setting state while rendering makes React render again at once, and `!first` keeps that from
  // looping. Somebody who has not agreed goes to `skin_consultation-onboarding-screen` without
  // waiting for the texts; the landing page lists the sections by title, so it waits until
  // `hasTexts`.
  if (!first && agreement.status === 'ready') {
    if (!agreement.page.isAgreed) setFirst(onboardingRoute(id))
    else if (hasTexts) setFirst(landingRoute(id))
  }

  // Asked before the failure below, so an agreement that fails on a later refresh does not take
  // the open pages away.
  if (first) return <Pages {...{ data, onBegin, first }} />
  if (agreement.status === 'failed' && !agreement.reloading)
    return <ErrorScreen id={id} title={title} errorCode={errorCode} refetch={agreement.refresh} />
  return (
    <ConsultationPage label={`${id}-busy`} title={title} left={<BackArrow />} right={null}>
      <Spinner size="xl" />
    </ConsultationPage>
  )
}

/**
 * Made once, outside the components: a stack created during a render would be a new component each
 * time, and React would throw its pages away.
 */
const Stack = createNativeStackNavigator<ProfileRoutes>()

/** No modal page: an iPhone would leave that above whatever a link or a push opens meanwhile. */
const slidesUp = { animation: 'slide_from_bottom' } as const

/**
 * The navigator reads `initialRouteName` only when it mounts, which is why it is not rendered
 * before `first` is known. Index 0 is the page it began with, so `onBegin` is called for whatever
 * is opened above that, and may be called repeatedly.
 */
function Pages({ data, onBegin, first }: Omit<Props, 'hasTexts'> & { first: keyof ProfileRoutes }) {
  const { id, title, sections, profileName, sapId, signInFunc, navToSignUp } = data
  return (
    <Stack.Navigator
      initialRouteName={first}
      screenOptions={{ headerShown: false }}
      screenLayout={boundedScreen}
      screenListeners={{ state: ({ data: { state } }) => state.index > 0 && onBegin() }}
    >
      <Stack.Screen name={onboardingRoute(id)}>
        {({ navigation }) => <pages.onboarding {...{ navigation, id, title }} />}
      </Stack.Screen>
      <Stack.Screen name={landingRoute(id)}>
        {({ navigation }) => (
          <pages.landing {...{ navigation, id, title, sections, signInFunc, navToSignUp }} />
        )}
      </Stack.Screen>
      {sections.map((section, index) => {
        // Undefined after the last section, which turns `nextSection` into "". For `You` it is the
        // photo section, giving `skin_consultationPhoto Assessment`.
        const next = sections[index + 1]
        // The overview's buttons build their target with the same function, so a screen named in
        // another way could not be reached from them.
        const name = sectionRoute(id, section)
        return section.isQuestionnaire ? (
          <Stack.Screen key={name} name={name} options={slidesUp}>
            {({ navigation }) => (
              <SectionPage
                {...{ navigation, title, section, sections, profileName, sapId }}
                questionnaireId={id}
                nextSection={next ? sectionRoute(id, next) : ''}
              />
            )}
          </Stack.Screen>
        ) : (
          <Stack.Screen key={name} name={name}>
            {({ navigation }) => (
              <pages.recommendations {...{ navigation, id, profileName }} title={section.title} />
            )}
          </Stack.Screen>
        )
      })}
    </Stack.Navigator>
  )
}
