/*
 * Runs `addPayment` with the checkout store against a played server and looks at which payment is
 * chosen and how many requests went out. The shared server answers a post with whatever `answer`
 * gives at that moment and other requests from `list`, so a test can change both between two
 * tries. The cases cover answers that name the payment, that do not, that come late or that fail.
 * The last group plays a server of its own to see what is posted as the default.
 */
import { buyAs } from '@qv/testing/buyAs'
import { playServer } from '@qv/testing/playServer'
import { getClientMarket } from '../services/client/clientMarket'
import { useCheckoutStore } from '../services/order/checkoutStore'
import { missingChoice } from '../services/order/paymentChoice'
import { type Payment, PaymentProfileClient } from '../services/profiles/PaymentProfileClient'
import { addPayment } from './addPayment'

const visa: Payment = { paymentTypeId: 0, paymentName: 'Ana', paymentNumber: '***1111' }
const old: Payment = { ...visa, bePaymentTypeId: 1, defaultPayment: true }
/**
 * Carries the full number as typed, while saved payments have a masked one. Its ending 1881 fits
 * `added` and differs from the 1111 of `old`, so the two cards can be told apart.
 */
const draft: Payment = { ...visa, paymentNumber: '4012888888881881' }
const added: Payment = { ...draft, bePaymentTypeId: 2, paymentNumber: '***1881' }

const store = () => useCheckoutStore.getState()
const chosen = () => store().selectedPayment?.bePaymentTypeId

type Answer = { status?: number; data?: unknown }
let list: Payment[]
let answer: () => Answer | Promise<Answer>
let sent: ReturnType<typeof playServer>
const count = (wanted: string) => sent.filter(({ method }) => method === wanted).length

/**
 * Throws if there is no market yet, so `buyAs` has to come first.
 */
function client() {
  const market = getClientMarket()
  if (!market) throw new Error('The market is missing')
  return new PaymentProfileClient(market)
}

beforeEach(async () => {
  await buyAs('1001')
  list = [old]
  sent = playServer(({ method, body }) => {
    if (method === 'post') return answer()
    // A change puts its body beside `old`, so the next list already shows what was corrected.
    if (method === 'put') list = [old, body as Payment]
    return { data: method === 'put' ? { Payment: body } : { PaymentList: list } }
  })
  // Each test thus starts with `old` in the store, as a list that was read before anything is
  // sent.
  await store().loadPaymentList(client())
})
afterEach(() => jest.useRealTimers())

test('a new card is chosen, also while the list is still that of before', async () => {
  answer = () => ({ data: { Payment: added } })
  await addPayment(client(), draft)
  expect(chosen()).toBe(2)
  // The server's list still holds `old` alone, so this load must not undo the choice of card 2.
  await store().loadPaymentList(client())
  expect(chosen()).toBe(2)
})

test.each<[string, unknown]>([
  ['{}', {}],
  ['nothing', null],
  ['a list', []],
  ['no id', { Payment: { paymentName: 'Ana' } }],
])('after %s for an answer, a card that the list has is chosen', async (_, data) => {
  // The card enters the list with the post, while the answer does not name it. Looking through the
  // list is then the one way to find it.
  answer = () => {
    list = [old, added]
    return { data }
  }
  await addPayment(client(), draft)
  expect(chosen()).toBe(2)
})

test('while nobody knows whether a card was saved no other pays, and another try only corrects it', async () => {
  answer = () => ({ data: {} })
  await expect(addPayment(client(), draft)).rejects.toThrow('No answer says')
  // The list lacks the card too, so nothing is chosen and the reason is 'awaited' rather than a
  // return to `old`.
  expect([chosen(), missingChoice(store())]).toEqual([undefined, 'awaited'])
  list = [old, added]
  // The list has the card by now. The second try finds it and sends the new name as a change,
  // which leaves one post and one put.
  await addPayment(client(), { ...draft, paymentName: 'Ana Lopez' })
  expect([count('post'), count('put')]).toEqual([1, 1])
  expect(store().selectedPayment).toMatchObject({ bePaymentTypeId: 2, paymentName: 'Ana Lopez' })
})

