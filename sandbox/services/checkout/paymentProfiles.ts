/*
 * Serves what a market offers for paying and the payments that people have saved. Options are
 * worked out from the query alone, without a buyer, while saved payments need a buyer whose
 * account number fits the path. Saving goes through profileRoutes, which hands the body to
 * readPayment and answers with what toWire makes of the stored record. readPayment settles the
 * type first, because readNumber needs it to decide whether a number is refused, kept as sent or
 * turned into a token.
 */
import { inLocale } from '../../cms/content.ts'
import { type Call, Refusal, type Service } from '../../router.ts'
import { createCardToken, endOf, numberOfToken } from '../../world/checkout/cardTokens.ts'
import {
  findPaymentType,
  instalmentsFor,
  isCard,
  monthlyTypes,
  offeredTypes,
  type PaymentType,
} from '../../world/checkout/paymentTypes.ts'
import {
  paymentFields,
  type SavedPayment,
  savedPayments,
} from '../../world/checkout/savedPayments.ts'
import type { World } from '../../world/world.ts'
import { expectOwn } from '../access.ts'
import { expectCountry, expectHeaders, expectLocale } from '../expect.ts'
import { client, expectBuyer } from './buyer.ts'
import { isAccountNumber, isCardNumber, isInFuture } from './paymentNumbers.ts'
import { profileRoutes, readTexts } from './profileRoutes.ts'

/**
 * Only the first context changes the answer; a missing context is treated like CHECKOUT.
 */
const contexts = ['ZRM MANAGE', 'CHECKOUT']
/**
 * readTexts skips these names instead of refusing them, since they hold ids and a flag, not texts.
 * The code that needs them reads them from the body itself.
 */
const others = ['bePaymentTypeId', 'paymentTypeId', 'defaultPayment']

/** A way to pay as orders and the payment options describe it */
export function wirePaymentType(
  type: PaymentType,
  { origin, country, language }: { origin: string; country: string; language: string },
) {
  const { id, ofsId, paymentClass, formName, name } = type
  // Undefined when the type has no instalments in this country; the answer then carries false, an
  // empty list and null.
  const instalments = instalmentsFor(country, type)
  return {
    id,
    ofsId,
    blocked: false,
    processorCode: type.isOutside ? 'OUTSIDE' : 'BANK',
    merchantId: `sandbox-${country}`,
    formName,
    paymentClass,
    ccImageUrl: `${origin}/pictures/payment/CC-${id}.png`,
    localizedName: inLocale(name, language),
    installmentsAllowed: instalments !== undefined,
    installmentNumbers: instalments?.numbers ?? [],
    minimumInstallmentAmount: instalments?.from ?? null,
    simulateWhenNumberGT: null,
    binListInstallmentCheck: false,
    disabled: false,
    cvvRequired: isCard(type),
    needsTokenization: isCard(type),
  }
}

/** How people pay: what their market offers, and what they have saved */
export const paymentProfileService: Service = ({ world }) => {
  const toWire = (payment: SavedPayment, language: string) => {
    const type = findPaymentType(payment.paymentTypeId)
    return { ...payment, paymentTypeDescription: inLocale(type?.name, language) }
  }
  // Builds the handler for both list routes: v1 keeps payments whose type the buyer's market
  // offers, v2 gives all of them. A saved type 2 in a market offering 0, 1, 54 and 119 shows up
  // only in v2.
  const list = (isAll: boolean) => (call: Call) => {
    const { person, country, language } = expectBuyer(world, call)
    expectOwn(person.accountNumber, call.params.id)
    const offered = offeredTypes(world, country).map(({ id }) => id)
    const payments = savedPayments(world)
      .of(person)
      .filter(({ paymentTypeId }) => isAll || offered.includes(paymentTypeId))
    return { json: { PaymentList: payments.map(each => toWire(each, language)) } }
  }

  return {
    'GET /cloud/paymentOptions/v1'(call) {
      expectHeaders(call, client)
      const { query, origin } = call
      const { language } = expectLocale(query.get('locale'))
      const country = expectCountry(query.get('cntryCode') ?? '')
      const context = query.get('shopCntxt')
      // A missing context passes, but an empty one is refused, because get returns null only when
      // the parameter is absent.
      if (context !== null && !contexts.includes(context))
        throw new Refusal(400, { error: `Nothing is paid in the context "${context}"` })
      const types =
        context === 'ZRM MANAGE' ? monthlyTypes(world, country) : offeredTypes(world, country)
      const place = { origin, country, language }
      return { json: { PmtTypeCntxtList: types.map(type => wirePaymentType(type, place)) } }
    },

    'GET /cloud/paymentprofile/v1/:id': list(false),
    'GET /cloud/paymentprofile/v2/:id': list(true),

    ...profileRoutes<SavedPayment>({
      world,
      path: '/cloud/paymentprofile/v1',
      name: 'Payment',
      records: () => savedPayments(world),
      read: (body, _, known) => readPayment(world, body, known),
      toWire: (payment, { language }) => toWire(payment, language),
    }),
  }
}

/**
 * On a change, known is the stored record; for a new payment it is undefined. The type comes from
 * the body, since readTexts leaves it out.
 */
function readPayment(
  world: World,
  body: Record<string, unknown>,
  known: SavedPayment | undefined,
): Partial<SavedPayment> {
  const payment = readTexts(body, paymentFields, others)
  const type = findPaymentType(body.paymentTypeId)
  if (!type) throw new Refusal(400, { error: `There is no payment type ${body.paymentTypeId}` })
  if (!payment.paymentName?.trim()) throw new Refusal(400, { error: 'paymentName is missing' })
  // The order of the spreads matters: what readNumber returns must come after the texts, so that
  // the masked number replaces the one that was typed.
  return {
    ...payment,
    ...readNumber(world, type, payment, known),
    paymentTypeId: type.id,
    defaultPayment: body.defaultPayment === true,
  }
}

/** A number is checked, and that of a card leaves again as a token. */
function readNumber(
  world: World,
  type: PaymentType,
  payment: Partial<Record<string, string>>,
  known: SavedPayment | undefined,
) {
  const { paymentNumber = '', ccToken, expMonth, expYear } = payment
  // Such a type is paid without a number, so one that is sent along is refused and nothing is
  // added to the record.
  if (type.formName === 'emptyPayment') {
    if (paymentNumber) throw new Refusal(400, { error: `${type.ofsId} has no number` })
    return {}
  }
  // An account number gets no token: the empty result leaves the number in the record as it was
  // sent.
  if (!isCard(type)) {
    if (!isAccountNumber(paymentNumber)) throw new Refusal(400, { error: 'This is no IBAN' })
    return {}
  }
  // This comes before the comparison with the stored card, so even a change that leaves the number
  // alone needs a date that has not passed.
  if (!isInFuture(expMonth, expYear)) throw new Refusal(400, { error: 'The card has expired' })
  // A client sends back the masked number it was given, such as ************4242, which would fail
  // as a card number. When it equals the stored one, the stored token stays, whatever token the
  // body names.
  if (known && paymentNumber === known.paymentNumber) return { ccToken: known.ccToken }
  // A token that is already known stands for its number, so paymentNumber is taken from it and the
  // ccToken of the body stays in the record.
  const shown = numberOfToken(world, ccToken)
  if (shown) return { paymentNumber: shown }
  if (!isCardNumber(paymentNumber)) throw new Refusal(400, { error: 'This is no card number' })
  // The full number goes into the token only; 4242424242424242 is saved as ************4242.
  return { paymentNumber: endOf(paymentNumber), ccToken: createCardToken(world, paymentNumber) }
}
