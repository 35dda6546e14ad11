/** @jest-environment ./testing/testEnvironment.cjs */

import { storage } from '@qv/platform/storage'
import { startTestSandbox, type TestSandbox } from '@qv/testing/startTestSandbox'
import { useLocalizationStore } from '../localization/localizationStore'
import { privacyCenter, type UserAgreement } from './privacyCenter'
import { postConsents } from './privacyCenterClient'

const maya = '9001004711'
const theo = '9001004712'
const { usePrivacyCenterStore: useStore } = privacyCenter

const service = '/cloud/privacy-center-api'
let sandbox: TestSandbox

/**
 * Collects all posts since the sandbox was started, not just the latest ones. A count that stays
 * at 1 after another load therefore means that this load has sent nothing.
 */
const posts = async () =>
  (await sandbox.requests('/cloud/privacy-center-api')).filter(({ method }) => method === 'POST')

/** What the sheet does for a visitor: every condition of the app's terms chosen, and kept. */
async function chooseSignedOut(state: boolean) {
  // The load has to come first: the terms that are changed and kept below are those it has put
  // into the store.
  await privacyCenter.loadAgreements('anonymous')
  const terms = (await privacyCenter.getPeltoAgreement()) as UserAgreement
  const conditions = terms.conditions.map(it => ({ ...it, state }))
  await privacyCenter.savePeltoAgreementOnStorage({ ...terms, conditions })
}

/**
 * Gives undefined, not an empty list, while no terms are held, for example just after a change of
 * country.
 */
const states = async () =>
  (await privacyCenter.getPeltoAgreement()).conditions?.map(({ state }) => state)

/**
 * Only conditions named in `answers` get a record, so `{}` gives an empty list. The guid and
 * market come from the terms held at this moment, which is why a load must have gone before. The
 * records are in Maya's name whoever was loaded.
 */
async function consentsTo(answers: Record<string, boolean>) {
  const { guid = '', market = '' } = await privacyCenter.getPeltoAgreement()
  return Object.entries(answers).map(([conditionKey, consentState]) => ({
    ...{ personId: maya, source: 'pelto', guid, market, oktaId: '' },
    conditionKey,
    consentState,
  }))
}

/**
 * `product-news` is left out on purpose, so that tests can see what becomes of a condition nobody
 * has answered here.
 */
const required = { 'terms-of-use': true, 'privacy-notice': true }

/** Answers that are given on another phone. */
const answerElsewhere = async (answers: Record<string, boolean>) =>
  postConsents(maya, await consentsTo(answers))

beforeEach(async () => {
  sandbox = await startTestSandbox()
  // `true` replaces the whole state instead of merging into it, so no agreement of the test before
  // is left.
  useStore.setState(useStore.getInitialState(), true)
})

afterEach(async () => {
  jest.restoreAllMocks()
  await sandbox.close()
})

test('a visitor is asked once in each country', async () => {
  await privacyCenter.loadAgreements('anonymous')
  expect(useStore.getState().showPeltoAgreement).toBe(true)
  expect(Object.keys(await privacyCenter.getAgreements())).toContain('pairing')

  await chooseSignedOut(true)
  await privacyCenter.loadAgreements('anonymous')
  expect(useStore.getState().showPeltoAgreement).toBe(false)
  expect(await states()).toEqual([true, true, true])

  // Choices are kept by country: those for the US say nothing about Canada, and the visitor is
  // asked again.
  useLocalizationStore.setState({ locale: { country: 'CA', language: 'en' } })
  await privacyCenter.loadAgreements('anonymous')
  expect(useStore.getState().showPeltoAgreement).toBe(true)
})

test('what holds in one country is gone once another is chosen, also if it comes later', async () => {
  await privacyCenter.loadAgreements('anonymous')
  // Not awaited, so that the country changes while the request is under way. The same is then
  // expected before and after it ends: its answer belongs to the old country and must not be
  // stored.
  const late = privacyCenter.loadAgreements(maya)
  useLocalizationStore.setState({ locale: { country: 'CA', language: 'en' } })
  const known = async () => [await states(), await privacyCenter.getAgreements()]
  expect(await known()).toEqual([undefined, {}])
  await late
  expect(await known()).toEqual([undefined, {}])
})

test('choices made signed out go to the account, and not to the next person’s', async () => {
  await chooseSignedOut(true)
  await privacyCenter.loadAgreements(maya, 'uid-of-maya')
  expect(useStore.getState().showPeltoAgreement).toBe(false)
  const sent = await posts()
  expect(sent).toHaveLength(1)
  expect(sent[0]?.headers).not.toHaveProperty('authorization')
  expect(sent[0]?.body).toMatchObject(
    ['terms-of-use', 'privacy-notice', 'product-news'].map(conditionKey => ({
      personId: maya,
      source: 'pelto',
      conditionKey,
      consentState: true,
      oktaId: 'uid-of-maya',
    })),
  )

  // Maya's load has used up the choices. Theo comes after her by way of a visitor, and gets
  // neither her answers nor a post of his own: the one counted is still hers.
  await privacyCenter.loadAgreements('anonymous')
  await privacyCenter.loadAgreements(theo)
  expect(await posts()).toHaveLength(1)
  expect(await states()).toEqual([false, false, false])
  expect(useStore.getState().showPeltoAgreement).toBe(true)
})

