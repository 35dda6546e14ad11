/** @jest-environment ./sandbox/testEnvironment.cjs */
import { all_body } from '../content/consultations/all_body.ts'
import { all_diet } from '../content/consultations/all_diet.ts'
import { all_lifestyle } from '../content/consultations/all_lifestyle.ts'
import { all_mind } from '../content/consultations/all_mind.ts'
import type { RunningSandbox } from '../server.ts'
import { settings } from '../settings.ts'
import { answered, wellnessSections } from '../world/wellnessProfiles.ts'

/**
 * The refusal cases below use a number that differs from this one only in its last digit.
 */
const own = 'US01004712'
/**
 * A section that is accepted as it stands. The refusal cases each change one part of it, so the
 * status can only come from that part.
 */
const section = {
  percentageProgress: 50,
  sapId: own,
  questions: [{ id: 'water', answers: ['5to7'] }],
}

let sandbox: RunningSandbox
let headers: Record<string, string>

/**
 * Sends a POST if there is a body and a GET if not. Later spreads win, so `changed` can replace a
 * header of the signed-in person for a single request.
 */
async function ask(address: string, body?: unknown, changed: Record<string, string> = {}) {
  const answer = await fetch(sandbox.origin + address, {
    method: body ? 'POST' : 'GET',
    headers: { 'content-type': 'application/json', ...headers, ...changed },
    body: body ? JSON.stringify(body) : undefined,
  })
  return { status: answer.status, json: await answer.json() }
}
const profile = (path: string, ...rest: [body?: unknown, changed?: Record<string, string>]) =>
  ask(`/cloud/zephlinme/v1/wellness-profile/${path}`, ...rest)
const finished = async () =>
  (await ask(`/cloud/zephlinme/v1/profile/${own}`)).json.profilePercentageProgress[
    'wellness-profile'
  ]
/**
 * Calls `fetch` directly, because this address takes no sign-in headers, and `ask` would add them.
 */
const control = (sections: number) =>
  fetch(`${sandbox.origin}/control/consultations/customer2`, {
    method: 'PATCH',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify({ 'wellness-profile': sections }),
  })

beforeEach(async () => {
  // Port 0 lets the system pick a free port, so test files that run side by side do not collide.
  sandbox = await startSandbox({ port: 0 })
  // `ask` sends whatever is in `headers`, so the token of the test before must be gone before the
  // sign-in below.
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
  // The sign-in has two steps: the password gives tokens, and these give the `eid` that all later
  // requests carry.
  const { json } = await ask('/cloud/authorize/v2', await tokens.json(), {
    client_id: settings.eidClientId,
    client_secret: settings.eidClientSecret,
  })
  headers = { client_id: settings.customerClientId, authorization: `JWT ${json.eid}` }
})
afterEach(() => sandbox.close())

test('keeps each section as it was saved last, and counts those with an answer', async () => {
  expect((await profile(own)).status).toBe(404)

  await profile('diet', section)
  await profile('mind', { ...section, percentageProgress: 0, questions: [] })
  const later = { ...section, percentageProgress: 100 }
  expect((await profile('diet', later)).status).toBe(200)

  const { json } = await profile(own)
  expect(json).toEqual({ diet: later, mind: { percentageProgress: 0, sapId: own, questions: [] } })
  // Diet has an answer and counts. Mind was saved too, but with an empty list of questions, so
  // only 1 of 4 is complete.
  expect(await finished()).toMatchObject({ completedSections: 1, numberOfSections: 4 })
})

// Each row holds the expected status, the path, the body and the changed headers. Rows without a
// body are sent as GET.
test.each<[number, string, unknown?, Record<string, string>?]>([
  [401, own, undefined, { authorization: 'JWT another' }],
  [401, 'diet', section, { authorization: 'JWT ' }],
  [401, own, undefined, { client_id: 'another' }],
  [403, 'US01004711'],
  [403, 'diet', { ...section, sapId: 'US01004711' }],
  [400, 'diet', { ...section, percentageProgress: 101 }],
  [400, 'diet', { ...section, percentageProgress: 33.3 }],
  [400, 'diet', { ...section, questions: undefined }],
  [400, 'diet', { ...section, questions: [{ id: 'water', answers: [{ id: '5to7' }] }] }],
])('answers %i to %s, and keeps nothing', async (status, path, ...rest) => {
  expect((await profile(path, ...rest)).status).toBe(status)
  // Asks again with the right headers, so the 404 shows that the refused request left no profile
  // behind.
  expect((await profile(own)).status).toBe(404)
})

test('finishes sections from outside, with answers that the questions offer', async () => {
  await control(3)
  // Keys come in the order in which they were added, so this also checks which three sections are
  // finished first.
  expect(Object.keys((await profile(own)).json)).toEqual(['lifestyle', 'diet', 'mind'])
  await control(0)
  // Zero sections means no profile at all, not an empty one.
  expect((await profile(own)).status).toBe(404)

  const content = { lifestyle: all_lifestyle, diet: all_diet, mind: all_mind, body: all_body }
  const everything = answered(own, wellnessSections.length)
  for (const name of wellnessSections) {
    // Question and answer are joined into one text, so an answer that belongs to a different
    // question does not pass.
    const options = content[name].questions.flatMap(({ key, q_options }) =>
      q_options.map(({ value }) => `${key} ${value}`),
    )
    const given = everything[name]?.questions.flatMap(({ id, answers }) =>
      answers.map(answer => `${id} ${answer}`),
    )
    // If a section is missing, 'answers' is expected instead. It has no space and so matches no
    // option, and the test fails rather than passing with nothing compared.
    expect(options).toEqual(expect.arrayContaining(given ?? ['answers']))
  }
})
