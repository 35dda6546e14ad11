import { CommonActions, type NavigationProp, type ParamListBase } from '@react-navigation/native'

type Navigation = Pick<NavigationProp<ParamListBase>, 'isFocused' | 'dispatch' | 'reset'>

/**
 * Leads somebody who has signed in from the welcome page to the tabs. Whoever has gone on from there
 * meanwhile stays where they are, and only the welcome page below them goes.
 */
export function passWelcomePage(navigation: Navigation, welcomeKey: string) {
  if (navigation.isFocused()) {
    return navigation.reset({ index: 0, routes: [{ name: 'TabNavEntry' }] })
  }
  navigation.dispatch(state => {
    const routes = state.routes.filter(({ key }) => key !== welcomeKey)
    return CommonActions.reset({ ...state, routes, index: routes.length - 1 })
  })
}
