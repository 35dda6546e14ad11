/*
 * Puts a recognizable mark into each place field and takes it through the order code, into the
 * shipping and payment requests and the address lines shown before and after ordering. A field
 * that gets lost on the way is named by the failing case.
 */
import { fillAddress, partyLines } from '../confirmation/addressLines'
import { Order } from '../services/order/Order'
import {
  formDataToDrovikAddressDraft,
  type PlaceField,
  placeFields,
} from '../services/profiles/addressForm'
import { formDataToDrovikPaymentDraft } from '../services/profiles/paymentForm'
import { fillLines, shippingLines } from '../shipping/address/addressTemplates'

const fields = Object.keys(placeFields) as PlaceField[]
/**
 * The mark is the field's own name, as in "<country>", so it tells where a value came from.
 */
const typed = Object.fromEntries(fields.map(field => [field, `<${field}>`]))

const address = formDataToDrovikAddressDraft(typed)
const card = { paymentName: 'Ana', paymentTypeId: 0, expMonth: '04' }
const order = new Order()
  .setShippingAddressFromProfile(address)
  .setPaymentFromProfile(formDataToDrovikPaymentDraft({ ...card, ...typed }))
const { Shipping, Payment } = order.toSalesOrderRequest()
const party = order.shipping?.shippingParties?.[0]?.shippingAddress

test.each<[string, unknown, PlaceField[]]>([
  ['goes out with the order', Shipping, []],
  ['goes out with the payment', Payment, []],
  ['is shown before an order', fillLines(shippingLines('US'), address), ['country']],
  ['is shown after it', fillAddress(partyLines, 'US', party, []), ['country']],
])('what is typed into an address %s', (_, place, without) => {
  const text = JSON.stringify(place)
  // The match is exact: a listed field that begins to appear fails, too.
  expect(fields.filter(field => !text.includes(`<${field}>`))).toEqual(without)
})
