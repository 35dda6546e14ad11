/*
 * Tests `Order` on plain data: how it copies, follows a cart, takes in an answer, is shipped and
 * paid, and is written for the service and read back. The lookup of custom entries and the check
 * against the schema follow at the end. The tests share an address, a card, a maker of lines and
 * `sent`, which shows a value as it would travel in JSON. No order is shared between tests, so
 * they do not depend on one another's changes.
 */
import { setLocale } from '@qv/services/localization/localizationStore'
import { Cart } from '../cart/Cart'
import { getValueFromSalesOrderCustom } from './customEntries'
import { Order } from './Order'
import type { OrderRecord } from './orderFields'
import { getValidationErrors, orderSchema, validateOrderSchema } from './orderSchemas'

/**
 * The round trip through JSON leaves out undefined fields and methods but keeps null, so a
 * comparison after it tells an absent field from a null one.
 */
const sent = (value: unknown) => JSON.parse(JSON.stringify(value))

const address = {
  shippingAddressName: 'Ana',
  shippingAddress1: 'Main Street 1',
  shippingCity: 'Provo',
  shippingState: 'UT',
  shippingPostalCode: '84601',
  shippingCountry: 'US',
  shippingPhone: '111',
  shippingEmail: 'ana@example.com',
}
/**
 * The `paymentTypeId` of 0 is falsy, so code that asks for it by truth would lose it. The payment
 * test expects it in the request as the entry '0'.
 */
const card = {
  bePaymentTypeId: 7,
  paymentTypeId: 0,
  paymentName: 'Ana',
  paymentNumber: '************1111',
  ccToken: 'token',
  expMonth: '04',
  expYear: '30',
  address1: 'Main Street 1',
  address2: 'Floor 2',
  region: 'UT',
  paymentPostalCode: '84601',
}
/**
 * `more` is spread last and can replace the defaults, as in aLine('Y', { oneTime: false, quantity:
 * 3 }).
 */
const aLine = (sku: string, more = {}) => ({ sku, oneTime: true, quantity: 1, ...more })

beforeAll(() => setLocale({ country: 'US', language: 'en' }))

test('an empty order says that it is an ordinary one, and no more', () => {
  // A field written as null would survive `sent` and fail here, so what the order does not have
  // must be absent from the request. The lists are there all the same, as empty ones.
  expect(sent(new Order().toSalesOrderRequest())).toEqual({
    Reason: 'STANDARD',
    Category: 'WEB',
    Item: [],
    Shipping: { ShippingParty: [], ShippingMethod: {} },
    OrderTotals: { Custom: [] },
    Payment: [],
    Custom: [],
  })
})

test('a copy keeps what is null apart from what is absent, and drops what an order does not have', () => {
  const record = {
    category: '',
    action: '',
    channel: null,
    lineItems: null,
    cvv: '123',
    payments: [{ ofsId: 'V', bank: {} }],
    shipping: { shippingParties: [{ type: 'PICK_UP', carrierCode: 'UPS', pickupId: '' }] },
  } as OrderRecord
  // `cvv`, the `ofsId` of the payment and the `carrierCode` of the party are not copied. The empty
  // `action` and `pickupId` vanish, but the empty `category` becomes 'WEB'. `orderTotals` shows up
  // as null although the record has no such key, because the totals are mapped in either case.
  expect(sent(new Order(record))).toEqual({
    category: 'WEB',
    reason: 'STANDARD',
    channel: null,
    lineItems: null,
    orderTotals: null,
    payments: [{ bank: {}, creditCard: null, billingAddress: null }],
    shipping: { shippingParties: [{ type: 'PICK_UP', shippingAddress: null }] },
  })
  const orderTotals = { tax: null, freightPromoSavings: null }
  const priced = new Order({ orderTotals, lineItems: [{ name: 'Cream' } as object] })
  expect(priced.lineItems?.[0]?.title).toBe('Cream')
  expect(priced.orderTotals).toEqual({ tax: null })
  expect([Order._mapPayments(null), Order._mapLineItems(null)]).toEqual([[], null])
})

