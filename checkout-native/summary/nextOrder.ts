import { areSame, type Codes, type Inputs, mapCodes } from './orderInputs'

/**
 * - waiting: there is nothing to price yet
 * - priced: the price is that of the latest choice, so that the order can be placed
 * - failed: the latest choice could not be priced
 * - placed: there is nothing left to do until what was ordered has left the cart
 */
export type OrderStatus = 'waiting' | 'pricing' | 'priced' | 'failed' | 'placing' | 'placed'

/** How far the order of a summary has come */
export type OrderStep = {
  status: OrderStatus
  /** How often a price was asked for or given up; only the answer to the latest question counts. */
  question: number
  /** What was asked about last */
  asked?: Inputs
  /** The inputs to which the price in the store belongs */
  priced?: Inputs
  /** The codes to which those that were typed since give way if they are refused */
  former?: Codes
  /** Typed codes about which the service has said nothing. The order does not have them. */
  unanswered?: Codes
  /** The person has left the summary while their order was placed. */
  hasLeft?: boolean
}

export type OrderEvent =
  /** The person may have chosen something. Without `inputs` there is nothing to price. */
  | { kind: 'changed'; inputs: Inputs | undefined }
  /** The clients were made anew, as for another language, so the price is asked for again. */
  | { kind: 'moved'; inputs: Inputs | undefined }
  /** The person wants another price: none came, or one without ways of sending or paying. */
  | { kind: 'retried'; inputs: Inputs | undefined }
  /** `inputs` has what the service has chosen by itself. */
  | { kind: 'priced'; question: number; inputs: Inputs }
  | { kind: 'refused'; question: number; isAboutCode?: boolean }
  /** A press on the button; `isReady` says that nothing else is missing. */
  | { kind: 'pressed'; inputs: Inputs | undefined; isReady: boolean }
  | { kind: 'ended'; isPlaced: boolean; isAboutCode?: boolean }
  /** What was ordered has left the cart. The rest is a new order. */
  | { kind: 'emptied' }
  | { kind: 'left' }

export const firstStep: OrderStep = { status: 'waiting', question: 0 }

function ask(step: OrderStep, asked: Inputs | undefined): OrderStep {
  const { question, priced, former = asked, unanswered } = step
  return {
    status: asked ? 'pricing' : 'waiting',
    question: question + 1,
    asked,
    priced,
    // Whoever empties a field wants none of its codes back.
    former: asked && former ? mapCodes(name => asked[name] && former[name]) : former,
    unanswered:
      asked && unanswered
        ? mapCodes(name => (asked[name] === step.asked?.[name] ? unanswered[name] : ''))
        : unanswered,
  }
}

/**
 * Codes that were just typed give way to the former ones, whatever the order was refused for. Without
 * any, all codes go if the service finds fault with one, since it does not say with which.
 */
function takeBackCodes(step: OrderStep, asked: Inputs, isAboutCode = false): OrderStep {
  const { priced, former = asked, unanswered } = step
  const isTyped = (name: keyof Codes) => asked[name] !== former[name]
  const hasTyped = isTyped('promocode') || isTyped('shippingcode')
  const left = mapCodes(name => (hasTyped || !isAboutCode ? former[name] : ''))
  const without = { ...asked, ...left }
  const now: OrderStep = {
    ...step,
    asked: without,
    former: left,
    unanswered: mapCodes(name =>
      isTyped(name) && !isAboutCode ? asked[name] : (unanswered?.[name] ?? ''),
    ),
  }
  // What the order cost before is no longer shown.
  if (areSame(asked, without)) return { ...now, status: 'failed', priced: undefined }
  return areSame(priced, without) ? { ...now, status: 'priced' } : ask(now, without)
}

function nextWhilePlacing(step: OrderStep, event: OrderEvent): OrderStep {
  if (event.kind === 'left') return { ...step, hasLeft: true }
  // Choices that are made meanwhile are priced only if the order was not placed.
  if (event.kind !== 'ended') return step
  if (event.isPlaced) return { ...step, status: 'placed' }
  const open: OrderStep = { ...step, status: 'priced' }
  // A code can end after it was priced, and would have each further press refused.
  return event.isAboutCode && step.asked ? takeBackCodes(open, step.asked, true) : open
}

/** An event that changes nothing gives back the same step. A new `question` is one about `asked`. */
export function nextOrder(step: OrderStep, event: OrderEvent): OrderStep {
  const { status, question, asked, priced } = step
  if (status === 'placing') return nextWhilePlacing(step, event)
  if (status === 'placed')
    return event.kind === 'emptied' ? { ...firstStep, question: question + 1 } : step
  const isAnswer = 'question' in event && event.question === question && status === 'pricing'
  switch (event.kind) {
    case 'changed':
      return areSame(asked, event.inputs) ? step : ask(step, event.inputs)
    case 'moved':
      return asked || event.inputs ? ask(step, event.inputs) : step
    case 'retried':
      return (status === 'failed' || status === 'priced') && event.inputs
        ? ask(step, event.inputs)
        : step
    case 'priced':
      return isAnswer
        ? {
            ...step,
            status: 'priced',
            asked: event.inputs,
            priced: event.inputs,
            former: mapCodes(name => event.inputs[name]),
          }
        : step
    case 'refused':
      return isAnswer && asked ? takeBackCodes(step, asked, event.isAboutCode) : step
    case 'pressed':
      return status === 'priced' && event.isReady && areSame(priced, event.inputs)
        ? { ...step, status: 'placing', hasLeft: false }
        : step
    case 'left':
      // The answer is dropped, and the price is asked for anew when the person comes back.
      return status === 'pricing' ? ask(step, undefined) : step
    default:
      return step
  }
}
