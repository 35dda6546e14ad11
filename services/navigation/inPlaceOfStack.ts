import { type NavigationProp, type ParamListBase, StackActions } from '@react-navigation/native'

/**
 * Brings a root route up in place of the stack in which a screen stands, so that back does not lead
 * into that again. It takes the place of a `navigation` where a stack is opened.
 */
export const inPlaceOfStack = (screen: Pick<NavigationProp<ParamListBase>, 'getParent'>) => ({
  navigate: (name: string) => screen.getParent()?.dispatch(StackActions.replace(name)),
})
