/*
 * Puts the editing and the managing of challenges into one ScreenStack. Both the screen that opens
 * first and the parameters come from useActiveChallengeRouteStore, so whoever opens this stack
 * writes that store beforehand.
 */
import { colors } from '@qv/mobile-ui/tokens/colors'
import { useActiveChallengeRouteStore } from './routeStores'
import { ScreenStack } from './ScreenStack'

/** The person's challenges, and the choice of them. */
export function ActiveChallengeNavigator() {
  const { initialRoute, initialParams } = useActiveChallengeRouteStore()
  return (
    <ScreenStack
      names={['ACTIVE_CHALLENGE_EDIT', 'ACTIVE_CHALLENGE_MANAGEMENT']}
      first={initialRoute}
      params={{
        ACTIVE_CHALLENGE_EDIT: { ...initialParams },
        ACTIVE_CHALLENGE_MANAGEMENT: { ...initialParams },
      }}
      options={{ contentStyle: { backgroundColor: colors.primaryGray } }}
    />
  )
}
