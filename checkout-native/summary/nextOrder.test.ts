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

const pricing: OrderStep = { status: 'pricing', question: 2, asked: base }
const priced: OrderStep = { status: 'priced', question: 2, asked: base, priced: base }
const placing: OrderStep = { ...priced, status: 'placing', hasLeft: false }
const withCode: OrderStep = { ...priced, status: 'pricing', question: 3, asked: coded }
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
    'a new code is refused, and the price before it holds',
    withCode,
    { kind: 'refused', question: 3 },
    { status: 'priced', question: 3, asked: base },
  ],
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
])('%s', (_, step, event, expected) => {
  expect(nextOrder(step, event)).toMatchObject(expected)
})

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
  expect(nextOrder(step, event)).toBe(step)
})
