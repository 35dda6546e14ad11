/*
 * Checks the functions that turn the records of an order into what its confirmation shows: address
 * lines, dates, the payment used, product lines and sums. They are called directly with small
 * records, without a screen or a server. Most tests are tables in which a row holds the input and
 * the expected result, so a new market or kind of payment is a new row.
 */
import { Cart } from '../services/cart/Cart'
import { accountLines, fillAddress, partyLines } from './addressLines'
import { getCountryFormattedDate, getMonth, getOrdinalDay } from './dates'
import { findPaidWith, toConfirmationLines, toConfirmationTotals } from './placedOrder'

/**
 * The missing second street must not leave an empty line in any of the lists below.
 */
const home = { street1: '5 High Street', street2: null, city: 'Auckland', postalCode: '1010' }
const party = { name: 'Ana', mobilePhone: '555', address: home }

// The country decides the order of the lines and is read in either case, as "us" shows. District
// and region join the city with commas only where they exist. No record gives no lines.
test.each([
  ['NZ', party, ['Ana', '5 High Street', 'Auckland 1010', '555']],
  ['NL', party, ['Ana', '1010', 'Auckland', '5 High Street', '555']],
  ['FR', party, ['Ana', 'Auckland', '5 High Street', '555']],
  [
    'us',
    { ...party, address: { ...home, district: 'North', region: 'UT' } },
    ['Ana', '5 High Street', 'Auckland, North, UT 1010', '555'],
  ],
  ['US', undefined, []],
])('an address in %s', (country, record, lines) => {
  expect(fillAddress(partyLines, country, record, [])).toEqual(lines)
})

test('the address of an account lies in its record', () => {
  expect(fillAddress(accountLines, 'FR', home, [])).toEqual(['Auckland', '5 High Street'])
})

// Language and country both count: "en_DE" is written the German way, "zh_US" the Chinese way. An
// empty locale falls back to "en", with the month first.
test.each([
  ['en_US', '12/24/2026'],
  ['en_GB', '24/12/2026'],
  ['de_DE', '24.12.2026'],
  ['en_DE', '24.12.2026'],
  ['fr_BE', '24-12-2026'],
  ['fr_CA', '2026-12-24'],
  ['zh_US', '2026/12/24'],
  ['de_LU', '24.12.2026'],
  ['', '12/24/2026'],
])('a date for "%s"', (locale, text) => {
  expect(getCountryFormattedDate('2026-12-24T12:00:00', locale)).toBe(text)
  // The app's own dates stay as they are.
  expect(getCountryFormattedDate('2026-12-24T12:00:00', 'en_US')).toBe('12/24/2026')
  expect(getCountryFormattedDate('soon', locale)).toBe('')
})

test('months and days', () => {
  const date = new Date(2026, 11, 22)
  expect([getMonth(date, 'en'), getMonth(date, 'de', false), getMonth(null, 'en')]).toEqual([
    'Dec',
    'Dezember',
    '',
  ])
  // The suffix follows the last digit, except from 10 to 19: 12 - 2 is 10 and gives "12th", 22 - 2
  // is 20 and gives "22nd".
  const days = [1, 2, 3, 4, 11, 12, 13, 20, date, 23, 31].map(day => getOrdinalDay(day, 'en'))
  expect(days.join(' ')).toBe('1st 2nd 3rd 4th 11th 12th 13th 20th 22nd 23rd 31st')
  expect(getOrdinalDay(date, 'de')).toBe(22)
})

const cream = { sku: '1', title: 'Cream' }

test('a product that comes once and every month has a price for each', () => {
  const lineItems = [{ ...cream, oneTime: true }, { ...cream, oneTime: false }, { sku: '2' }]
  const order = {
    lineItems: [
      { sku: '1', oneTime: false, quantity: 1, price: 8 },
      { sku: '1', oneTime: true, quantity: 2, price: 10 },
    ],
  }
  // The order lists the two creams the other way round, so they are paired by oneTime as well as
  // by sku: 2 pieces at 10 make 20. The third product is not in the order and stays without a
  // price.
  expect(toConfirmationLines(order, new Cart({ lineItems }))).toMatchObject([
    { title: 'Cream', quantity: 2, price: 20 },
    { title: 'Cream', quantity: 1, price: 8 },
    { quantity: 0, price: undefined, psv: undefined },
  ])
  expect(toConfirmationLines({}, new Cart({ lineItems }))[0]?.price).toBeUndefined()
})

test('what has come into the cart since was not ordered', () => {
  const lineItems = [
    { ...cream, quantity: 2, price: 10 },
    { ...cream, quantity: 1, addedBySystem: true },
  ]
  const cart = new Cart({
    lineItems: [{ ...cream, productImages: [{ thumbnail: 'cream.png' }] }, { sku: '2' }],
  })
  // With false the order's own lines count. The gift is dropped, the second product of the cart
  // does not appear, and the cart only lends its picture to the same sku.
  expect(toConfirmationLines({ lineItems }, cart, false)).toMatchObject([
    { title: 'Cream', quantity: 2, price: 20, thumbNail: 'cream.png' },
  ])
})

// An id that matches nothing ends the search, as another card would be a wrong answer. Without an
// id the end of the number decides, and without that a saved payment of the type that has no
// number.
test.each([
  ['a card', { paymentTypeId: 1, bePaymentTypeId: 12 }, 12],
  ['a card that is gone', { paymentTypeId: 1, bePaymentTypeId: 14 }, undefined],
  ['some card', { paymentTypeId: 1 }, undefined],
  ['PayPal', { paymentTypeId: 119 }, 13],
  [
    'PayPal, with its missing number made unreadable',
    { paymentTypeId: 119, paymentNumber: 'XXXX' },
    13,
  ],
  ['a card without an id', { paymentTypeId: 1, paymentNumber: 'XXXX1111' }, 12],
  ['nobody knows what', undefined, undefined],
])('an order that was paid with %s', (_, paid, expected) => {
  // Two cards share a type, so the type alone can never tell which of them was used.
  const saved = [
    { bePaymentTypeId: 11, paymentTypeId: 1, paymentNumber: '4242' },
    { bePaymentTypeId: 12, paymentTypeId: 1, paymentNumber: '1111' },
    { bePaymentTypeId: 13, paymentTypeId: 119 },
  ]
  const found = findPaidWith({ payments: paid && [paid] }, saved)
  expect(found?.bePaymentTypeId).toBe(expected)
})

test('sums say that the shipping is free, and nothing without a price', () => {
  const wording = {
    formatCurrency: (amount?: number | null) => `$${amount}`,
    freeShipping: 'Free',
    showPsv: false,
  }
  const totals = { itemSubtotal: 20, shipping: 0, tax: 2, grandTotal: 22 }
  expect(toConfirmationTotals(totals, 2, wording)).toMatchObject({ shipping: 'Free', tax: '$2' })
  const hidden = toConfirmationTotals(totals, 2, { ...wording, hideTaxes: true })
  expect(hidden?.tax).toBeUndefined()
  // Without a grand total there are no sums at all, rather than sums of 0.
  expect(toConfirmationTotals({}, 2, wording)).toBeUndefined()
})
