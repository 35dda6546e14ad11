import * as Linking from 'expo-linking'
import { dismissAuthSession, openAuthSessionAsync, openBrowserAsync } from 'expo-web-browser'
import { whilePhoneShows } from '../aboveModals/phonePages'
import { appState } from '../appState'
import { untilInView } from '../appState/untilInView'
import { phone } from '../phone'
import { secureStorage } from '../secureStorage'
import type { Identity, IdentitySettings } from './contract'
import { createIdentity } from './createIdentity'
import type { Flow } from './openIdProvider'

export type * from './contract'

type Page = { address: string; redirectUri: string; toolbarColor: string; noSSO?: boolean }

async function openOnIPhone({ address, redirectUri, noSSO = false }: Page) {
  const result = await whilePhoneShows(
    () => openAuthSessionAsync(address, redirectUri, { preferEphemeralSession: noSSO }),
    dismissAuthSession,
  )
  return result.type === 'success' ? result.url : undefined
}

const isAnswerTo = (state: string, link: string) => link.includes(`state=${state}`)

/** The page lies in the app's own task, above it: it is gone once the app is in view again. */
async function openOnAndroid({ address, toolbarColor }: Page, state: string) {
  let stop = () => {}
  const end = new Promise<string | undefined>(resolve => {
    const links = Linking.addEventListener('url', ({ url }) => {
      if (isAnswerTo(state, url)) resolve(url)
    })
    // Android tells of the answer before.
    const returns = appState.onChange(now => {
      if (now === 'active') resolve(undefined)
    })
    stop = () => {
      links.remove()
      returns.remove()
    }
  })
  try {
    // In a task apart, an earlier page would come up again in place of this one.
    await openBrowserAsync(address, { toolbarColor, createTask: false })
    return await end
  } finally {
    stop()
  }
}

/**
 * A sign-in whose page is open. Android may end the app meanwhile, and start it anew with the answer;
 * an iPhone's page would go with the app.
 */
type Unfinished = { flow: Flow; settings: IdentitySettings }
const unfinishedKey = 'identityUnfinished'

async function signInOnAndroid(page: Page, unfinished: Unfinished) {
  await secureStorage.setItem(unfinishedKey, JSON.stringify(unfinished)).catch(() => {})
  try {
    return await openOnAndroid(page, unfinished.flow.state)
  } finally {
    await secureStorage.removeItem(unfinishedKey).catch(() => {})
  }
}

/** Forgotten before it is used: a code that is sent twice may end the session that it has begun. */
async function takeUnfinished(): Promise<Unfinished | undefined> {
  const text = await secureStorage.getItem(unfinishedKey)
  if (text === null) return undefined
  await secureStorage.removeItem(unfinishedKey)
  return JSON.parse(text)
}

let hasStarted = false
let newestSignIn = 0

export const identity: Identity = createIdentity({
  redirectUris: ({ redirectUri, endSessionRedirectUri }) => ({
    signIn: redirectUri,
    signOut: endSessionRedirectUri,
  }),

  async signIn(prepare, settings, { noSSO }) {
    newestSignIn += 1
    const own = newestSignIn
    const { address, flow } = await prepare()
    // For an app that is out of view a phone opens no page, or one that nobody finds.
    await untilInView()
    if (own !== newestSignIn) return undefined
    const { redirectUri, androidChromeTabColor: toolbarColor } = settings
    const page = { address, redirectUri, toolbarColor, noSSO }
    if (phone.platform === 'android') return signInOnAndroid(page, { flow, settings })
    // An iPhone refuses a second page, and the first may be that of a sign-out.
    dismissAuthSession()
    return openOnIPhone(page)
  },

  signOut(address, state, { endSessionRedirectUri: redirectUri, androidChromeTabColor }) {
    const page = { address, redirectUri, toolbarColor: androidChromeTabColor }
    if (phone.platform === 'android') return openOnAndroid(page, state)
    return openOnIPhone(page)
  },

  async resume(finish) {
    // Later ones are this run's own.
    if (hasStarted || phone.platform !== 'android') return
    hasStarted = true
    const unfinished = await takeUnfinished().catch(() => undefined)
    const link = Linking.getLinkingURL()
    if (!unfinished || !link || !isAnswerTo(unfinished.flow.state, link)) return
    await finish(unfinished.flow, link, unfinished.settings)
  },
})
