/*
 * Checks with which headers a web page is opened in the app, and that an address which is none
 * ends at the error screen. The mocked WebPage keeps its latest props in `page`. A test calls
 * open, which sets up the person, the country and the configuration before it renders the screen,
 * and then reads the address and headers from there.
 */
import type { WebPageProps } from '@qv/platform/webPage'
import { setConfigurations } from '@qv/services/configuration/configurationStore'
import { setLocalization } from '@qv/services/localization/localization'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { renderScreens } from '@qv/testing/renderScreens'
import { act, screen } from '@testing-library/react'
import { WebViewContainer } from './WebViewContainer'

let page: WebPageProps | undefined

function mockWebPage(props: WebPageProps) {
  page = props
  return null
}
jest.mock('@qv/platform/webPage', () => ({ WebPage: mockWebPage }))

/**
 * A row of the table that passes undefined for getAccessToken gets the default, hence the token
 * 't'.
 */
async function open(url: unknown, country = 'US', getAccessToken = async () => ({ token: 't' })) {
  // Two tests expect that no page is rendered, and must not find an earlier one.
  page = undefined
  useAuthStore.setState({ getAccessToken })
  await setLocalization(country, 'en')
  setConfigurations({
    ORVANTA_URL: 'https://maker.example/site',
    KR_API_CLIENT: 'client',
    KR_API_KEY: 'key',
    CUSTOMER_API_CLIENT_ID: 'app',
    CUSTOMER_API_CLIENT_SECRET: 'secret',
    WEBVIEW_INTERNAL_URLS: ['https://maker.example/site', 'https://pay.example'],
  })
  const routes = [{ name: 'Home' }, { name: 'Page', params: { url } }]
  const app = renderScreens({ Home: null, Page: WebViewContainer }, { initialState: { routes } })
  // The headers are put together asynchronously, so the page may come after the first render.
  await act(async () => {})
  return app
}

beforeEach(() => {
  // Keeps expected failures, such as the refused token, out of the test output.
  for (const level of ['log', 'error'] as const) jest.spyOn(console, level).mockImplementation()
})
afterEach(() => jest.restoreAllMocks())

const url = 'https://maker.example/terms'
const korean = { 'orvapi-client': 'client', 'orvapi-key': 'key' }
const json = 'application/json'
/**
 * A function, so that the promise is not rejected before somebody asks for it.
 */
const refused = () => Promise.reject(new Error('No token'))

test.each([
  [
    'the app’s credentials',
    'US',
    undefined,
    { Accept: json, 'Content-Type': json, client_id: 'app', client_secret: 'secret' },
  ],
  ['in Korea the person’s token', 'KR', undefined, { ...korean, Authorization: 'Bearer t' }],
  [
    'there nothing of somebody whose token is not to be had',
    'KR',
    refused,
    { ...korean, Authorization: '' },
  ],
] as const)('a page of the maker gets %s', async (_, country, getAccessToken, headers) => {
  await open(url, country, getAccessToken)
  expect(page).toMatchObject({ address: url, headers })
})

// The first has the maker's address only in its query, the second lacks https, and the third is
// internal but not the maker's.
test.each([
  'https://other.example/?https://maker.example/',
  'http://maker.example/',
  'https://pay.example/',
])('the page %s gets neither', async address => {
  await open(address)
  expect(page).toMatchObject({ address })
  expect(page?.headers).toBeUndefined()
})

test.each(['javascript:alert(1)', undefined])('%s is no page, which is said', async address => {
  await open(address)
  expect(page).toBeUndefined()
  screen.getByTestId('error-screen-container')
})
