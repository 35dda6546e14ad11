import { useNavigation } from '@react-navigation/native'

/** The content names routes of the whole app, so any name may come. */
export type RouteNavigation = { navigate: (route: string, params?: object) => void }

export const useRouteNavigation = () => useNavigation<RouteNavigation>()
