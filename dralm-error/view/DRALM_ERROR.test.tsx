/*
 * Draws the error view in a test DOM and reads back its title, description and button by test id,
 * so that each case checks the whole path from the given kind and templates to the words on
 * screen. Texts come from three places: the templates passed in, the common strings, and
 * ErrorTexts with its copy in storage. ErrorTexts is one object changed in place, so words altered
 * in one test carry over to the next unless they are put back.
 */
import { storage } from '@qv/platform/storage'
import { setCommonStrings } from '@qv/services/cms/commonStrings'
import { act, fireEvent, render, screen } from '@testing-library/react'
import type { ComponentProps } from 'react'
import { ERRORTYPES } from '../record/errorKinds'
import { ErrorTexts, updateErrorStrings } from '../record/errorTexts'
import { DRALM_ERROR } from './DRALM_ERROR'

type Props = ComponentProps<typeof DRALM_ERROR>

/**
 * The mount effect reads storage and draws again through promises; the async act gives these room
 * to settle before a test looks.
 */
const show = (props: Props) => act(async () => render(<DRALM_ERROR {...props} />))
/**
 * A part that is not drawn gives undefined instead of throwing, so a hidden button can be expected
 * like any text.
 */
const texts = () =>
  ['title', 'description', 'button'].map(
    part => screen.queryByTestId(`dralm-error-${part}`)?.textContent,
  )

/**
 * The header holds a backslash and an n, not a line break, as contentFor has to turn them into
 * one. Having imageConnection marks the list as the CMS form.
 */
const fromCms = (type: string) => ({
  type,
  header: `Sorry,\\n${type}`,
  description: 'We look for it.',
  message: 'Please wait.',
  cta: 'Again',
  imageConnection: { edges: [{ node: { url: 'http://pictures/light.png' } }] },
})
const contentStack = ['error', 'noInternet', 'sessionExpired', 'comingSoon'].map(fromCms)

beforeEach(() => {
  jest.spyOn(console, 'log').mockImplementation(() => {})
})
afterEach(() => jest.restoreAllMocks())

test('shows nothing while all is well, and leads on from a failure', async () => {
  const { rerender, container } = await show({})
  expect(container.textContent).toBe('')
  const onButtonPress = jest.fn()
  const onGoBackTextPress = jest.fn()
  const handlers = { onButtonPress, onGoBackTextPress }
  rerender(<DRALM_ERROR errorType={ERRORTYPES.ERROR500} {...handlers} />)
  screen.getByRole('heading', { name: 'Something Went Wrong!' })
  fireEvent.click(screen.getByRole('button', { name: 'REFRESH' }))
  fireEvent.click(screen.getByRole('button', { name: 'Go back to previous page' }))
  expect(onButtonPress).toHaveBeenCalledTimes(1)
  expect(onGoBackTextPress).toHaveBeenCalledTimes(1)
})

// Expected values stand in the order title, description, button. Those taken from ErrorTexts are
// read while this table is built, before a test has changed them.
test.each<[string, Props, (string | undefined)[]]>([
  [
    'a refused page has the texts of one that is not found',
    { errorType: ERRORTYPES.ERROR403, contentStack },
    ['Sorry,\nerror', 'We look for it. Please wait.', 'Again'],
  ],
  [
    'a failure that the CMS does not know has its own',
    { errorType: ERRORTYPES.ERROR500, contentStack },
    ['Something Went Wrong!', "We're working on it.", 'REFRESH'],
  ],
  [
    'an unknown kind counts as another',
    { errorType: 'new', defaultErrorType: ERRORTYPES.NOINTERNET },
    ['No Internet Detected', ErrorTexts.noInternetDescrition, 'Try Again'],
  ],
  [
    'texts can be given directly, the closest first',
    {
      errorType: ERRORTYPES.ERROR403,
      contentStack: [
        { errorType: ERRORTYPES.ERROR404, errorTitle: 'Not found' },
        { errorType: ERRORTYPES.ERROR403, errorTitle: 'Not for you', showButton: false },
      ],
    },
    ['Not for you', "We're working on it.", undefined],
  ],
  [
    'a product that is not there',
    { errorType: ERRORTYPES.PRODUCTNODATA, contentStack },
    ['No Product Available!', ErrorTexts.noProductDataDescription, 'REFRESH'],
  ],
])('%s', async (_, props, expected) => {
  await show(props)
  expect(texts()).toEqual(expected)
})

test('the texts of the CMS stay when it has none later', async () => {
  const { rerender } = await show({ errorType: ERRORTYPES.ERROR404, contentStack })
  // An empty list does not replace the templates held in state, so the entry from the first list
  // still answers for the new kind.
  rerender(<DRALM_ERROR errorType={ERRORTYPES.ERROR401} contentStack={[]} />)
  expect(texts()[0]).toBe('Sorry,\nsessionExpired')
})

test('says in the person’s language what the error page of the CMS has no entry for', async () => {
  // A copy is needed, because the mount effect writes the common strings into ErrorTexts itself.
  const before = { ...ErrorTexts }
  setCommonStrings({ noDataDescription: 'Hier gibt es zurzeit nichts.', refreshText: 'Neu laden' })
  await show({ errorType: ERRORTYPES.NODATA, contentStack })
  expect(texts().slice(1)).toEqual(['Hier gibt es zurzeit nichts.', 'Neu laden'])
  setCommonStrings({})
  await updateErrorStrings(before)
})

test('texts of the host are kept on the phone', async () => {
  const given = { error_401_title: 'Noch da?', error401Title: 'Still?', signInText: 'Anmelden' }
  // The snake case name wins over the camel case one, an empty text changes nothing, and an
  // unknown name is dropped.
  await updateErrorStrings({ ...given, tryAgain: '', other: 'x' })
  const kept = JSON.parse((await storage.getItem('errorContent')) ?? '')
  expect(kept).toEqual({ ...ErrorTexts, error401Title: 'Noch da?', signInText: 'Anmelden' })
  expect(kept.tryAgain).toBe('Try Again')

  // Only the object in memory changes here; storage still holds "Anmelden", which mounting must
  // bring back.
  ErrorTexts.signInText = 'As after a start'
  await show({ errorType: ERRORTYPES.ERROR401 })
  expect(texts()).toEqual(['Noch da?', ErrorTexts.error401Description, 'Anmelden'])
})
