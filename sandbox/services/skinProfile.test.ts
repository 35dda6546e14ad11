/** @jest-environment ./sandbox/testEnvironment.cjs */

import { all_skin_consultation_focus_areas_questionnaire } from '../content/profileConsultation/all_skin_consultation_focus_areas_questionnaire.ts'
import { all_skin_consultation_lifestyle_questionnaire } from '../content/profileConsultation/all_skin_consultation_lifestyle_questionnaire.ts'
import { all_skin_consultation_you_section_questionnaire } from '../content/profileConsultation/all_skin_consultation_you_section_questionnaire.ts'
import { all_skin_consultation_your_skin_questionnaire } from '../content/profileConsultation/all_skin_consultation_your_skin_questionnaire.ts'
import { all_skin_consultation_goal } from '../content/skinConsultation/all_skin_consultation_goal.ts'
import { all_skin_consultation_lifestyle } from '../content/skinConsultation/all_skin_consultation_lifestyle.ts'
import { all_skin_consultation_your_skin } from '../content/skinConsultation/all_skin_consultation_your_skin.ts'
import { all_you_section } from '../content/skinConsultation/all_you_section.ts'
import type { RunningSandbox } from '../server.ts'
import { settings } from '../settings.ts'
import { findProduct } from '../world/catalogue/products.ts'
import { type SkinQuestions, skinProfileWith } from '../world/skinProfiles.ts'

/**
 * Has to be the account number of the person whom beforeEach signs in, since saves and reads are
 * refused for any other account.
 */
const own = 'US01004712'
/**
 * A body that each of the four question sections accepts, so the tests reuse it and change one
 * field at a time.
 */
const section = {
  percentageProgress: 100,
  sapId: own,
  questions: [{ id: 'skinType', answers: ['dry'] }],
}
const photo = { percentageProgress: 100, sapId: own, assessment: { wrinkle: 60, redness: 95 } }

let sandbox: RunningSandbox
let headers: Record<string, string>

/**
 * A body makes the call a POST, and none makes it a GET. The changed headers are spread last, so a
 * test can replace the token of beforeEach, or send an empty one to call as a visitor.
 */
async function ask(address: string, body?: unknown, changed: Record<string, string> = {}) {
  const answer = await fetch(`${sandbox.origin}/cloud${address}`, {
    method: body ? 'POST' : 'GET',
    headers: { 'content-type': 'application/json', ...headers, ...changed },
    body: body ? JSON.stringify(body) : undefined,
  })
  return { status: answer.status, json: await answer.json() }
}
const profile = (path: string, ...rest: [body?: unknown, changed?: Record<string, string>]) =>
  ask(`/zephlinme/v1/skin-profile/${path}`, ...rest)

/**
 * Fills in the three fields that the service demands, so a test names only what it is about. A
 * refused call has no result; spreading undefined adds nothing, and just the status is left.
 */
async function recommended(request: object, changed?: Record<string, string>) {
  const body = { market: 'US', skinProfile: {}, myGoals: {}, ...request }
  const { status, json } = await ask('/recommendations/v1/skin/recommended-products', body, changed)
  return { status, ...json.result?.recommendations }
}

// Each test gets a sandbox of its own, so nothing saved in one is seen by the next. Port 0 lets
// the system pick a free port. Signing in takes two steps: a password gives identity tokens, and
// these are exchanged for the eid that the services want. The headers are emptied first, because
// ask() sends them along with the exchange too.
beforeEach(async () => {
  sandbox = await startSandbox({ port: 0 })
  headers = {}
  const person = { username: 'customer2', password: settings.password }
  const tokens = await fetch(`${sandbox.origin}/identity/token`, {
    method: 'POST',
    body: new URLSearchParams({
      client_id: settings.oidcClientId,
      grant_type: 'password',
      ...person,
    }),
  })
  const { json } = await ask('/authorize/v2', await tokens.json(), {
    client_id: settings.eidClientId,
    client_secret: settings.eidClientSecret,
  })
  // From here on the calls carry the customer client id, not the one that was used for the
  // exchange.
  headers = { client_id: settings.customerClientId, authorization: `JWT ${json.eid}` }
})
afterEach(() => sandbox.close())

test('answers each save with the whole profile, but the goals with themselves', async () => {
  expect((await profile(own)).status).toBe(404)

  const you = { ...section, questions: [{ id: 'sex', answers: [{ id: 'man', values: [] }] }] }
  // One finished section of four makes 25, and the photo below makes it 50. Sections not saved yet
  // are in the answer all the same, at 0 and without questions.
  expect((await ask('/zephlinme/v1/you', you)).json).toMatchObject({
    overallPercentageProgress: 25,
    you,
    lifestyle: { percentageProgress: 0, questions: [] },
  })
  expect((await profile('photo-assessment', photo)).json.overallPercentageProgress).toBe(50)

  // Who has answered nothing sends no questions, and is not further.
  const skipped = { ...section, percentageProgress: 0, questions: undefined }
  // JSON.stringify drops the undefined questions, so the service gets a body without that field.
  expect((await profile('yourskin', skipped)).json.overallPercentageProgress).toBe(50)
  expect((await profile(`mygoals/${own}`)).status).toBe(404)
  expect((await profile('mygoals', section)).json).toEqual(section)

  expect((await profile(`mygoals/${own}`)).json).toEqual(section)
  // Still 50, although the goals were saved at 100: they do not count towards the whole.
  expect((await profile(own)).json).toMatchObject({
    overallPercentageProgress: 50,
    you,
    photoAssessment: photo,
    yourSkin: { questions: [] },
    myGoals: section,
  })
  // Another address reads the same saved profile, and counts you and the photo as its two finished
  // sections.
  const { json } = await ask(`/zephlinme/v1/profile/${own}`)
  expect(json.profilePercentageProgress['skin-profile'].completedSections).toBe(2)
})

