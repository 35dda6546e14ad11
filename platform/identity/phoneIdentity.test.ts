/*
 * Plays the phone around the identity module: the links, the browser's pages and the provider's
 * requests are mocks, whose state lives outside the isolated modules and so outlasts a restart.
 * `startApp` loads the module afresh and gathers its events in `ends`, and `openSignIn` begins a
 * sign-in and waits for its page. A test then answers either by closing the page with a result, as
 * on an iPhone, or by a link and a return to the foreground, as on Android.
 */
import '../bench/outside'
import { waitFor } from '@testing-library/dom'
import { firstStartKey } from '../secureStorage'
import { storage } from '../storage'
import type { Identity, IdentityEvents } from './contract'

type Page = { address: string; close(result: { type: string; url?: string }): void }

/** What the phone shows over the app, the latest last, and the link that it opened the app by last */
const mockPhone = { pages: [] as Page[], link: null as string | null, follow(_link: string) {} }

// Jest lifts these calls above the imports and lets their factories use outer variables only if
// the names begin with `mock`.
jest.mock('expo-linking', () => ({
  getLinkingURL: () => mockPhone.link,
  addEventListener(_: string, listener: (event: { url: string }) => void) {
    // Each new listener wraps the earlier ones, so a link reaches all of them in the order in
    // which they were added. Since `remove` does nothing, those from before a restart hear it too,
    // until `beforeEach` replaces `follow`.
    const { follow } = mockPhone
    mockPhone.follow = link => {
      follow(link)
      listener({ url: link })
    }
    return { remove() {} }
  },
}))

jest.mock('expo-web-browser', () => ({
  async openAuthSessionAsync(address: string) {
    // A second sign-in gets its page only if the first page has been dismissed before.
    if (mockPhone.pages.length > 0) throw new Error('Another web browser is already open')
    return new Promise(resolve => {
      const close = (result: object) => {
        // Emptied before the promise settles, so that whoever waits for it can open the next page
        // at once.
        mockPhone.pages = []
        resolve(result)
      }
      mockPhone.pages = [{ address, close }]
    })
  },
  dismissAuthSession: () => mockPhone.pages[0]?.close({ type: 'dismiss' }),
  async openBrowserAsync(address: string) {
    // This promise says only that the page has opened. The answer can come by a link alone, so
    // closing does nothing, and later pages pile up on earlier ones.
    mockPhone.pages.push({ address, close() {} })
    globalThis.bench.appState('background')
    return { type: 'opened' }
  },
}))

/**
 * Never set back, so that no two sign-ins in these tests share a state.
 */
let mockSignIns = 0
const mockRedeemed: unknown[] = []

// Only the requests are played; the module's other exports, such as `Cancelled` and `isFresh`,
// stay real.
jest.mock('./openIdProvider', () => ({
  ...jest.requireActual('./openIdProvider'),
  openIdProvider: ({ clientId }: { clientId: string }) => ({
    async startSignIn() {
      mockSignIns += 1
      const state = `state-${mockSignIns}`
      return { address: `https://provider.test/sign-in?state=${state}`, flow: { state } }
    },
    async redeem({ state }: { state: string }, address: string) {
      // Thrown before the code is noted, so `mockRedeemed` holds only the exchanges that
      // succeeded.
      if (address.includes('expired')) throw new Error('The code has expired')
      mockRedeemed.push([clientId, state, address])
      return { access_token: 'access', id_token: 'id', expiresAt: Infinity }
    },
  }),
}))

const settingsOf = (clientId: string) =>
  ({ clientId, discoveryUri: 'https://provider.test', androidChromeTabColor: 'white' }) as never

let ends: [string, object][]

/** As after a restart: nothing is in memory, and the phone's storage is as it was. */
async function startApp(clientId = 'app') {
  let identity!: Identity
  await jest.isolateModulesAsync(async () => {
    identity = (await import('./index.native')).identity
  })
  ends = []
  // The listeners must be there before `createConfig`, which finishes a sign-in that has outlived
  // the app; its event would otherwise be missed.
  for (const name of ['signInSuccess', 'onError', 'onCancelled'] as const)
    identity.on(name, (event: IdentityEvents[typeof name]) => ends.push([name, event]))
  await identity.createConfig(settingsOf(clientId))
  return identity
}

const answerTo = ({ address }: Page, code = 'code') =>
  `pelto://signed-in?code=${code}&state=${new URL(address).searchParams.get('state')}`

