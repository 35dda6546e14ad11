/*
 * Replays made-up histories of a sent cart through nextSent and checks what they lead to: the
 * outcome of the last step, the id for the next sending, and the ends and the open cart that are
 * remembered. A history is a list of steps, each a time and an event, and live hands the state
 * that one step returns to the next, so their order in the list counts. The times come from the
 * lists and not from a clock, so they can also run backwards, as after a clock is put right.
 */
import {
  type Finding,
  findSchedule,
  type Happened,
  idToSend,
  nextSent,
  nothingSent,
  type SentCarts,
  type SentEvent,
} from './nextSent'

/**
 * Times count in milliseconds from zero, so day + 9 is just over a day after a cart that was sent
 * at 1.
 */
const minute = 60_000
const hour = 60 * minute
const day = 24 * hour

/**
 * A quantity of two lets a test tell an order of a part (one piece) from an order of the whole.
 */
const lines = [{ sku: 'A', quantity: 2, oneTime: true }]
const cart = { id: 'cart', version: 4, country: 'US', lines }
const page = 'https://bank'

type Step = [at: number, event: Happened]

const send = (id = 'ext'): Happened => ({ kind: 'sent', externalId: id, cart })
const found = (finding: Finding): Happened => ({ kind: 'found', finding })
/**
 * The time has to be that of the sending it answers: for these kinds, nextSent ignores an answer
 * whose time is not that of the last try.
 */
const answered = (at: number, kind: 'failed' | 'unknown' | 'taken'): Happened => ({
  kind: 'answered',
  at,
  answer: { kind },
})
const toPay = (at: number): Happened => ({
  kind: 'answered',
  at,
  answer: { kind: 'toPay', redirectUrl: page },
})
const absent = found({ kind: 'absent' })
const rejected = found({ kind: 'rejected' })
const atWork = found({ kind: 'atWork' })
/**
 * It names no page, so a cart that is still looked for can only fall back on the page of a payment
 * known before.
 */
const unpaid = found({ kind: 'toPay' })
const stands = found({ kind: 'stands', order: { orderId: '77' } })
const silent = (isOffline: boolean) => found({ kind: 'silent', isOffline })

/** What has come of it in the end, and what is remembered then */
function live(...steps: Step[]) {
  // The outcome is overwritten at each step while the state is carried on, so a table expects only
  // what the last event led to.
  let sent: SentCarts = nothingSent
  let outcome: string | undefined
  for (const [now, event] of steps)
    ({ sent, outcome } = nextSent(sent, { ...event, now } as SentEvent))
  // The id offered here is the one that send uses by default. As long as the cart is open, its own
  // id comes back; once it is closed, the offered id counts as used and the result is undefined.
  return { sent, outcome, id: idToSend(sent, 'ext') }
}

/**
 * The answer at 2 says nothing about the try of 1, which stays open and only learns until when it
 * can still arrive.
 */
const lost: Step[] = [
  [1, send()],
  [2, answered(1, 'unknown')],
]
/**
 * It goes out at a full day, so that later steps can lie before it.
 */
const late: Step[] = [[day, send()]]
/**
 * The rejection drops the payment but leaves the cart open, so it keeps its id for another try.
 */
const declined: Step[] = [
  [1, send()],
  [2, toPay(1)],
  [minute, rejected],
]
/**
 * The second sending finds the cart still open and is marked as repeated. A rejection six seconds
 * later may mean the first try and is passed over; one that comes an hour later counts.
 */
const again: Step[] = [...declined, [hour, send()], [hour + 1, answered(hour, 'unknown')]]
/**
 * In this state the day is counted from the first sending and no longer from the last try.
 */
const taken: Step[] = [
  [1, send()],
  [2, answered(1, 'taken')],
]

