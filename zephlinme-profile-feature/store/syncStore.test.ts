/** @jest-environment ./testing/testEnvironment.cjs */

import { useSkinConsultation } from '@qv/services/consultations/skinConsultation'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { endAtProvider } from '@qv/testing/endAtProvider'
import { startTestSandbox, type TestSandbox } from '@qv/testing/startTestSandbox'
import type { QuestionSectionId } from './constants'
import { postSection } from './profileService'
import type { Answer } from './SkinProfile'
import { skinConsultationActions as actions } from './skinConsultationActions'
import { useSkinConsultationStore } from './skinConsultationStore'

const service = '/cloud/zephlinme/v1'
const people = { customer: 'US01004711', customer2: 'US01004712' }

/**
 * Read anew at each call: the store replaces its record with each change, and one that was kept
 * would show old answers.
 */
const state = () => useSkinConsultationStore.getState()
/**
 * A question without an entry has no key here, so `{}` means that the section holds no questions
 * at all.
 */
const answersIn = (section: QuestionSectionId) =>
  Object.fromEntries(state()[section].questions.map(({ id, answers }) => [id, answers]))
/**
 * Changes the store and sends nothing; a test has to save or sync before the service can know of
 * it.
 */
const answer = (section: QuestionSectionId, key: string, answers: Answer[]) =>
  actions.setQuestionAnswer(section, { key }, answers)

let sandbox: TestSandbox
beforeEach(async () => {
  sandbox = await startTestSandbox()
  await actions.syncStore()
})
afterEach(() => sandbox.close())

/**
 * The choice must stand before the sign-in begins. Once the user's `sapId` is in `useAuthStore`,
 * the store claims a visitor's answers for it, but nothing is synced yet: tests hand the returned
 * id to `syncStore` themselves.
 */
async function signIn(username: keyof typeof people) {
  sandbox.person.choice = { person: username }
  await useAuthStore.getState().signIn()
  await useAuthStore.getState().getUser()
  return people[username]
}

/** What was saved and read since the last look, by the last word of the address */
async function calls() {
  const seen = await sandbox.requests(service)
  // Emptied after it was read, so that the next look shows what came since. Tests also call
  // `calls()` for this alone, before the step they want to watch.
  await fetch(`${sandbox.origin}/control/requests`, { method: 'DELETE' })
  return seen.map(({ method, path, status }) => `${method} ${path.split('/').pop()} ${status}`)
}

/** A visitor who has answered one section and what matters to them */
async function answerAsVisitor() {
  answer('lifestyleSection', 'stressLevel', ['3'])
  await actions.saveLifestyleProgress('')
  answer('focusAreasSection', 'skinConcern', ['acne'])
  await actions.saveFocusAreasProgress('')
}

/**
 * In the order of `sectionIds`. A visitor's claim sends all four sections with questions, even
 * those left empty, because `claimAnswers` notes none of them as stored. An empty photo is noted
 * as stored, and therefore has no entry here.
 */
const uploads = ['POST you 200', 'POST yourskin 200', 'POST lifestyle 200', 'POST mygoals 200']

test('a visitor’s answers are saved for a person without a profile, and come back', async () => {
  await answerAsVisitor()
  // With progress above 0 the photo counts as answered, so it is sent as well, after the sections
  // with questions.
  await actions.savePhotoAssessmentProgress(100, '', { wrinkle: 60 })
  const sapId = await signIn('customer2')
  await actions.syncStore(sapId)
  expect(await calls()).toEqual([`GET ${sapId} 404`, ...uploads, 'POST photo-assessment 200'])
  expect(state()).toMatchObject({ hasAnnonymousData: false, consultationProgress: 50 })
  // The store that other screens read follows by subscription, once `isSynced` is true.
  expect(useSkinConsultation.getState().consultationProgress).toBe(50)

  await actions.syncStore(sapId)
  expect(answersIn('lifestyleSection')).toEqual({ stressLevel: ['3'] })
  expect(answersIn('focusAreasSection')).toEqual({ skinConcern: ['acne'] })
  expect(state().photoAssessmentSection.assessment).toEqual({ wrinkle: 60 })
})