async function openSignIn(identity: Identity) {
  // An earlier page may still be the last in the list, so a new one is told by being another
  // object.
  const before = mockPhone.pages.at(-1)
  const end = identity.signInWithBrowser({ noSSO: false })
  const page = await waitFor(() => {
    const latest = mockPhone.pages.at(-1)
    if (!latest || latest === before) throw new Error('No page has opened')
    return latest
  })
  // `end` settles only once the page is answered. Inside an object it is not awaited along with
  // this function, which would otherwise wait for an answer that no test has given yet.
  return { end, page }
}

/** Android hands over the link before it shows the app. */
function returnToApp(link?: string) {
  if (link) mockPhone.follow(link)
  bench.appState('active')
}

beforeEach(async () => {
  // The new `follow` also drops the listeners of earlier tests.
  Object.assign(mockPhone, { pages: [], link: null, follow() {} })
  mockRedeemed.length = 0
  bench.reset()
  // This is no new install.
  await storage.setItem(firstStartKey, '{}')
})

test('a second sign-in on an iPhone takes the place of the page that is open', async () => {
  const identity = await startApp()
  const first = await openSignIn(identity)
  const second = await openSignIn(identity)
  expect(second.page).not.toBe(first.page)
  second.page.close({ type: 'success', url: answerTo(second.page) })
  await Promise.all([first.end, second.end])
  // The sign-in that was replaced ends too, but without an event: it is neither cancelled nor
  // failed.
  expect(ends.map(([name]) => name)).toEqual(['signInSuccess'])
})

describe('on Android', () => {
  // Jest runs the outer `beforeEach` first, so its `bench.reset()` comes before this choice and
  // not after it.
  beforeEach(() => bench.phone({ platform: 'android' }))

  test('whoever comes back without an answer begins anew, and an earlier page says nothing', async () => {
    const identity = await startApp()
    const first = await openSignIn(identity)
    returnToApp()
    await first.end
    expect(ends.map(([name]) => name)).toEqual(['onCancelled'])
    const second = await openSignIn(identity)
    // This link carries the state of the first sign-in while the second one waits, so its code
    // must not be redeemed.
    mockPhone.follow(answerTo(first.page))
    returnToApp(answerTo(second.page))
    await second.end
    expect(ends.map(([name]) => name)).toEqual(['onCancelled', 'signInSuccess'])
    expect(mockRedeemed).toHaveLength(1)
  })

  test('a sign-in outlives the app, with the settings that it began with, and is ended once', async () => {
    const { page } = await openSignIn(await startApp('of-japan'))
    // Nobody follows this link in the running app; the next start finds it through
    // `getLinkingURL`.
    mockPhone.link = answerTo(page)
    const identity = await startApp('of-the-us')
    expect(ends).toEqual([['signInSuccess', { isResumed: true }]])
    expect(await identity.isAuthenticated()).toEqual({ authenticated: true })
    await identity.createConfig(settingsOf('of-japan'))
    // The recent apps open it by the same link.
    await startApp()
    expect(ends).toEqual([])
    // The link was still there at the second `createConfig` and at the last start. One entry shows
    // that neither redeemed it again, and its client is the one that the sign-in began with, not
    // the one of the restart.
    expect(mockRedeemed).toEqual([['of-japan', expect.any(String), mockPhone.link]])
  })

  test.each([
    ['by its icon', () => null, []],
    ['by a link of somebody else', () => 'pelto://signed-in?code=theirs&state=theirs', []],
    ['too late', (page: Page) => answerTo(page, 'expired'), ['onError']],
  ])(
    'nobody is signed in where the app starts %s, and the next sign-in works',
    async (_, linkOf, expected) => {
      const { page } = await openSignIn(await startApp())
      mockPhone.link = linkOf(page)
      const identity = await startApp()
      expect(ends.map(([name]) => name)).toEqual(expected)
      const next = await openSignIn(identity)
      returnToApp(answerTo(next.page))
      await next.end
      // Only the last event counts here, since the case that came too late has left an `onError`
      // before it.
      expect(ends.at(-1)).toEqual(['signInSuccess', { isResumed: false }])
    },
  )
})

test.each([
  ['goes on with who has stayed after all', false],
  ['finds nobody after a sign-out that was held up until the app ended', true],
])('a start %s', async (_, isLeaving) => {
  const identity = await startApp()
  const { end, page } = await openSignIn(identity)
  page.close({ type: 'success', url: answerTo(page) })
  await end
  await identity.setLeaving(true)
  if (!isLeaving) await identity.setLeaving(false)
  // The mark for leaving changes nothing while the app runs; only the next start acts on it.
  expect(await identity.isAuthenticated()).toEqual({ authenticated: true })
  expect(await (await startApp()).isAuthenticated()).toEqual({ authenticated: !isLeaving })
})
