import { useAchievementsRouteStore } from './routeStores'
import { ScreenStack } from './ScreenStack'

/** From the use of one kind of device to its awards, challenges, days and single logs. */
export function AchievementsNavigator() {
  const params = useAchievementsRouteStore(s => s.initialParams)
  return (
    <ScreenStack
      names={[
        'SUMMARY',
        'AWARD_SUMMARY',
        'ACTIVE_CHALLENGE_MANAGEMENT',
        'AWARD_GROUP',
        'AWARD_DETAILS',
        'DAY_OVERVIEW',
        'TREATMENT_SUMMARY',
        'ROUTINE_SUMMARY',
        'OFFLINE_SESSIONS_SUMMARY',
      ]}
      params={{ SUMMARY: { ...params } }}
      options={{ gestureEnabled: false }}
    />
  )
}
