import { describeError } from '@qv/services/logging/describeError'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { currentSession } from '@qv/services/signIn/session'
import { type NavigationProp, useIsFocused, useNavigation } from '@react-navigation/native'
import { type ReactNode, useEffect, useState } from 'react'
import { BusyLayer } from '../look/BusyLayer'
import { openChangedCart } from '../navigation/openChangedCart'
import type { CheckoutRoutes } from '../navigation/screens'
import { leaveUnpaid } from '../services/sending/sentCarts'
import { settleEarlier, waitForPayment } from '../services/sending/settleEarlier'
import { useOrderClients } from '../services/sending/useOrderClients'
import { withoutGone } from '../services/sending/withoutGone'
import { OrderToPay } from './OrderToPay'
import { openPayment } from './openPayment'
import { keepOffered, tellEnd, thank, useThanks } from './thank'
import { useSearchText } from './useSearchText'

type Step =
  | { kind: 'asking'; hasPaid?: boolean; payAt?: string }
  | { kind: 'toPay'; redirectUrl: string; hasWaited: boolean }
  | { kind: 'known' }

/**
 * Holds back a screen from which the cart can be sent, until it is known what has come of the last one,
 * which the app may have lost with a restart. If that stands, the person is thanked for it; if it is
 * still to be paid, they say what shall happen. Where nobody can tell, it is asked again before anything
 * is sent.
 */
export function AfterEarlierOrder({ children }: { children: ReactNode }) {
  const navigation = useNavigation<NavigationProp<CheckoutRoutes>>()
  const isSignedIn = useAuthStore(s => s.isAuthenticated)
  const clients = useOrderClients()
  const [step, setStep] = useState<Step>({ kind: 'asking' })
  // Under the payment page this is out of view; that page asks by itself.
  const isInView = useIsFocused()
  useThanks()
  const asking = step.kind === 'asking' ? step : undefined
  useEffect(() => {
    if (!clients || !asking || !isInView) return
    const { hasPaid = false, payAt } = asking
    let isOpen = true
    async function ask(asked: NonNullable<typeof clients>) {
      const { whileSignedIn } = currentSession()
      const answer = hasPaid ? waitForPayment(asked) : settleEarlier(asked)
      const wanted = answer.then(end => withoutGone(end, true))
      let isKnown = true
      const earlier = await whileSignedIn(wanted).catch((error: unknown) => {
        isKnown = false
        console.warn('The last order could not be asked for', describeError(error))
      })
      if (earlier?.outcome === 'placed' || earlier?.outcome === 'added') return thank(earlier)
      // The person has waited for the answer, or was promised it when they left.
      if (earlier?.outcome === 'failed' || (!isOpen && earlier)) tellEnd(earlier)
      if (!isOpen) return
      if (payAt && isKnown && !earlier) {
        // What is in the cart by now is not the order for which they want to pay.
        return openChangedCart(navigation)
      }
      if (earlier?.outcome === 'toPay') keepOffered(earlier)
      if (payAt && (earlier?.outcome === 'toPay' || earlier?.outcome === 'unknown')) {
        // It may be paid when they are back.
        setStep({ kind: 'asking' })
        return openPayment(navigation, payAt)
      }
      setStep(
        earlier?.outcome === 'toPay'
          ? { kind: 'toPay', redirectUrl: earlier.redirectUrl, hasWaited: hasPaid }
          : { kind: 'known' },
      )
    }
    void ask(clients)
    return () => {
      isOpen = false
    }
  }, [clients, asking, isInView, navigation])
  const isWaiting = isSignedIn && step.kind === 'asking'
  const text = useSearchText(isWaiting && isInView, 3000)
  if (!isSignedIn || step.kind === 'known') return children
  if (step.kind === 'asking') return <BusyLayer testId="earlier-order-busy" text={text} />
  return (
    <OrderToPay
      hasWaited={step.hasWaited}
      // The page may have been open for long, and the same have been ordered elsewhere.
      onPay={() => setStep({ kind: 'asking', payAt: step.redirectUrl })}
      onHasPaid={() => setStep({ kind: 'asking', hasPaid: true })}
      onOrderAnew={() => {
        void leaveUnpaid()
        setStep({ kind: 'known' })
      }}
    />
  )
}
