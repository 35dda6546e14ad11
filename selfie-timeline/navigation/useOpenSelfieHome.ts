import { inPlaceOfStack } from '@qv/services/navigation/inPlaceOfStack'
import {
  CommonActions,
  NavigationContainerRefContext,
  type NavigationProp,
  type NavigationState,
  type ParamListBase,
  type PartialState,
  useNavigation,
} from '@react-navigation/native'
import { useContext } from 'react'

type State = NavigationState | PartialState<NavigationState>

/** The stack of selfies that is in view there */
function selfieStackIn(state: State | undefined): string | undefined {
  if (state?.routeNames?.includes('SELFIE_HOME')) return state.key
  return state && selfieStackIn(state.routes[state.index ?? 0]?.state)
}

/** Leads from the camera and the comparison to the list from which they were opened. */
export function useOpenSelfieHome() {
  const navigation = useNavigation<NavigationProp<ParamListBase>>()
  const container = useContext(NavigationContainerRefContext)
  return () => {
    const { key } = navigation.getState()
    const open = container?.getRootState()?.routes ?? []
    const below = open[open.findIndex(({ state }) => state?.key === key) - 1]
    const target = selfieStackIn(below?.state)
    // That closes what lies above it.
    if (target)
      navigation.dispatch({
        ...CommonActions.navigate('SELFIE_HOME', undefined, { pop: true }),
        target,
      })
    else inPlaceOfStack(navigation).navigate('SELFIE_TIMELINE_STACK')
  }
}
