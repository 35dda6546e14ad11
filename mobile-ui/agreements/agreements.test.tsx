/** @jest-environment ./testing/testEnvironment.cjs */
import { ApolloProvider } from '@apollo/client/react'
import { privacyCenter } from '@qv/services/agreements/privacyCenter'
import { postConsents } from '@qv/services/agreements/privacyCenterClient'
import { cmsClient } from '@qv/services/cms/cmsClient'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { holdAnswer } from '@qv/testing/holdAnswer'
import { startTestSandbox, type TestSandbox } from '@qv/testing/startTestSandbox'
import { act, cleanup, fireEvent, render, screen, waitFor } from '@testing-library/react'
import type { ReactNode } from 'react'
import { SafeAreaProvider } from 'react-native-safe-area-context'
import { OverlayStack } from '../overlay/OverlayStack'
import { createOverlay, useOverlayStore } from '../overlay/overlayStore'
import { Agreement } from './Agreement'
import { FETCH_ALL_PRIVACY_AGREEMENT } from './agreementContent'
import { PeltoAgreement } from './PeltoAgreement'

const maya = '9001004711'
const service = '/cloud/privacy-center-api'

let sandbox: TestSandbox

/**
 * With these initial metrics SafeAreaProvider renders its children at once; without them it would
 * wait for a native measurement.
 */
const phone = {
  frame: { x: 0, y: 0, width: 390, height: 844 },
  insets: { top: 0, left: 0, right: 0, bottom: 34 },
}

const show = (sheet: ReactNode) =>
  render(
    <SafeAreaProvider initialMetrics={phone}>
      <ApolloProvider client={cmsClient}>{sheet}</ApolloProvider>
    </SafeAreaProvider>,
  )

/** An agreement whose last condition is of one's own choice, and has no text. */
function keepContent(key: string, conditions: string[]) {
  const texts = [{ label: 'I agree', ref: '', ismodal: false }]
  const item = {
    key,
    terms_title: `Terms of ${key}`,
    title: '',
    description: '',
    continue_button_label: 'Continue',
    continue_button_reference: '',
    disable_edition: false,
    condition: conditions.map(it => ({
      key: it,
      required: it !== conditions.at(-1),
      custom_text: it === conditions.at(-1) ? null : texts,
    })),
  }
  // The cache finds an entry by its document and variables, so both must match what the sheet asks
  // for, locale included. As the query's policy is 'cache first', the sheet then gets this item.
  cmsClient.writeQuery({
    query: FETCH_ALL_PRIVACY_AGREEMENT.document,
    variables: { locale: 'US-en', key },
    data: { result: { items: [item] } } as never,
  })
}

/**
 * Gives the consents of all posts as one flat list in the order of the requests, whether a post
 * carried one or several.
 */
async function consents() {
  const posts = (await sandbox.requests(service)).filter(({ method }) => method === 'POST')
  return posts.flatMap(({ body }) => body)
}

const signIn = async () => {
  await useAuthStore.getState().signIn()
  // The setup has loaded the agreements for 'anonymous', so they are loaded again under this
  // person's id before a sheet is shown.
  await privacyCenter.loadAgreements(maya)
}

/**
 * Waits for the box to appear, so it can be called right after a sheet was rendered. It toggles: a
 * second call on the same index empties the box again.
 */
const tick = async (index: number) =>
  fireEvent.click(await screen.findByTestId(`agreement-condition-check-${index}`))
/**
 * getByText throws at once when the button is not there, so a step that waits for the sheet has to
 * come first.
 */
const proceed = () => fireEvent.click(screen.getByText('Continue'))

beforeEach(async () => {
  sandbox = await startTestSandbox()
  sandbox.person.choice = { person: 'customer' }
  await privacyCenter.loadAgreements('anonymous')
  // In 'pairing' box 0 is required and box 1 optional; in 'pelto-agreement' boxes 0 and 1 are
  // required and box 2 optional. The indexes in the tests rest on this order.
  keepContent('pairing', ['device-terms', 'device-usage-data'])
  keepContent('pelto-agreement', ['terms-of-use', 'privacy-notice', 'product-news'])
})
afterEach(async () => {
  // Unmounting comes first, so that no sheet reacts to the emptied overlay store or is still
  // mounted when the sandbox closes.
  cleanup()
  useOverlayStore.getState().clearOverlays()
  jest.restoreAllMocks()
  await sandbox.close()
})

test('whoever has agreed to what a feature needs is not asked again', async () => {
  await signIn()
  const sheet = { identifier: 'pairing', onContinue: jest.fn(), onCancel: jest.fn() }
  show(<Agreement {...sheet} />)
  await tick(0)
  await tick(1)
  // Box 1 ends as it began, empty and never given, which toAnswers leaves out. Hence a single
  // consent is expected below.
  await tick(1)
  proceed()
  await waitFor(() => expect(sheet.onContinue).toHaveBeenCalledTimes(1))
  const consent = { personId: maya, conditionKey: 'device-terms', consentState: true }
  expect(await consents()).toEqual([expect.objectContaining(consent)])

  cleanup()
  // Nothing is pressed this time: the count can go from 1 to 2 only because the one required
  // condition is already agreed to.
  show(<Agreement {...sheet} />)
  await waitFor(() => expect(sheet.onContinue).toHaveBeenCalledTimes(2))
  expect(screen.queryByText('Terms of pairing')).toBeNull()
})

