/** @jest-environment ./testing/testEnvironment.cjs */
import { cmsClient } from '@qv/services/cms/cmsClient'
import { loadContent } from '@qv/services/content/loadContent'
import { readTestContent } from '@qv/testing/readTestContent'
import { startTestSandbox, type TestSandbox } from '@qv/testing/startTestSandbox'
import * as consultationPages from './consultationPages'
import * as questionnaires from './questionnaires'

let sandbox: TestSandbox
beforeEach(async () => {
  sandbox = await startTestSandbox()
  await readTestContent(sandbox.origin)
})
afterEach(() => sandbox.close())

test('the CMS knows all that is asked for', async () => {
  const queries = Object.entries({ ...consultationPages, ...questionnaires })
  // Both modules are taken whole, so a query exported later is checked without a change here.
  // `questionsOf` has no `document` and drops out.
  const documents = queries.flatMap(([name, it]) => ('document' in it ? [[name, it] as const] : []))
  // With an empty list the loop below would pass without asking anything.
  expect(documents).not.toEqual([])
  for (const [name, { document }] of documents) {
    const variables = { locale: 'US-en', type: 'skin_consultation' }
    const asked = cmsClient.query<object>({ query: document, variables })
    // The answer is swapped for the query's name, as only its acceptance by the CMS counts, not
    // its content.
    await expect(asked.then(() => name)).resolves.toBe(name)
  }
})

test('the ways into the consultation and its photo need no texts of the editors', async () => {
  const { FETCH_CONSULTATION_ONBOARDING, FETCH_OVERVIEW } = consultationPages
  const { FETCH_ALL_SKIN_CONSULTATION_PHOTO_ASSESSMENT: photo } = questionnaires
  // Takes away the one entry of each collection, so that the pages below load from nothing.
  for (const type of [
    'all_consultation_onboarding',
    'all_consultation_overview',
    'all_skin_consultation_photo_assessment',
  ])
    await sandbox.control('content', { type, entry: null })
  const variables = { type: 'skin_consultation' }
  const pages = [
    loadContent(FETCH_CONSULTATION_ONBOARDING, variables),
    loadContent(FETCH_OVERVIEW, variables),
    loadContent(photo),
  ]
  // An empty object, not a rejection, is what lets these pages open without texts.
  for (const { first } of await Promise.all(pages)) expect(first.result).toEqual({})
})

test('questions keep their order, and their parent also where nothing is written there', async () => {
  const { first } = await loadContent(
    questionnaires.FETCH_ALL_SKIN_CONSULTATION_YOUR_SKIN_QUESTIONNAIRE,
  )
  const questions = first.result.questions ?? {}
  // Imitates a field that the editors left empty; `questionsOf` has to restore it from the field
  // tree.
  delete questions.by_lunch?.parent_help
  const asked = questionnaires.questionsOf({ questions })
  expect(Object.keys(asked)).toEqual(['sensitivity', 'skin_type', 'by_lunch', 't_zone', 'is_flaky'])
  expect(asked.by_lunch).toHaveProperty('parent_help')
  // It has a plain `parent`, which lacks the underscore that `questionsOf` looks for.
  expect(asked.skin_type).not.toHaveProperty('parent_help')
})
