/** @jest-environment ./testing/testEnvironment.cjs */

import { OverlayStack } from '@qv/mobile-ui/overlay/OverlayStack'
import { useOverlayStore } from '@qv/mobile-ui/overlay/overlayStore'
import { settings } from '@qv/sandbox/settings.ts'
import type { Person } from '@qv/sandbox/world/people.ts'
import { setConfigurations } from '@qv/services/configuration/configurationStore'
import { isAnythingInHand } from '@qv/services/inHand'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { displayName } from '@qv/services/signIn/displayName'
import { endAtProvider } from '@qv/testing/endAtProvider'
import { holdAnswer } from '@qv/testing/holdAnswer'
import { renderScreens } from '@qv/testing/renderScreens'
import { startTestSandbox, type TestSandbox } from '@qv/testing/startTestSandbox'
import { CommonActions, StackActions } from '@react-navigation/native'
import { act, fireEvent, screen, waitFor, within } from '@testing-library/react'
import { MembersOnly } from '../MembersOnly'
import { AccountForm } from './AccountForm'
import { AccountInformation } from './AccountInformation'
import { useNewestName } from './followName'

/**
 * Replaced before each test, so the helpers below read it when they run and must not keep its
 * origin from an earlier one.
 */
let sandbox: TestSandbox

/**
 * Asks the sandbox itself, past the app, so that a test can compare what is stored with what the
 * screen says. An unknown username gives undefined.
 */
async function personNow(username: string) {
  const answer = await fetch(`${sandbox.origin}/control/people`)
  const people = (await answer.json()) as Person[]
  return people.find(person => person.username === username)
}

/**
 * Readings are left out, so an empty list means that nothing was sent to change anything, however
 * often the account was read.
 */
const writes = async (path: string) =>
  (await sandbox.requests(path)).map(({ method }) => method).filter(method => method !== 'GET')

async function signIn(username: string) {
  await useAuthStore.getState().customSignIn(username, settings.password)
  await useAuthStore.getState().getUser()
}

/** The app below its pages */
function Root() {
  // Both stand beside the screens and so outlive a change of page: several tests go to Cart or
  // Home and look for a dialog there.
  useNewestName()
  return <OverlayStack>{null}</OverlayStack>
}

/**
 * Home lies below the form, so that a test can leave by popping to it. This does not wait for the
 * account; tests that hold back its answer need that, the others go through `openAs`.
 */
async function startAs(username: string, isCommerce: boolean) {
  await signIn(username)
  return renderScreens(
    {
      Home: null,
      AccountInformation: (
        <MembersOnly>
          <AccountForm isCommerce={isCommerce} />
        </MembersOnly>
      ),
      Cart: null,
    },
    {
      beside: <Root />,
      initialState: { routes: [{ name: 'Home' }, { name: 'AccountInformation' }] },
    },
  )
}

async function openAs(username: string, isCommerce: boolean) {
  const screens = await startAs(username, isCommerce)
  await allRead()
  return screens
}

/**
 * Passes at once when nothing is busy yet. After `comeBack` the tests therefore wait for a new
 * text first and call this second.
 */
const allRead = () => waitFor(() => expect(document.querySelector('[aria-busy="true"]')).toBeNull())

/**
 * The same button opens a section and saves it: the first press starts editing, the next one saves
 * what was typed.
 */
const press = (section: string) => fireEvent.click(screen.getByTestId(`show-${section}-edit-btn`))
const type = (label: string, value: string) =>
  fireEvent.change(screen.getByLabelText(label), { target: { value } })

const lineOne = () => (screen.getByLabelText('Address Line 1') as HTMLInputElement).value

/**
 * Does not wait for the save, so a second call right after it makes its change while the first may
 * still be on its way.
 */
function changeAddress(line1: string) {
  press('address')
  type('Address Line 1', line1)
  press('address')
}

