import {
  createNavigationContainerRef,
  type ParamListBase,
  StackActions,
} from '@react-navigation/native'

/** For navigation from outside of any screen, once a container is bound to it. */
export const navigationRef = createNavigationContainerRef<ParamListBase>()

export function goBack() {
  if (navigationRef.isReady()) navigationRef.dispatch(StackActions.pop())
}

export function navigate(name: string, params: object = {}) {
  if (navigationRef.isReady()) navigationRef.navigate(name, params)
}

export function navigateToNestedRoute(parent: string, screen: string, params?: object) {
  navigationRef.navigate(parent, { screen, params })
}
