/*
 * Tests how readAccountData joins the person's own record with the answers of two services, played
 * here by one fake server. The sign-in store supplies the record and a token, and each test
 * decides what the services know. The cases cover services that fail, answers without data, and a
 * person who leaves while the reading goes on.
 */
import { setConfigurations } from '@qv/services/configuration/configurationStore'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { endSession } from '@qv/services/signIn/session'
import { playServer } from '@qv/testing/playServer'
import { readAccountData } from './readAccountData'

/**
 * The preferred name here differs from the alias 'Sammy' in the answers, so a result shows which
 * source it came from.
 */
const user = {
  name: 'Samuel Doe',
  user_profile: {
    sapId: 'US1',
    beType: 'PREF',
    preferredName: 'Sam',
    personBirthDate: '1990-01-02',
  },
} as const
const local = { line1: '1 Main Street', country: 'US' }
/**
 * Missing address parts are expected as null, not left out. Spread before local, this gives line1
 * and country their values and leaves the rest null.
 */
const noLines = { line1: null, line2: null, city: null, region: null, postalCode: null }

/** Answers by the service that is asked; one without an answer fails. */
const answer = (greeting: unknown, account: unknown) =>
  playServer(({ url }) => {
    // An empty object is truthy and goes out as a successful answer; undefined becomes a 503.
    const data = url.includes('greeting') ? greeting : account
    return data ? { data } : { status: 503 }
  })

beforeEach(() => {
  jest.spyOn(console, 'error').mockImplementation(() => {})
  setConfigurations({
    ORVANTA_URL: 'https://orvanta.example',
    CUSTOMER_API_CLIENT_ID: 'id',
    CUSTOMER_API_CLIENT_SECRET: 'secret',
  })
  useAuthStore.setState({ user, getEid: async () => ({ token: 'eid' }) as never })
})
// The second argument replaces the whole state instead of merging, which also removes the getEid
// put in by beforeEach.
afterEach(() => {
  jest.restoreAllMocks()
  useAuthStore.setState(useAuthStore.getInitialState(), true)
})

// A failed greeting falls back to the record's 'Sam', but a blank alias is an answer and gives
// null. The same goes for the account: a failure gives no address at all, and an empty answer
// gives one whose parts are all null.
test.each([
  [
    'both services',
    { alias: 'Sammy' },
    { account: { addresses: { local }, persons: [{ gender: 'MALE' }] } },
    { preferredName: 'Sammy', address: { ...noLines, ...local }, gender: 'MALE' },
  ],
  ['no service', undefined, undefined, { preferredName: 'Sam', address: null, gender: null }],
  [
    'services that know nothing',
    { alias: ' ' },
    {},
    { preferredName: null, address: { ...noLines, country: null }, gender: null },
  ],
  [
    'an account without addresses',
    { alias: 'Sammy' },
    { account: { persons: [{ gender: 'MALE' }] } },
    { preferredName: 'Sammy', address: null, gender: null },
  ],
])('gathers the account from the person’s record and %s', async (_, greeting, account, found) => {
  answer(greeting, account)
  expect(await readAccountData()).toEqual({
    email: null,
    name: 'Samuel Doe',
    birthDate: '1990-01-02',
    accountType: 'Member',
    ...found,
  })
})

// The server says the same both times; only the data passed in differs. Without an earlier name
// the blank alias gives null, and after 'Sammy' it gives an empty string.
test('tells a name that was taken back from one that there never was', async () => {
  answer({ alias: '' }, {})
  const held = await readAccountData()
  expect(held.preferredName).toBeNull()
  expect((await readAccountData({ ...held, preferredName: 'Sammy' })).preferredName).toBe('')
})

test('asks nothing more about a person who has left', async () => {
  // The session ends while the first request is being answered, so a single recorded request
  // proves that the second service wasn't asked.
  const requests = playServer(async () => {
    await endSession()
    return { data: { alias: 'Sammy' } }
  })
  await expect(readAccountData()).rejects.toThrow('no longer signed in')
  expect(requests).toHaveLength(1)
})

test('fails when nobody is signed in', async () => {
  useAuthStore.setState({ user: undefined })
  await expect(readAccountData()).rejects.toThrow('Nobody is signed in')
})