test('a visitor does not go by what somebody else has agreed to for their skin', async () => {
  const key = 'skin-consultation'
  // Undefined would mean that the agreement is not loaded at all. An empty list shows that it is
  // there with nothing chosen.
  const agreed = async () =>
    (await privacyCenter.getAgreement(key))?.conditions.filter(it => it.state).map(it => it.key)
  const load = async (personId: string) => {
    await privacyCenter.loadAgreements(personId)
    return (await privacyCenter.getAgreement(key)) as UserAgreement
  }
  const { guid, market, conditions } = await load(maya)
  const conditionKey = conditions[0]?.key ?? ''
  const consent = { personId: maya, source: 'pelto', guid, market, oktaId: '' }
  await privacyCenter.saveAgreements(maya, [{ ...consent, conditionKey, consentState: true }])
  expect(await agreed()).toEqual([conditionKey])

  const open = await load('anonymous')
  expect(await agreed()).toEqual([])
  // Only the first condition is chosen, and this time on the phone. Unlike Maya's consent, which
  // belongs to her account, this choice is expected to last for the visitor and for Theo after
  // them.
  const chosen = open.conditions.map(it => ({ ...it, state: it.key === conditionKey }))
  await privacyCenter.saveAgreementOnStorage({ ...open, conditions: chosen }, key)
  await load('anonymous')
  expect(await agreed()).toEqual([conditionKey])
  await load(theo)
  expect(await agreed()).toEqual([conditionKey])
})

test('two loads at the same time send them once', async () => {
  await chooseSignedOut(true)
  // Both loads start before either has sent the choices, so one has to notice the other's sending
  // for the count to stay at 1.
  await Promise.all([privacyCenter.loadAgreements(maya), privacyCenter.loadAgreements(maya)])
  expect(await posts()).toHaveLength(1)
  expect(await states()).toEqual([true, true, true])
})

test('what the service has recorded wins over the phone', async () => {
  await privacyCenter.loadAgreements(maya)
  // Needs the load above for the guid. These refusals are recorded first and the phone's consents
  // are made later, yet the recorded ones win, in the store and in the copy on the phone. The
  // terms are not shown again, since a refusal is an answer too.
  await answerElsewhere({ 'terms-of-use': false, 'privacy-notice': false, 'product-news': false })
  await chooseSignedOut(true)
  await privacyCenter.loadAgreements(maya)
  expect(await states()).toEqual([false, false, false])
  expect(useStore.getState().showPeltoAgreement).toBe(false)
  const local = await privacyCenter.getPeltoAgreementFromStorage()
  expect(local.US?.map(({ state }) => state)).toEqual([false, false, false])
})

test('choices made signed out do not give again what was taken back in the account', async () => {
  await chooseSignedOut(true)
  // Only this one condition is recorded in the account. The other two have no answer there and are
  // taken from the phone, which gives true, true and false.
  await answerElsewhere({ 'product-news': false })
  await privacyCenter.loadAgreements(maya)
  expect(await states()).toEqual([true, true, false])
  expect(useStore.getState().showPeltoAgreement).toBe(false)
})

/** What the sheet does for a person who has pressed some of its boxes */
async function acceptTerms(touched: Record<string, boolean>) {
  const terms = (await privacyCenter.getPeltoAgreement()) as UserAgreement
  await privacyCenter.savePeltoAgreement(maya, await consentsTo(touched), terms)
}

test.each([true, false])(
  'accepting the terms leaves an answer from another phone as it is: %s',
  async answer => {
    await privacyCenter.loadAgreements(maya)
    // Given after the load, so the store still has the old state when the terms are accepted. The
    // result can only be right if saving reads the service again and leaves alone what was not
    // touched.
    await answerElsewhere({ 'product-news': answer })
    await acceptTerms(required)
    expect((await posts()).at(-1)?.body).toMatchObject(await consentsTo(required))
    expect(await states()).toEqual([true, true, answer])
    expect(useStore.getState().showPeltoAgreement).toBe(false)
  },
)

test.each<Record<string, boolean>>([{}, { 'terms-of-use': true }, required])(
  'a person is asked once, whichever boxes they have touched: %j',
  async touched => {
    await privacyCenter.loadAgreements(maya)
    expect(useStore.getState().showPeltoAgreement).toBe(true)
    await acceptTerms(touched)
    await privacyCenter.loadAgreements(maya)
    expect(useStore.getState().showPeltoAgreement).toBe(false)
    // Even `{}` leads to one post, or the person would be asked again at the next load. What was
    // not touched is expected to be false: one touched box gives true, false, false.
    expect(await posts()).toHaveLength(1)
    expect(await states()).toEqual(
      ['terms-of-use', 'privacy-notice', 'product-news'].map(key => key in touched),
    )
  },
)

