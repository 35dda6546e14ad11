/*
 * Checks the address that `sendMail` opens and what happens when opening fails. `window.open` is
 * replaced by a spy, so the tests read the address from its first call and take it apart with
 * `URL`, which undoes the encoding. Strings, user and spies are put back after each test.
 */
import { setCommonStrings } from '@qv/services/cms/commonStrings'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { sendMail } from './sendMail'

const open = () => jest.spyOn(window, 'open')
beforeEach(() => useAuthStore.setState({ user: { preferred_username: 'Zoë & Co' } }))
afterEach(() => {
  jest.restoreAllMocks()
  setCommonStrings({})
  useAuthStore.setState(useAuthStore.getInitialState(), true)
})

test('a mail has the whole subject and message, whatever signs are in them', async () => {
  const opened = open().mockReturnValue(null)
  await sendMail('Dry & red?', '50 % better #1')
  const { searchParams } = new URL(String(opened.mock.calls[0]?.[0]))
  expect(searchParams.get('subject')).toBe('Dry & red?')
  expect(searchParams.get('body')).toMatch(/Zoë & Co shared .* 50 % better #1$/)
})

test('a mail begins in the language of the app, without tags where the mail app would show them', async () => {
  const opened = open().mockReturnValue(null)
  setCommonStrings({ sharedSkinResults: '$1 hat geteilt.' })
  // iPhones get bold tags around the heading; here the body must be the bare text, as the exact
  // comparison shows.
  bench.phone({ platform: 'android' })
  await sendMail('Haut', 'Hallo')
  const { searchParams } = new URL(String(opened.mock.calls[0]?.[0]))
  expect(searchParams.get('body')).toBe('Zoë & Co hat geteilt. Hallo')
})

test('without a mail app the person is told, and the log hears nothing of the mail', async () => {
  open().mockImplementation(address => {
    // Carries the address in its message, so logging the error itself would put the mail into the
    // log.
    throw new Error(`Could not open URL '${address}'`)
  })
  jest.spyOn(window, 'alert').mockReturnValue()
  const log = jest.spyOn(console, 'error').mockReturnValue()
  await sendMail('My skin', 'It is dry')
  expect(window.alert).toHaveBeenCalledWith(expect.stringContaining('mailing Application'))
  expect(log.mock.calls).toEqual([[expect.not.stringContaining('mailto')]])
})