test('another try that cannot tell either takes the place of what was chosen since', async () => {
  answer = () => ({ data: {} })
  await expect(addPayment(client(), draft)).rejects.toThrow('No answer says')
  store().setSelectedPayment(old)
  // Something that is no list makes the load fail, so the second try cannot tell whether the card
  // exists. It must not post again, and it replaces `old`, which was chosen in between.
  list = 'nonsense' as never
  await expect(addPayment(client(), draft)).rejects.toThrow('No answer says')
  expect([chosen(), missingChoice(store()), count('post')]).toEqual([undefined, 'awaited', 1])
})

test('a card that can still come is looked for before it goes out again', async () => {
  jest.useFakeTimers()
  answer = () => {
    throw new Error('The connection was cut')
  }
  await expect(addPayment(client(), draft)).rejects.toThrow('No answer says')
  answer = () => ({ data: { Payment: added } })
  const again = addPayment(client(), draft)
  // After a cut connection the card is looked for during 15 seconds. At 9 seconds there is still
  // one post; the next 9 make 18, which is past the limit, and the second post goes out.
  await jest.advanceTimersByTimeAsync(9000)
  expect(count('post')).toBe(1)
  await jest.advanceTimersByTimeAsync(9000)
  await again
  expect([count('post'), chosen()]).toEqual([2, 2])
})

test('a payment that is chosen while another is being saved stays', async () => {
  let end = (_: Answer) => {}
  answer = () =>
    new Promise(resolve => {
      end = resolve
    })
  const saving = addPayment(client(), draft)
  // Waits until the post is really out, so that the code is typed while the card is being saved.
  while (!count('post')) await new Promise(resolve => setTimeout(resolve))
  store().setCVV('123')
  end({ data: { Payment: added } })
  await saving
  // Typing a code for `old` counts as choosing it, so the card that comes later joins the list but
  // does not take its place.
  expect([chosen(), store().cvv]).toEqual([1, '123'])
  expect(store().allPayments).toHaveLength(2)
})

test('nothing else goes out while PayPal is being saved, and the former is there again if that fails', async () => {
  const transfer = { bePaymentTypeId: 9, paymentTypeId: 8, paymentName: 'Bank transfer' }
  list = [transfer]
  await store().loadPaymentList(client())
  answer = () => {
    // Checked inside the answer, which is while the request is under way. The bank transfer needs
    // no code, so the order could otherwise go out with it.
    expect(chosen()).toBeUndefined()
    return { status: 400 }
  }
  const payPal = { paymentTypeId: 119, paymentName: 'PayPal' }
  await expect(addPayment(client(), payPal)).rejects.toThrow('400')
  expect(chosen()).toBe(9)
})

const account: Payment = {
  paymentTypeId: 54,
  paymentName: 'Ana',
  paymentNumber: 'DE89370400440532013000',
  defaultPayment: false,
}

// The third value is the list the server gives, where undefined stands for a list request that
// fails with 500. The last is whether the payment should be posted as the default.
test.each<[string, Payment, Payment[] | undefined, boolean]>([
  ['a bank account', account, [{ ...old, defaultPayment: false }], true],
  ['one that an earlier try has saved', account, [{ ...account, defaultPayment: true }], true],
  [
    'one beside a default that another phone has set',
    account,
    [{ ...old, bePaymentTypeId: 5 }],
    false,
  ],
  ['one while nobody can tell whether there is a default', account, undefined, false],
  ['a card', { ...draft, defaultPayment: false }, [], false],
])(
  'saved for the next time, %s becomes the default if there is none',
  async (_, typed, saved, isDefault) => {
    jest.spyOn(console, 'error').mockImplementation()
    store().changePayments({ before: old })
    const posted: unknown[] = []
    playServer(({ method, body }) => {
      if (method !== 'post') return saved ? { data: { PaymentList: saved } } : { status: 500 }
      posted.push((body as Payment).defaultPayment)
      return { data: { Payment: { ...typed, bePaymentTypeId: 9 } } }
    })
    await addPayment(client(), typed, { isForLater: true })
    await addPayment(client(), typed)
    // The second call goes without `isForLater`, so it must post the typed false unchanged,
    // whatever the first one decided.
    expect(posted).toEqual([isDefault, false])
  },
)
