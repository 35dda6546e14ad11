import type {
  NavigationAction,
  ParamListBase,
  Router,
  StackNavigationState,
} from '@react-navigation/native'

/**
 * For iPhones: a product that is already open further below opens once more. The router would move its
 * page to the top, which they can't do with modal pages: they would close them.
 */
export function keepPagesInPlace<Routes extends ParamListBase, Action extends NavigationAction>(
  original: Router<StackNavigationState<Routes>, Action>,
): Partial<typeof original> {
  return {
    getStateForAction(state, action, options) {
      const next = original.getStateForAction(state, action, options)
      if (action.type !== 'NAVIGATE' || !next) return next
      const place = next.routes.length - 1
      const formerPlace = state.routes.findIndex(({ key }) => key === next.routes[place]?.key)
      if (formerPlace < 0 || formerPlace === place) return next
      const withoutIds = { ...options, routeGetIdList: {} as typeof options.routeGetIdList }
      return original.getStateForAction(state, { ...action, type: 'PUSH' }, withoutIds)
    },
  }
}