// `needConfig` is asked at every request, so the settings must point to the new sandbox before a
// screen is rendered. The prefixes `/site`, `/api` and `/commerce` are those by which the tests
// later pick out requests and set faults.
beforeEach(async () => {
  sandbox = await startTestSandbox()
  const { origin } = sandbox
  setConfigurations({
    ORVANTA_URL: `${origin}/site`,
    ORVANTA_API_URL: `${origin}/api`,
    CUSTOMER_API_CLIENT_ID: settings.customerClientId,
    CUSTOMER_API_CLIENT_SECRET: settings.customerClientSecret,
    MARALT_API_BASE_URL: `${origin}/commerce`,
    MARALT_STORE_ID: '1001',
  })
})
afterEach(async () => {
  jest.restoreAllMocks()
  await sandbox.close()
})

// At the commerce platform an address without an id is sent as POST and one with an id as PATCH.
// 'customer2' starts without an address, so the first change must be a POST and the second a PATCH
// with the id that the first one brought about; a second POST would leave two addresses.
test.each([
  ['customer service', false, 'customer', ['PUT', 'PUT']],
  ['commerce platform', true, 'customer', ['PATCH', 'PATCH']],
  ['commerce platform, where there was none,', true, 'customer2', ['POST', 'PATCH']],
])('keeps one address at the %s after two changes in a row', async (_, ...setUp) => {
  const [isCommerce, username, expected] = setUp
  const before = await personNow(username)
  await openAs(username, isCommerce)
  changeAddress('1 First Street')
  changeAddress('2 Second Street')

  await waitFor(async () => {
    const after = await personNow(username)
    // Where an address was there before, its other fields and its id must survive both changes.
    // Where there was none, only the country can be foretold. The list of exactly one element also
    // fails if a second address has come up.
    const kept = before?.addresses[0] ?? { country: 'US' }
    expect(after?.addresses).toEqual([
      expect.objectContaining({ ...kept, line1: '2 Second Street' }),
    ])
  })
  expect(await writes(isCommerce ? '/commerce/accounts' : '/site/customer')).toEqual(expected)
})

test('takes the second press of a double one on Save for no choice of gender', async () => {
  await openAs('customer', false)
  // To look for it takes a busy machine longer than a double press.
  const male = screen.getByRole('radio', { name: 'Male' })
  changeAddress('1 First Street')
  fireEvent.click(male)
  await waitFor(async () =>
    expect((await personNow('customer'))?.addresses[0]?.line1).toBe('1 First Street'),
  )
  // A choice of gender would also be a PUT below this path, so a click that counted would show as
  // a second 'PUT'.
  expect(await writes('/site/customer')).toEqual(['PUT'])
})

test('nothing takes people from the message of a refused gender, unless they have gone on from it', async () => {
  const { container } = await openAs('customer', false)
  await sandbox.control('faults', { path: '/site/customer', method: 'PUT', status: 400 })
  await waitFor(async () => {
    // The test before may have pressed Save a moment ago.
    fireEvent.click(screen.getByRole('radio', { name: 'Male' }))
    expect(await writes('/site/customer')).not.toEqual([])
  })
  await screen.findByText('An error occured')
  // The message counts as something in hand while its page is in front: true here, false on Cart,
  // true again after going back, and false once Close is pressed.
  await waitFor(() => expect(isAnythingInHand()).toBe(true))
  act(() => container.dispatch(CommonActions.navigate('Cart')))
  await waitFor(() => expect(isAnythingInHand()).toBe(false))
  act(() => container.goBack())
  await waitFor(() => expect(isAnythingInHand()).toBe(true))
  fireEvent.click(screen.getByRole('button', { name: 'Close' }))
  await waitFor(() => expect(isAnythingInHand()).toBe(false))
})

/** As from another phone */
const moveAway = () =>
  fetch(`${sandbox.origin}/control/people/customer`, {
    method: 'PATCH',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify({
      preferredName: 'May',
      addresses: [{ id: 'adr-1001', line1: '9 Moved Away', city: 'Boise', country: 'US' }],
    }),
  })

/**
 * Leaves the app and returns to it. The tests count on the account being read again then, which is
 * how a change by `moveAway` gets to the screen.
 */
const comeBack = () =>
  act(() => {
    bench.appState('background')
    bench.appState('active')
  })

const untouched = ['9 Moved Away', '', 'Boise', '', '']
const begun = ['418 Juniper Lane', 'Apt 5', 'Orem', 'UT', '84601']

