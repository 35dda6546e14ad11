/*
 * Checks where linkTarget sends a link, starting from facts under which a plain sign-up link would
 * open its route. The cases follow the order of the checks in the code: notice, outside sign-up,
 * parameters, route name, and finally the address of a web page.
 */
import { type LinkFacts, linkTarget } from './linkTarget'

const facts = (known: Partial<LinkFacts>): LinkFacts => ({
  navReference: 'SignUp',
  paramsRoute: '{}',
  routeNames: ['SplashScreen', 'PreSignIn', 'SignUp', 'Product Detail', 'WebView Container'],
  noticeDue: false,
  configuration: {
    ORVANTA_URL: 'https://www.orvanta.example/site',
    MARALT_WEBVIEW_BASE_URL: 'https://shop.orvanta.example/',
    KR_CART_URL: 'https://korea.example/cart',
    WEBVIEW_INTERNAL_URLS: ['https://pages.orvanta.example', '/cart'],
  },
  ...known,
})
/**
 * JSON.stringify drops an undefined url, so the "no page" row tests parameters without that key.
 */
const page = (url: unknown) => ({
  navReference: 'WebView Container',
  paramsRoute: JSON.stringify({ url }),
})
const toWelcome = { route: { name: 'PreSignIn' } }

test('a link opens its route with its parameters', () => {
  const paramsRoute = '{"productId":"01001234"}'
  expect(linkTarget(facts({ navReference: 'Product Detail', paramsRoute }))).toEqual({
    route: { name: 'Product Detail', params: { productId: '01001234' } },
  })
})

test('the notice comes before whatever the link names', () => {
  // Parameters that would throw and an unknown route together prove that the notice is decided
  // before either is looked at.
  const link = { navReference: 'Nowhere', paramsRoute: undefined, noticeDue: true }
  expect(linkTarget(facts(link))).toEqual({ route: { name: 'JapanRegulatory' } })
})

// An unescaped "&" would end the sponsor and begin another query parameter; a missing sponsor
// leaves the value empty.
test.each([
  ['A&B 1', 'A%26B%201'],
  [undefined, ''],
])('sign-up outside the app takes the sponsor %p along', (sponsorId, written) => {
  const externalSignUp = 'https://www.orvanta.example/join'
  expect(linkTarget(facts({ externalSignUp, sponsorId }))).toEqual({
    ...toWelcome,
    page: `https://www.orvanta.example/join?channel=BRIVO&maintainChannel=true&sponsor=${written}`,
  })
})

// Two rows look like the configured address as text only: what stands before the "@" is a user
// name, and the longer host merely starts alike. A comparison by prefix would accept the latter.
test.each([
  ['a route that the app lacks', { navReference: 'Nowhere' }],
  ['the splash itself', { navReference: 'SplashScreen' }],
  ['no text', { navReference: ['SignUp'] }],
  ['a page on another host', page('https://evil.example/')],
  ['a page that hides its host', page('https://www.orvanta.example@evil.example/')],
  ['a page on a host that only begins alike', page('https://www.orvanta.example.evil.example/')],
  ['a page without encryption', page('http://www.orvanta.example/site')],
  ['a script', page('javascript:alert(1)')],
  ['no page', page(undefined)],
])('a link to %s leads to the welcome page', (_, link) => {
  expect(linkTarget(facts(link))).toEqual(toWelcome)
})

// The last address shares only its host with KR_CART_URL, so the configured path sets no limit.
test.each([
  'https://www.orvanta.example/site/terms?x=1',
  'https://shop.orvanta.example/US/en',
  'https://pages.orvanta.example/',
  'https://korea.example/order',
])('a link opens the page %s', url => {
  expect(linkTarget(facts(page(url)))).toEqual({
    route: { name: 'WebView Container', params: { url } },
  })
})

// The first two are no JSON, as undefined becomes the word "undefined"; the other three parse, but
// not to a record.
test.each([undefined, 'x', '1', 'null', '[]'])('parameters %p fail', paramsRoute => {
  expect(() => linkTarget(facts({ paramsRoute }))).toThrow()
})
