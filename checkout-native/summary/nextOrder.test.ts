/*
 * Checks the transitions of `nextOrder` as plain data, without a store, a service or a screen. The
 * first table gives one step and one event and names the fields that have to come out, and the
 * second has events that must give back the very same step. The last table plays whole series of
 * typed codes through `live`, which feeds scripted answers to each open question until none is
 * left. The tables share the steps below, so a changed field there shifts many rows at once.
 */
import { firstStep, nextOrder, type OrderEvent, type OrderStep } from './nextOrder'
import type { Inputs } from './orderInputs'

const base: Inputs = {
  lines: 'a cream',
  road: 'once',
  address: 'home',
  shipMethod: 'G1',
  promocode: '',
  shippingcode: '',
}
const other = { ...base, lines: 'two creams' }
const coded = { ...base, promocode: 'GLOW10' }

/**
 * Question 2 leaves room on both sides: an answer to question 1 is a late one, and whatever asks
 * anew has to arrive at 3.
 */
const pricing: OrderStep = { status: 'pricing', question: 2, asked: base }
/**
 * `asked` and `priced` are alike here, as a press counts only if its inputs are those of the
 * price.
 */
const priced: OrderStep = { status: 'priced', question: 2, asked: base, priced: base }
/**
 * This is also what a press on `priced` has to lead to, which is why `hasLeft` is written out as
 * false.
 */
const placing: OrderStep = { ...priced, status: 'placing', hasLeft: false }
const press: OrderEvent = { kind: 'pressed', inputs: base, isReady: true }
const another: Partial<OrderStep> = { status: 'pricing', question: 3, asked: other }

test.each<[string, OrderStep, OrderEvent, Partial<OrderStep>]>([
  [
    'the first choices are priced',
    firstStep,
    { kind: 'changed', inputs: base },
    { status: 'pricing', question: 1, asked: base },
  ],
  ['a change asks anew', pricing, { kind: 'changed', inputs: other }, another],
  ['a change of what is priced asks anew', priced, { kind: 'changed', inputs: other }, another],
  [
    'without a cart there is nothing to price',
    pricing,
    { kind: 'changed', inputs: undefined },
    { status: 'waiting', question: 3, asked: undefined },
  ],
  [
    'another language has its own words',
    priced,
    { kind: 'moved', inputs: base },
    { status: 'pricing', question: 3 },
  ],
  [
    'a price that did not come is asked for again',
    { ...pricing, status: 'failed' },
    { kind: 'retried', inputs: base },
    { status: 'pricing', question: 3 },
  ],
  [
    'a price without ways of sending is asked for again',
    priced,
    { kind: 'retried', inputs: base },
    { status: 'pricing', question: 3 },
  ],
  [
    'the service has chosen something by itself',
    { ...pricing, asked: { ...base, shipMethod: '' } },
    { kind: 'priced', question: 2, inputs: base },
    priced,
  ],
  [
    'what was ordered has left the cart, and the rest is a new order',
    { ...placing, status: 'placed' },
    { kind: 'emptied' },
    { status: 'waiting', question: 3 },
  ],
  ['no price came', pricing, { kind: 'refused', question: 2 }, { status: 'failed', question: 2 }],
  [
    'the first price is refused for its code, and asked for without it',
    { ...pricing, asked: coded },
    { kind: 'refused', question: 2, isAboutCode: true },
    { status: 'pricing', question: 3, asked: base },
  ],
  [
    'the first price is refused for something else, and the code stays',
    { ...pricing, asked: coded },
    { kind: 'refused', question: 2 },
    { status: 'failed', question: 2, asked: coded },
  ],
  ['who leaves gives a question up', pricing, { kind: 'left' }, { status: 'waiting', question: 3 }],
  ['a press places what is priced', priced, press, placing],
  ['who leaves meanwhile is told elsewhere', placing, { kind: 'left' }, { hasLeft: true }],
  ['the order stands', placing, { kind: 'ended', isPlaced: true }, { status: 'placed' }],
  ['there is no order', placing, { kind: 'ended', isPlaced: false }, { status: 'priced' }],
  [
    'there is no order, since its code has ended, and it is priced without',
    { ...placing, asked: coded, priced: coded },
    { kind: 'ended', isPlaced: false, isAboutCode: true },
    { status: 'pricing', question: 3, asked: base },
  ],
])('%s', (_, step, event, expected) => {
  // Only the fields that a row names are compared. For the first price refused for its code there
  // is no `former`, so nothing counts as typed, both codes become empty, and as that differs from
  // what was asked, question 3 goes out. If the refusal is about something else, GLOW10 stays,
  // nothing differs, and the step has failed with question 2.
  expect(nextOrder(step, event)).toMatchObject(expected)
})

