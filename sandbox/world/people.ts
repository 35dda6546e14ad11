/*
 * Holds the sandbox's made-up people and answers who somebody is. The constant list is only a
 * template: each world works on a deep copy, which everyone returns and findPerson searches, so
 * changes to a person stay within that world. Other modules file their own data under a person's
 * account number and follow the sponsor field back to another person here. providerClaims
 * translates a person into the record the identity provider would send.
 */
import type { World } from './world.ts'

/**
 * The type has effects elsewhere: orderReadersOf offers all three readers to "PREF" and only the
 * first to the others.
 */
type AccountType = 'CUST' | 'DIST' | 'PREF'

export type Address = {
  /**
   * Stays the same when changeHomeAddress replaces the rest of the first address, so references to
   * it keep working.
   */
  id: string
  line1: string
  line2?: string
  city: string
  region: string
  postalCode: string
  country: string
}

export type Person = {
  username: string
  /** The identity provider's subject. */
  subject: string
  /**
   * The key under which passwords, kept items, privacy choices and past device use are filed, and
   * what another person's sponsor field points to. It has to be unique and must not change while a
   * world runs, or that data is no longer found.
   */
  accountNumber: string
  accountId: string
  personId: string
  accountType: AccountType
  /** What the sign-in page says about this person. */
  about: string
  /**
   * The person's market, held apart from the country in each address; it is what the claims give
   * as countryCode.
   */
  country: string
  /** In which the services write to this person */
  language: string
  firstName: string
  lastName: string
  /**
   * When absent, the claims carry null rather than the first name.
   */
  preferredName?: string
  email: string
  phone: string
  /**
   * Year, month and day as text; the claims carry it twice, under two names.
   */
  birthDate: string
  /** In the services' words, such as "FEMALE"; some markets have more of them. */
  gender: string
  /**
   * The first one is the home address, so the order matters. The list may be empty, as it is for
   * "customer2".
   */
  addresses: Address[]
  /** Account number of the distributor who looks after this person. */
  sponsor?: string
  /** A distributor's own id, by which customers find them. */
  sponsorId?: string
  /** What a new distributor has to order first; none once they have */
  signupSkus?: string[]
  /** The identity provider knows neither name nor account type; the customer service does. */
  bareClaims?: boolean
}

/** Everybody as they are at the start; `everyone` gives them as they are now. */
export const people: readonly Person[] = [
  {
    username: 'customer',
    subject: '00u1customer',
    accountNumber: 'US01004711',
    accountId: '7001004711',
    personId: '9001004711',
    accountType: 'CUST',
    about: 'Retail customer in the US, with devices, awards and orders',
    country: 'US',
    language: 'en',
    firstName: 'Maya',
    lastName: 'Lindqvist',
    preferredName: 'Maya',
    email: 'maya.lindqvist@example.com',
    phone: '+1 801 555 0111',
    birthDate: '1988-04-12',
    gender: 'FEMALE',
    addresses: [
      {
        id: 'adr-1001',
        line1: '418 Juniper Lane',
        line2: 'Apt 5',
        city: 'Provo',
        region: 'UT',
        postalCode: '84601',
        country: 'US',
      },
    ],
    sponsor: 'US01008800',
  },
  {
    username: 'customer2',
    subject: '00u2customer',
    accountNumber: 'US01004712',
    accountId: '7001004712',
    personId: '9001004712',
    accountType: 'CUST',
    about: 'Retail customer in the US, new and without anything yet',
    country: 'US',
    language: 'en',
    firstName: 'Theo',
    lastName: 'Barros',
    email: 'theo.barros@example.com',
    phone: '+1 512 555 0122',
    birthDate: '1995-09-30',
    gender: 'MALE',
    addresses: [],
  },
  {
    username: 'distributor',
    subject: '00u3distributor',
    accountNumber: 'US01008800',
    accountId: '7001008800',
    personId: '9001008800',
    accountType: 'DIST',
    about: 'Distributor in the US with a sponsor id of their own',
    country: 'US',
    language: 'en',
    firstName: 'Renée',
    lastName: 'Okafor',
    preferredName: 'Renée O.',
    email: 'renee.okafor@example.com',
    phone: '+1 385 555 0133',
    birthDate: '1979-01-22',
    gender: 'FEMALE',
    addresses: [
      {
        id: 'adr-1002',
        line1: '77 Canyon Crest Drive',
        city: 'Salt Lake City',
        region: 'UT',
        postalCode: '84103',
        country: 'US',
      },
    ],
    sponsorId: 'reneeglow',
  },
  {
    username: 'preferred',
    subject: '00u4preferred',
    accountNumber: 'CA02003300',
    accountId: '7002003300',
    personId: '9002003300',
    accountType: 'PREF',
    about: 'Preferred customer in Canada',
    country: 'CA',
    language: 'fr',
    firstName: 'Élodie',
    lastName: 'Tremblay',
    email: 'elodie.tremblay@example.com',
    phone: '+1 514 555 0144',
    birthDate: '1991-11-05',
    gender: 'FEMALE',
    addresses: [
      {
        id: 'adr-1003',
        line1: '2150 rue Sherbrooke Est',
        city: 'Montréal',
        region: 'QC',
        postalCode: 'H2K 1C5',
        country: 'CA',
      },
    ],
    sponsor: 'US01008800',
  },
  {
    username: 'nameless',
    subject: '00u5nameless',
    accountNumber: 'US01004799',
    accountId: '7001004799',
    personId: '9001004799',
    accountType: 'CUST',
    about: 'Account without name and type at the identity provider',
    country: 'US',
    language: 'en',
    firstName: 'Noor',
    lastName: 'Haddad',
    email: 'noor.haddad@example.com',
    phone: '+1 206 555 0155',
    birthDate: '1984-06-18',
    gender: 'FEMALE',
    addresses: [
      {
        id: 'adr-1004',
        line1: '9 Harbor Steps',
        city: 'Seattle',
        region: 'WA',
        postalCode: '98101',
        country: 'US',
      },
    ],
    bareClaims: true,
  },
  {
    username: 'newcomer',
    subject: '00u6newcomer',
    accountNumber: 'US01008900',
    accountId: '7001008900',
    personId: '9001008900',
    accountType: 'DIST',
    about: 'New distributor in the US, whose first order must hold the starter product',
    country: 'US',
    language: 'en',
    firstName: 'Ines',
    lastName: 'Calloway',
    email: 'ines.calloway@example.com',
    phone: '+1 303 555 0166',
    birthDate: '1993-02-17',
    gender: 'FEMALE',
    addresses: [
      {
        id: 'adr-1006',
        line1: '12 Larimer Street',
        city: 'Denver',
        region: 'CO',
        postalCode: '80202',
        country: 'US',
      },
    ],
    sponsor: 'US01008800',
    signupSkus: ['01110601'],
  },
  {
    username: 'korean',
    subject: '00u7korean',
    accountNumber: 'KR09005500',
    accountId: '7009005500',
    personId: '9009005500',
    accountType: 'CUST',
    about: 'Customer in Korea, which has a cart service of its own',
    country: 'KR',
    language: 'ko',
    firstName: 'Seoyeon',
    lastName: 'Kim',
    email: 'seoyeon.kim@example.com',
    phone: '+82 2 555 0177',
    birthDate: '1990-07-08',
    gender: 'FEMALE',
    addresses: [
      {
        id: 'adr-1005',
        line1: '42 Toegye-ro',
        city: 'Seoul',
        region: 'Jung-gu',
        postalCode: '04631',
        country: 'KR',
      },
    ],
  },
]

