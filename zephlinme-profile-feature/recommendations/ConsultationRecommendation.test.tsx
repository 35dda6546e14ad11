/** @jest-environment ./testing/testEnvironment.cjs */
import { updateProductApiUrl } from '@qv/dralm-api'
import { findAgreement, recordConsents } from '@qv/mobile-ui/agreements/recordConsents'
import { getConfigurations, setConfigurations } from '@qv/services/configuration/configurationStore'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { openTestAccount } from '@qv/testing/openTestAccount'
import { readTestContent } from '@qv/testing/readTestContent'
import { renderScreens } from '@qv/testing/renderScreens'
import { shopIn } from '@qv/testing/shopIn'
import type { TestSandbox } from '@qv/testing/startTestSandbox'
import { act, fireEvent, screen, waitFor } from '@testing-library/react'
import type { ProfileNavigation } from '../entry/profileRoutes'
import { skinConsultationActions as actions } from '../store/skinConsultationActions'
import { useSkinConsultationStore } from '../store/skinConsultationStore'
import { ConsultationRecommendation } from './ConsultationRecommendation'

const service = '/cloud/recommendations'
const sapId = 'US01004711'

let sandbox: TestSandbox
beforeEach(async () => {
  sandbox = await openTestAccount()
  await shopIn(sandbox.origin, 'US')
  await readTestContent(sandbox.origin)
  updateProductApiUrl(`${sandbox.origin}/products/graphql`)
  // The answers have to be in the store for this account before a page opens; the last test shows
  // the page waiting for them.
  await actions.syncStore(sapId)
  // Without texts there is little to read before the products come.
  const nothing = { items: [] }
  // Answers with status 200 and empty lists, so the texts count as loaded, not as failed. There is
  // no `times`, so the fault is not limited to one request.
  await sandbox.control('faults', {
    path: '/cms',
    contains: 'all_skin_consultation_recommendation',
    status: 200,
    body: { data: { result: nothing, focusarea: nothing, productfeed: nothing } },
  })
})
afterEach(() => sandbox.close())

const Recommendations = ({ navigation }: { navigation: ProfileNavigation }) => (
  <ConsultationRecommendation
    navigation={navigation}
    id="skin_consultation"
    title="Recommended products"
    profileName="Maya"
  />
)

/**
 * `Landing` is an empty page underneath, so that `leave` has somewhere to go back to and `visit`
 * mounts the recommendations anew.
 */
function open() {
  const { container } = renderScreens({ Landing: null, Recommendations })
  const visit = () => act(() => container.navigate('Recommendations'))
  visit()
  return { visit, leave: () => act(() => container.goBack()) }
}
const tabs = () => screen.findByTestId('recommendation-tab-nav')
const seeAll = () => screen.findByTestId('skin-recommendation-landing-view-more-btn')
/** For whom products were chosen */
const chosenFor = async () =>
  (await sandbox.requests(service)).map(
    ({ body }) => (body as { skinProfile: { sapId: string } }).skinProfile.sapId,
  )
/**
 * Counts the requests that share recommendations, for comparison before and after a step.
 */
const shared = async () => (await sandbox.requests('/site/qj-gateway/qj-pelto-message')).length

test('who has agreed shares each choice once, and has it at once when they come back', async () => {
  // Spreads the current settings first, so that only the landing page is switched on and the rest
  // stays as it was.
  setConfigurations({ ...getConfigurations(), SKIN_CONSULTATION_RECOMMENDATION_LANDING: true })
  const terms = await findAgreement('skin-consultation-recommendation')
  if (!terms) throw new Error('There is nothing to agree to')
  // Agrees to every condition by its key, for example `{ a: true, b: true }` for two conditions.
  const choices = Object.fromEntries(terms.conditions.map(({ key }) => [key, true]))
  await recordConsents(terms, choices, 'test')

  const { visit, leave } = open()
  const button = await seeAll()
  // The landing page alone shares nothing; that happens once the full list is opened.
  expect(await shared()).toBe(0)
  fireEvent.click(button)
  await waitFor(async () => expect(await shared()).toBe(1))

  leave()
  visit()
  // On the second visit the tabs come without the landing page, because the recommendations are
  // already known.
  await tabs()
  leave()
  // A changed answer makes the known recommendations out of date, so the next visit begins with
  // the landing page again and shares once more.
  actions.setQuestionAnswer('lifestyleSection', { key: 'stressLevel' }, ['3'])
  // The save is still under way when the page opens.
  void actions.saveLifestyleProgress(sapId)
  visit()
  fireEvent.click(await seeAll())
  await waitFor(async () => expect(await shared()).toBe(2))
  // Three visits but two requests: the one in the middle used what was kept.
  expect(await chosenFor()).toEqual([sapId, sapId])
})

test('what fails is tried again, and products are not chosen twice for that', async () => {
  const again = async () => fireEvent.click(await screen.findByTestId('error-screen-button'))
  // Each fault strikes once. The choice of products fails first, then the query for their details,
  // so the error page appears twice.
  await sandbox.control('faults', { path: service, status: 500, times: 1 })
  await sandbox.control('faults', {
    path: '/products',
    contains: 'productsById',
    status: 500,
    times: 1,
  })
  open()
  await again()
  await again()
  const bar = await tabs()
  // After the retries the focus is on the tab bar, not lost with the error page's button.
  expect(document.activeElement).toBe(bar)
  // The failed request and its retry make two. The second retry loads only the product details and
  // adds no third.
  expect(await chosenFor()).toHaveLength(2)
})

// Each row is an answer with status 200 that has nothing usable in it, so the status alone cannot
// tell it from a good one.
test.each<[string, object | undefined]>([
  ['without recommendations', undefined],
  ['without results', { mySkinRoutine: {} }],
  ['with gaps in the results', { mySkinRoutine: { results: [null] } }],
])('an answer %s is not kept', async (_, recommendations) => {
  const body = { result: { recommendations } }
  await sandbox.control('faults', { path: service, status: 200, times: 1, body })
  await expect(actions.getRecommendationData('US', sapId)).rejects.toThrow()
  // Nothing was stored, so a later call does not find a broken result and take it for a known one.
  expect(useSkinConsultationStore.getState().recommendations).toEqual({})
})

test('who signs in meanwhile gets what is good for them, once their answers are there', async () => {
  await useAuthStore.getState().signOut()
  // Called without an account, so the first products are chosen for `anonymous`.
  await actions.syncStore()
  open()
  await tabs()
  await act(async () => {
    await useAuthStore.getState().signIn()
    await useAuthStore.getState().getUser()
  })
  // The anonymous products go as soon as somebody is signed in, and nothing replaces them until
  // that account's answers are synced.
  expect(screen.queryByTestId('recommendation-tab-nav')).toBeNull()
  await act(() => actions.syncStore(sapId))
  await tabs()
  expect(await chosenFor()).toEqual(['anonymous', sapId])
})