// Each row runs into one guard: an old question number, a status that does not allow the event,
// inputs that are missing or differ from the price, or inputs that are the same in content though
// in a new object.
test.each<[string, OrderStep, OrderEvent]>([
  ['the same choices', priced, { kind: 'changed', inputs: { ...base } }],
  ['nothing to price as before', firstStep, { kind: 'changed', inputs: undefined }],
  ['another language without a cart', firstStep, { kind: 'moved', inputs: undefined }],
  ['a second press for a price', pricing, { kind: 'retried', inputs: base }],
  [
    'a second try without a cart',
    { ...pricing, status: 'failed' },
    { kind: 'retried', inputs: undefined },
  ],
  ['a price for former choices', pricing, { kind: 'priced', question: 1, inputs: base }],
  ['a refusal of former choices', pricing, { kind: 'refused', question: 1 }],
  ['a price that came after all', priced, { kind: 'priced', question: 2, inputs: other }],
  ['a refusal after the price', priced, { kind: 'refused', question: 2 }],
  ['a press before there is a price', pricing, { ...press, inputs: base }],
  ['a press while the price comes in another language', { ...priced, status: 'pricing' }, press],
  ['a press without a payment', priced, { ...press, isReady: false }],
  ['a press for what has changed since', priced, { ...press, inputs: other }],
  ['a second press', placing, press],
  ['a change while the order is placed', placing, { kind: 'changed', inputs: other }],
  ['another language while it is placed', placing, { kind: 'moved', inputs: base }],
  ['a late price while it is placed', placing, { kind: 'priced', question: 2, inputs: other }],
  ['an end of nothing', priced, { kind: 'ended', isPlaced: true }],
  ['who leaves without a question', priced, { kind: 'left' }],
  ['a press after the order', { ...placing, status: 'placed' }, press],
  ['an empty cart after it', { ...placing, status: 'placed' }, { kind: 'changed', inputs: other }],
])('%s changes nothing', (_, step, event) => {
  // The step has to be the same object; an equal copy would fail here.
  expect(nextOrder(step, event)).toBe(step)
})

/** What a service has to say about an order */
type Answer = 'priced' | 'code refused' | 'no answer'

/** Somebody types codes, one after the other, and the service answers each time that it is asked. */
function live(choices: Partial<Inputs>[], answers: Answer[]): OrderStep {
  // With empty former codes from the start, a code counts as typed as soon as there is one.
  // Without them, `ask` would take the codes of the question itself as the former ones.
  let step: OrderStep = { ...firstStep, former: { promocode: '', shippingcode: '' } }
  // The answers are used up one by one, so a copy keeps the list of the table whole.
  const left = [...answers]
  // The empty choice comes first and has `base` itself priced, so the first answer of each row
  // belongs to it and not to a code.
  for (const choice of [{}, ...choices]) {
    // A choice is laid over what the step asks about now. After GOOD and a refused WRONG that is
    // GOOD again, so the next address goes out with GOOD.
    const inputs = { ...(step.asked ?? base), ...choice }
    step = nextOrder(step, { kind: 'changed', inputs })
    // A refusal can raise a question of its own, about the order without the code, so one choice
    // may use up several answers.
    while (step.status === 'pricing' && step.asked) {
      const { question, asked } = step
      const answer = left.shift()
      // Too many questions fail here and too few at the end, where answers would be left over. So
      // each row also fixes how often the service is asked.
      if (!answer) throw new Error(`Nobody expected a question about ${JSON.stringify(asked)}`)
      const isAboutCode = answer === 'code refused'
      step = nextOrder(
        step,
        answer === 'priced'
          ? { kind: 'priced', question, inputs: asked }
          : { kind: 'refused', question, isAboutCode },
      )
    }
  }
  expect(left).toEqual([])
  return step
}

const [good, wrong, none] = [{ promocode: 'GOOD' }, { promocode: 'WRONG' }, { promocode: '' }]
const free = { shippingcode: 'FREE' }
/**
 * It differs from the address in `base`, so choosing it asks a new question without touching a
 * code.
 */
const home = { address: 'other' }

// The last column holds the codes that the order has in the end. For FREE and then an unanswered
// GOOD, three answers are enough: without GOOD the inputs are those already priced, so that price
// holds and nothing more is asked, while GOOD is kept in `unanswered`.
test.each<[string, Partial<Inputs>[], Answer[], Partial<OrderStep>, Partial<Inputs>]>([
  [
    'a first code that is refused goes',
    [wrong],
    ['priced', 'code refused'],
    { status: 'priced' },
    none,
  ],
  [
    'a second one gives way to the first',
    [good, wrong],
    ['priced', 'priced', 'code refused'],
    { status: 'priced', unanswered: { promocode: '', shippingcode: '' } },
    good,
  ],
  [
    'a wrong one for the shipping leaves both that were there',
    [good, free, { shippingcode: 'WRONG' }],
    ['priced', 'priced', 'priced', 'code refused'],
    { status: 'priced' },
    { ...good, ...free },
  ],
  [
    'without an answer the order does not have it, but the field does',
    [free, good],
    ['priced', 'priced', 'no answer'],
    { status: 'priced', unanswered: { ...good, shippingcode: '' } },
    { ...none, ...free },
  ],
  [
    'the field keeps it after another choice',
    [good, home],
    ['priced', 'no answer', 'priced'],
    { status: 'priced', unanswered: { ...good, shippingcode: '' } },
    none,
  ],
  [
    'it is tried again',
    [good, good],
    ['priced', 'no answer', 'priced'],
    { status: 'priced', unanswered: { promocode: '', shippingcode: '' } },
    good,
  ],
  [
    'an emptied field stays empty without an answer, and after a wrong code',
    [good, none, wrong],
    ['priced', 'priced', 'no answer', 'code refused', 'priced'],
    { status: 'priced' },
    none,
  ],
  [
    'a code that is over never comes back',
    [good, home, wrong],
    ['priced', 'priced', 'code refused', 'no answer', 'code refused', 'priced'],
    { status: 'priced' },
    none,
  ],
  [
    'a code stays while other choices have no price',
    [good, home],
    ['priced', 'priced', 'no answer'],
    { status: 'failed' },
    good,
  ],
])('of codes, %s', (_, choices, answers, expected, codes) => {
  const step = live(choices, answers)
  expect(step).toMatchObject({ ...expected, asked: codes })
})