/**
 * The deep clone keeps changes, even to nested addresses, away from the shared template, so
 * another world starts with the original values. Spreading the clone turns the readonly list into
 * an ordinary one, as everyone promises.
 */
const copy = () => [...structuredClone(people)]

/**
 * Gives the world's own records and not copies, so whoever changes a person found here changes
 * them for later callers too.
 */
export const everyone = (world: World): Person[] => world.get(copy)

/**
 * Leaves the preferred name aside; orderReadersOf also shows sponsors by this name.
 */
export const fullName = (person: Person) => `${person.firstName} ${person.lastName}`

/**
 * Finds the first person in list order who matches all the wanted fields, or undefined. An empty
 * object matches everybody and so gives the first person. Asking for a field with the value
 * undefined finds somebody who lacks it, so a caller should make sure it has a value first, as
 * orderReadersOf does with the sponsor.
 */
export function findPerson(world: World, wanted: Partial<Person>): Person | undefined {
  const fields = Object.entries(wanted) as [keyof Person, unknown][]
  // Strict equality: text must match in letter case too, and an address list matches only if it is
  // the very same array.
  return everyone(world).find(person => fields.every(([key, value]) => person[key] === value))
}

/** The identity provider's user-info record, made from the person as they are now. */
export function providerClaims(person: Person) {
  // Used for three claims below, so bareClaims empties all of them at once.
  const name = person.bareClaims ? null : fullName(person)
  // For a person with bareClaims the name claims and beType are null, but their keys remain, and
  // the ids, email and country are still given. For "nameless" that means name null and beType
  // null beside countryCode "US". Account number and person id appear both at the top and inside
  // user_profile under different spellings, so a change to one has to reach the other.
  return {
    sub: person.subject,
    sapid: person.accountNumber,
    name,
    email: person.email,
    email_verified: true,
    given_name: person.bareClaims ? null : person.firstName,
    family_name: person.bareClaims ? null : person.lastName,
    preferred_username: person.username,
    person_id: person.personId,
    account_id: person.accountId,
    user_profile: {
      sapId: person.accountNumber,
      personId: person.personId,
      beType: person.bareClaims ? null : person.accountType,
      email: person.email,
      countryCode: person.country,
      accountNameLocal: name,
      preferredName: person.preferredName ?? null,
      fullName: name,
      birthDate: person.birthDate,
      personBirthDate: person.birthDate,
      isVerified: true,
      verifyCandidate: false,
      extensibleProperties: { personId: person.personId },
    },
  }
}
