import { useIsAgreed } from '@qv/mobile-ui/agreements/useIsAgreed'
import { ActivityIndicatorOverlay } from '@qv/mobile-ui/overlay/ActivityIndicatorOverlay'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { AgreementsIds } from '../store/constants'
import { ErrorScreen } from '../widgets/ErrorScreen'
import { useErrorHandler } from '../widgets/useErrorHandler'
import type { ConsultationRootData } from './ConsultationSection'
import { pages } from './pages'
import { landingRoute, onboardingRoute, type ProfileRoutes, sectionRoute } from './profileRoutes'
import { SectionPage } from './SectionPage'

const Stack = createNativeStackNavigator<ProfileRoutes>()

/** The pages of one consultation; it opens on the landing for who has agreed to it. */
export function ZephlinMeRoot({ data }: { data: ConsultationRootData }) {
  const { id, title, sections, profileName, sapId, signInFunc, navToSignUp } = data
  const agreement = useIsAgreed(AgreementsIds[id] ?? '')
  const errorCode = useErrorHandler(agreement)
  if (agreement.status === 'failed')
    return <ErrorScreen id={id} title={title} errorCode={errorCode} refetch={agreement.refresh} />
  if (agreement.status === 'loading') return <ActivityIndicatorOverlay />
  const first = agreement.page.isAgreed ? landingRoute(id) : onboardingRoute(id)
  return (
    <Stack.Navigator initialRouteName={first} screenOptions={{ headerShown: false }}>
      <Stack.Screen name={onboardingRoute(id)}>
        {({ navigation }) => <pages.onboarding {...{ navigation, id, title }} />}
      </Stack.Screen>
      <Stack.Screen name={landingRoute(id)}>
        {({ navigation }) => (
          <pages.landing {...{ navigation, id, title, sections, signInFunc, navToSignUp }} />
        )}
      </Stack.Screen>
      {sections.map((section, index) => {
        const next = sections[index + 1]
        return section.isQuestionnaire ? (
          <Stack.Screen
            key={section.id}
            name={sectionRoute(id, section)}
            options={{ presentation: 'modal' }}
          >
            {({ navigation }) => (
              <SectionPage
                {...{ navigation, title, section, sections, profileName, sapId }}
                questionnaireId={id}
                nextSection={next ? sectionRoute(id, next) : ''}
              />
            )}
          </Stack.Screen>
        ) : (
          <Stack.Screen key={section.id} name={sectionRoute(id, section)}>
            {({ navigation }) => (
              <pages.recommendations {...{ navigation, id, profileName }} title={section.title} />
            )}
          </Stack.Screen>
        )
      })}
    </Stack.Navigator>
  )
}