test('a consent that was taken back goes out with those that were given', async () => {
  await signIn()
  const { guid = '', market = '' } = (await privacyCenter.getAgreement('pairing')) ?? {}
  const given = { personId: maya, source: 'pelto', guid, market, oktaId: '', consentState: true }
  await privacyCenter.saveAgreements(maya, [{ ...given, conditionKey: 'device-usage-data' }])
  const onContinue = jest.fn()
  show(<Agreement identifier="pairing" onContinue={onContinue} onCancel={() => {}} />)
  // The box comes up ticked from the consent saved above, so this press empties it. Its earlier
  // state was true, which is why toAnswers keeps the false.
  await tick(1)
  await tick(0)
  proceed()
  await waitFor(() => expect(onContinue).toHaveBeenCalledTimes(1))
  // The first entry is the test's own save. The others stand in the order in which the boxes were
  // pressed, 1 before 0.
  expect((await consents()).slice(1)).toMatchObject([
    { conditionKey: 'device-usage-data', consentState: false },
    { conditionKey: 'device-terms', consentState: true },
  ])
})

test('a consent whose sending has failed can be taken back in the next try', async () => {
  await signIn()
  const onContinue = jest.fn()
  show(<Agreement identifier="pairing" onContinue={onContinue} onCancel={() => {}} />)
  await tick(0)
  await tick(1)
  const lost = { path: service, method: 'POST', drop: true, after: true, times: 1 }
  await sandbox.control('faults', lost)
  proceed()
  fireEvent.click(await screen.findByTestId('error-screen-button'))
  // Box 1 went out as true in the failed try and is now emptied. Its key counts as sent, so
  // toAnswers lets the false go out instead of dropping it.
  await tick(1)
  proceed()
  await waitFor(() => expect(onContinue).toHaveBeenCalledTimes(1))
  const { conditions } = (await privacyCenter.getAgreement('pairing')) ?? {}
  expect(conditions?.map(({ state }) => state)).toEqual([true, false])
})

test.each([
  ['goes on for whoever has agreed on another phone', false],
  ['stays with what was ticked here', true],
])('a sheet that is open on a return %s', async (_, isTicked) => {
  await signIn()
  const { guid = '', market = '' } = (await privacyCenter.getAgreement('pairing')) ?? {}
  const onContinue = jest.fn()
  show(<Agreement identifier="pairing" onContinue={onContinue} onCancel={() => {}} />)
  await screen.findByTestId('agreement-condition-check-0')
  if (isTicked) await tick(1)
  const given = { personId: maya, source: 'pelto', guid, market, oktaId: '', consentState: true }
  // Plays the other phone: the consent is posted directly, while the sheet here is already open.
  // The change of app state below is the return on which it is noticed.
  await postConsents(maya, [{ ...given, conditionKey: 'device-terms' }])
  act(() => {
    bench.appState('background')
    bench.appState('active')
  })
  // The new consent has to be in the store first; checking onContinue earlier would prove nothing.
  await waitFor(async () => {
    const { conditions } = (await privacyCenter.getAgreement('pairing')) ?? {}
    expect(conditions?.[0]?.state).toBe(true)
  })
  if (!isTicked) return waitFor(() => expect(onContinue).toHaveBeenCalledTimes(1))
  // Lets pending promises and effects run, so that an unwanted onContinue would have happened
  // before the next check.
  await act(async () => {})
  expect(onContinue).not.toHaveBeenCalled()
  // Box 0 still shows empty here although the consent is recorded by now, so this press ticks it
  // and it is sent once more.
  await tick(0)
  proceed()
  await waitFor(() => expect(onContinue).toHaveBeenCalledTimes(1))
  expect((await consents()).slice(1)).toMatchObject([
    { conditionKey: 'device-usage-data', consentState: true },
    { conditionKey: 'device-terms', consentState: true },
  ])
})

test('a required condition that is unticked again holds the person back', async () => {
  const onContinue = jest.fn()
  show(<Agreement identifier="pairing" onContinue={onContinue} onCancel={() => {}} />)
  await tick(0)
  await tick(0)
  proceed()
  // Finding the box again also shows that the press on the button has not closed the sheet.
  await tick(0)
  expect(onContinue).not.toHaveBeenCalled()
  proceed()
  await waitFor(() => expect(onContinue).toHaveBeenCalledTimes(1))
})

