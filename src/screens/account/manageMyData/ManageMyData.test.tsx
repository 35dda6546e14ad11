/** @jest-environment ./testing/testEnvironment.cjs */

import { OverlayStack } from '@qv/mobile-ui/overlay/OverlayStack'
import { postConsents } from '@qv/services/agreements/privacyCenterClient'
import { usePrivacyCenterStore } from '@qv/services/agreements/privacyCenterStore'
import { cmsClient } from '@qv/services/cms/cmsClient'
import { useFeatureFlagStore } from '@qv/services/featureToggles/featureFlagStore'
import { endAtProvider } from '@qv/testing/endAtProvider'
import { openTestAccount } from '@qv/testing/openTestAccount'
import { renderScreens } from '@qv/testing/renderScreens'
import { signInAgain } from '@qv/testing/signInAgain'
import type { TestSandbox } from '@qv/testing/startTestSandbox'
import { StackActions } from '@react-navigation/native'
import { act, fireEvent, screen, waitFor } from '@testing-library/react'
import { ManageMyData } from './ManageMyData'
import { FETCH_ALL_MANAGE_MY_DATA } from './manageMyDataPage'

/**
 * Builds one question of the page. The order of the labels matters: the first answer gives the
 * consent and the second refuses it.
 */
const option = (key: string, ...labels: string[]) => ({
  label: key,
  description: '',
  accessibility_label: key,
  key,
  editable: true,
  reference: '',
  radio_options: labels.map(label => ({ label })),
})
const page = {
  title: 'My data',
  options_list: [
    option('product-news', 'Write to me', 'Do not write'),
    option('share-recommendation', 'Share', 'Do not share'),
  ],
  button_label: 'Save',
  successful_message: 'Saved',
  error_message: 'Not saved',
  error_extra_message: 'Sorry',
  retry_label: 'Once more',
  cancel_button: 'Cancel',
}

function openPage() {
  // The flag has to be on before rendering, as the screen otherwise shows nothing and goes back.
  useFeatureFlagStore.setState({ featureToggles: [{ name: 'cx11_9270', enabled: true }] })
  // Puts the page in the client's cache, so no content has to be served. The entry is found only
  // under the same variables that the screen asks with.
  cmsClient.writeQuery({
    query: FETCH_ALL_MANAGE_MY_DATA.document,
    variables: { locale: 'US-en' },
    data: { result: { items: [page] } },
  })
  // Home lies beneath the page, which gives the tests that leave it somewhere to go.
  return renderScreens(
    { Home: null, ManageMyData },
    {
      beside: <OverlayStack>{null}</OverlayStack>,
      initialState: { routes: [{ name: 'Home' }, { name: 'ManageMyData' }] },
    },
  )
}

const press = async (text: string) => fireEvent.click(await screen.findByText(text))
const privacyCentre = '/cloud/privacy-center-api'
let account: TestSandbox

/**
 * Gives status and body of each POST in the order sent, so refused attempts can be compared with
 * later ones.
 */
async function posted(path: string) {
  const posts = (await account.requests(path)).filter(({ method }) => method === 'POST')
  return posts.map(({ body, status }) => [status, body])
}

beforeEach(async () => {
  // The second argument replaces the whole state instead of merging into it, so no agreement or
  // choice of an earlier test stays behind.
  usePrivacyCenterStore.setState(usePrivacyCenterStore.getInitialState(), true)
  account = await openTestAccount()
})
afterEach(async () => {
  jest.restoreAllMocks()
  await account.close()
})

test('a refused save keeps the choices for the next try, and the sponsor hears of a withdrawal', async () => {
  openPage()
  await press('Share')
  await press('Write to me')
  // Limited to one POST: the first save is answered with 503, and the retry gets through.
  await account.control('faults', { path: privacyCentre, method: 'POST', status: 503, times: 1 })
  await press('Save')
  await press('Once more')
  // The global match lists every occurrence, so this asks for exactly one report of the refusal;
  // with none, match gives null and the check fails as well.
  expect(JSON.stringify(bench.calls('crashReports')).match(/answered 503/g)).toHaveLength(1)
  await screen.findByText('Saved')
  // Share was pressed first, yet product-news is expected first, as on the page.
  const consents = ['product-news', 'share-recommendation'].map(conditionKey =>
    expect.objectContaining({ conditionKey, consentState: true, oktaId: '00u1customer' }),
  )
  expect(await posted(privacyCentre)).toEqual([
    [503, consents],
    [200, consents],
  ])
  // Agreeing to share sends the sponsor nothing; only the withdrawal further down does.
  expect(await posted('/site/qj-gateway')).toEqual([])

  // The first message must be gone, or the next wait for "Saved" would find it and not the one of
  // the second save.
  await waitFor(() => expect(screen.queryByText('Saved')).toBeNull())
  await press('Do not share')
  await press('Save')
  await screen.findByText('Saved')
  const message = { optIn: false, customerID: 'US01004711', sponsorID: 'US01008800' }
  expect(await posted('/site/qj-gateway')).toEqual([[200, expect.objectContaining(message)]])
})

