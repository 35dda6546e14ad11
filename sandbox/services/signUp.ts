import { type Call, Refusal, type Service } from '../router.ts'
import { everyone, findPerson, type Person } from '../world/people.ts'
import { createSessionToken } from '../world/sessionTokens.ts'
import type { World } from '../world/world.ts'
import { expectCountry, expectFields } from './expect.ts'
import { signUpPage } from './signUpPage.ts'

const accountTypes: Record<string, Person['accountType']> = {
  CUSTOMER: 'CUST',
  MEMBER: 'PREF',
  BRAND_AFFILIATE: 'DIST',
}

const web = '/site/static/signup'
const shop = '/shop/:country/:language'

/** The maker's sign-up pages, on the web site and on the commerce platform. */
export const signUpService: Service = ({ world }) => {
  const page = ({ params, query }: Call) => {
    const [language = 'en', country = ''] = params.locale?.split('_') ?? [
      params.language,
      params.country,
    ]
    const type = params.type ?? 'CUSTOMER'
    if (!accountTypes[type]) throw new Refusal(404, { error: `No sign-up for "${type}"` })
    const sponsor = query.get('sponsor') ?? ''
    return {
      html: signUpPage({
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
      const accountType = accountTypes[form.type]
      if (!accountType || !form.firstName.trim() || !/^\S+@\S+\.\S+$/.test(form.email))
        throw new Refusal(400, { error: 'Please fill in your name and e-mail address.' })
      if (everyone(world).some(person => person.email === form.email))
        throw new Refusal(409, { error: 'There is already an account with this e-mail address.' })
      const person = newPerson(world, { ...form, accountType })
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