test('a visitor’s answers are saved over a profile at 0 %, but for what they left open', async () => {
  const sapId = await signIn('customer2')
  // The profile must have been read before anything can be saved: until then it is not known what
  // a save would lie over.
  await actions.syncStore(sapId)
  // What matters to them does not raise the overall progress, so the profile stays at 0 and a
  // visitor's answers still win over it later.
  answer('focusAreasSection', 'skinConcern', ['texture'])
  await actions.saveFocusAreasProgress(sapId)
  await useAuthStore.getState().signOut()

  answer('lifestyleSection', 'stressLevel', ['1'])
  await actions.saveLifestyleProgress('')
  await signIn('customer2')
  await actions.syncStore(sapId)
  await actions.syncStore(sapId)
  // Each side gave one section. `claimAnswers` keeps the visitor's stress level, and takes the
  // focus areas from the service because the visitor left them empty.
  expect(answersIn('lifestyleSection')).toEqual({ stressLevel: ['1'] })
  expect(answersIn('focusAreasSection')).toEqual({ skinConcern: ['texture'] })
})

test('a profile with answers takes the place of a visitor’s', async () => {
  await answerAsVisitor()
  const sapId = await signIn('customer')
  await actions.syncStore(sapId)
  // At 75 % the profile wins. `claimFor` had noted the visitor's sections as stored, so they count
  // as unchanged, `merge` replaces them, and nothing is posted.
  expect(await calls()).toEqual([`GET ${sapId} 200`])
  expect(answersIn('lifestyleSection').stressLevel).toEqual(['2'])
  expect(answersIn('focusAreasSection')).toEqual({})
  expect(state()).toMatchObject({ consultationProgress: 75, hasAnnonymousData: false })
})

test('a cancelled sign-in leaves a visitor their answers', async () => {
  await answerAsVisitor()
  sandbox.person.choice = 'close'
  await expect(useAuthStore.getState().signIn()).rejects.toMatchObject({ code: 'OKTA_CANCELLED' })
  // A sign-in begins by forgetting the former person, but that is skipped where there is no
  // `sapId`, as with a visitor.
  expect(answersIn('lifestyleSection')).toEqual({ stressLevel: ['3'] })
  expect(state().hasAnnonymousData).toBe(true)
})

test('a sign-in that the provider ends before anybody is known leaves a visitor their answers, for this visit', async () => {
  const breakOff = async () => {
    sandbox.person.choice = { person: 'customer2' }
    // `getUser` is left out on purpose: the session has to end while it is still unknown whose it
    // is.
    await useAuthStore.getState().signIn()
    await endAtProvider(sandbox, 'customer2')
    // This first sync for nobody after the break must leave the answers alone.
    await actions.syncStore()
  }
  await answerAsVisitor()
  await breakOff()
  expect(answersIn('lifestyleSection')).toEqual({ stressLevel: ['3'] })
  // A second break must not cost the answers either, and the sign-in after it still sends them
  // all.
  await breakOff()
  const sapId = await signIn('customer2')
  await actions.syncStore(sapId)
  expect(await calls()).toEqual([`GET ${sapId} 404`, ...uploads])

  await useAuthStore.getState().signOut()
  await answerAsVisitor()
  await breakOff()
  // One more sync for nobody, with no sign-in in between, and the answers are gone: whoever comes
  // next must not find them.
  await actions.syncStore()
  expect(answersIn('lifestyleSection')).toEqual({})
})

