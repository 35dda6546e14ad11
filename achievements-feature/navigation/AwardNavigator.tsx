import { colors } from '@qv/mobile-ui/tokens/colors'
import { getGlobalAwardParams, useAwardRouteStore } from './routeStores'
import { ScreenStack } from './ScreenStack'

/** The details of one award, over the page that shows it. */
export function AwardNavigator() {
  const written = useAwardRouteStore(s => s.initialParams)
  const params = Object.keys(written).length > 0 ? written : getGlobalAwardParams()
  return (
    <ScreenStack
      names={['AWARD_DETAILS']}
      params={{ AWARD_DETAILS: { ...params } }}
      options={{ contentStyle: { backgroundColor: colors.primaryGray } }}
    />
  )
}