test.each([
  ['takes the one from another phone, and writes nothing back', undefined, untouched, []],
  ['stays whole once something is typed', 'Orem', begun, ['PUT']],
])('an address that is open when its owner comes back %s', async (_, city, lines, sent) => {
  await openAs('customer', false)
  press('address')
  if (city) type('City', city)
  await moveAway()
  comeBack()
  // `moveAway` changes the name along with the address, so 'May' on the screen proves that the new
  // reading has arrived. Without this wait the boxes could be compared too early.
  await screen.findByText('May')
  await allRead()
  const shown = screen.getAllByRole('textbox').map(field => (field as HTMLInputElement).value)
  expect(shown).toEqual(lines)

  press('address')
  // The first and third line are compared with what is stored: '9 Moved Away' and 'Boise' where
  // nothing was typed, '418 Juniper Lane' and 'Orem' where the city was.
  const [line1, , kept] = lines
  await waitFor(async () => expect(await writes('/site/customer')).toEqual(sent))
  await waitFor(async () =>
    expect((await personNow('customer'))?.addresses).toMatchObject([{ line1, city: kept }]),
  )
})

test('calls people by a name that was saved while their account was still being read', async () => {
  await openAs('customer', false)
  press('name')
  type('Preferred Name', 'Mayita')
  press('name')
  const name = () => displayName(useAuthStore.getState().user ?? {})
  await waitFor(() => expect(name()).toBe('Mayita'))
  // Stands for a reading that began before the save and still brings the old 'Maya'. The check
  // after it does not wait, so the saved name has to win within the same `act`.
  const { user, overwriteUser } = useAuthStore.getState()
  act(() => overwriteUser({ ...user, qjData: { preferredName: 'Maya' } }))
  expect(name()).toBe('Mayita')
  await allRead()
})

test.each([
  ['as soon as it is saved', false, {}],
  ['also where the provider knows no account number', true, { sapId: undefined }],
])('calls people by a new preferred name %s', async (_, isCommerce, profile) => {
  await openAs('customer', isCommerce)
  const { user, overwriteUser } = useAuthStore.getState()
  // The row's profile is spread last: `{ sapId: undefined }` covers the number that the provider
  // gave, while `{}` leaves everything as it is.
  const user_profile = { ...user?.user_profile, ...profile }
  act(() => overwriteUser({ ...user, user_profile, qjData: { preferredName: 'Maya' } }))
  await allRead()
  press('name')
  type('Preferred Name', 'Mayita')
  press('name')
  await waitFor(() => expect(displayName(useAuthStore.getState().user ?? {})).toBe('Mayita'))
  await allRead()
})

test.each([
  ['customer service', false, '/site/qjservice'],
  ['commerce platform', true, '/commerce/customers'],
])(
  'asks the %s once for a name that another phone has changed, for all pages',
  async (_, ...setUp) => {
    const [isCommerce, path] = setUp
    await openAs('customer', isCommerce)
    const { user, overwriteUser } = useAuthStore.getState()
    // Sets the old name in the store, so that 'May' can get there only by way of the new reading.
    act(() => overwriteUser({ ...user, qjData: { preferredName: 'Maya' } }))
    const name = () => displayName(useAuthStore.getState().user ?? {})
    const asked = async () => (await sandbox.requests(path)).length
    const before = await asked()
    await moveAway()
    comeBack()
    await screen.findByText('May')
    await waitFor(() => expect(name()).toBe('May'))
    await allRead()
    // One request has to serve both the page, which shows 'May', and the name in the store, which
    // other pages use. If each asked for itself, this would be `before + 2`.
    expect(await asked()).toBe(before + 1)
  },
)

test('shows the address of another phone once what was typed here is taken back', async () => {
  await openAs('customer', false)
  press('address')
  type('City', 'Orem')
  await moveAway()
  comeBack()
  await screen.findByText('May')
  await allRead()
  // 'Provo' is the city that the account held when editing began, so the draft no longer differs
  // from it. Save then sends nothing, and the page is free to show the address that was read in
  // the meantime.
  type('City', 'Provo')
  press('address')
  await screen.findByText('9 Moved Away')
  expect(await writes('/site/customer')).toEqual([])
})

