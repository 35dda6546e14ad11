import type { Identity } from './contract'
import { createIdentity } from './createIdentity'
import type { Flow } from './openIdProvider'

export type * from './contract'

const signedInPath = '/signed-in'
const signedOutPath = '/signed-out'
const flowKey = 'identityFlow'
const returnKey = 'identityReturn'

/** The sign-in under way in this tab; `page` is where the user was. */
type SavedFlow = Flow & { page: string }

const pause = (milliseconds: number) => new Promise(resolve => setTimeout(resolve, milliseconds))

function savedFlow(): SavedFlow | undefined {
  const text = sessionStorage.getItem(flowKey)
  return text ? JSON.parse(text) : undefined
}

const stateOf = (address: string) => new URL(address).searchParams.get('state')

/** The address that a returned window has left for the sign-in with this state. */
function handedOver(state: string): string | undefined {
  const address = localStorage.getItem(returnKey)
  if (!address || stateOf(address) !== state) return undefined
  localStorage.removeItem(returnKey)
  return address
}

/** A window's address once it is back at our own page; the provider's pages do not tell theirs. */
function returnedTo(path: string, target: Window): string | undefined {
  try {
    const { origin, pathname, href } = target.location
    return origin === location.origin && pathname === path ? href : undefined
  } catch {
    return undefined
  }
}

/**
 * What an earlier load of this page has left: a sign-in that took the page itself to the provider
 * and is back now, or one whose window is still open. In that window itself, hands the address to
 * the tab that waits for it.
 */
function takeUnfinished(): { flow: SavedFlow; address?: string } | undefined {
  if (typeof location === 'undefined') return undefined
  const flow = savedFlow()
  if (location.pathname !== signedInPath) return flow && { flow }
  const address = location.href
  history.replaceState(null, '', flow?.page ?? '/')
  if (flow?.state === stateOf(address)) return { flow, address }
  localStorage.setItem(returnKey, address)
  window.close()
  return undefined
}

let unfinished = takeUnfinished()
let newestSignIn = 0

/** Resolves when the page comes back from the browser's history instead of being loaded anew. */
const isBack = () =>
  new Promise<undefined>(resolve => {
    const listen = ({ persisted }: PageTransitionEvent) => {
      if (!persisted) return
      removeEventListener('pageshow', listen)
      resolve(undefined)
    }
    addEventListener('pageshow', listen)
  })

export const identity: Identity = createIdentity({
  // A browser cannot open the phone's addresses.
  redirectUris: () => ({
    signIn: location.origin + signedInPath,
    signOut: location.origin + signedOutPath,
  }),

  /** In a window of its own, so that the app stays; in the page itself where none may open. */
  async signIn(prepare) {
    newestSignIn += 1
    const own = newestSignIn
    // Opened before anything is waited for: browsers allow it only right after the user's touch.
    const target = window.open('about:blank', 'pelto-sign-in', 'popup,width=430,height=860')
    try {
      const { address, flow } = await prepare()
      if (own !== newestSignIn) return undefined
      const page = location.pathname + location.search + location.hash
      sessionStorage.setItem(flowKey, JSON.stringify({ ...flow, page }))
      if (!target) {
        location.assign(address)
        return await isBack()
      }
      target.location.replace(address)
      while (own === newestSignIn) {
        const isClosed = target.closed
        const returned = returnedTo(signedInPath, target) ?? handedOver(flow.state)
        if (returned || isClosed) return returned
        await pause(50)
      }
      return undefined
    } finally {
      if (own === newestSignIn) {
        target?.close()
        sessionStorage.removeItem(flowKey)
      }
    }
  },

  /** Unseen, in a frame: there is nothing to ask, and it needs no window that could be refused. */
  async signOut(address, { httpReadTimeout }) {
    const frame = document.createElement('iframe')
    frame.hidden = true
    frame.src = address
    document.body.append(frame)
    try {
      const end = Date.now() + httpReadTimeout * 1000
      while (Date.now() < end) {
        const returned = frame.contentWindow && returnedTo(signedOutPath, frame.contentWindow)
        if (returned) return returned
        await pause(20)
      }
      throw new Error('The identity provider did not end the session in time')
    } finally {
      frame.remove()
    }
  },

  async resume(finish) {
    const left = unfinished
    unfinished = undefined
    if (!left) return
    const { flow } = left
    const complete = async (address: string) => {
      sessionStorage.removeItem(flowKey)
      await finish(flow, address)
    }
    const address = left.address ?? handedOver(flow.state)
    if (address) return complete(address)
    addEventListener('storage', function listen() {
      const late = handedOver(flow.state)
      if (!late) return
      removeEventListener('storage', listen)
      // The app has started without a user; it starts again with the one who has signed in.
      void complete(late).then(() => location.reload())
    })
  },
})
