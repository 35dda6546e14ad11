/*
 * Checks which addresses count as the maker's own, by scheme, host and port together, and which
 * are merely listed in the configuration.
 */
import { isConfiguredPage, isMakersPage, makersSites } from './configuredPages'

/**
 * The empty address yields no site, and the placeholders do no harm, since they lie in the path,
 * which a site leaves out.
 */
const configuration = {
  ORVANTA_URL: 'https://www.orvanta.example/site',
  MARALT_WEBVIEW_BASE_URL: 'https://shop.orvanta.example/',
  MARALT_CART_URL: 'https://cart.orvanta.example/$country$/$language$/cart',
  KR_CART_URL: '',
  WEBVIEW_INTERNAL_URLS: ['https://www.orvanta.example', 'https://pay.example/card', '/cart'],
}

// 443 is the default port of https, so naming it changes nothing, while 8443 makes another origin.
// What stands before an `@` is user information, so the host there is `evil.example`.
test.each([
  ['https://www.orvanta.example/other?x=1', 'the maker’s'],
  ['https://WWW.orvanta.example:443', 'the maker’s'],
  ['https://shop.orvanta.example/US/en', 'the maker’s'],
  ['https://cart.orvanta.example/US/en/cart', 'the maker’s'],
  ['https://pay.example/card/3', 'listed'],
  ['https://www.orvanta.example.evil.example/site', 'unknown'],
  ['https://www.orvanta.example@evil.example/site', 'unknown'],
  ['https://evil.example/?https://www.orvanta.example/site', 'unknown'],
  ['https://www.orvanta.example:8443/site', 'unknown'],
  ['http://www.orvanta.example/site', 'unknown'],
  ['https://orvanta.example/site', 'unknown'],
  ['file://www.orvanta.example/site', 'unknown'],
  ['null', 'unknown'],
  [undefined, 'unknown'],
])('the page %s is %s', (address, kind) => {
  expect(isMakersPage(address, configuration)).toBe(kind === 'the maker’s')
  // The maker's pages count as configured too, beside the listed ones.
  expect(isConfiguredPage(address, configuration)).toBe(kind !== 'unknown')
})

test('nothing is the maker’s before the configuration has come', () => {
  expect(makersSites({})).toEqual([])
  expect(makersSites(configuration)).toEqual([
    'https://www.orvanta.example',
    'https://shop.orvanta.example',
    'https://cart.orvanta.example',
  ])
})
