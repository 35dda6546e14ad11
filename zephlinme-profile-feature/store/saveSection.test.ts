/** @jest-environment ./testing/testEnvironment.cjs */
import { holdAnswer } from '@qv/testing/holdAnswer'
import { openTestAccount } from '@qv/testing/openTestAccount'
import type { TestSandbox } from '@qv/testing/startTestSandbox'
import { waitFor } from '@testing-library/dom'
import type { QuestionSectionId } from './constants'
import { consultationActions } from './consultationActions'
import { useSkinConsultationStore } from './skinConsultationStore'

const actions = consultationActions('skin_consultation')
const state = () => useSkinConsultationStore.getState()
/**
 * Puts answers into the store as questions without a parent; they are not sent until a test saves
 * them.
 */
const answer = (section: QuestionSectionId, answers: Record<string, string[]>) => {
  for (const [key, chosen] of Object.entries(answers))
    actions.setQuestionAnswer(section, { key }, chosen)
}
/**
 * Somebody who wants help with the skin type, and three answers that together speak for `oily`.
 */
const helped = { skinType: ['help'], byLunch: ['oily'], tZone: ['oily'], isFlaky: ['oily'] }

describe('a visitor', () => {
  // A sync without an account number has to leave an empty store behind, or the answers of one
  // test would count in the next.
  beforeEach(() => actions.syncStore())

  test('has each of four sections count for a quarter', async () => {
    answer('youSection', { ageRange: ['43'] })
    await actions.saveYouSectionProgress('')
    // The 0 does not stay: a visitor's photo is kept on the phone with a progress of 100.
    await actions.savePhotoAssessmentProgress(0, '', { wrinkle: 60 })
    answer('focusAreasSection', { skinConcern: ['acne'] })
    await actions.saveFocusAreasProgress('')
    // Two of the four counted sections are finished, so 2 / 4 * 100 = 50. The focus areas reach
    // 100 as well but are not counted.
    expect(state()).toMatchObject({ consultationProgress: 50, hasAnnonymousData: true })
    expect(state().focusAreasSection).toMatchObject({ sapId: 'anonymous', percentageProgress: 100 })
    expect(actions.getSectionProgressList()).toEqual({
      youSection: 100,
      photoAssessmentSection: 100,
      lifestyleSection: 0,
      yourSkinSection: 0,
    })
  })

  test('has answered nothing any more once the last answer is taken back', async () => {
    answer('lifestyleSection', { stressLevel: ['1'] })
    await actions.saveLifestyleProgress('')
    // An empty list takes the question out, so the section falls back to 0 and no finished section
    // is left to count as a visitor's data.
    answer('lifestyleSection', { stressLevel: [] })
    await actions.saveLifestyleProgress('')
    expect(state()).toMatchObject({ consultationProgress: 0, hasAnnonymousData: false })
  })

  // The questions that follow `help` are saved along with it, and also when `skinType` has no
  // answer, but they are dropped once a skin type is named outright.
  test.each([
    [{ ...helped, skinType: ['oily'], sensitivity: ['notAtAll'] }, ['skinType', 'sensitivity']],
    [helped, Object.keys(helped)],
    [{ byLunch: ['oily'] }, ['byLunch']],
  ])('who answers %j has %j saved', async (answers, saved) => {
    answer('yourSkinSection', answers)
    await actions.saveYourSkinProgress('')
    expect(state().yourSkinSection.questions.map(({ id }) => id)).toEqual(saved)
  })

  test('answers anew, takes back, and drops what only an option brought up', () => {
    const { setQuestionAnswer } = actions
    const before = state().yourSkinSection
    answer('yourSkinSection', { skinType: ['oily'], sensitivity: ['notAtAll'] })
    // The parent marks this as a question that an option brought up, which is what
    // `removeExtendedQuestionsAnswers` goes by further down.
    setQuestionAnswer('yourSkinSection', { key: 'byLunch', parent: 'help' }, ['dry'])
    answer('yourSkinSection', { skinType: ['help'], sensitivity: [] })
    // A new answer replaces the old one in its place, and the empty list has removed `sensitivity`
    // altogether.
    expect(state().yourSkinSection.questions).toEqual([
      { id: 'skinType', answers: ['help'], parent: '' },
      { id: 'byLunch', answers: ['dry'], parent: 'help' },
    ])
    actions.removeExtendedQuestionsAnswers('yourSkinSection')
    expect(state().yourSkinSection.questions.map(({ id }) => id)).toEqual(['skinType'])
    // Setting an answer has to build a new section; the one taken before the changes is still
    // empty.
    expect(before.questions).toEqual([])
  })
})

