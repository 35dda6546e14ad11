import { firstStartKey } from '../secureStorage'
import { storage } from '../storage'
import { identity } from './index.native'

type Result = { type: string; url?: string }

/** Ends the page that the phone shows */
let mockClose: ((result: Result) => void) | undefined

jest.mock('expo-web-browser', () => ({
  async openAuthSessionAsync() {
    if (mockClose) throw new Error('Another web browser is already open')
    return new Promise<Result>(resolve => {
      mockClose = result => {
        mockClose = undefined
        resolve(result)
      }
    })
  },
  dismissAuthSession: () => mockClose?.({ type: 'dismiss' }),
}))

jest.mock('./openIdProvider', () => ({
  ...jest.requireActual('./openIdProvider'),
  openIdProvider: () => ({
    startSignIn: async () => ({ address: 'https://provider.test/sign-in', flow: {} }),
    redeem: async () => ({ access_token: 'access', id_token: 'id', expiresAt: Infinity }),
  }),
}))

test('a second sign-in on an iPhone takes the place of the page that is open', async () => {
  await identity.createConfig({ clientId: 'app', discoveryUri: 'https://provider.test' } as never)
  const ends: string[] = []
  for (const event of ['signInSuccess', 'onError', 'onCancelled'] as const)
    identity.on(event, () => ends.push(event))
  const pageOpens = () => new Promise(resolve => setTimeout(resolve, 10))
  const first = identity.signInWithBrowser({ noSSO: false })
  await pageOpens()
  const second = identity.signInWithBrowser({ noSSO: false })
  await pageOpens()
  mockClose?.({ type: 'success', url: 'pelto://signed-in?code=1' })
  await Promise.all([first, second])
  expect(ends).toEqual(['signInSuccess'])
})

test.each([
  ['goes on with who has stayed after all', false],
  ['finds nobody after a sign-out that was held up until the app ended', true],
])('a start %s', async (_, isLeaving) => {
  // This is no new install.
  await storage.setItem(firstStartKey, '{}')
  const signIn = identity.signInWithBrowser({ noSSO: false })
  await new Promise(resolve => setTimeout(resolve, 10))
  mockClose?.({ type: 'success', url: 'pelto://signed-in?code=1' })
  await signIn
  await identity.setLeaving(true)
  if (!isLeaving) await identity.setLeaving(false)
  expect(await identity.isAuthenticated()).toEqual({ authenticated: true })

  await jest.isolateModulesAsync(async () => {
    const started = (await import('./index.native')).identity
    expect(await started.isAuthenticated()).toEqual({ authenticated: !isLeaving })
  })
})