test('follows the cart, in which a product can stand twice', () => {
  // Of the three lines with Z, only the one with the price can be paired with the cart. The other
  // two are marked as added by the system and as belonging to a parent, and neither is in the
  // result.
  const order = new Order({
    lineItems: [
      aLine('X'),
      aLine('Y', { oneTime: false }),
      aLine('Z', { addedBySystem: true }),
      aLine('Z', { price: 5 }),
      aLine('Z', { parentId: 4 }),
    ],
  })
  // Y stands here once with `oneTime` false and once with true, so pairing by `sku` alone would
  // mix the two up.
  const lineItems = [
    aLine('Y', { oneTime: false, quantity: 3 }),
    aLine('Z', { quantity: 2 }),
    aLine('Y', { globalId: 'g', title: 'Why' }),
  ]
  order.syncLineItemsFromCart(new Cart({ lineItems }))
  // The lines take the order of the cart. X is gone, Y goes from 1 to 3, and Z goes from 1 to 2
  // while it keeps its price of 5. The last line is new and carries the `globalId` of the cart as
  // `gpid`.
  expect(order.lineItems).toEqual([
    aLine('Y', { oneTime: false, quantity: 3 }),
    aLine('Z', { price: 5, quantity: 2 }),
    aLine('Y', { gpid: 'g', title: 'Why' }),
  ])
})

test('an answer finds the lines that it is about, and brings the prices', () => {
  const order = new Order({
    status: 'PENDING',
    orderTotals: { grandTotal: 30, suppTaxOne: 2 },
    lineItems: [aLine('A', { title: 'Cream' }), aLine('B'), aLine('C')],
  })
  // The answer comes in another order, says nothing of B and adds a gift. The index serves as the
  // price, so the gift costs 0, C costs 1 and A costs 2.
  const answer = Order.fromSalesOrderResponse({
    SalesOrderDetail: {
      Status: '',
      OrderTotals: { GrandTotal: 20, Tax: 0 },
      LineItemDetails: ['gift', 'C', 'A'].map((SKU, index) => ({
        LineItem: { SKU, OneTime: true, RequestedQuantity: 1 },
        Name: `CREAM ${SKU}`,
        Price: index,
      })),
    },
  })
  const merged = new Order(order.mergeAnswer(answer ?? {}))
  // The answered status is empty, which says nothing, so the former one stays.
  expect(merged.status).toBe('PENDING')
  // `suppTaxOne` must be gone: the totals are those of the answer and are not merged with the old
  // ones, whose sum they would no longer match.
  expect(merged.orderTotals).toEqual({ grandTotal: 20, tax: 0 })
  // The lines sent keep their places, and the gift comes after them. A keeps the title 'Cream'
  // over the answered 'CREAM A', C had none and takes the answered one, and B stays without a
  // price.
  expect(merged.lineItems).toEqual([
    aLine('A', { title: 'Cream', price: 2 }),
    aLine('B'),
    aLine('C', { title: 'CREAM C', price: 1 }),
    aLine('gift', { title: 'CREAM gift', price: 0 }),
  ])
  // The cart has neither B nor the gift, so following it takes both out again.
  merged.syncLineItemsFromCart(new Cart({ lineItems: [aLine('A'), aLine('C')] }))
  expect(merged.lineItems?.map(({ sku }) => sku)).toEqual(['A', 'C'])
})