test('answers outlive a failed sync, which goes on where it ended', async () => {
  await answerAsVisitor()
  const sapId = await signIn('customer2')
  // The connection drops at the first request, the reading of the profile, so nothing has been
  // sent yet.
  await sandbox.control('faults', { path: service, drop: true, times: 1 })
  await expect(actions.syncStore(sapId)).rejects.toThrow()
  expect(answersIn('lifestyleSection')).toEqual({ stressLevel: ['3'] })
  await calls()

  const path = `${service}/skin-profile/lifestyle`
  await sandbox.control('faults', { path, status: 500, times: 1 })
  await expect(actions.syncStore(sapId)).rejects.toThrow()
  // Sections go one after another, and the first failure stops the rest: `mygoals` is not tried.
  expect(await calls()).toEqual([
    `GET ${sapId} 404`,
    'POST you 200',
    'POST yourskin 200',
    'POST lifestyle 500',
  ])
  // The mark goes when no section is left unsent. Here two are stored, and lifestyle and the focus
  // areas are still to come.
  expect(state().hasAnnonymousData).toBe(true)

  await actions.syncStore(sapId)
  // The two sections that got through are not sent again. The profile is read after the saves, so
  // that the answer already holds them.
  expect(await calls()).toEqual(['POST lifestyle 200', 'POST mygoals 200', `GET ${sapId} 200`])
  expect(answersIn('lifestyleSection')).toEqual({ stressLevel: ['3'] })
  expect(answersIn('focusAreasSection')).toEqual({ skinConcern: ['acne'] })
  expect(state().hasAnnonymousData).toBe(false)
})

test('nobody gets the answers that another person could not save', async () => {
  await answerAsVisitor()
  const sapId = await signIn('customer')
  await sandbox.control('faults', { path: service, status: 500, times: 1 })
  await expect(actions.syncStore(sapId)).rejects.toThrow()

  // The former person has a `sapId`, so this sign-in wipes their record, unsent answers included,
  // before the next one is known.
  const next = await signIn('customer2')
  expect(answersIn('lifestyleSection')).toEqual({})
  await calls()
  await actions.syncStore(next)
  // No saves follow the 404: without the mark of a visitor's answers, the empty sections count as
  // stored.
  expect(await calls()).toEqual([`GET ${next} 404`])
  expect(state()).toMatchObject({ hasAnnonymousData: false, consultationProgress: 0 })
})

test('answers that the service will never take keep nobody out', async () => {
  const sapId = await signIn('customer2')
  await actions.syncStore(sapId)
  answer('lifestyleSection', 'stressLevel', ['3'])
  const path = `${service}/skin-profile/lifestyle`
  await sandbox.control('faults', { path, status: 400 })
  await expect(actions.saveLifestyleProgress(sapId)).rejects.toThrow()
  expect(answersIn('lifestyleSection')).toEqual({ stressLevel: ['3'] })
  // Must resolve, or one bad section would block every later sync. `afterRefusal` notes the
  // section as stored just as it is, which takes it off the list of `unsentSections`.
  await actions.syncStore(sapId)
})

test('a section whose questions came without answers stays open when all are skipped', async () => {
  const questions = [{ id: 'timeInTheSun' }, { id: 'stressLevel', answers: [] }]
  const body = { overallPercentageProgress: 0, lifestyle: { percentageProgress: 0, questions } }
  // Both ids in `people` begin with US, so this path meets the reading of a profile and leaves the
  // saves alone.
  await sandbox.control('faults', { path: `${service}/skin-profile/US`, status: 200, body })
  const sapId = await signIn('customer2')
  await actions.syncStore(sapId)
  await actions.saveLifestyleProgress(sapId)
  const [saved] = await sandbox.requests(`${service}/skin-profile/lifestyle`)
  // `toSaved` gives 100 as soon as there is one question, whatever its answers. Progress 0 and an
  // empty list show that neither of the two entries without answers was counted.
  expect(saved?.body).toEqual({ sapId, percentageProgress: 0, questions: [] })
})

test('an answer given during a sync is saved with what the service holds', async () => {
  const sapId = await signIn('customer')
  // The delay holds the first request back, so that the answer below falls into the reading.
  await sandbox.control('faults', { path: service, delay: 300, times: 1 })
  const sync = actions.syncStore(sapId)
  answer('lifestyleSection', 'stressLevel', ['1'])
  await actions.saveLifestyleProgress(sapId)
  await Promise.all([sync, actions.syncStore(sapId)])
  // The service held stress level 2 and time in the sun 4. The first was answered here meanwhile
  // and becomes 1; the second was not touched and stays 4.
  expect(answersIn('lifestyleSection')).toMatchObject({ stressLevel: ['1'], timeInTheSun: ['4'] })
  expect(state().consultationProgress).toBe(75)
})

