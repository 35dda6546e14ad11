/*
 * Lets people read their wellness profile as a whole and save it one section at a time. Every
 * request goes through the same check of client id and `eid`, and the account number it names must
 * be the caller's own before a profile is read or changed. Profiles live in the world under the
 * account number, so a GET returns what earlier POSTs have stored there.
 */
import { type Call, Refusal, type Service } from '../router.ts'
import { settings } from '../settings.ts'
import { type WellnessSection, wellnessProfiles } from '../world/wellnessProfiles.ts'
import type { World } from '../world/world.ts'
import { expectOwn } from './access.ts'
import { eidOfHeader, expectEid } from './eid.ts'
import { expectFields, expectHeaders } from './expect.ts'

const address = '/cloud/zephlinme/v1/wellness-profile'

/** What people answer in the wellness consultation, section by section. */
export const wellnessProfileService: Service = ({ world }) => {
  const save = (section: WellnessSection) => async (call: Call) => {
    const person = expectCaller(world, call)
    const { percentageProgress, sapId, questions } = expectFields(await call.json(), {
      percentageProgress: 'number',
      sapId: 'text',
      questions: 'list',
    })
    expectOwn(person.accountNumber, sapId)
    // 0 and 100 are both allowed. 101 fails the range and 33.3 fails the test for whole numbers.
    if (!Number.isInteger(percentageProgress) || percentageProgress < 0 || percentageProgress > 100)
      throw new Refusal(400, { error: 'percentageProgress must be a whole number up to 100' })
    // Only the named fields are kept. A wrong answer throws here, before anything is stored.
    const saved = { percentageProgress, sapId, questions: questions.map(expectAnswers) }
    const profiles = wellnessProfiles(world)
    // The other sections stay and this one is replaced whole. On the first save there is no
    // profile yet, and spreading undefined adds nothing.
    profiles.set(sapId, { ...profiles.get(sapId), [section]: saved })
    return { json: saved }
  }
  return {
    [`GET ${address}/:accountNumber`](call) {
      const { accountNumber } = expectCaller(world, call)
      expectOwn(accountNumber, call.params.accountNumber)
      const profile = wellnessProfiles(world).get(accountNumber)
      if (!profile)
        throw new Refusal(404, { error: `${accountNumber} has no wellness profile yet` })
      return { json: profile }
    },
    [`POST ${address}/lifestyle`]: save('lifestyle'),
    [`POST ${address}/diet`]: save('diet'),
    [`POST ${address}/mind`]: save('mind'),
    [`POST ${address}/body`]: save('body'),
  }
}

function expectCaller(world: World, call: Call) {
  expectHeaders(call, { client_id: settings.customerClientId })
  return expectEid(world, eidOfHeader(call))
}

function expectAnswers(question: unknown) {
  const { id, answers } = expectFields(question, { id: 'text', answers: 'list' })
  // An empty list of answers passes, while a single entry that is not a text refuses the whole
  // section.
  if (!answers.every(answer => typeof answer === 'string'))
    throw new Refusal(400, { error: `The answers to "${id}" must be texts` })
  return { id, answers: answers as string[] }
}