test('an answer in another order mixes no addresses and no payments', () => {
  const home = { name: 'Ana', address: { street1: 'Main Street 1', district: 'Utah' } }
  const shop = { name: 'Shop', address: { street1: 'Side Street 2' } }
  const parties = [
    { type: 'SHIP_TO', addressType: 'home', shippingAddress: home },
    { type: 'PICK_UP', pickupId: 'P', shippingAddress: shop },
  ]
  const payments = [
    { paymentTypeId: 0, paymentNumber: 'card' },
    { paymentTypeId: 119, paymentName: 'PayPal' },
  ]
  // In this test `sent` is the order that went out and hides the helper of that name.
  const sent = new Order({
    shipping: { shippingParties: parties },
    payments,
    messages: [{ code: 'former', message: 'Too many' }],
  })
  // Both lists come back in reverse and with few fields. Merged by position, the pick-up point
  // would end up with Ana's home address and the PayPal payment with the number of the card. They
  // have to be paired by `type` and by `paymentTypeId`, also where that is 0.
  const merged = sent.mergeAnswer({
    shipping: { shippingParties: [{ type: 'PICK_UP' }, { type: 'SHIP_TO' }, { type: 'SOLD_TO' }] },
    payments: [{ paymentTypeId: 119 }, { paymentTypeId: 0, paymentName: 'Ana' }],
    messages: [{ code: 'latest' }],
  })
  // The result keeps the order in which things were sent, and the party that only the answer has
  // comes last.
  expect(merged).toMatchObject({
    shipping: { shippingParties: [...parties, { type: 'SOLD_TO' }] },
    payments: [{ ...payments[0], paymentName: 'Ana' }, payments[1]],
    messages: [{ code: 'latest' }],
  })
  // `toMatchObject` lets further fields pass, so this has to be asked separately. Merging the
  // messages by position would have put the former text 'Too many' under the code 'latest'.
  expect(merged.messages?.[0]).not.toHaveProperty('message')
})

test('merges what says something over what is there', () => {
  const first = { status: 'PENDING', zrm: { zrmOverrideId: 'a' }, messages: [{ code: '1' }, null] }
  // The empty status meets 'PENDING' and loses. The empty `channel` and the null `serialNumber`
  // have nothing under them and are taken as they are, and false counts as a value. The empty list
  // removes none of the former messages, since lists are merged position by position.
  const second = {
    status: '',
    channel: '',
    serialNumber: null,
    commissionableInPriorMonth: false,
    messages: [],
  }
  expect(Order.merge(first, second)).toEqual({
    ...first,
    ...second,
    status: 'PENDING',
    messages: first.messages,
  })
  // `toBe` asks for the very same object: with only one record there is nothing to merge, and no
  // copy is made.
  expect(Order.merge(first)).toBe(first)
  expect(Order.merge(undefined, second)).toBe(second)
  expect(Order.merge()).toBeNull()
})

test('goes to one address, or to a pick-up point for that person', () => {
  const order = new Order({ ...new Order(), soldToMemberId: '1001' })
  const point = { id: 'P', locker: 'L', carrierCode: 'C', name: 'Shop', city: 'Provo', icon: '' }
  // The later call has to replace this address and not add a second one, so 'Elsewhere' is missing
  // from the request below.
  order.setShippingAddressFromProfile({ ...address, shippingAddress1: 'Elsewhere' })
  order.setPickUpShippingParty(point).setShippingAddressFromProfile(address)
  // Both parties carry the member id of the order. The id, locker and carrier of the point travel
  // as custom entries, and its `icon` is not written at all.
  expect(sent(order.toSalesOrderRequest()).Shipping.ShippingParty).toEqual([
    {
      ShippingMemberID: '1001',
      Type: 'SHIP_TO',
      ShippingAddress: {
        Name: 'Ana',
        CareOfName: '',
        Address: {
          Street1: 'Main Street 1',
          City: 'Provo',
          Region: 'UT',
          PostalCode: '84601',
          CountryCode: 'US',
        },
        Contact: [
          { Country: 'US', Value: { value: 'ana@example.com', Type: 'EMAIL' } },
          { Country: 'US', Value: { value: '111', Type: 'HOMEPHONE' } },
        ],
      },
      Custom: [{ Type: 'ADDRESS', Key: 'TYPE', Value: 'home' }],
    },
    {
      ShippingMemberID: '1001',
      Type: 'PICK_UP',
      ShippingAddress: { Name: 'Shop', Address: { City: 'Provo' }, Contact: [] },
      Custom: [
        { Type: 'PICKUPID', Key: 'TYPE', Value: 'P' },
        { Type: 'PICKUPSR', Key: 'TYPE', Value: 'L' },
        { Type: 'CARRIER_CODE', Key: 'TYPE', Value: 'C' },
      ],
    },
  ])
  // Only the point goes; the address is still there and need not be set again.
  order.removePickUpShippingParty()
  expect(order.shipping?.shippingParties).toMatchObject([{ type: 'SHIP_TO' }])
})

