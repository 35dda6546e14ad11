/** @jest-environment ./sandbox/testEnvironment.cjs */
import type { RunningSandbox } from '../server.ts'
import { settings } from '../settings.ts'

/**
 * One sandbox serves all tests here, so what a test changes in it would be seen by those after it.
 */
let sandbox: RunningSandbox
beforeAll(async () => {
  // Port 0 lets the system choose a free one, so addresses have to start from `sandbox.origin`.
  sandbox = await startSandbox({ port: 0 })
})
afterAll(() => sandbox.close())

/** What the page at an address says, after all that leads there. */
async function visit(address: string, browser = 'en-US,en;q=0.9') {
  const headers = { 'accept-language': browser }
  // `fetch` keeps no cookies between requests, so the first redirect is taken by hand; otherwise
  // the cookies set along with it would be lost.
  const answer = await fetch(sandbox.origin + address, { headers, redirect: 'manual' })
  const next = answer.headers.get('location')
  if (!next) return answer.text()
  // Of "a=1; Path=/" only "a=1" belongs in a request's cookie header.
  const cookie = answer.headers.getSetCookie().map(line => line.split(';')[0])
  const page = await fetch(new URL(next, sandbox.origin), {
    headers: { ...headers, cookie: cookie.join('; ') },
  })
  return page.text()
}

/**
 * The challenge can be a constant because no test here redeems a code, which would need its
 * verifier.
 */
const signIn = (uiLocales: string) =>
  `/identity/auth?${new URLSearchParams({
    response_type: 'code',
    client_id: settings.oidcClientId,
    redirect_uri: settings.oidcRedirectUri,
    scope: 'openid',
    code_challenge: 'E9Melhoa2OwvFrEMTJguCHaoeK1t8URWbuGJSstw-cM',
    code_challenge_method: 'S256',
    ui_locales: uiLocales,
  })}`

// Each row gives an address, the browser's languages, the expected `lang` and a word from the
// page. "zh-Hans" is what `page` writes for "zh-chs"; "id" and "sv" are unknown to the pages and
// so lead to English.
test.each([
  ['what the app asks for', signIn('zh-Hans en'), 'de', 'zh-Hans', '密码'],
  ['else the browser’s language', signIn(''), 'fr-CA,fr;q=0.9,en;q=0.8', 'fr', 'Mot de passe'],
  ['else English', signIn('id'), 'sv', 'en', 'Password'],
  ['the market’s language', '/shop/DE/de/signup', 'en', 'de', 'Vorname'],
  ['the site’s language', '/site/static/signup/ja_JP/MEMBER/signup-page/', 'en', 'ja', '姓'],
  ['the reader’s language', '/site/documents/contact?language=de', 'en', 'de', 'Hilfe'],
  ['the browser’s alone', '/site/documents/terms-of-use', 'es-MX', 'es', 'Condiciones de uso'],
])('a page speaks %s', async (_, address, browser, language, text) => {
  const page = await visit(address, browser)
  expect(page).toContain(`<html lang="${language}">`)
  expect(page).toContain(text)
})

// The country stays CA throughout, so only the header can change the language.
test.each([
  ['fr-CA', 'Payez en 4 fois'],
  ['ja-JP', '無利息の4回払い'],
  ['sv', 'Pay in 4'],
])('the offer of instalments speaks %s', async (language, text) => {
  const offer = await fetch(
    `${sandbox.origin}/PaymentPaypal/v1/financing-presentment/CA?amount=120`,
    { headers: { client_id: settings.customerClientId, 'accept-language': language } },
  )
  expect(await offer.text()).toContain(text)
})
