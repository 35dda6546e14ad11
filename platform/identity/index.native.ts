import { openAuthSessionAsync } from 'expo-web-browser'
import type { Identity } from './contract'
import { createIdentity } from './createIdentity'

export type * from './contract'

const options = (toolbarColor: string, noSSO = false) => ({
  toolbarColor,
  preferEphemeralSession: noSSO,
})

async function open(address: string, redirectUri: string, shown: ReturnType<typeof options>) {
  const result = await openAuthSessionAsync(address, redirectUri, shown)
  return result.type === 'success' ? result.url : undefined
}

export const identity: Identity = createIdentity({
  redirectUris: ({ redirectUri, endSessionRedirectUri }) => ({
    signIn: redirectUri,
    signOut: endSessionRedirectUri,
  }),
  async signIn(prepare, { redirectUri, androidChromeTabColor }, { noSSO }) {
    const { address } = await prepare()
    return open(address, redirectUri, options(androidChromeTabColor, noSSO))
  },
  signOut: (address, _state, { endSessionRedirectUri, androidChromeTabColor }) =>
    open(address, endSessionRedirectUri, options(androidChromeTabColor)),
})