describe('who returns to the app', () => {
  /** What another phone has saved meanwhile */
  const saveElsewhere = (questions: Record<string, string>) =>
    postSection('lifestyleSection', {
      sapId: people.customer,
      percentageProgress: 100,
      questions: Object.entries(questions).map(([id, value]) => ({ id, answers: [value] })),
    })
  // Leaves the store and the service with the same base, 1 for both questions. The tests below
  // change one side or both, and an edit is whatever differs from that base.
  beforeEach(async () => {
    await actions.syncStore(await signIn('customer'))
    answer('lifestyleSection', 'stressLevel', ['1'])
    answer('lifestyleSection', 'timeInTheSun', ['1'])
    await actions.saveLifestyleProgress(people.customer)
    // An open section is merged by another rule, and a change of person does not close it, so it
    // is closed here.
    actions.setActiveSection(null)
  })

  test('gets what was changed on another phone, and keeps what they have answered here', async () => {
    // Goes straight to the service, past the store, which learns of it at its next reading.
    await saveElsewhere({ stressLevel: '3', timeInTheSun: '3' })
    await sandbox.control('faults', { path: service, delay: 200, times: 1 })
    answer('lifestyleSection', 'stressLevel', ['2'])
    const reading = actions.readAgain()
    // Given while the reading is under way, whereas the stress level was changed before it began.
    // Both have to survive.
    answer('lifestyleSection', 'hoursOfSleep', ['2'])
    await actions.saveLifestyleProgress(people.customer)
    await reading
    // From the base of 1 and 1, the other phone made both 3 and this one made the stress level 2.
    // So 2 stays, 3 is taken over for the sun, and the new question is added.
    const expected = { stressLevel: ['2'], timeInTheSun: ['3'], hoursOfSleep: ['2'] }
    expect(answersIn('lifestyleSection')).toEqual(expected)
    await actions.syncStore(people.customer)
    expect(answersIn('lifestyleSection')).toEqual(expected)
  })

  test('changes one answer by a save, and none that another phone has changed, or it fails', async () => {
    answer('lifestyleSection', 'stressLevel', ['2'])
    await saveElsewhere({ stressLevel: '1', timeInTheSun: '3' })
    const profile = `${service}/skin-profile/US`
    await sandbox.control('faults', { path: profile, status: 503, times: 1 })
    // A save first reads what the service holds. If it went on without that, the old 1 for time in
    // the sun would lie over the other phone's 3.
    await expect(actions.saveLifestyleProgress(people.customer)).rejects.toThrow()
    await actions.saveLifestyleProgress(people.customer)
    await actions.syncStore(people.customer)
    expect(answersIn('lifestyleSection')).toEqual({ stressLevel: ['2'], timeInTheSun: ['3'] })
  })

  test('keeps the answers of an open section, whatever another phone has begun anew', async () => {
    actions.setActiveSection('lifestyleSection')
    const before = answersIn('lifestyleSection')
    // An empty list, as if the section had been started over. Were it closed, the unchanged
    // answers here would give way to it.
    await saveElsewhere({})
    await actions.readAgain()
    expect(answersIn('lifestyleSection')).toEqual(before)
  })

  test('keeps the products that were chosen by the same answers', async () => {
    const products = await actions.getRecommendationData('US', people.customer)
    await actions.readAgain()
    // `toBe`, as the very same record must remain: equal answers before and after the reading keep
    // it.
    expect(state().recommendations).toBe(products)
    await saveElsewhere({ stressLevel: '3' })
    await actions.readAgain()
    // The stress level went from 1 to 3, so products chosen by the old answers no longer fit and
    // are emptied.
    expect(state().recommendations).toEqual({})
  })

  test('loses nothing when that fails, and a visitor is not asked about', async () => {
    const before = state()
    await sandbox.control('faults', { path: service, status: 500 })
    await expect(actions.readAgain()).rejects.toThrow()
    expect(state()).toEqual(before)

    await useAuthStore.getState().signOut()
    await answerAsVisitor()
    await calls()
    await actions.readAgain()
    expect(answersIn('lifestyleSection')).toEqual({ stressLevel: ['3'] })
    // A visitor has no profile to read, so no request may go out.
    expect(await calls()).toEqual([])
  })
})

