/*
 * Builds the alerts that tell people about an order outside of its own screen. Told is the plain
 * frame with a single close button, and Thanks fills it with a title, a number and, for monthly
 * orders, the text about delivery. OrderWaits stands apart, with a second button that opens the
 * summary. The words come from a live snapshot of the common strings, with English ones where a
 * string is missing.
 */
import { CustomAlert } from '@qv/mobile-ui/alerts/CustomAlert'
import { fillIn } from '@qv/mobile-ui/base/fillIn'
import type { Answer } from '@qv/mobile-ui/overlay/showOverlay'
import { type CommonStrings, commonStringsState } from '@qv/services/cms/commonStrings'
import { useOpenRoute } from '@qv/services/navigation/useOpenRoute'
import { useSnapshot } from 'valtio'
import { messageTexts } from '../services/messages/messageTexts'
import type { SentEnd } from '../services/sending/nextSent'
import type { Kept } from '../services/sending/placing'
import { useFirstDelivery } from '../subscription/useFirstDelivery'
import { useShipTexts } from '../subscription/useSubscriptionHelper'
import { findElsewhere, placedElsewhere, toBePaid } from './orderTexts'

type Message = { title: string; message?: string }
export type Describe = (texts: CommonStrings) => Message

type ToldProps = {
  /** Called when it is drawn, so that its words are in the language in which it is read. */
  describe: Describe
  close: () => void
}

/** Tells people something of an order, wherever they are. */
export function Told({ describe, close }: ToldProps) {
  const texts = useSnapshot(commonStringsState).commonStrings
  const closeButton = { text: texts.close || 'Close', isCancel: true, onButtonPress: close }
  return <CustomAlert {...describe(texts)} hideClose buttons={[closeButton]} />
}

/** Leads to the summary, where people say what shall become of the order. */
export function OrderWaits({ answer }: { answer: Answer }) {
  const openRoute = useOpenRoute()
  const { close, toTheOrder } = useSnapshot(commonStringsState).commonStrings
  // With initial set to false, the summary is laid over the first screen of the checkout, so that
  // there is something to go back to.
  const open = () => openRoute('Native Checkout', { screen: 'Order Summary', initial: false })
  return (
    <CustomAlert
      title={messageTexts.orderWaitsForPayment}
      hideClose
      buttons={[
        { text: toTheOrder || 'To the order', onButtonPress: answer(open) },
        {
          text: close || 'Close',
          variant: 'outlined',
          isCancel: true,
          onButtonPress: answer(),
        },
      ]}
    />
  )
}

export type ToTell = Pick<SentEnd, 'kind' | 'orderId' | 'isMonthly' | 'schedule'>
type ThanksProps = { end: ToTell; kept: Kept | undefined; close: () => void }

/**
 * Puts together the title and message for an order that was placed or added to a recurring one.
 * The delivery day is looked up only for a monthly order that is not sent at once and belongs to
 * this country; otherwise undefined is passed, since a hook has to be called on every drawing.
 */
export function Thanks({ end, kept, close }: ThanksProps) {
  const { kind, orderId, isMonthly, schedule = { first: null, monthly: null } } = end
  // The services of this country do not know the orders of another.
  const canWait = isMonthly && !schedule.type?.isImmediate && !findElsewhere(kept)
  const day = useFirstDelivery(canWait ? orderId : undefined)
  // A day that was found replaces both the first and the monthly date; until then, the text rests
  // on the schedule that came with the order.
  const { thanksText } = useShipTexts(day ? { ...schedule, first: day, monthly: day } : schedule)
  function describe(texts: CommonStrings): Message {
    const elsewhere = findElsewhere(kept)
    const placed = elsewhere
      ? placedElsewhere(elsewhere)
      : texts.orderPlaced || 'Your order was placed'
    const added = texts.orderAdded || 'Your products were added to your recurring order'
    // An order added to a recurring one shows a subscription number even if it is not monthly
    // itself. Without an orderId no number is shown, but the text that it is still to be paid.
    const numbered =
      kind === 'added' || isMonthly
        ? texts.subscriptionNumber || 'Subscription number: $1'
        : texts.orderNumber || 'Order number: $1'
    const message = orderId ? fillIn(numbered, orderId) : texts.orderToBePaid || toBePaid
    return {
      title: kind === 'added' ? added : placed,
      message: isMonthly && thanksText ? `${message}\n\n${thanksText}` : message,
    }
  }
  return <Told describe={describe} close={close} />
}
