import { senderOf } from '@qv/mobile-ui/alerts/useUnsavedChanges'
import {
  CommonActions,
  type NavigationAction,
  NavigationContainerRefContext,
  type NavigationProp,
  type ParamListBase,
  useNavigation,
  usePreventRemove,
} from '@react-navigation/native'
import { useContext, useEffect, useEffectEvent, useRef, useState } from 'react'
import { useKeepsStack } from '../navigation/keptStack'

/** How it stands with the firmware that a page writes */
export type Writing =
  | 'none'
  | 'underWay'
  /** The page's work is done, and it says so. */
  | 'succeeded'
  | 'failed'

/** Long enough to read that the device is up to date */
const resultMs = 5000

/** The person's own ways back: afterwards the page has them again. */
const waysBack = ['GO_BACK', 'POP', 'POP_TO_TOP']

const isReset = ({ type }: NavigationAction) => type === 'RESET'

/** Of all that wants to lead away: the app's latest new beginning, and what was opened last after it */
const withWayOut = (ways: NavigationAction[], way: NavigationAction) =>
  isReset(way) ? [way] : [...ways.filter(isReset), way]

/**
 * Keeps a page while it writes a device's firmware, whoever signs in or out and whatever would take its
 * place. That follows afterwards: by itself once the device is up to date, else when the person leaves,
 * since they may try again. With `canGoBack` they may leave at any time.
 */
export function useWritingPage(writing: Writing, canGoBack = false) {
  const navigation = useNavigation<NavigationProp<ParamListBase>>()
  const container = useContext(NavigationContainerRefContext)
  const waysOut = useRef<NavigationAction[]>([])
  const isUnderWay = writing === 'underWay'
  const [isRead, setRead] = useState(false)
  const isToldOf = writing === 'failed' || (writing === 'succeeded' && !isRead)
  useKeepsStack(isUnderWay ? 'writing' : isToldOf ? 'written' : undefined)

  const toRoot = (action: NavigationAction) => {
    const target = action.target ?? container?.getRootState()?.key
    container?.dispatch({ ...action, target })
  }

  /** Closes the pages over this one, which have agreed to it: they have been asked first. */
  function comeToFront() {
    const state = container?.getRootState()
    const own = navigation.getState()?.key
    if (!state) return
    const index = state.routes.findIndex(it => it.state?.key === own)
    if (index < 0 || index === state.index) return
    toRoot(CommonActions.reset({ ...state, routes: state.routes.slice(0, index + 1), index }))
  }

  usePreventRemove(isUnderWay, ({ data: { action } }) => {
    if (!waysBack.includes(action.type)) {
      waysOut.current = withWayOut(waysOut.current, action)
      comeToFront()
    } else if (canGoBack) senderOf(action, navigation).dispatch(action)
  })

  const follow = useEffectEvent(() => {
    const ways = waysOut.current
    waysOut.current = []
    for (const way of ways) toRoot(way)
  })
  useEffect(() => {
    setRead(false)
    if (writing !== 'succeeded') return
    const timer = setTimeout(() => {
      setRead(true)
      // Who has opened another page since then stays there, unless the app begins anew.
      if (!navigation.isFocused()) waysOut.current = waysOut.current.filter(isReset)
      follow()
    }, resultMs)
    return () => clearTimeout(timer)
  }, [writing, navigation])
  useEffect(() => () => follow(), [])

  // What takes the page away in the end comes later than all that has waited.
  const forget = useEffectEvent((action: NavigationAction) => {
    if (isReset(action) && !isUnderWay) waysOut.current = []
  })
  useEffect(
    () => navigation.addListener('beforeRemove', it => forget(it.data.action)),
    [navigation],
  )
}
