import { areSame, findRefusedCodes, type Inputs } from './orderInputs'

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
  /** The person has left the summary while their order was placed. */
  hasLeft?: boolean
}

export type OrderEvent =
  /** The person may have chosen something. Without `inputs` there is nothing to price. */
  | { kind: 'changed'; inputs: Inputs | undefined }
  /** The clients were made anew, as for another language, so the price is asked for again. */
  | { kind: 'moved'; inputs: Inputs | undefined }
  /** The person wants to try a price again that did not come. */
  | { kind: 'retried'; inputs: Inputs | undefined }
  /** `inputs` has what the service has chosen by itself. */
  | { kind: 'priced'; question: number; inputs: Inputs }
  | { kind: 'refused'; question: number; isAboutCode?: boolean }
  /** A press on the button; `isReady` says that nothing else is missing. */
  | { kind: 'pressed'; inputs: Inputs | undefined; isReady: boolean }
  | { kind: 'ended'; isPlaced: boolean }
  /** What was ordered has left the cart. The rest is a new order. */
  | { kind: 'emptied' }
  | { kind: 'left' }

export const firstStep: OrderStep = { status: 'waiting', question: 0 }

const ask = ({ question, priced }: OrderStep, asked: Inputs | undefined): OrderStep => ({
  status: asked ? 'pricing' : 'waiting',
  question: question + 1,
  asked,
  priced,
})

/** An order that could be priced before a code was entered has that price again without it. */
function takeBackCodes(step: OrderStep, asked: Inputs, isAboutCode = false): OrderStep {
  const refused = findRefusedCodes(step.priced, asked, isAboutCode)
  const without = { ...asked, ...Object.fromEntries(refused.map(name => [name, ''])) }
  if (areSame(asked, without)) return { ...step, status: 'failed' }
  if (areSame(step.priced, without)) return { ...step, status: 'priced', asked: without }
  return ask(step, without)
}

function nextWhilePlacing(step: OrderStep, event: OrderEvent): OrderStep {
  if (event.kind === 'left') return { ...step, hasLeft: true }
  if (event.kind === 'ended') return { ...step, status: event.isPlaced ? 'placed' : 'priced' }
  // Choices that are made meanwhile are priced only if the order was not placed.
  return step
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
      return status === 'failed' && event.inputs ? ask(step, event.inputs) : step
    case 'priced':
      return isAnswer
        ? { status: 'priced', question, asked: event.inputs, priced: event.inputs }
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