describe('after the provider has ended a session', () => {
  /** They have answered a question, and taken a photo that could not be saved any more. */
  async function breakOff() {
    const sapId = await signIn('customer2')
    await actions.syncStore(sapId)
    answer('lifestyleSection', 'stressLevel', ['3'])
    // The photo is saved while the session ends. Until it is stored it stands in no section, so it
    // has to be kept apart from the answers.
    await endAtProvider(sandbox, 'customer2', () =>
      actions.savePhotoAssessmentProgress(100, sapId, { wrinkle: 60 }),
    )
    // As the pages do it for a visitor
    await actions.syncStore()
    // Nothing of the former person may show to whoever uses the app now, though it is kept for its
    // owner.
    expect(answersIn('lifestyleSection')).toEqual({})
    await calls()
  }

  test('its owner finds what could not be sent, and it is sent', async () => {
    await breakOff()
    const sapId = await signIn('customer2')
    await actions.syncStore(sapId)
    expect(answersIn('lifestyleSection')).toEqual({ stressLevel: ['3'] })
    expect(state().photoAssessmentSection.assessment).toEqual({ wrinkle: 60 })
    // Two saves and not the whole of `uploads`: for a known person, only what they changed is
    // sent.
    expect(await calls()).toEqual([
      `GET ${sapId} 404`,
      'POST lifestyle 200',
      'POST photo-assessment 200',
    ])
  })

  test('what the service has is not kept beside it', async () => {
    const sapId = await signIn('customer2')
    await actions.syncStore(sapId)
    answer('yourSkinSection', 'sensitivity', ['extremely'])
    await actions.saveYourSkinProgress(sapId)
    answer('lifestyleSection', 'stressLevel', ['3'])
    await endAtProvider(sandbox, 'customer2')
    await signIn('customer2')
    // Before any sync, only the unsent section is back. The saved one comes from the service with
    // the sync below, so no old copy can compete with it.
    expect(answersIn('yourSkinSection')).toEqual({})
    expect(answersIn('lifestyleSection')).toEqual({ stressLevel: ['3'] })
    await actions.syncStore(sapId)
    expect(answersIn('yourSkinSection')).toEqual({ sensitivity: ['extremely'] })
    expect(answersIn('lifestyleSection')).toEqual({ stressLevel: ['3'] })
  })

  test('what somebody answered before they signed in is sent, too', async () => {
    await answerAsVisitor()
    await sandbox.control('faults', { path: service, status: 500, times: 1 })
    await expect(actions.syncStore(await signIn('customer2'))).rejects.toThrow()
    await endAtProvider(sandbox, 'customer2')
    await actions.syncStore()
    await calls()
    const sapId = await signIn('customer2')
    await actions.syncStore(sapId)
    // The answers were still marked as a visitor's when the session ended, and that mark is kept
    // with them: all four sections go out, as at a first claim.
    expect(await calls()).toEqual([`GET ${sapId} 404`, ...uploads])
  })

  test('a visitor who answers takes its place', async () => {
    await breakOff()
    // Without a `sapId`, `setQuestionAnswer` calls `dropBrokenSession` before it writes, so the
    // first answer ends the wait for the former owner.
    answer('yourSkinSection', 'sensitivity', ['extremely'])
    await actions.saveYourSkinProgress('')
    await actions.syncStore(await signIn('customer2'))
    expect(answersIn('yourSkinSection')).toEqual({ sensitivity: ['extremely'] })
    // Empty even though the same person signs in again: their unsent stress level gave way to the
    // visitor's answers.
    expect(answersIn('lifestyleSection')).toEqual({})
  })
})