test('writes the address whole, as two halves of two phones are no place', async () => {
  await openAs('customer', false)
  press('address')
  type('City', 'Orem')
  // No `comeBack` follows, so the form does not know of this move. If it sent only the typed city,
  // the service would be left with '9 Moved Away' in 'Orem'; all fields together put the whole old
  // address back, with the new city.
  await moveAway()
  press('address')
  await waitFor(async () =>
    expect((await personNow('customer'))?.addresses).toMatchObject([
      { line1: '418 Juniper Lane', city: 'Orem', postalCode: '84601' },
    ]),
  )
})

test('reads the account once more for whoever comes back before it has answered', async () => {
  const answer = holdAnswer('get', '/site/customer')
  await startAs('customer', false)
  // The request must have reached the sandbox before the address changes. Its held answer still
  // carries the old street, which is why '418 Juniper Lane' has to appear first and '9 Moved Away'
  // only with the second reading.
  await waitFor(async () => expect(await sandbox.requests('/site/customer')).toHaveLength(1))
  await moveAway()
  comeBack()
  answer()
  await screen.findByText('418 Juniper Lane')
  await screen.findByText('9 Moved Away')
})

test('saves no address before it has read the one that is there', async () => {
  // The fault names no method and holds once, so it meets the reading with which the form opens
  // and lets the next one through.
  await sandbox.control('faults', { path: '/site/customer', status: 503, times: 1 })
  await openAs('customer', false)
  changeAddress('1 First Street')
  await screen.findByText('An error occured')
  expect(await writes('/site/customer')).toEqual([])

  // A second reading has got through by now. The two presses open the section and save it: the
  // typed street was kept, and it goes out with the city and country that have just been read.
  await screen.findByText('Provo')
  press('address')
  press('address')
  await waitFor(async () =>
    expect((await personNow('customer'))?.addresses).toMatchObject([
      { line1: '1 First Street', city: 'Provo', country: 'US' },
    ]),
  )
})

test('leaves an answer on its way alone when Save is pressed before it', async () => {
  const answer = holdAnswer('get', '/site/customer')
  await startAs('customer', false)
  changeAddress('1 First Street')
  await screen.findByText('An error occured')
  answer()
  await screen.findByText('Provo')
  // The early Save must not start a reading of its own, as the first one is still on its way. Only
  // a reading that has failed needs another.
  expect(await sandbox.requests('/site/customer')).toHaveLength(1)
  press('address')
  expect(lineOne()).toBe('1 First Street')
})

test('brings a refused address back on Edit, also after the account was read again', async () => {
  await openAs('customer', false)
  await sandbox.control('faults', { path: '/site/customer', method: 'PUT', status: 503, times: 1 })
  changeAddress('1 First Street')
  await screen.findByText('An error occured')
  // `match` gives null where nothing was reported, so no report fails here just as two would: the
  // refusal has to be reported exactly once.
  expect(JSON.stringify(bench.calls('crashReports')).match(/answered 503/g)).toHaveLength(1)
  fireEvent.click(screen.getByRole('button', { name: 'Close' }))
  expect(screen.getByText('418 Juniper Lane')).toBeTruthy()
  const { user, overwriteUser } = useAuthStore.getState()
  // A new object with the same content stands for a fresh reading of the user. It must not wipe
  // out the refused draft, which the next press on Edit brings back.
  act(() => overwriteUser({ ...user }))
  await allRead()
  press('address')
  expect(lineOne()).toBe('1 First Street')
})

