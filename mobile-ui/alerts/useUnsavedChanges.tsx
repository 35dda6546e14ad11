import { useInHand } from '@qv/services/inHand'
import {
  type NavigationAction,
  type NavigationProp,
  type ParamListBase,
  useNavigation,
  usePreventRemove,
} from '@react-navigation/native'
import { type ReactElement, useEffect, useRef } from 'react'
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

/**
 * Asks before changes are lost, whichever way the person leaves the page, and then goes on with that
 * way. While they are saved, nobody leaves. Gives back what leaves without a question, for what has
 * been saved.
 */
export function useUnsavedChanges(
  state: 'unchanged' | 'changed' | 'saving',
  { leaveText, stayText, onLeave, onStay, ...question }: Question,
) {
  const navigation = useNavigation<NavigationProp<ParamListBase>>()
  const { show } = usePanels()
  const closeQuestion = useRef(() => {})
  const isDone = useRef(false)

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
    // The app begins anew, for somebody else or for its maintenance.
    if (isDone.current || action.type === 'RESET') return goOn()
    if (state !== 'saving') ask(goOn)
  })
  useInHand(state !== 'unchanged')

  // The page's own buttons can still be pressed beside the question.
  useEffect(() => {
    if (state !== 'changed') closeQuestion.current()
  }, [state])

  return function leave(way: () => void) {
    isDone.current = true
    way()
  }
}

/** The screen that an action would close: this one, or one around it, as where a whole stack closes. */
export function senderOf({ source }: NavigationAction, screen: NavigationProp<ParamListBase>) {
  let at: typeof screen | undefined = screen
  while (at && !at.getState().routes.some(({ key }) => key === source)) at = at.getParent()
  return at ?? screen
}
