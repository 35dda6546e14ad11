/*
 * Pins down the exact addresses at which people sign up, which pages may speak to the app, and
 * which addresses a page may have opened. The functions under test depend on their arguments
 * alone, so the cases share one configuration and need no set-up or order.
 */
import { isSignUpPage, readMessage, signUpAddress } from './signUpPages'

/**
 * `MARALT_ACTIVE` alone does not choose the commerce platform; the first table leaves out the
 * second flag and stays on the maker's site. The shop's base ends in a slash and the site's does
 * not, as `signUpAddress` joins them differently.
 */
const configuration = {
  ORVANTA_URL: 'https://www.orvanta.example/site',
  MARALT_WEBVIEW_BASE_URL: 'https://shop.orvanta.example/',
  MARALT_ACTIVE: true,
  SIGNUP_BA_MARKETS: ['US'],
  SIGNUP_MEMBER_MARKETS: ['JP'],
}
const site = 'https://www.orvanta.example/site/static/signup'
const shop = 'https://shop.orvanta.example/US/en'

// The market lists decide the type, and the type decides the step: `#.html` for CUSTOMER,
// `#1.html` for the others. The US gets no origin. In the last row the sponsor is encoded, so its
// `&inviteId=2` stays part of the sponsor and adds no parameter.
test.each([
  ['DE', 'de', undefined, `${site}/de_DE/CUSTOMER/sponsor-search/#.html?origin=KBT`],
  ['US', 'en', undefined, `${site}/en_US/BRAND_AFFILIATE/sponsor-search/#1.html`],
  ['JP', 'ja', undefined, `${site}/ja_JP/MEMBER/sponsor-search/#1.html?origin=KBT`],
  [
    'US',
    'en',
    '123',
    `${site}/en_US/BRAND_AFFILIATE/signup-page/?&sponsor=123&inviteId=CustomInviteId`,
  ],
  [
    'DE',
    'de',
    '1&inviteId=2',
    `${site}/de_DE/CUSTOMER/signup-page/?&sponsor=1%26inviteId%3D2&inviteId=CustomInviteId&origin=KBT`,
  ],
])('in %s-%s with the sponsor %s, people sign up at %s', (country, language, sponsorId, page) => {
  expect(signUpAddress({ country, language, sponsorId }, configuration)).toBe(page)
})

test.each([
  [undefined, `${shop}/signup?isNativeApp=true`],
  ['1 2', `${shop}/static/signup/CUSTOMER/signup-page/?sponsor=1%202`],
])('on the commerce platform, with the sponsor %s, at %s', (sponsorId, page) => {
  const visitor = { country: 'US', language: 'en', sponsorId }
  expect(signUpAddress(visitor, { ...configuration, PELTO_ENABLE_MARALT_SIGN_UP: true })).toBe(page)
})

// Scheme and host both have to match. A host that merely begins with the site's name fails, and so
// does one that carries the site's address in its query.
test.each([
  [`${site}/en_US/`, true],
  ['https://shop.orvanta.example', true],
  ['https://www.orvanta.example.attacker.example/site', false],
  ['https://attacker.example/?https://www.orvanta.example/site', false],
  ['http://www.orvanta.example/site', false],
  ['about:blank', false],
])('the page %s speaks for the sign-up: %s', (address, speaks) => {
  expect(isSignUpPage(address, configuration)).toBe(speaks)
})

// A refused address leaves `page` undefined, though the rest of the message is still read.
test.each([
  ['https://help.example/', 'https://help.example/'],
  ['tel:911', undefined],
  ['javascript:alert(1)', undefined],
  ['help', undefined],
])('a page can open %s as %s', (url, page) => {
  expect(readMessage(JSON.stringify({ openInExternalBrowser: true, url }))?.page).toBe(page)
})
