import { dismissAuthSession, openAuthSessionAsync } from 'expo-web-browser'
import { whilePhoneShows } from '../aboveModals/phonePages'
import { phone } from '../phone'
import type { Identity } from './contract'
import { createIdentity } from './createIdentity'

export type * from './contract'

const options = (toolbarColor: string, noSSO = false) => ({
  toolbarColor,
  preferEphemeralSession: noSSO,
})

async function open(address: string, redirectUri: string, shown: ReturnType<typeof options>) {
  const result = await whilePhoneShows(() => openAuthSessionAsync(address, redirectUri, shown))
  return result.type === 'success' ? result.url : undefined
}

export const identity: Identity = createIdentity({
  redirectUris: ({ redirectUri, endSessionRedirectUri }) => ({
    signIn: redirectUri,
    signOut: endSessionRedirectUri,
  }),
  async signIn(prepare, { redirectUri, androidChromeTabColor }, { noSSO }) {
    const { address } = await prepare()
    // An iPhone refuses a second page, and the first may be that of a sign-out. On Android it is gone.
    if (phone.platform === 'ios') dismissAuthSession()
    return open(address, redirectUri, options(androidChromeTabColor, noSSO))
  },
  signOut: (address, _state, { endSessionRedirectUri, androidChromeTabColor }) =>
    open(address, endSessionRedirectUri, options(androidChromeTabColor)),
})
