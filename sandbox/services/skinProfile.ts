/*
 * Keeps a skin profile for each account, in a map that belongs to the world, and reads it back.
 * The POST addresses share save(), which differs only in the section it writes and the function
 * that checks its content. Each call first identifies its caller and then compares the account
 * with the one asked for, so people reach only their own profile. Reading answers 404 until
 * something was saved.
 */
import { type Call, Refusal, type Service } from '../router.ts'
import { settings } from '../settings.ts'
import {
  finishedSkinSections,
  type SkinAnswer,
  type SkinProfile,
  type SkinScores,
  skinProfiles,
  skinSections,
} from '../world/skinProfiles.ts'
import type { World } from '../world/world.ts'
import { expectOwn } from './access.ts'
import { eidOfHeader, expectEid } from './eid.ts'
import { expectFields, expectHeaders } from './expect.ts'

const address = '/cloud/zephlinme/v1'

/** What people answer about their skin, section by section, and what their photo shows. */
export const skinProfileService: Service = ({ world }) => {
  /** Each answers with the whole profile, but the goals with themselves. */
  const save =
    <S extends keyof SkinProfile>(section: S, contentOf: (body: unknown) => object) =>
    async (call: Call) => {
      const { accountNumber } = expectCaller(world, call)
      const body = await call.json()
      const { percentageProgress, sapId } = expectFields(body, {
        percentageProgress: 'number',
        sapId: 'text',
      })
      expectOwn(accountNumber, sapId)
      // Zero and 100 are both allowed; 33.3 is refused, as it is not whole.
      if (
        !Number.isInteger(percentageProgress) ||
        percentageProgress < 0 ||
        percentageProgress > 100
      )
        throw new Refusal(400, refusal(400, 'percentageProgress must be a whole number up to 100'))
      // contentOf throws on content it does not accept. It runs before the map is touched, so a
      // refused call changes nothing.
      const saved = { percentageProgress, sapId, ...contentOf(body) }
      // The new section replaces the old one entirely, and the other sections stay. On a first
      // save get() gives undefined, which spreads to nothing.
      const profile = { ...skinProfiles(world).get(sapId), [section]: saved }
      skinProfiles(world).set(sapId, profile)
      return { json: section === 'myGoals' ? saved : whole(sapId, profile) }
    }
  const saved = (call: Call) => {
    const { accountNumber } = expectCaller(world, call)
    expectOwn(accountNumber, call.params.accountNumber)
    return { sapId: accountNumber, profile: skinProfiles(world).get(accountNumber) }
  }
  return {
    [`GET ${address}/skin-profile/mygoals/:accountNumber`](call) {
      const { sapId, profile } = saved(call)
      if (!profile?.myGoals) throw new Refusal(404, refusal(404, `${sapId} has no goals yet`))
      return { json: profile.myGoals }
    },
    [`GET ${address}/skin-profile/:accountNumber`](call) {
      const { sapId, profile } = saved(call)
      if (!profile) throw new Refusal(404, refusal(404, `${sapId} has no skin profile yet`))
      return { json: whole(sapId, profile) }
    },
    [`POST ${address}/you`]: save('you', expectAnswers),
    [`POST ${address}/skin-profile/lifestyle`]: save('lifestyle', expectAnswers),
    [`POST ${address}/skin-profile/yourskin`]: save('yourSkin', expectAnswers),
    [`POST ${address}/skin-profile/mygoals`]: save('myGoals', expectAnswers),
    [`POST ${address}/skin-profile/photo-assessment`]: save('photoAssessment', expectScores),
  }
}

const refusal = (status: number, technicalMessage: string) => ({
  status,
  message: { technicalMessage },
})

function expectCaller(world: World, call: Call) {
  expectHeaders(call, { client_id: settings.customerClientId })
  return expectEid(world, eidOfHeader(call))
}

/** As the app reads it: what was not saved yet is there, without answers. */
function whole(sapId: string, profile: SkinProfile) {
  const nothing = { percentageProgress: 0, sapId }
  const unanswered = { ...nothing, questions: [] }
  // The saved sections are spread last and so replace the empty ones. With two of four sections
  // finished the share is 2 / 4 * 100 = 50.
  return {
    overallPercentageProgress: (finishedSkinSections(profile) / skinSections.length) * 100,
    you: unanswered,
    lifestyle: unanswered,
    yourSkin: unanswered,
    photoAssessment: { ...nothing, assessment: {} },
    myGoals: unanswered,
    ...profile,
  }
}

/** Somebody who skips every question sends none. */
function expectAnswers(body: unknown): { questions: SkinAnswer[] } {
  // The empty list comes first, so it holds only when the body has no questions of its own.
  const { questions } = expectFields({ questions: [], ...(body as object) }, { questions: 'list' })
  for (const question of questions) {
    const { id, answers } = expectFields(question, { id: 'text', answers: 'list' })
    if (!answers.every(isAnswer))
      throw new Refusal(400, refusal(400, `The answers to "${id}" are not as they must be`))
  }
  return { questions: questions as SkinAnswer[] }
}

const isText = (value: unknown) => typeof value === 'string'

function isAnswer(answer: unknown) {
  // Object() turns null and undefined into an empty object, so taking id and values from them does
  // not throw. An answer is a text, or an id with a list of texts.
  const { id, values } = Object(answer)
  return isText(answer) || (isText(id) && Array.isArray(values) && values.every(isText))
}

const features = 'wrinkle age_spot texture dark_circle redness oiliness moisture'.split(' ')

/** A photo on which nothing was found has to be taken again. */
function expectScores(body: unknown): { assessment: SkinScores } {
  const { assessment } = expectFields(body, { assessment: 'record' })
  // Features that are absent add nothing: a wrinkle of 60 and a redness of 95 give [60, 95], and
  // an empty assessment gives an empty list, which is refused. A score like "low" becomes NaN,
  // which fails both comparisons.
  const found = features.flatMap(feature => assessment[feature] ?? [])
  if (found.length === 0 || !found.every(score => Number(score) >= 0 && Number(score) <= 100))
    throw new Refusal(400, refusal(400, 'The assessment has no scores from 0 to 100'))
  return { assessment: assessment as SkinScores }
}
