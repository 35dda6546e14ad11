import type { AddressField, AddressValues } from './AddressForm'
import { postalCodePatterns } from './postalCodes'

export type FieldRule = {
  name: AddressField
  /** Not for postal codes, whose patterns say it */
  maxLength?: number
  /** Chosen from a list */
  isList?: boolean
  canBeEmpty?: boolean
  /** Shows behind its label that it is optional. */
  isTagged?: boolean
  isNumeric?: boolean
  pattern?: RegExp
}

const street = (maxLength: number): FieldRule => ({ name: 'address1', maxLength })
const moreStreet = (maxLength: number, isTagged = true): FieldRule => ({
  name: 'address2',
  maxLength,
  canBeEmpty: true,
  isTagged,
})
const city = (maxLength = 25): FieldRule => ({ name: 'city', maxLength })
const district: FieldRule = { name: 'district', maxLength: 25 }
const region = (maxLength: number): FieldRule => ({ name: 'region', maxLength })
const list = (name: AddressField): FieldRule => ({ name, isList: true })
const postalCode: FieldRule = { name: 'postalCode' }
const postalNumber: FieldRule = { name: 'postalCode', isNumeric: true }

/**
 * Japanese script, Latin letters, digits, blanks and a few marks. Keyboards write rarer characters of
 * names, such as "𠮷" and "﨑", several dashes, and numerals such as "Ⅱ" and "①".
 */
const japaneseStreet =
  /^([\u3000-\u4dbf\u4e00-\u9fff\uf900-\ufaff\uff00-\uffee\u{20000}-\u{3ffff}\u2010-\u2015\u2212\u2500\u2160-\u217f\u2460-\u24ff\u2018a-zA-Z0-9\s.!/:#&*\-’',@]|[\u{e0100}-\u{e01ef}])+$/u

/**
 * The fields of most European markets. `postalMarket` is the country whose postal codes are taken.
 */
export const europeanFields = (postalMarket: string): FieldRule[] => [
  street(40),
  moreStreet(35),
  city(100),
  postalCodePatterns[postalMarket]?.source.includes('A-Z') ? postalCode : postalNumber,
]

/** The fields of each other market, from top to bottom */
export const marketFields = {
  AR: [street(40), moreStreet(34), postalNumber, city(), list('region')],
  AU: [street(45), moreStreet(35, false), city(), list('region'), postalNumber],
  BN: [street(40), moreStreet(35, false), postalCode, city(), region(2)],
  CA: [street(45), moreStreet(35), city(), list('region'), postalCode],
  CL: [street(40), moreStreet(34), city(), list('region'), list('district')],
  CO: [street(40), moreStreet(34), list('region'), list('city')],
  GB: [street(40), moreStreet(35), city(100), list('region'), postalCode],
  ID: [street(40), moreStreet(35), postalNumber, city(), region(2)],
  JP: [postalCode, list('region'), city(), district, { ...street(40), pattern: japaneseStreet }],
  // The district becomes a list once the postal code has told which there are.
  MX: [
    postalNumber,
    region(5),
    city(30),
    { name: 'district', maxLength: 30 },
    street(30),
    moreStreet(30),
  ],
  MY: [street(40), moreStreet(35), postalNumber, city(), region(2)],
  NC: [street(35), city(), district, postalNumber],
  NZ: [street(60), city(), district, postalNumber],
  PE: [street(35), moreStreet(35), list('region'), list('district'), city(), postalNumber],
  PF: [street(40), city(), district, postalCode],
  PH: [street(40), moreStreet(35), city(), postalNumber],
  RU: [street(40), city(100), list('region'), postalNumber],
  SG: [street(40), moreStreet(35), { ...city(20), canBeEmpty: true }, postalNumber],
  TH: [street(45), moreStreet(45), city(), postalNumber],
  UA: [street(40), city(100), list('region'), postalNumber],
  US: [street(35), moreStreet(35), city(), list('region'), postalNumber],
  VN: [street(40), moreStreet(35), list('region'), list('district'), list('city')],
} satisfies Record<string, FieldRule[]>

export type MarketWithFields = keyof typeof marketFields

/** What an address of a market always holds, and nobody types */
export const fixedValues: { [Market in MarketWithFields]?: AddressValues } = {
  AR: { country: 'AR' },
  PH: { region: 'PH' },
  SG: { region: 'SG', city: 'Singapore' },
}
