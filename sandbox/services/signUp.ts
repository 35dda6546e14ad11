/*
 * Serves the sign-up page and creates the accounts that its form asks for. Four GET addresses
 * share one handler, which takes language, country and type from the address and the sponsor from
 * the query. The form posts these values back with the person's details. The POST checks them,
 * adds a new person to the world's shared list and answers with a session token for that person.
 */
import { inLocale } from '../cms/content.ts'
import { type Call, Refusal, type Service } from '../router.ts'
import { everyone, findPerson, type Person } from '../world/people.ts'
import { createSessionToken } from '../world/sessionTokens.ts'
import type { World } from '../world/world.ts'
import { expectCountry, expectFields } from './expect.ts'
import { pageLanguage } from './page.ts'
import { refusals, type SignUpType, signUpPage } from './signUpPage.ts'

const accountTypes: Record<SignUpType, Person['accountType']> = {
  CUSTOMER: 'CUST',
  MEMBER: 'PREF',
  BRAND_AFFILIATE: 'DIST',
}
/**
 * Object.hasOwn sees the three keys alone, so "toString", which objects inherit, is no type
 * either.
 */
const isType = (type: string): type is SignUpType => Object.hasOwn(accountTypes, type)

const refusal = (status: keyof typeof refusals, language: string) =>
  new Refusal(status, { error: inLocale(refusals[status], pageLanguage(language)) })

const web = '/site/static/signup'
const shop = '/shop/:country/:language'

/** The maker's sign-up pages, on the web site and on the commerce platform. */
export const signUpService: Service = ({ world }) => {
  const page = ({ params, query, headers }: Call) => {
    // A locale carries both parts: "en_US" gives language en and country US. Routes without a
    // locale name the two as parameters of their own.
    const [language = 'en', country = ''] = params.locale?.split('_') ?? [
      params.language,
      params.country,
    ]
    const type = params.type ?? 'CUSTOMER'
    if (!isType(type)) throw new Refusal(404, { error: `No sign-up for "${type}"` })
    const sponsor = query.get('sponsor') ?? ''
    return {
      html: signUpPage({
        shownIn: pageLanguage(language, headers['accept-language']),
        country: expectCountry(country),
        language,
        type,
        sponsor,
        sponsorName: findSponsor(world, sponsor)?.firstName,
      }),
    }
  }

  return {
    [`GET ${web}/:locale/:type/signup-page/`]: page,
    [`GET ${web}/:locale/:type/sponsor-search/`]: page,
    [`GET ${shop}/static/signup/:type/signup-page/`]: page,
    [`GET ${shop}/signup`]: page,

    async [`POST ${web}/accounts`](call) {
      const form = expectFields(await call.json(), {
        firstName: 'text',
        lastName: 'text',
        email: 'text',
        country: 'text',
        language: 'text',
        type: 'text',
        sponsor: 'text',
      })
      const { type, language, firstName, email } = form
      // A first name of blanks counts as missing, and the pattern wants a dot after the @, so
      // "ann@example" is refused.
      if (!isType(type) || !firstName.trim() || !/^\S+@\S+\.\S+$/.test(email))
        throw refusal(400, language)
      // newPerson makes the e-mail address the username, so two people must not share one.
      if (everyone(world).some(person => person.email === email)) throw refusal(409, language)
      const person = newPerson(world, { ...form, accountType: accountTypes[type] })
      everyone(world).push(person)
      return { status: 201, json: { sessionToken: createSessionToken(world, person) } }
    },
  }
}

const findSponsor = (world: World, sponsor: string) =>
  findPerson(world, { accountNumber: sponsor }) ?? findPerson(world, { sponsorId: sponsor })

type Form = Pick<
  Person,
  'firstName' | 'lastName' | 'email' | 'country' | 'language' | 'accountType'
> & { sponsor: string }

function newPerson(world: World, form: Form): Person {
  // With 12 people in the world this is 5012. The list is counted before the caller pushes the new
  // person, so each sign-up gets the next number as long as nobody is removed.
  const number = String(5000 + everyone(world).length)
  const { firstName, lastName, email, country, language, accountType } = form
  return {
    username: email,
    subject: `00u${number}`,
    accountNumber: `${expectCountry(country)}0100${number}`,
    accountId: `700100${number}`,
    personId: `900100${number}`,
    accountType,
    about: `Signed up in ${country}`,
    country,
    language,
    firstName,
    lastName,
    email,
    phone: '',
    birthDate: '',
    gender: 'OTHER',
    addresses: [],
    sponsor: findSponsor(world, form.sponsor)?.accountNumber,
  }
}
