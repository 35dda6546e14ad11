import { useInHand } from '@qv/services/inHand'
import {
  type NavigationAction,
  NavigationContainerRefContext,
  type NavigationProp,
  type ParamListBase,
  useNavigation,
  usePreventRemove,
} from '@react-navigation/native'
import { type ReactElement, useCallback, useContext, useEffect, useRef } from 'react'
import { Keyboard } from 'react-native'
import { CustomAlert } from './CustomAlert'
import { usePanels } from './usePanels'

type Question = {
  title?: string
  message?: string
  /** Below the message */
  messageComponent?: ReactElement
  leaveText?: string
  /** Without it, only the close button leads back to the page. */
  stayText?: string
  hideClose?: boolean
  onLeave?: () => void
  onStay?: () => void
}

type State =
  | 'unchanged'
  | 'changed'
  /** Nobody leaves. A link that is followed meanwhile leads on once that has succeeded. */
  | 'saving'
  /** Nobody goes back. A link leads on at once: the person learns anywhere what has come of it. */
  | 'sending'

const waysBack = ['GO_BACK', 'POP']

/**
 * Asks before changes are lost, whichever way the person leaves the page, and then goes on with that
 * way. Gives back what leaves without a question, for what has been saved.
 */
export function useUnsavedChanges(
  state: State,
  { leaveText, stayText, onLeave, onStay, ...question }: Question,
) {
  const navigation = useNavigation<NavigationProp<ParamListBase>>()
  const { show } = usePanels()
  const closeQuestion = useRef(() => {})
  const isDone = useRef(false)
  const container = useContext(NavigationContainerRefContext)
  /** Where a link would have led while the page was saved */
  const waiting = useRef<NavigationAction>(undefined)
  const hasChanges = useRef(false)

  function ask(goOn: () => void) {
    Keyboard.dismiss()
    closeQuestion.current()
    closeQuestion.current = show(answer => {
      const leave = answer(() => {
        onLeave?.()
        goOn()
      })
      const close = answer()
      const stay = () => {
        close()
        onStay?.()
      }
      return (
        <CustomAlert
          style="warning"
          {...question}
          onClosePress={stay}
          buttons={
            stayText
              ? [
                  { text: leaveText, onButtonPress: leave },
                  { text: stayText, variant: 'outlined', isCancel: true, onButtonPress: stay },
                ]
              : [{ text: leaveText, variant: 'outlined', onButtonPress: leave }]
          }
        />
      )
    })
  }

  usePreventRemove(state !== 'unchanged', ({ data: { action } }) => {
    const goOn = () => senderOf(action, navigation).dispatch(action)
    const isWayBack = waysBack.includes(action.type)
    if (isDone.current || (state === 'sending' && !isWayBack)) return goOn()
    waiting.current = undefined
    // The app begins anew, for somebody else or for its maintenance.
    if (action.type === 'RESET') return goOn()
    if (state === 'changed') ask(goOn)
    else if (!isWayBack) waiting.current = action
  })
  useInHand(state !== 'unchanged')

  // The page's own buttons can still be pressed beside the question.
  useEffect(() => {
    if (state !== 'changed') closeQuestion.current()
  }, [state])

  const followLink = useCallback(() => {
    const action = waiting.current
    waiting.current = undefined
    // This screen may be gone by then.
    const target = action?.target ?? container?.getRootState()?.key
    if (action) container?.dispatch({ ...action, target })
  }, [container])
  useEffect(() => {
    if (state === 'saving') return
    if (state === 'unchanged' && hasChanges.current) followLink()
    // A save that has failed says so.
    waiting.current = undefined
    hasChanges.current = state === 'changed'
  }, [state, followLink])
  useEffect(() => {
    // Whoever has opened another page since then stays there.
    const forget = () => {
      waiting.current = undefined
    }
    return navigation.addListener('blur', forget)
  }, [navigation])

  return function leave(way: () => void) {
    isDone.current = true
    way()
    followLink()
  }
}

/** The screen that an action would close: this one, or one around it, as where a whole stack closes. */
export function senderOf({ source }: NavigationAction, screen: NavigationProp<ParamListBase>) {
  let at: typeof screen | undefined = screen
  while (at && !at.getState().routes.some(({ key }) => key === source)) at = at.getParent()
  return at ?? screen
}
