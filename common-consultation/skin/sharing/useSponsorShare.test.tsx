/** @jest-environment ./testing/testEnvironment.cjs */
import { findAgreement, recordConsents } from '@qv/mobile-ui/agreements/recordConsents'
import { QVToast } from '@qv/mobile-ui/toast/QVToast'
import { privacyCenter } from '@qv/services/agreements/privacyCenter'
import { sharingAgreement } from '@qv/services/sponsor/sharingConsent'
import { openTestAccount } from '@qv/testing/openTestAccount'
import { overlaySheets } from '@qv/testing/overlaySheets'
import { readTestContent } from '@qv/testing/readTestContent'
import { renderScreens } from '@qv/testing/renderScreens'
import type { TestSandbox } from '@qv/testing/startTestSandbox'
import { act, fireEvent, screen, waitFor } from '@testing-library/react'
import { useSharing } from './useSharing'
import { useSponsorShare } from './useSponsorShare'

const agreed = jest.fn()
const products = [{ sku: '01110601', concerns: ['acne'] }]
/**
 * The name holds `$&`, which a plain string replacement would expand to the matched text, and the
 * message holds the placeholder twice, to show that just the first is filled.
 */
const shared = {
  recommendations: { mySkinRoutine: { results: [{ step: 'treat', products }] } },
  texts: { share_api_message: '[userName]: [userName]' },
  customerName: '$& Maya',
}

/**
 * A small page around both hooks: it prints the status for the tests to wait on, and has the
 * `QVToast` without which no offer could appear.
 */
function Products() {
  const sharing = useSharing()
  useSponsorShare(sharing, shared, agreed)
  return (
    <>
      <p>{sharing.status}</p>
      <QVToast />
    </>
  )
}

let sandbox: TestSandbox
const openFor = async (username: string) => {
  sandbox = await openTestAccount(username)
  await readTestContent(sandbox.origin)
}
afterEach(() => sandbox.close())

const open = () => renderScreens({ Products, Account: null }, { beside: overlaySheets })
/**
 * The bodies of all messages that the sandbox has received so far, so counts add up over several
 * mounts within a test.
 */
const sent = async () =>
  (await sandbox.requests('/site/qj-gateway/qj-pelto-message')).map(({ body }) => body)
const offer = () => screen.findByRole('button', { name: 'OKAY' })

test('a sponsor hears of the products once the person has agreed to it, and at once from then on', async () => {
  await openFor('customer')
  const { container, unmount } = open()
  await screen.findByText('open')
  // The offer waits for who is looking at something else.
  act(() => container.navigate('Account'))
  // Longer than the 3000 ms of `lookMs`. If the timer went on while the page is out of view, the
  // offer would be there on return; instead it is cleared and starts afresh.
  await new Promise(resolve => setTimeout(resolve, 3100))
  act(() => container.goBack())
  expect(screen.queryByRole('button', { name: 'OKAY' })).toBeNull()

  fireEvent.click(await offer())
  fireEvent.click(await screen.findByRole('checkbox'))
  // Ticking the box is not yet consent: nothing may be sent before the sheet's continue button is
  // pressed.
  expect(await sent()).toEqual([])
  fireEvent.click(screen.getByTestId('agreement-modal-continue-btn'))
  await waitFor(async () => expect(await sent()).toHaveLength(1))
  expect(await sent()).toEqual([
    {
      customerID: 'US01004711',
      traceID: '7001004711',
      sponsorID: 'US01008800',
      customerName: '$& Maya',
      recommendations: [{ step: 'treat', products: ['01110601'] }],
      optIn: true,
      message: '$& Maya: [userName]',
      preferredLanguage: 'en',
    },
  ])
  expect(agreed).toHaveBeenCalledTimes(1)

  // A new mount forgets `next`, so the status comes from `useSharing` again. That is now 'agreed',
  // which sends without an offer and brings the total to two.
  unmount()
  open()
  await waitFor(async () => expect(await sent()).toHaveLength(2))
})

/**
 * Records a consent or a refusal directly, without going through the offer and the sheet.
 */
const answer = async (state: boolean) => {
  const terms = await findAgreement(sharingAgreement)
  if (!terms) throw new Error('There is no such agreement')
  await recordConsents(terms, { 'share-recommendation': state }, 'pelto')
}

test('nothing goes to a sponsor while the service does not say that the consent still stands', async () => {
  await openFor('customer')
  await answer(true)
  // The fault is limited to two uses, so that a later try can get through.
  await sandbox.control('faults', { path: '/cloud/privacy-center-api', body: [], times: 2 })
  open()
  const tryAgain = () => screen.findByRole('button', { name: 'Try again' })
  fireEvent.click(await tryAgain())
  const again = await tryAgain()
  // A check that fails makes `send` return before it builds a message, and leads to the offer to
  // try again.
  expect(await sent()).toEqual([])
  fireEvent.click(again)
  await waitFor(async () => expect(await sent()).toHaveLength(1))
})

test('who has taken the consent back on another phone is asked anew', async () => {
  await openFor('customer')
  await answer(true)
  // Kept from before the refusal and put back after it, so that the page begins with 'agreed'
  // although the latest answer was no.
  const known = await findAgreement(sharingAgreement)
  await answer(false)
  if (known) await privacyCenter.setAgreement(known)
  open()
  await screen.findByText('agreed')
  // The renewed check gives false, so `send` sets 'open', which overrides the status from
  // `useSharing` and leads to the usual offer.
  await offer()
  expect(await sent()).toEqual([])
})

// An empty sponsor id makes the status 'impossible', for which the effect in `useSponsorShare`
// starts neither a timer nor a message.
test('who has no sponsor is not asked', async () => {
  await openFor('customer2')
  open()
  await screen.findByText('impossible')
})