test('is paid with one saved card, whose code leaves no trace', () => {
  const options = { type: 'CCARD', paymentOfsId: 'V', installments: 3, verificationCode: '123' }
  // The next call replaces this payment, so the request has one payment and none with the id 9.
  const order = new Order().setPaymentFromProfile({ paymentTypeId: 9 })
  order.currencyCode = 'USD'
  order.setPaymentFromProfile(card, options)
  // The token goes out in place of the masked number. The 3 installments stand in two places, as
  // their count and as the period of the transaction. The second address line is not part of
  // `BillingAddress` but an entry of its own.
  expect(sent(order.toSalesOrderRequest()).Payment).toEqual([
    {
      type: 'CCARD',
      Currency: 'USD',
      action: 'ADD',
      CreditCard: {
        TransactionType: { value: 'INSTALLMENT', PaymentPeriod: 3 },
        Installments: 3,
        Type: 'V',
        CardNumber: 'token',
        AuthorizationCode: '',
        Name: 'Ana',
        ExpirationMonth: '04',
        ExpirationYear: '30',
        VerificationCode: '123',
        PostalCode: '84601',
        EncryptedCardNumber: '',
        TrackOne: '',
      },
      Bank: { IBAN: 'token', AccountHolderName: 'Ana', BankKey: 'V' },
      BillingAddress: { address: 'Main Street 1', state: 'UT' },
      Custom: [
        { Key: 'PAYMENT_TYPE', Value: '0' },
        { Key: 'PROFILE_ID', Value: 7 },
        { Type: 'CCBIL', Key: 'ZZBILLING_ADDR2', Value: 'Floor 2' },
      ],
    },
  ])
  // Searching the whole order as text finds the code under whatever name it might be kept.
  expect(JSON.stringify(order.forgetCardCode())).not.toContain('123')
  order.setPaymentFromProfile(
    { paymentTypeId: 8, paymentNumber: '' },
    { type: 'WIRE', paymentOfsId: 'W' },
  )
  // Without address fields the billing address is null and not an empty record. The payment type
  // WIRE becomes the key of an entry that holds its `paymentOfsId`.
  expect(sent(order.toSalesOrderRequest()).Payment).toMatchObject([
    {
      BillingAddress: null,
      Custom: [
        { Key: 'PAYMENT_TYPE', Value: '8' },
        { Type: 'CARD_TYPE', Key: 'WIRE', Value: 'W' },
      ],
    },
  ])
})

test.each(['request', 'response'])('reads back what it has written as a %s', form => {
  const order = new Order({
    action: 'CREATE',
    countryCode: 'US',
    orderTotals: { grandTotal: 20, instalmentCft: 1.5 },
    zrm: { zrmOverrideId: 'a', zrmContractLength: '12' },
    eventCode: 'E',
    sender: 'S',
    shippingPayWithPoints: 'X',
    microsite: 'M',
    lineItems: [aLine('A', { lineId: 1, parentId: 0, gpid: 'g', isExclusive: true })],
  })
  order.setShippingAddressFromProfile(address).setShipMethod({ code: 'G1', cost: 0 })
  order.setPaymentFromProfile(card, { type: 'CCARD', paymentOfsId: 'V', sepaElectronic: true })
  const copy =
    form === 'request'
      ? Order.fromSalesOrderRequest(sent(order.toSalesOrderRequest()))
      : Order.fromSalesOrderResponse(sent(order.toSalesOrderResponse()))
  // The copy may have more than the order, but whatever the order has must come back with the same
  // value, in both forms.
  expect(copy).toMatchObject(sent(new Order(order)))
})