test.each([
  ['customer service', false, '/site'],
  ['commerce platform', true, '/commerce'],
])('a log tells neither what the %s has refused nor whose it is', async (_, isCommerce, path) => {
  await openAs('customer', isCommerce)
  await sandbox.control('faults', { path, status: 503 })
  changeAddress('1 First Street')
  // The fault names no method, so readings fail as well as changes, and either of the two messages
  // may come.
  await screen.findByText(/An error occured|We could not find out/)
  press('name')
  fireEvent.change(screen.getByRole('textbox'), { target: { value: 'Wilhelmina' } })
  press('name')
  const logged = () =>
    JSON.stringify([
      jest.mocked(console.warn).mock.calls,
      jest.mocked(console.error).mock.calls,
      bench.calls('rum'),
      bench.calls('crashReports'),
    ])
  await waitFor(() => expect(logged()).toContain('updating preferred name'))
  // These texts have to be there before the last check means anything: an empty log would hold no
  // private words either. The wait above is for the name, which was changed last.
  expect(logged()).toContain('Error updating account address for user')
  expect(logged()).toContain('answered 503')
  expect(logged()).not.toMatch(/First Street|Juniper Lane|Wilhelmina|US01004711/)
})

test('forgets the typed passwords once the new one is saved, and not before', async () => {
  const password = (label: string) => screen.getByLabelText(label) as HTMLInputElement
  function save(current: string) {
    type('Current Password', current)
    type('New Password', 'glow')
    press('password')
  }
  await openAs('customer', false)
  press('password')
  // Makes a password readable, so that the type 'password' in the last check shows that saving has
  // hidden it again as well as emptied it.
  fireEvent.click(screen.getAllByText('Show')[0] as HTMLElement)
  save('wrong')
  await screen.findByText('An error occured')
  // Opens the section again after the refusal. The new password must still be there, so that only
  // the wrong current one has to be typed again.
  press('password')
  expect(password('New Password').value).toBe('glow')

  save(settings.password)
  // Pressed without waiting for the answer, so the section is open while the save is on its way.
  // The fields empty themselves only when it has succeeded, hence the wait below.
  press('password')
  await waitFor(() => expect(password('New Password').value).toBe(''))
  expect(password('Current Password')).toMatchObject({ value: '', type: 'password' })
})

test('a refused password is told to whoever has gone on, by name, and only as long as it stands', async () => {
  const { container } = await openAs('customer', false)
  function change(current: string) {
    press('password')
    type('Current Password', current)
    type('New Password', 'glow')
    press('password')
  }
  const service = '/api/account-util-proxy'
  // The delay leaves time to go to Cart before the refusal arrives; on the form itself it would be
  // shown in place and not as a dialog.
  await sandbox.control('faults', { path: service, delay: 300, after: true })
  change('wrong')
  act(() => container.navigate('Cart'))
  await screen.findByRole('dialog', { name: 'Password' })
  // Clearing the overlays must not take this message away. The next line looks for it without
  // waiting, so it has to be there still and not come back later.
  act(() => useOverlayStore.getState().clearOverlays())
  const alert = screen.getByRole('dialog', { name: 'Password' })
  within(alert).getByText('Your new password was not saved. The one you had is still valid.')

  // The next try takes its place, and of two that fail one after the other the last one is told of.
  act(() => container.goBack())
  change('wrong')
  expect(screen.queryByRole('dialog')).toBeNull()
  change(settings.password)
  act(() => container.navigate('Cart'))
  // The first 400 is the one told of above. The second comes from a try that was followed by a
  // third without a wait, and the third succeeds, so neither a dialog nor a message on the page
  // may be left of it.
  await waitFor(async () =>
    expect((await sandbox.requests(service)).map(({ status }) => status)).toEqual([400, 400, 200]),
  )
  act(() => container.goBack())
  await waitFor(() => expect(screen.queryByText('An error occured')).toBeNull())
  expect(screen.queryByRole('dialog')).toBeNull()
})

test('whoever has signed out hears nothing of what they have changed before', async () => {
  const { container } = await openAs('customer', false)
  const path = '/site/customer'
  await sandbox.control('faults', { path, method: 'PUT', status: 400 })
  const answer = holdAnswer('put', path)
  changeAddress('1 First Street')
  act(() => container.navigate('Cart'))
  await waitFor(async () => expect(await writes(path)).toHaveLength(1))
  await act(() => useAuthStore.getState().signOut())
  answer()
  const logged = () => JSON.stringify(bench.calls('crashReports'))
  // The report proves that the refusal did arrive after signing out. Without this wait the missing
  // dialog could just mean that the answer was still on its way.
  await waitFor(() => expect(logged()).toContain('answered 400'))
  expect(screen.queryByRole('dialog')).toBeNull()
})

