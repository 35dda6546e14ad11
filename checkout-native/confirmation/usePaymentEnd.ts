import { senderOf } from '@qv/mobile-ui/alerts/useUnsavedChanges'
import { useOneRun } from '@qv/mobile-ui/useOneRun'
import { describeError } from '@qv/services/logging/describeError'
import { Logger } from '@qv/services/logging/Logger'
import { currentSession } from '@qv/services/signIn/session'
import { usePersonKey } from '@qv/services/signIn/usePersonKey'
import { StackActions, useNavigation, usePreventRemove } from '@react-navigation/native'
import type { NativeStackNavigationProp } from '@react-navigation/native-stack'
import { useEffect, useEffectEvent, useRef, useState } from 'react'
import type { CheckoutRoutes } from '../navigation/screens'
import { getCartCountry } from '../services/configuration/market'
import { clearMessages, showMessage } from '../services/messages/messageStore'
import { messageTexts } from '../services/messages/messageTexts'
import { type OrderClients, type Outcome, toUnknown } from '../services/sending/placing'
import { keepPaid } from '../services/sending/settleCart'
import { settleEarlier } from '../services/sending/settleEarlier'
import { useOrderClients } from '../services/sending/useOrderClients'
import { checkOrderMessages } from '../summary/checkOrderMessages'
import { notPlaced } from './orderTexts'
import { tellEnd, thank, useThanks } from './thank'
import { useSearchText } from './useSearchText'

/**
 * - paying: the payment page is open
 * - asking: it is still there, below, while it is asked how the payment stands
 * - unknown: nobody could tell, so the page is closed
 * - askingAgain: it stays closed until it is known that there is something to pay
 */
type Phase = 'paying' | 'asking' | 'unknown' | 'askingAgain'

/** The shop's page tells by itself that the payment is over, unless something is wrong with it. */
const longestLanding = 5000

/** How a payment on an outside page ends, and where it leads. */
export function usePaymentEnd(hasPage: boolean) {
  const navigation = useNavigation<NativeStackNavigationProp<CheckoutRoutes>>()
  const clients = useOrderClients()
  const { run } = useOneRun()
  const [phase, setPhase] = useState<Phase>(hasPage ? 'paying' : 'unknown')
  const isAsking = phase === 'asking' || phase === 'askingAgain'
  const searchText = useSearchText(isAsking, 3000)
  useThanks()
  /** The person has left, or is about to. */
  const isDone = useRef(false)
  /** The way that the person has chosen to leave, if there is still something to pay */
  const wayOut = useRef<() => void>(undefined)
  /** Whoever left while it was asked was told that they will learn the answer. */
  const isPromised = useRef(false)
  /** There once the person is through with the page, perhaps after they have pressed the back key */
  const through = useRef<Promise<void>>(undefined)
  const [isThrough, setIsThrough] = useState(false)
  useEffect(() => {
    isDone.current = false
    return () => {
      isDone.current = true
    }
  }, [])

  const person = usePersonKey()
  const [payer] = useState(person)
  const [session] = useState(currentSession)
  const [country] = useState(getCartCountry)
  useEffect(() => {
    // Somebody else has signed in, and the payment page is not theirs.
    if (person === payer) return
    isDone.current = true
    navigation.dispatch(StackActions.popToTop())
  }, [person, payer, navigation])

  function show(outcome: Outcome) {
    if (outcome?.outcome === 'unknown') {
      setPhase('unknown')
      // The summary below says so, too.
      return showMessage(messageTexts.orderNotKnown, 'ERROR', 'CHECKOUT')
    }
    const isToPay = outcome?.outcome === 'toPay' && !through.current
    if (isToPay && hasPage && !wayOut.current) return setPhase('paying')
    isDone.current = true
    if (wayOut.current) wayOut.current()
    else navigation.goBack()
    if (outcome?.outcome === 'failed' && checkOrderMessages(outcome.messages, navigation))
      showMessage(notPlaced(), 'ERROR', 'CHECKOUT')
  }

  async function ask(asked: OrderClients): Promise<Outcome> {
    const known = through.current
    await known
    const outcome = await settleEarlier(asked)
    const isOpen = outcome?.outcome === 'toPay' || outcome?.outcome === 'unknown'
    return isOpen && through.current !== known ? ask(asked) : outcome
  }

  async function findOut(asked: OrderClients) {
    setPhase(now => (now === 'paying' ? 'asking' : now === 'unknown' ? 'askingAgain' : now))
    const { isCurrent, whileSignedIn } = currentSession()
    const outcome = await whileSignedIn(ask(asked)).catch((error: unknown) => {
      if (isCurrent())
        Logger.error('It is not known how a payment has gone', 'OrderPaymentScreen', error)
      return toUnknown(error)
    })
    if (outcome?.outcome === 'placed' || outcome?.outcome === 'added') {
      isDone.current = true
      return thank(outcome)
    }
    if (!isDone.current) return show(outcome)
    if (outcome && isCurrent() && (through.current || isPromised.current)) tellEnd(outcome)
  }

  /** Asks how the payment has gone, once at a time, whoever wants to know. */
  async function settle() {
    if (clients && !isDone.current) await run(() => findOut(clients))
  }

  const isOnLanding = isThrough && phase === 'paying'
  const endLanding = useEffectEvent(() => void settle())
  useEffect(() => {
    if (!isOnLanding) return
    const timer = setTimeout(endLanding, longestLanding)
    return () => clearTimeout(timer)
  }, [isOnLanding])

  usePreventRemove(true, ({ data: { action } }) => {
    const sender = senderOf(action, navigation)
    const leave = () => sender.dispatch(action)
    if (searchText) isPromised.current = true
    // These ways out need no answer: the next order asks for this one before it is sent.
    const isFree = isDone.current || phase === 'unknown' || searchText || action.type === 'RESET'
    if (isFree || !clients) return leave()
    if (sender !== navigation) {
      // Whoever has paid is told what came of it wherever they go.
      if (through.current) void settle()
      return leave()
    }
    wayOut.current = leave
    void settle()
  })

  return {
    phase,
    isAsking,
    searchText,
    isPayer: person === payer,
    settle,

    /** The payment page has led back to the shop. That is noted at once, since the app may be closed. */
    keepThrough() {
      if (through.current || !session.isCurrent()) return
      through.current = keepPaid(country).catch((error: unknown) =>
        console.warn('It is not noted that somebody has paid', describeError(error)),
      )
      setIsThrough(true)
    },

    /** Opens the payment page anew, if there is still something to pay. */
    openAgain() {
      if (!clients) return
      wayOut.current = undefined
      if (phase === 'unknown') clearMessages(['CHECKOUT'])
      if (hasPage) setPhase('askingAgain')
      void settle()
    },
  }
}