const isChecked = async (name: string) =>
  (await screen.findByRole('radio', { name })).getAttribute('aria-checked') === 'true'

// The page never learns whether the first save arrived, so it must send the refusal even though no
// consent was confirmed to it.
test('a consent whose saving had no answer can be taken back at once', async () => {
  openPage()
  await press('Write to me')
  // Only the first POST loses its answer; the second, which takes the consent back, is answered.
  const lost = { path: privacyCentre, method: 'POST', drop: true, after: true, times: 1 }
  await account.control('faults', lost)
  await press('Save')
  await press('Cancel')
  await press('Do not write')
  await press('Save')
  await screen.findByText('Saved')
  // Skips the first post and the status of the second to reach its body. The default array lets a
  // missing second post fail in the expectation below and not while unpacking.
  const [, [, consents] = []] = await posted(privacyCentre)
  expect(consents).toMatchObject([{ conditionKey: 'product-news', consentState: false }])
})

/** As from another phone */
async function chooseElsewhere(consentState: boolean) {
  // Guid and market are taken from the agreement in the store, so the consent posted past the page
  // belongs to the same agreement.
  const { guid = '', market = '' } = usePrivacyCenterStore.getState().peltoAgreement
  const person = { personId: '9001004711', source: 'pelto', oktaId: '' }
  const consent = { ...person, guid, market, conditionKey: 'product-news', consentState }
  await postConsents(person.personId, [consent])
}

test('it shows what was changed on another phone to whoever comes back, and keeps what they chose', async () => {
  openPage()
  await press('Write to me')
  await press('Save')
  await screen.findByText('Saved')
  await press('Share')
  await chooseElsewhere(false)
  // Going to the background and back is what makes the page read the consents again.
  act(() => {
    bench.appState('background')
    bench.appState('active')
  })
  // Waiting for the foreign change first shows that the new reading has arrived; only then does
  // the next check prove that the unsaved Share survived it.
  await waitFor(async () => expect(await isChecked('Do not write')).toBe(true))
  expect(await isChecked('Share')).toBe(true)
})

test('after a saving it shows what was changed on another phone, too', async () => {
  openPage()
  await press('Write to me')
  await press('Save')
  await screen.findByText('Saved')
  await chooseElsewhere(false)
  // Share is pressed to have something to save, as the button is disabled while nothing has
  // changed.
  await press('Share')
  await press('Save')
  await waitFor(async () => expect(await isChecked('Do not write')).toBe(true))
})

test('choices that were not saved are asked about before they are lost', async () => {
  const { container, routes } = openPage()
  await press('Write to me')
  // The same action is sent twice: with an unsaved choice it raises the question, and after the
  // save it goes through and leaves only Home.
  act(() => container.dispatch(StackActions.popTo('Home')))
  fireEvent.click(await screen.findByRole('button', { name: 'Stay' }))
  expect(await isChecked('Write to me')).toBe(true)
  await press('Save')
  await screen.findByText('Saved')
  act(() => container.dispatch(StackActions.popTo('Home')))
  expect(routes()).toEqual(['Home'])
})

// The unsaved choice belongs to the person and not to the screen: the same customer gets it back,
// a distributor must not see it.
test.each([
  ['finds the choices that they had not saved', 'customer', true],
  ['finds none of somebody else', 'distributor', false],
])('who signs in after the provider has ended a session %s', async (_, person, isFound) => {
  openPage()
  await press('Write to me')
  await act(() => endAtProvider(account, 'customer'))
  await screen.findByText(/^Your sign-in has run out/)
  account.person.choice = { person }
  await signInAgain()
  await waitFor(async () => expect(await isChecked('Write to me')).toBe(isFound))
  // The button confirms the radio: a choice that was found again still counts as unsaved, so it
  // can be saved, while the other person has nothing to save.
  const save = screen.getByRole<HTMLButtonElement>('button', { name: 'Save' })
  expect(save.disabled).toBe(!isFound)
})

test('a press on the choice that is checked already gives no consent', async () => {
  openPage()
  await press('Do not write')
  await press('Share')
  await press('Save')
  await screen.findByText('Saved')
  // The expected body holds this one consent, so an entry for the "Do not write" press would fail
  // the comparison.
  const consent = expect.objectContaining({ conditionKey: 'share-recommendation' })
  expect(await posted(privacyCentre)).toEqual([[200, [consent]]])
})