test('whom the provider signs out is told what was not saved', async () => {
  await openAs('customer', false)
  press('name')
  fireEvent.change(screen.getByDisplayValue('Maya'), { target: { value: 'Mai' } })
  // Save is pressed inside the callback and not before it, so that the end of the session falls on
  // this very change.
  await endAtProvider(sandbox, 'customer', async () => {
    press('name')
    const alert = await screen.findByRole('dialog', { name: 'Preferred Name' })
    within(alert).getByText('Your change was not saved.')
    fireEvent.click(within(alert).getByText('Close'))
  })
})

test('what was not saved is told again to who had not closed it when the provider ended their session', async () => {
  const { container } = await openAs('customer', false)
  await sandbox.control('faults', { path: '/site/customer', method: 'PUT', status: 400 })
  changeAddress('1 First Street')
  act(() => container.navigate('Cart'))
  const alert = () => screen.findByRole('dialog', { name: 'Account Address' })
  await alert()
  await act(() => endAtProvider(sandbox, 'customer'))
  // With nobody signed in the message is hidden but not forgotten: it has to return as soon as the
  // same person signs in.
  expect(screen.queryByRole('dialog')).toBeNull()
  await act(() => signIn('customer'))
  fireEvent.click(within(await alert()).getByText('Close'))

  // The same steps once more, now with the message closed: this time signing in must not bring it
  // back.
  await act(() => endAtProvider(sandbox, 'customer'))
  await act(() => signIn('customer'))
  expect(screen.queryByRole('dialog')).toBeNull()
})

test('an address whose saving has lost its answer is looked for, and sent again on request', async () => {
  const { container } = await openAs('customer', false)
  const fault = { path: '/site/customer', method: 'PUT', drop: true, times: 1 }
  // With `after` the sandbox carries out the change and then drops the answer, so the new street
  // is stored although the app sees a failure.
  await sandbox.control('faults', { ...fault, after: true })
  changeAddress('1 First Street')
  const kept = async () => (await personNow('customer'))?.addresses[0]?.line1
  await waitFor(async () => expect(await writes('/site/customer')).toHaveLength(1))
  act(() => container.dispatch(StackActions.popTo('Home')))
  // The three are the reading on opening, the PUT without an answer, and one more reading that
  // looks for the address. It finds '1 First Street', so there is nothing to tell.
  await waitFor(async () => expect(await sandbox.requests('/site/customer')).toHaveLength(3))
  expect(screen.queryByRole('dialog')).toBeNull()

  act(() => container.navigate('AccountInformation'))
  await screen.findByText('1 First Street')
  // Without `after` the PUT is dropped before it changes anything. The app then finds the old
  // street and asks, and as the fault holds once, 'Try again' gets through.
  await sandbox.control('faults', fault)
  changeAddress('2 Second Street')
  act(() => container.dispatch(StackActions.popTo('Home')))
  const alert = await screen.findByRole('dialog', { name: 'Account Address' })
  fireEvent.click(within(alert).getByRole('button', { name: 'Try again' }))
  await waitFor(async () => expect(await kept()).toBe('2 Second Street'))
})

test('asks before what was typed is lost, and only then', async () => {
  const { container, routes } = await openAs('customer', false)
  // As a tapped push does it
  const leadHome = () => act(() => container.dispatch(StackActions.popTo('Home')))
  press('address')
  type('Address Line 1', '1 First Street')
  leadHome()
  fireEvent.click(await screen.findByRole('button', { name: 'Stay' }))
  expect(lineOne()).toBe('1 First Street')
  // This is the street that the account holds, so nothing would be lost any more and the way to
  // Home is free without a question.
  type('Address Line 1', '418 Juniper Lane')
  leadHome()
  expect(routes()).toEqual(['Home'])
})

test('takes back an empty name at the commerce platform, and offers no password there', async () => {
  await openAs('customer', true)
  // The same person has a password section in the tests that pass false, so it is `isCommerce`
  // alone that takes it away.
  expect(screen.queryByTestId('show-password-edit-btn')).toBeNull()
  press('name')
  type('Preferred Name', '')
  press('name')
  await screen.findByText('Preferred name cannot be empty')
  expect(screen.getByText('Maya')).toBeTruthy()
  // The empty name is turned down before a request is made: the old one is back on the screen and
  // nothing was sent.
  expect(await writes('/commerce/customers')).toEqual([])
})

