import { CommonActions, type NavigationState, StackActions } from '@react-navigation/native'

/**
 * Leads to a consultation's list of sections. Where that is not open, it takes the place of all pages but
 * the first: back would lead into one that was left for it.
 */
export function toSections(list: string, stack: NavigationState) {
  if (stack.routes.some(({ name }) => name === list)) return StackActions.popTo(list)
  const routes = [...stack.routes.slice(0, 1), { name: list }]
  return CommonActions.reset({ ...stack, routes, index: 1 })
}
