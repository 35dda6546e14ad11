import {
  type NavigationAction,
  type NavigationProp,
  type ParamListBase,
  StackActions,
} from '@react-navigation/native'
import { useEffect } from 'react'
import { isFromLink } from './deepLinks'

type Tab = { key: string; params?: object }

/** The parameters of links that were followed. A tab may be drawn anew with those that it has. */
const followed = new WeakSet<object>()

const popToTop = StackActions.popToTop()

/**
 * A link to a tab shows that tab's own first page. This waits until the tab is open, which may be
 * after a question on a page above, and leaves the tab's pages in the usual way, so that they can ask.
 * Pages within a tab do the same, with the way to the first of their own.
 */
export function useLinkedTab(
  { key, params }: Tab,
  navigation: NavigationProp<ParamListBase>,
  toFirstPage: NavigationAction = popToTop,
) {
  useEffect(() => {
    if (!isFromLink(params) || followed.has(params)) return
    followed.add(params)
    const stack = navigation.getState().routes.find(route => route.key === key)?.state
    if (stack?.key && stack.index) navigation.dispatch({ ...toFirstPage, target: stack.key })
  }, [key, params, navigation, toFirstPage])
}
