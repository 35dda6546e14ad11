/*
 * Renders the error screen against an Apollo client whose link either answers with chosen entries
 * or fails, then checks the texts, the picture and what the button does. Each call of `show` makes
 * a client with an empty cache, so no content passes from one test to the next.
 */
import { ApolloClient, ApolloLink, InMemoryCache } from '@apollo/client'
import { ApolloProvider } from '@apollo/client/react'
import { getLocalization, setLocalization } from '@qv/services/localization/localization'
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react'
import { of, throwError } from 'rxjs'
import { ErrorScreen } from './ErrorScreen'
import { type ErrorTexts, errorType } from './errorPageContent'

const entry = (error_type: string): ErrorTexts => ({
  error_type,
  error_title: `Title of ${error_type}`,
  error_message: `Message of ${error_type}`,
  button_label: `Button of ${error_type}`,
})

/** Draws the page outside of any navigator, as start-up does. */
async function show(page: Parameters<typeof ErrorScreen>[0], entries?: string[]) {
  // Goes unused without `entries`, as the link then fails instead.
  const answer = {
    data: { result: { items: [{ title: '', error_types: entries?.map(entry) }] } },
  }
  const client = new ApolloClient({
    cache: new InMemoryCache(),
    link: new ApolloLink(() =>
      entries ? of(answer) : throwError(() => new Error('The CMS is down')),
    ),
  })
  await act(async () => {
    render(
      <ApolloProvider client={client}>
        <ErrorScreen {...page} />
      </ApolloProvider>,
    )
  })
}

beforeEach(() => {
  // The failures are provoked, so their messages are kept out of the test output.
  jest.spyOn(console, 'error').mockImplementation(() => {})
  // Starts away from the US, so that a switch to "en_US" can be noticed.
  return setLocalization('DE', 'de')
})
afterEach(() => jest.restoreAllMocks())

test('without the CMS, a built-in text and a button that tries again', async () => {
  const refresh = jest.fn()
  await show({ errorCode: errorType.ERROR_404, refresh })
  screen.getByText('This is on our end not yours. We’re working on it.')
  screen.getByTestId('error-screen-404-image')
  fireEvent.click(screen.getByRole('button', { name: 'Refresh' }))
  // No arguments: the press event must not reach `refresh`.
  expect(refresh).toHaveBeenCalledWith()
})

test('an invalid market leads to the choice of another one, from the US', async () => {
  await show({ errorCode: errorType.INVALID_LOCALE })
  expect(screen.queryByTestId('error-screen-button-icon')).toBeNull()
  fireEvent.click(screen.getByRole('button', { name: 'Go To Market Selection' }))
  // The button's handler is asynchronous, and without a navigator the changed locale is the only
  // trace it leaves.
  await waitFor(() => expect(getLocalization()).toBe('en_US'))
})

// The first entry that has the code or is "DEFAULT_ERROR" wins, so a default in front hides the
// entry for "ERROR_404". The number 404 doesn't equal the text "ERROR_404" and gets the default.
test.each([
  ['ERROR_404', ['ERROR_404', 'DEFAULT_ERROR'], 'ERROR_404'],
  ['ERROR_404', ['DEFAULT_ERROR', 'ERROR_404'], 'DEFAULT_ERROR'],
  [404, ['ERROR_404', 'DEFAULT_ERROR'], 'DEFAULT_ERROR'],
  [undefined, ['ERROR_404', 'DEFAULT_ERROR'], 'DEFAULT_ERROR'],
])('for %s, of the texts %j those of %s', async (errorCode, entries, chosen) => {
  await show({ errorCode }, entries)
  await screen.findByText(`Message of ${chosen}`)
})

// The only entry is neither for this code nor a default, so nothing from the CMS matches.
test('where the CMS has no text that fits, the built-in one', async () => {
  await show({ errorCode: errorType.INVALID_LOCALE }, ['ERROR_404'])
  screen.getByText('No content available for current locale.')
})