// Each row has a name, the steps, the outcome and the id. With a lost answer and "absent" at day +
// 9, the try of 1 is over a day old: the cart is closed with "failed", and its id is used up,
// hence undefined. At one hour the same finding also gives "failed", but the cart stays open and
// keeps its id.
test.each<[string, Step[], string | undefined, string | undefined]>([
  ['a lost answer, not there yet', [...lost, [minute, absent]], undefined, 'ext'],
  ['a lost answer, not there after its minute', [...lost, [hour, absent]], 'failed', 'ext'],
  ['a lost answer, rejected at once', [...lost, [3, rejected]], 'failed', 'ext'],
  ['a lost answer, placed', [...lost, [3, stands]], 'placed', undefined],
  ['a lost answer, still at work after long', [...lost, [hour, atWork]], 'unknown', 'ext'],
  [
    'a lost answer, after a restart',
    [
      [1, send()],
      [90_000, absent],
    ],
    undefined,
    'ext',
  ],
  ['a lost answer, asked for a day later', [...lost, [day + 9, absent]], 'failed', undefined],
  ['a day later nobody can tell', [...lost, [day + 9, silent(false)]], 'none', undefined],
  ['a day later without a network', [...lost, [day + 9, silent(true)]], undefined, 'ext'],
  [
    'an hour before it went out, by a clock put right',
    [...late, [day - hour, absent]],
    'failed',
    'ext',
  ],
  ['the same, still at work', [...late, [day - hour, atWork]], 'unknown', 'ext'],
  [
    'two days before it went out',
    [
      [3 * day, send()],
      [day, absent],
    ],
    'failed',
    undefined,
  ],
  [
    'a payment of a day later',
    [
      [day, send()],
      [day + 1, toPay(day)],
      [hour, absent],
    ],
    'failed',
    'ext',
  ],
  [
    'a refusal',
    [
      [1, send()],
      [2, answered(1, 'failed')],
    ],
    'failed',
    'ext',
  ],
  ['a payment that is declined', declined, 'failed', 'ext'],
  [
    'a payment that is due',
    [
      [1, send()],
      [2, toPay(1)],
      [hour, unpaid],
    ],
    'toPay',
    'ext',
  ],
  [
    'a payment that its service does not know yet',
    [...declined.slice(0, 2), [9, absent]],
    'unknown',
    'ext',
  ],
  [
    'a payment under way',
    [...declined.slice(0, 2), [9, { kind: 'through' }], [hour, unpaid]],
    'placed',
    undefined,
  ],
  [
    'a payment that is declined after its person has paid and emptied the cart',
    [
      ...declined.slice(0, 2),
      [9, { kind: 'through' }],
      [10, { kind: 'left unpaid' }],
      [hour, rejected],
    ],
    'failed',
    'ext',
  ],
  [
    'another try, while the service tells of the declined one',
    [...again, [hour + 6000, rejected]],
    undefined,
    'ext',
  ],
  ['another try that is rejected, too', [...again, [2 * hour, rejected]], 'failed', 'ext'],
  ['another try that is placed', [...again, [hour + 6000, stands]], 'placed', undefined],
  ['a service that has an order which is not found', [...taken, [hour, absent]], 'unknown', 'ext'],
  ['the same a day later', [...taken, [day + 9, absent]], 'none', undefined],
  [
    'a service that takes nothing more for a rejected order',
    [...taken, [hour, rejected]],
    'failed',
    undefined,
  ],
  ['the same before its minute is over', [...taken, [9, rejected]], undefined, 'ext'],
  [
    'a price that knows of an order',
    [...declined, [hour, { kind: 'priced', state: 'taken' }], [day - 1, absent]],
    'unknown',
    'ext',
  ],
  [
    'a price under another id, as if there were an order',
    [...declined, [hour, { kind: 'priced', state: 'doubted' }], [hour, absent]],
    'none',
    undefined,
  ],
  [
    'a payment that is due for what has come into a recurring order since',
    [
      ...lost,
      [hour, absent],
      [hour + 1, { kind: 'added', orderId: '1', cart }],
      [hour + 2, { kind: 'priced', state: 'taken' }],
      [hour + 3, found({ kind: 'toPay', redirectUrl: page })],
    ],
    'none',
    'ext',
  ],
])('%s', (_, steps, outcome, id) => {
  expect(live(...steps)).toMatchObject({ outcome, id })
})

// All three ways mark the waiting payment as a former one, which turns "toPay" and "failed" into
// "none". An order that stands does not pass through that rule.
test.each<[string, Step[], string]>([
  [
    'the card of the next one is refused',
    [
      [9, send()],
      [10, answered(9, 'failed')],
    ],
    'none',
  ],
  ['its person orders anew', [[9, { kind: 'left unpaid' }]], 'none'],
  [
    'the cart has come into a recurring order',
    [[9, { kind: 'added', orderId: '1', cart }]],
    'none',
  ],
])(
  'an order that was not paid is told only if it was paid after all, once %s',
  (_, steps, outcome) => {
    // Both findings start from the same history, since live begins anew with each call.
    const left: Step[] = [[1, send()], [2, toPay(1)], ...steps]
    for (const finding of [unpaid, rejected])
      expect(live(...left, [hour, finding]).outcome).toBe(outcome)
    expect(live(...left, [hour, stands]).outcome).toBe('placed')
  },
)