describe('a person', () => {
  const sapId = 'US01004711'
  const lifestyle = '/cloud/zephlinme/v1/skin-profile/lifestyle'
  const recommended = '/cloud/recommendations'
  let account: TestSandbox
  // The sync comes first because a section saved before it would be kept on the phone alone and
  // not be sent.
  beforeEach(async () => {
    account = await openTestAccount('customer')
    await actions.syncStore(sapId)
  })
  afterEach(() => account.close())

  const storedStress = () =>
    state().lifestyleSection.questions.find(({ id }) => id === 'stressLevel')?.answers

  test('closes a section once it is saved', async () => {
    actions.setActiveSection('lifestyleSection')
    answer('lifestyleSection', { stressLevel: ['3'] })
    // The first post fails and the next one passes. A failed save must leave the section open, so
    // that the person can try again.
    await account.control('faults', { path: lifestyle, status: 500, times: 1 })
    await expect(actions.saveActiveSkinSection(sapId)).rejects.toThrow()
    expect(state().activeSection).toBe('lifestyleSection')
    await actions.saveActiveSkinSection(sapId)
    expect(state().activeSection).toBeNull()
    expect((await account.requests(lifestyle)).map(({ status }) => status)).toEqual([500, 200])

    actions.setActiveSection('photoAssessmentSection')
    await actions.saveActiveSkinSection(sapId)
    expect(state().activeSection).toBeNull()
  })

  test('goes on in a section that was opened again while it was saved', async () => {
    actions.setActiveSection('lifestyleSection')
    answer('lifestyleSection', { stressLevel: ['3'] })
    // Holds back the service's answer, so that the section can be opened and changed while its
    // save is still under way.
    const letSave = holdAnswer('post', lifestyle)
    const save = actions.saveActiveSkinSection(sapId)
    // The body is put together only when its turn comes. Without this wait the answer `1` could
    // already go out with the first post.
    await waitFor(async () => expect(await account.requests(lifestyle)).toHaveLength(1))
    actions.setActiveSection('lifestyleSection')
    answer('lifestyleSection', { stressLevel: ['1'] })
    letSave()
    await save
    expect(state().activeSection).toBe('lifestyleSection')
    // The late answer to the first save must neither close the section nor bring `3` back.
    expect(storedStress()).toEqual(['1'])

    // The second save sends `1`, and the sync then shows that the service's profile does not undo
    // it.
    await actions.saveActiveSkinSection(sapId)
    await actions.syncStore(sapId)
    expect(storedStress()).toEqual(['1'])
  })

  test('finds answers that could not be saved when the consultation opens again', async () => {
    answer('lifestyleSection', { stressLevel: ['3'] })
    // The post gets no answer, so the save rejects, but the section still counts as unsent and the
    // next sync sends it.
    await account.control('faults', { path: lifestyle, drop: true, times: 1 })
    await expect(actions.saveLifestyleProgress(sapId)).rejects.toThrow()
    await actions.syncStore(sapId)
    expect(storedStress()).toEqual(['3'])
    expect((await account.requests(lifestyle)).map(({ status }) => status).at(-1)).toBe(200)
  })

  test('has answers that could not be saved go along with the next save', async () => {
    answer('lifestyleSection', { stressLevel: ['3'] })
    // A 500 is not final, unlike 400, 413 and 422, so the section remains among the unsent ones.
    await account.control('faults', { path: lifestyle, status: 500, times: 1 })
    await expect(actions.saveLifestyleProgress(sapId)).rejects.toThrow()
    await actions.saveYouSectionProgress(sapId)
    // `saveSection` does not wait for the leftovers it sends. An empty turn queued behind them
    // ends only when they are through.
    await state().person.inTurn(async () => {})
    expect((await account.requests(lifestyle)).map(({ status }) => status)).toEqual([500, 200])
  })

  test('sees with a save what they have finished on another phone', async () => {
    // Changes the profile at the service alone, as another phone would; the store here does not
    // hear of it.
    const finish = (sections: number) =>
      fetch(`${account.origin}/control/consultations/customer`, {
        method: 'PATCH',
        headers: { 'content-type': 'application/json' },
        body: JSON.stringify({ 'skin-profile': sections }),
      })
    await finish(1)
    await actions.syncStore(sapId)
    await finish(4)
    answer('lifestyleSection', { stressLevel: ['3'] })
    // The save reads the profile before it posts, so the progress reaches 100 without another
    // sync.
    await actions.saveLifestyleProgress(sapId)
    expect(state().consultationProgress).toBe(100)
    expect(Object.values(actions.getSectionProgressList())).toEqual([100, 100, 100, 100])
  })

  test('gets products for the skin type that their answers speak for, until the next save', async () => {
    answer('yourSkinSection', helped)
    const recommendations = await actions.getRecommendationData('US', sapId)
    expect(state().recommendations).toBe(recommendations)
    expect(recommendations.mySkinRoutine?.results?.length).toBeGreaterThan(0)
    const [request] = await account.requests(recommended)
    // An array has to match in full here, so the request holds `skinType` with `oily` as its one
    // question in place of the four answers.
    expect(request?.body).toMatchObject({
      market: 'US',
      skinProfile: { sapId, yourSkin: { questions: [{ id: 'skinType', answers: ['oily'] }] } },
      myGoals: { sapId },
    })
    // Only the request names the type; the store keeps the answers as they were given.
    expect(state().yourSkinSection.questions).toHaveLength(4)

    await actions.saveYourSkinProgress(sapId)
    expect(state().recommendations).toEqual({})
  })

  test('has products looked up once, however often they come to see them', async () => {
    const ask = () => actions.getRecommendationData('US', sapId)
    // Both calls start from the same empty record, so the second finds the first one's promise
    // under it and waits for that.
    const [first, second] = await Promise.all([ask(), ask()])
    expect(second).toBe(first)
    expect(await account.requests(recommended)).toHaveLength(1)
  })

  test('who leaves while products are looked up leaves none behind', async () => {
    await account.control('faults', { path: recommended, delay: 200 })
    const question = actions.getRecommendationData('US', sapId)
    // The sync puts another person in the store, so the pending question throws when it goes on
    // instead of handing products to whoever is there now.
    await actions.syncStore()
    await expect(question).rejects.toThrow()
    expect(state().recommendations).toEqual({})
  })
})