// Each row is a status, a path, a body and changed headers; a row without a body is a GET. The
// refused values are a broken token, another person's account, a percentage that is not whole, an
// answer that is neither text nor an object, a photo without scores and a score that is no number.
test.each<[number, string, unknown?, Record<string, string>?]>([
  [401, own, undefined, { authorization: 'JWT another' }],
  [403, 'US01004711'],
  [403, 'mygoals/US01004711'],
  [403, 'lifestyle', { ...section, sapId: 'US01004711' }],
  [400, 'lifestyle', { ...section, percentageProgress: 33.3 }],
  [400, 'lifestyle', { ...section, questions: [{ id: 'skinType', answers: [4] }] }],
  [400, 'photo-assessment', { ...photo, assessment: {} }],
  [400, 'photo-assessment', { ...photo, assessment: { wrinkle: 'low' } }],
])('answers %i to %s, and keeps nothing', async (status, path, ...rest) => {
  expect((await profile(path, ...rest)).status).toBe(status)
  // Asks again with the valid token of beforeEach. A 404 shows that the refused call left no
  // profile behind, not even an empty one.
  expect((await profile(own)).status).toBe(404)
})

test('finishes sections from outside, with answers that the questions offer', () => {
  const { you, lifestyle, yourSkin, myGoals } = skinProfileWith(own, 4)
  const [first, top] = all_skin_consultation_goal.questions
  // The second goal question is checked against the options of the first, so its own are replaced
  // here.
  const goals = [first, { ...top, q_options: first?.q_options }]
  // Each row holds the answers of a generated section, the older questions and the newer
  // questionnaire. An answer may come from either of the two.
  const pairs: [SkinQuestions | undefined, (object | undefined)[], { questions: object }][] = [
    [you, all_you_section.questions, all_skin_consultation_you_section_questionnaire],
    [
      lifestyle,
      all_skin_consultation_lifestyle.questions,
      all_skin_consultation_lifestyle_questionnaire,
    ],
    [
      yourSkin,
      all_skin_consultation_your_skin.questions,
      all_skin_consultation_your_skin_questionnaire,
    ],
    [
      myGoals,
      [...goals, ...all_skin_consultation_goal.extended_question],
      all_skin_consultation_focus_areas_questionnaire,
    ],
  ]
  // Brings the newer names into the form of the saved ones: "value_eye_area" becomes "eyeArea".
  const inCamelCase = (name: string) =>
    name.replace('value_', '').replace(/_([a-z])/g, (_, letter: string) => letter.toUpperCase())
  for (const [saved, questions, newer] of pairs) {
    // Question and value are joined to one string, such as "skinType dry", so an answer counts
    // only under the question that offers it.
    const options = (questions as typeof all_you_section.questions).flatMap(({ key, q_options }) =>
      q_options.map(({ value }) => `${key} ${value}`),
    )
    for (const [key, question] of Object.entries(newer.questions))
      for (const value of Object.keys(question.qoptions))
        options.push(`${inCamelCase(key)} ${inCamelCase(value)}`)
    const given = saved?.questions.flatMap(({ id, answers }) =>
      answers.map(answer => `${id} ${typeof answer === 'string' ? answer : answer.id}`),
    )
    // Every given answer must be among the options; options that nobody chose do not matter. If a
    // section is missing, the word "answers" stands in for it. It has no space and so matches no
    // option, and the test fails instead of passing on nothing.
    expect(options).toEqual(expect.arrayContaining(given ?? ['answers']))
  }
})

test('recommends what the market sells for the answers, for visitors too', async () => {
  const focusOf = (sku: string) => findProduct(sku)?.focus
  const dry = await recommended({ skinProfile: { sapId: own, yourSkin: section } })
  expect(dry.mySkinRoutine.results.map(({ step }: { step: string }) => step)).toEqual([
    'cleanse',
    'tone',
    'treat',
    'mask',
    'moisturize',
  ])
  // The section answers "dry", so the first cleanser has to be one for moisture or comfort.
  expect(['moisture', 'comfort']).toContain(focusOf(dry.mySkinRoutine.results[0].products[0].sku))

  // What somebody chose counts more than what their answers say.
  const questions = [
    { id: 'skinConcern', answers: ['sensitivity', 'eyeArea'] },
    { id: 'topSkinConcern', answers: ['concernEyeArea'] },
  ]
  // The empty authorization makes this call a visitor's, and "anonymous" is the one sapId that a
  // visitor may send.
  const visitor = await recommended(
    {
      skinProfile: { sapId: 'anonymous', yourSkin: section },
      myGoals: { sapId: 'anonymous', questions },
    },
    { authorization: '' },
  )
  // The eye area is listed second among the concerns but comes first here, because it was also
  // chosen as the top concern.
  expect(visitor.byFocus.results.map(({ focus }: { focus: string }) => focus)).toEqual([
    'eyeArea',
    'sensitivity',
  ])
  // The products of byFocus are plain skus, while those of a routine step are objects with a sku.
  expect(focusOf(visitor.byFocus.results[1].products[0])).toBe('calm')
  expect((await recommended({ skinProfile: { sapId: 'US01004711' } })).status).toBe(403)
  expect((await recommended({}, { authorization: 'JWT another' })).status).toBe(401)
})
