import { backKey } from '@qv/platform/backKey'
import type { NavigationContainerRef } from '@react-navigation/native'
import { useEffect } from 'react'
import { leadToTabs } from './leadToTabs'
import type { RootRoutes } from './rootRoutes'

/** The navigation's own answer to the key would leave the app wherever nothing lies behind. */
export function useBackKey(container: NavigationContainerRef<RootRoutes>) {
  useEffect(() => {
    const subscription = backKey.onPress(() => {
      if (!container.isReady()) return false
      if (!container.canGoBack()) return leadToTabs(container)
      container.goBack()
      return true
    })
    return () => subscription.remove()
  }, [container])
}