test('what was ticked counts also after something else lay over the sheet', async () => {
  const onContinue = jest.fn()
  const { pushOverlayComponent, popOverlay } = useOverlayStore.getState()
  pushOverlayComponent(
    <Agreement identifier="pairing" onContinue={onContinue} onCancel={() => {}} />,
  )
  show(<OverlayStack>{null}</OverlayStack>)
  await tick(0)
  // Lays an empty overlay over the sheet and takes it off again. Box 0 is not ticked anew, so the
  // button works only if the earlier tick has survived.
  act(() => pushOverlayComponent(null))
  act(popOverlay)
  proceed()
  await waitFor(() => expect(onContinue).toHaveBeenCalledTimes(1))
})

test('a failed save is reported once, and keeps what was ticked', async () => {
  await signIn()
  const onContinue = jest.fn()
  show(<Agreement identifier="pairing" onContinue={onContinue} onCancel={() => {}} />)
  await tick(0)
  await sandbox.control('faults', { path: service, method: 'POST', status: 503, times: 1 })
  proceed()
  fireEvent.click(await screen.findByTestId('error-screen-button'))
  // Counts the message in the serialized reports. Without a hit, match returns null and the length
  // check fails, so both zero and two reports are caught.
  expect(JSON.stringify(bench.calls('crashReports')).match(/answered 503/g)).toHaveLength(1)
  const box = await screen.findByTestId('agreement-condition-check-0')
  expect(box.getAttribute('aria-checked')).toBe('true')
  proceed()
  await waitFor(() => expect(onContinue).toHaveBeenCalledTimes(1))
})

test('a sheet that was closed while it saved does not empty the next one', async () => {
  await signIn()
  const onContinue = jest.fn()
  show(<Agreement identifier="pairing" onContinue={onContinue} onCancel={() => {}} />)
  await tick(0)
  // Holds the post's answer back until answer() is called. The first sheet is thus unmounted in
  // the middle of its save, and the second is already ticked when that save ends.
  const answer = holdAnswer('post', service)
  proceed()
  cleanup()
  show(<Agreement identifier="pairing" onContinue={onContinue} onCancel={() => {}} />)
  await tick(0)
  answer()
  await waitFor(async () => expect(await consents()).toHaveLength(1))
  // The post being received is not enough; its consent must also be in the store before the checks
  // below mean anything.
  await waitFor(async () => {
    const { conditions = [] } = (await privacyCenter.getAgreement('pairing')) ?? {}
    expect(conditions[0]?.state).toBe(true)
  })
  await act(async () => {})
  expect(onContinue).not.toHaveBeenCalled()
  // Goes through only if the tick on the second sheet has outlived the end of the first sheet's
  // save.
  proceed()
  await waitFor(() => expect(onContinue).toHaveBeenCalledTimes(1))
})

test.each([
  ['app', <PeltoAgreement key="app" />],
  ['feature', <Agreement key="f" identifier="pairing" onContinue={() => {}} onCancel={() => {}} />],
])('the terms of the %s are asked for again where the last answer failed', async (_, sheet) => {
  // Emptying both agreements undoes the load of the setup and stands for an answer that never
  // came. Where an agreement has no guid, findAgreement loads again.
  const { clearAgreement, clearPeltoAgreement } = privacyCenter.usePrivacyCenterStore.getState()
  clearAgreement()
  clearPeltoAgreement()
  show(sheet)
  await screen.findByText(/^Terms of/)
})

test.each(['a visitor', 'a person'])(
  'the app’s terms are asked of %s once, and go alone',
  async who => {
    if (who === 'a person') await signIn()
    const { usePrivacyCenterStore } = privacyCenter
    expect(usePrivacyCenterStore.getState().showPeltoAgreement).toBe(true)
    const busyPage = createOverlay(null)
    const { clearOverlays, pushOverlay, pushOverlayComponent } = useOverlayStore.getState()
    // Starting from an empty list makes the overlays exactly busyPage with the sheet on top, so
    // the end can check that the sheet alone has gone.
    clearOverlays()
    pushOverlay(busyPage)
    pushOverlayComponent(<PeltoAgreement />)
    show(<OverlayStack>{null}</OverlayStack>)
    await tick(0)
    await tick(1)
    // Nothing behind the sheet can be pressed.
    const layer = screen.getByRole('dialog').parentElement as HTMLElement
    expect(getComputedStyle(layer).pointerEvents).toBe('auto')
    await tick(2)
    await tick(2)
    // Two presses in a row must count as one. Closing twice could take busyPage away as well, and
    // saving twice would post six consents for a person instead of three.
    proceed()
    proceed()
    await waitFor(() => expect(useOverlayStore.getState().overlays).toEqual([busyPage]))
    // A visitor's sheet closes first and the choices are written 300 ms later, so this flag is
    // awaited apart from the overlays.
    await waitFor(() => expect(usePrivacyCenterStore.getState().showPeltoAgreement).toBe(false))
    const { conditions } = await privacyCenter.getPeltoAgreement()
    expect(conditions?.map(({ state }) => state)).toEqual([true, true, false])
    // For a person all three conditions are posted, the emptied third one as false; a visitor's
    // choices are kept without any post.
    expect(await consents()).toHaveLength(who === 'a person' ? 3 : 0)
  },
)
