import { showNativeAlert } from '@qv/platform/nativeAlert'
import {
  CommonActions,
  NavigationContainerRefContext,
  NavigationContext,
  type NavigationProp,
  type NavigationState,
  type ParamListBase,
  useNavigation,
} from '@react-navigation/native'
import { useCallback, useContext } from 'react'
import { getCommonStrings } from '../cms/commonStrings'
import { Logger } from '../logging/Logger'

type Navigation = NavigationProp<ParamListBase>

/** Says that a button leads nowhere, which only the editors of the content can mend. */
export function tellNoSuchPage(name: string | undefined) {
  Logger.error('There is no page of this name', 'useOpenRoute', new Error(`No route "${name}"`))
  showNativeAlert('', getCommonStrings().pageNotFound || 'This page cannot be opened.')
}

type Navigator = Partial<NavigationState>

/** With `pop` a page that is open already comes back, and what lies over it is left. */
type Options = { pop?: boolean }

/** The names of the routes around a navigator, the outermost first */
function holdersOf(
  isMeant: (navigator: Navigator) => boolean | undefined,
  navigator: Navigator,
): string[] | undefined {
  if (isMeant(navigator)) return []
  for (const { name, state } of navigator.routes ?? []) {
    const inner = state && holdersOf(isMeant, state as Navigator)
    if (inner) return [name, ...inner]
  }
}

/**
 * Where other pages lie over the navigator that has the route, as when a link opens a tab, they are
 * left in the usual way, so that one with unsaved changes can ask. Else they would be dropped.
 */
function wayTo(
  name: string,
  params?: object,
  options?: Options,
  screen?: Navigation,
  root?: NavigationState,
) {
  let owner = screen
  while (owner && !owner.getState().routeNames.includes(name)) owner = owner.getParent()
  const ownerKey = owner?.getState().key
  // Outside of the screens, as in a banner, there is no `owner`: any navigator with the route will do.
  const isOwner = ({ key, routeNames }: Navigator) =>
    ownerKey ? key === ownerKey : routeNames?.includes(name)
  const [outermost, ...holders] = (root && holdersOf(isOwner, root)) ?? []
  if (!outermost || root?.routes[root.index]?.name === outermost)
    return CommonActions.navigate(name, params, options)
  const within = [...holders, name].reduceRight(
    (inner: object | undefined, route) => ({ screen: route, params: inner }),
    params,
  )
  return CommonActions.navigate(outermost, within, { pop: true })
}

export type OpenRoute = (name: string | undefined, params?: object, options?: Options) => void

/**
 * Opens a route of the app that the content or a link names. Any name may come, or none; the root
 * navigator tells the person about one that it does not know.
 */
export function useOpenRoute(): OpenRoute {
  const navigation = useNavigation<Navigation>()
  const screen = useContext(NavigationContext)
  const container = useContext(NavigationContainerRefContext)
  return useCallback(
    (name, params, options) => {
      if (name) navigation.dispatch(wayTo(name, params, options, screen, container?.getRootState()))
      else tellNoSuchPage(name)
    },
    [navigation, screen, container],
  )
}
