import { toSections } from '@qv/common-consultation/drawer/toSections'
import {
  CommonActions,
  type NavigationProp,
  StackActions,
  useNavigation,
} from '@react-navigation/native'
import type { SkinRoutes } from './skinRoutes'

type Route = keyof SkinRoutes

/** The ways out of a section */
export function useSkinPages() {
  const navigation = useNavigation<NavigationProp<SkinRoutes>>()
  return {
    /** Goes back to a page, or puts it in the place of this one where it is not open. */
    backTo: (route: Route) => navigation.dispatch(StackActions.popTo(route)),
    backToSections: () => navigation.dispatch(stack => toSections('SkinMainList', stack)),
    /** To the page on which the consultation began */
    backToStart: () => navigation.dispatch(StackActions.popToTop()),
    /** A new page, with nothing but the first one behind it */
    beginAt: (name: Route) =>
      navigation.dispatch(state => {
        const routes = [...state.routes.slice(0, 1), { name }]
        return CommonActions.reset({ ...state, routes, index: 1 })
      }),
  }
}