// Two of A and one of B were sent. An order of one A leaves the quantities 1 and 0; an order
// without line items counts as all that was sent, 2 and 1.
test.each([
  ['its own products', [{ sku: 'A', quantity: 1, oneTime: true }], [1, 0]],
  ['all of them where it names none', undefined, [2, 1]],
])('of an order leave the cart %s, and no more', (_, lineItems, quantities) => {
  const mixed = { ...cart, lines: [...lines, { sku: 'B', quantity: 1, oneTime: false }] }
  const order = { orderId: '77', lineItems }
  const { sent } = live(
    [1, { kind: 'sent', externalId: 'ext', cart: mixed }],
    [9, found({ kind: 'stands', order })],
  )
  // What was not ordered stays in the list with a quantity of 0, so the lines still match by
  // position.
  const left = mixed.lines.map((line, index) => ({ ...line, quantity: quantities[index] }))
  // Only with what comes every month it has the number of a recurring order.
  const isMonthly = quantities[1] ? true : undefined
  expect(sent.ends).toMatchObject([{ orderId: '77', isMonthly, cart: { lines: left } }])
})

// When the order turns up, the last try is over and the first one's payment still waits, so both
// carts are at hand and the order's products decide between them.
test.each([
  ['the first of two tries', ['A']],
  ['the second, which had more', ['A', 'B']],
])('an order that was paid late takes out of the cart what %s had', (_, skus) => {
  const lineItems = skus.map(sku => ({ sku, quantity: 1, oneTime: true }))
  const cartOf = (...names: string[]) => ({
    ...cart,
    lines: names.map(sku => ({ sku, quantity: 1, oneTime: true })),
  })
  // The second cart names B before A, which is why the products are sorted before they are
  // compared.
  const { sent } = live(
    [1, { kind: 'sent', externalId: 'ext', cart: cartOf('A') }],
    [2, toPay(1)],
    [hour, { kind: 'sent', externalId: 'ext', cart: cartOf('B', 'A') }],
    [hour + 1, answered(hour, 'failed')],
    [2 * hour, found({ kind: 'stands', order: { orderId: '77', lineItems } })],
  )
  const ordered = sent.ends[0]?.cart?.lines?.filter(({ quantity }) => quantity)
  expect(ordered?.map(({ sku }) => sku).sort()).toEqual(skus)
})

/**
 * The day of the month serves as a mark that shows from which try a schedule came.
 */
const sendFor = (dayOfMonth: number): Happened => {
  const date = { formatted: '', dayOfMonth, month: 1, year: 2027 }
  const monthly = { before: [], skus: ['A'], schedule: { first: date, monthly: date } }
  return { kind: 'sent', externalId: 'ext', cart, monthly }
}

// While a second try is open beside a waiting payment, either could be the one that is found, so
// no day is given. A refusal of the second brings back 15; a payment page for it puts 20 in place
// of 15.
test.each<[string, Step[], number | undefined]>([
  ['waits for its payment has its own', [], 15],
  ['is left unpaid has its own', [[3, { kind: 'left unpaid' }]], 15],
  ['may be the next one has none', [[hour, sendFor(20)]], undefined],
  [
    'is paid after the next one was refused has its own',
    [
      [hour, sendFor(20)],
      [hour + 1, answered(hour, 'failed')],
    ],
    15,
  ],
  [
    'was sent anew has the new one',
    [
      [hour, sendFor(20)],
      [hour + 1, toPay(hour)],
    ],
    20,
  ],
])('the day of an order that %s', (_, steps, expected) => {
  const { open } = live([1, sendFor(15)], [2, toPay(1)], ...steps).sent
  expect(open && findSchedule(open)?.first?.dayOfMonth).toBe(expected)
})

// The end has the time of its try as its id, here 1. Being told alone does not remove it, because
// its cart is still set; only when that is gone too is it filtered out.
test('an end is kept until it is told and out of the cart', () => {
  const steps: Step[] = [...lost, [9, stands], [10, { kind: 'told', id: 1 }]]
  expect(live(...steps).sent.ends).toMatchObject([{ id: 1, isTold: true, cart }])
  expect(live(...steps, [11, { kind: 'taken out', id: 1 }]).sent.ends).toEqual([])
})