test('terms that cannot be read again are not accepted, and stay due', async () => {
  await privacyCenter.loadAgreements(maya)
  // Hits one reading only. Saving reads before it posts, so a failure there must leave no post
  // behind.
  await sandbox.control('faults', { path: service, method: 'GET', status: 503, times: 1 })
  await expect(acceptTerms(required)).rejects.toThrow('503')
  expect(await posts()).toEqual([])
  expect(useStore.getState().showPeltoAgreement).toBe(true)
})

test('whoever comes back sees what was answered on another phone', async () => {
  await privacyCenter.loadAgreements(maya)
  await answerElsewhere({ ...required, 'product-news': false })
  // While the choices are held open, reading again refreshes the answers but does not hide the
  // terms. They go with the first reading after the release.
  useStore.getState().keepPeltoChoicesOpen(true)
  await privacyCenter.readAgain()
  expect(await states()).toEqual([true, true, false])
  expect(useStore.getState().showPeltoAgreement).toBe(true)
  useStore.getState().keepPeltoChoicesOpen(false)
  await privacyCenter.readAgain()
  expect(useStore.getState().showPeltoAgreement).toBe(false)

  // This failure does not reject, and the answers read before remain.
  await sandbox.control('faults', { path: service, status: 500, times: 1 })
  await privacyCenter.readAgain()
  expect(await states()).toEqual([true, true, false])
})

test('an answer from before a saving does not undo it', async () => {
  await privacyCenter.loadAgreements(maya)
  // Delays a single reading, the one started next. Those made while accepting are not held back,
  // so the older answer arrives after the saving and has to be ignored.
  const late = { path: service, method: 'GET', after: true, delay: 300, times: 1 }
  await sandbox.control('faults', late)
  const reading = privacyCenter.readAgain()
  await acceptTerms(required)
  await reading
  expect(await states()).toEqual([true, true, false])
})

test('after a saving without an answer its agreement counts as not loaded, and the others stay', async () => {
  await privacyCenter.loadAgreements(maya)
  const terms = (await privacyCenter.getPeltoAgreement()) as UserAgreement
  const others = await privacyCenter.getAgreements()
  // The post gets no answer, so the phone cannot know whether it was recorded. The empty guid
  // marks just these terms as not loaded, while their conditions stay as they were.
  const lost = { path: service, method: 'POST', drop: true, after: true, times: 1 }
  await sandbox.control('faults', lost)
  await expect(acceptTerms(required)).rejects.toThrow('no answer')
  expect(await privacyCenter.getPeltoAgreement()).toEqual({ ...terms, guid: '' })
  expect(await privacyCenter.getAgreements()).toEqual(others)
})

test('choices that the service does not record are sent once for each load', async () => {
  await chooseSignedOut(true)
  const path = '/cloud/privacy-center-api/v1/user-agreements'
  // Without `times` the fault holds for every post: each seems to succeed but records nothing. A
  // load must not go on sending until the choices turn up.
  await sandbox.control('faults', { path, method: 'POST', status: 200, body: {} })
  await privacyCenter.loadAgreements(maya)
  expect(await posts()).toHaveLength(1)
  expect(useStore.getState().showPeltoAgreement).toBe(true)
})

test('agreements count as loaded on a phone without room', async () => {
  await chooseSignedOut(true)
  await privacyCenter.loadAgreements(maya)
  jest.spyOn(storage, 'setItem').mockRejectedValue(new Error('No room'))
  await privacyCenter.loadAgreements(maya)
  expect(Object.keys(await privacyCenter.getAgreements())).toContain('pairing')
})

test('a failed load rejects and leaves no agreement of before', async () => {
  await privacyCenter.loadAgreements(maya)
  // Maya's agreements are in the store at this point, so the empty result shows that a failed load
  // clears them and does not leave them to Theo.
  await sandbox.control('faults', { path: '/cloud/privacy-center-api', status: 500 })
  await expect(privacyCenter.loadAgreements(theo)).rejects.toThrow('500')
  expect(await privacyCenter.getAgreements()).toEqual({})
})

test('a late answer does not show one person’s consents to the next', async () => {
  // The path holds Maya's id, so only her load is slow. The visitor's overtakes it, and her
  // answer, known by its guid, comes last.
  await sandbox.control('faults', {
    path: `/cloud/privacy-center-api/v1/user-agreements/${maya}`,
    delay: 300,
    status: 200,
    body: [{ key: 'pairing', guid: 'of-maya', market: 'US', conditions: [] }],
  })
  const first = privacyCenter.loadAgreements(maya)
  await privacyCenter.loadAgreements('anonymous')
  await first
  expect((await privacyCenter.getAgreement('pairing'))?.guid).not.toBe('of-maya')
})

// Three ways to be unusable: text that breaks off and cannot be parsed, JSON that is no object,
// and an object whose value for a country is no list. Each is removed from storage, and the
// visitor is asked as if nothing had been kept.
test.each(['{"US":', 'null', '{"US":5}'])('goes on without the stored text %s', async text => {
  await storage.setItem('pelto-agreement', text)
  await privacyCenter.loadAgreements('anonymous')
  expect(useStore.getState().showPeltoAgreement).toBe(true)
  expect(await storage.getItem('pelto-agreement')).toBeNull()
})
