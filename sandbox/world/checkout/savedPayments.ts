/*
 * Sets up the saved payments that people have when a world starts. A short table by username says
 * which kinds they own; initial turns each row into a record with the person's name and home
 * address, and a card's number into its end and a token. SavedRecords then holds the records, and
 * savedPayments asks the world for them.
 */
import { fullName, type Person } from '../people.ts'
import type { World } from '../world.ts'
import { createCardToken, endOf } from './cardTokens.ts'
import { SavedRecords } from './SavedRecords.ts'

/** The texts of a saved payment, as the service for payment profiles names them */
export const paymentFields = [
  'paymentTypeDescription',
  'paymentName',
  'paymentNumber',
  'ccToken',
  'expMonth',
  'expYear',
  'address1',
  'address2',
  'city',
  'district',
  'region',
  'paymentPostalCode',
  'countryCode',
  'phone',
  'email',
  'storedCredentialsAgreementDate',
  'storedCredentialsNetworkTransactionId',
  'storedCredentialsNetworkDateStr',
] as const

/** Of a card's number only the end is readable; its token stands for the rest. */
export type SavedPayment = Record<(typeof paymentFields)[number], string | null> & {
  bePaymentTypeId: number
  /** See `paymentTypes`. */
  paymentTypeId: number
  defaultPayment: boolean
}

/**
 * A row without a card becomes a PayPal payment; isExpired matters only together with a card.
 */
type Start = { type: number; card?: string; isDefault?: boolean; isExpired?: boolean }
const initialPayments: Record<string, Start[]> = {
  customer: [
    { type: 1, card: '5555555555554444' },
    { type: 0, card: '4111111111111111', isDefault: true },
    { type: 2, card: '6011111111111117', isExpired: true },
  ],
  distributor: [{ type: 3, card: '378282246310005', isDefault: true }, { type: 119 }],
  preferred: [{ type: 0, card: '4012888888881881', isDefault: true }],
}

/**
 * Needs the world as well as the person, because card tokens are created in a world.
 */
function initial(world: World, person: Person): Partial<SavedPayment>[] {
  const [home] = person.addresses
  // Somebody without rows starts with no payments.
  const payments = initialPayments[person.username] ?? []
  // Without a card the spread adds nothing, so the record has just its type, name and default
  // flag. The expiry year is counted from the current one and cut to two digits: in 2030 a good
  // card gets "32" and an expired one "29". So the cards keep their state whatever year the
  // sandbox starts in. The address fields stay undefined for a person without a home address.
  return payments.map(({ type, card, isDefault = false, isExpired }) => ({
    paymentTypeId: type,
    paymentName: card ? fullName(person) : 'PayPal',
    defaultPayment: isDefault,
    ...(card && {
      paymentNumber: endOf(card),
      ccToken: createCardToken(world, card),
      expMonth: '09',
      expYear: String(new Date().getFullYear() + (isExpired ? -1 : 2)).slice(2),
      address1: home?.line1,
      city: home?.city,
      region: home?.region,
      paymentPostalCode: home?.postalCode,
      countryCode: home?.country,
    }),
  }))
}

/**
 * paymentTypeId is named apart because it is a number and so not among the texts of paymentFields.
 */
const start = (world: World) =>
  new SavedRecords<SavedPayment>({
    idField: 'bePaymentTypeId',
    firstId: 660_001,
    defaultField: 'defaultPayment',
    fields: [...paymentFields, 'paymentTypeId'],
    // Binds the world, so that SavedRecords can call this with the person alone.
    initial: person => initial(world, person),
  })
export const savedPayments = (world: World) => world.get(start)