test('shows and takes the name of a region of which the account keeps the code', async () => {
  const home = { id: 'adr-1', line1: '神宮前1-2-3', city: '渋谷区', region: '13', country: 'JP' }
  await fetch(`${sandbox.origin}/control/people/customer`, {
    method: 'PATCH',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify({ addresses: [{ ...home, postalCode: '150-0001' }] }),
  })
  await openAs('customer', false)
  screen.getByText('東京都')
  const kept = async () => (await personNow('customer'))?.addresses[0]
  // Only the street changes here, so the region has to go back as the code '13' although the page
  // shows it as 東京都.
  changeAddress('神宮前4-5-6')
  await waitFor(async () =>
    expect(await kept()).toMatchObject({ line1: '神宮前4-5-6', region: '13' }),
  )

  press('address')
  // The other way round: the typed name 大阪府 has to be stored as its code '27' and shown as a name
  // again.
  type('Region', '大阪府')
  press('address')
  await waitFor(async () => expect((await kept())?.region).toBe('27'))
  await screen.findByText('大阪府')
})

test.each([
  ['finds what they had typed, but for passwords', 'customer', '1 Half Typed'],
  ['finds their own account', 'distributor', undefined],
])('who signs in after the provider has ended a session %s', async (_, username, line1) => {
  await signIn('customer')
  renderScreens({ AccountInformation })
  await allRead()
  press('password')
  type('New Password', 'secret')
  press('address')
  type('Address Line 1', '1 Half Typed')
  await act(() => endAtProvider(sandbox, 'customer'))
  await screen.findByText(/^Your sign-in has run out/)

  await act(() => signIn(username))
  await waitFor(() => expect(screen.queryByText(/^Your sign-in has run out/)).toBeNull())
  await allRead()
  // Holds for both rows: a typed password does not outlive the session, not even for the person
  // who typed it.
  expect(screen.queryByLabelText('New Password')).toBeNull()
  // The other person must find the section closed. The field is then missing, `?.value` gives
  // undefined, and that is the `line1` of their row.
  expect(screen.queryByLabelText<HTMLInputElement>('Address Line 1')?.value).toBe(line1)
  if (!line1) return
  press('address')
  await waitFor(async () =>
    expect((await personNow('customer'))?.addresses[0]?.line1).toBe('1 Half Typed'),
  )
})

test.each([
  ['learns how these have ended', undefined],
  ['can change their mind', 'May'],
])('who is back before their changes have been answered %s', async (_, laterName) => {
  await signIn('customer')
  renderScreens({ AccountInformation })
  await allRead()
  await sandbox.control('faults', { path: '/site/customer', method: 'PUT', status: 400 })
  // Both answers are held until the same person is signed in again. Then the POST of the name
  // succeeds, while the PUT of the address is refused with 400.
  const answers = [holdAnswer('post', '/qjservice'), holdAnswer('put', '/account')]
  press('name')
  type('Preferred Name', 'Mayita')
  press('name')
  changeAddress('1 First Street')
  await waitFor(async () => expect(await writes('/site')).toHaveLength(2))
  await act(() => endAtProvider(sandbox, 'customer'))
  await act(() => signIn('customer'))
  const name = () => displayName(useAuthStore.getState().user ?? {})
  if (laterName) {
    press('name')
    type('Preferred Name', laterName)
    press('name')
  }

  for (const answer of answers) answer()
  await screen.findByText('An error occured')
  expect(screen.getByText('1 First Street')).toBeTruthy()
  // Without a later name 'Mayita' has to arrive although its session has ended. With one, the late
  // answer for 'Mayita' must not cover 'May', neither in the store nor at the service.
  const lastName = laterName ?? 'Mayita'
  await waitFor(() => expect(name()).toBe(lastName))
  expect((await personNow('customer'))?.preferredName).toBe(lastName)
  await allRead()
})