test('reads a recurring order, and changes its lines without touching what else it has', () => {
  const kit = { LineID: 10, ParentID: 0, SKU: 'KIT', RequestedQuantity: 1, OneTime: false }
  const part = { LineID: 20, ParentID: 10, SKU: 'A', RequestedQuantity: 1, OneTime: false }
  // The contract length is read from a custom entry and the override id from a field of its own,
  // yet both end up in `zrm`.
  const detail = {
    SoldToMemberID: '1001',
    OrderID: 'Z1',
    ZRMOverrideID: 'a',
    CountryCode: 'US',
    LineItemDetails: [{ LineItem: { ...kit, Action: 'ADD' }, Name: 'Kit' }, { LineItem: part }],
    Custom: [{ Key: 'ZRM_CONTRACT_LENGTH', Value: '12' }],
  }
  const order = Order.fromSalesOrderResponse({ SalesOrderDetail: detail }) as Order
  expect(order).toMatchObject({
    orderId: 'Z1',
    zrm: { zrmOverrideId: 'a', zrmContractLength: '12' },
    lineItems: [{ lineId: 10, parentId: 0, title: 'Kit', oneTime: false }, { parentId: 10 }],
  })
  const [first] = order.lineItems ?? []
  // Spreading the first line keeps its ids, by which the request can name the line to change. The
  // part with the id 20 is not in the new list.
  order.lineItems = [{ ...first, action: 'UPDATE', quantity: 3 }, aLine('B')]
  // The request speaks only of the lines in the list, so the part is not mentioned as removed. B
  // has no action of its own and is written with 'ADD'.
  const request = {
    OrderAction: 'MANAGE',
    Reason: 'STANDARD',
    ZRMOverrideID: 'a',
    CountryCode: 'US',
    SoldToMemberID: '1001',
    Item: [
      { ...kit, RequestedQuantity: 3, Action: 'UPDATE', Custom: [] },
      { SKU: 'B', RequestedQuantity: 1, OneTime: true, Action: 'ADD', Custom: [] },
    ],
  }
  expect(sent(order.toSubscriptionUpdateRequest())).toEqual(request)
  // An action of the order takes the place of 'MANAGE', and lines that are null stay null instead
  // of becoming an empty list.
  const emptied = new Order({ ...order, action: 'CREATE', lineItems: null })
  expect(sent(emptied.toSubscriptionUpdateRequest())).toEqual({
    ...request,
    OrderAction: 'CREATE',
    Item: null,
  })
})

test('finds an entry by its key, and by its type where that is asked', () => {
  // Both entries have the same key, so only the type can tell them apart. Without one the first
  // wins, which gives 1.
  const entries = [
    { Type: 'X', Key: 'CODE', Value: 1 },
    { Type: 'EVENT', Key: 'CODE', Value: 2 },
  ]
  expect(getValueFromSalesOrderCustom(entries, 'CODE')).toBe(1)
  expect(getValueFromSalesOrderCustom(entries, 'CODE', 'EVENT')).toBe(2)
  expect(getValueFromSalesOrderCustom(entries, 'SENDER')).toBeNull()
  expect(getValueFromSalesOrderCustom('none', 'CODE')).toBeNull()
  const { eventCode } =
    Order.fromSalesOrderResponse({ SalesOrderDetail: { Custom: entries } }) ?? {}
  // The event code is looked up with its type; by the key alone it would be 1.
  expect(eventCode).toBe(2)
})

// Each row has an order and the places where the schema must object; an empty list means that it
// passes. A field that is not allowed is reported at the record that holds it, so `cvv` gives '',
// which is the order itself. The totals accept a field they do not know, but not a list in their
// place.
test.each([
  [{}, []],
  [{ lineItems: [{ quantity: '2' }, { sku: 1 }] }, ['/lineItems/0/quantity', '/lineItems/1/sku']],
  [{ lineItems: [{ action: 'ADD' }] }, ['/lineItems/0']],
  [{ cvv: '123' }, ['']],
  [{ payments: [{ billingAddress: null }] }, ['/payments/0/billingAddress']],
  [{ payments: [{ creditCard: null, bank: null, billingAddress: {} }] }, []],
  [
    { payments: [{ creditCard: { expirationMonth: 4 } }] },
    ['/payments/0/creditCard/expirationMonth'],
  ],
  [{ messages: [{ businessData: null }] }, ['/messages/0/businessData']],
  [{ zrm: { zrmOverrideId: 5 }, orderTotals: { extra: 1 }, date: 5, channel: null }, []],
  [{ orderTotals: [] }, ['/orderTotals']],
])('finds in %j what is wrong', (order, places) => {
  expect(getValidationErrors(orderSchema, order).map(({ instancePath }) => instancePath)).toEqual(
    places,
  )
  if (places.length) expect(() => validateOrderSchema(order)).toThrow('must')
})
