import { useNavigation } from '@react-navigation/native'
import { useMemo } from 'react'

/** The content names routes of the whole app, so any name may come, or none. */
export type RouteNavigation = {
  navigate: (route: string | null | undefined, params?: object) => void
}

export function useRouteNavigation(): RouteNavigation {
  const navigation = useNavigation<RouteNavigation>()
  return useMemo(
    () => ({
      // Without a name, navigating throws.
      navigate: (route, params) => {
        if (route) navigation.navigate(route, params)
      },
    }),
    [navigation],
  )
}
