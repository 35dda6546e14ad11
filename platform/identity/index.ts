import type { Identity } from './contract'
import { createIdentity } from './createIdentity'
import type { Flow } from './openIdProvider'

export type * from './contract'

/** A browser cannot open the phone's addresses; the provider comes back to a page of our own. */
const returnPage = '/identity-return.html'
/** Where that page leaves the provider's answer. */
const returnKey = 'identityReturn'
/** By this name the page knows that a window or frame was opened only for it. */
const windowName = 'pelto-identity'
const flowKey = 'identityFlow'

const pause = (milliseconds: number) => new Promise(resolve => setTimeout(resolve, milliseconds))
const returnAddress = () => location.origin + returnPage

function takeAnswer(state: string): string | undefined {
  const address = localStorage.getItem(returnKey)
  if (!address || new URL(address).searchParams.get('state') !== state) return undefined
  localStorage.removeItem(returnKey)
  return address
}

/** The provider's answer; undefined once nobody can give it any more. */
async function waitForAnswer(state: string, isOver: () => boolean): Promise<string | undefined> {
  for (;;) {
    // In this order, as a window closes right after it has left its answer.
    const isLast = isOver()
    const address = takeAnswer(state)
    if (address || isLast) return address
    await pause(50)
  }
}

/** Resolves when the user goes back and the browser shows this page again as it was. */
const isBack = () =>
  new Promise<undefined>(resolve => {
    addEventListener('pageshow', function listen({ persisted }) {
      if (!persisted) return
      removeEventListener('pageshow', listen)
      resolve(undefined)
    })
  })

/** A sign-in that this tab had begun before it was loaded anew. */
function readUnfinished(): Flow | undefined {
  const text = globalThis.sessionStorage?.getItem(flowKey)
  return text ? JSON.parse(text) : undefined
}

let unfinished = readUnfinished()
let newestSignIn = 0
let signOutFrame: HTMLIFrameElement | undefined

export const identity: Identity = createIdentity({
  redirectUris: () => ({ signIn: returnAddress(), signOut: returnAddress() }),

  /** In a window of its own, so that the app stays; in the page itself where none may open. */
  async signIn(prepare) {
    newestSignIn += 1
    const own = newestSignIn
    const isReplaced = () => own !== newestSignIn
    // The frame of a sign-out has the name of this window: the page would open in it, unseen.
    signOutFrame?.remove()
    signOutFrame = undefined
    // Opened before anything is waited for: browsers allow it only right after the user's touch.
    const target = window.open('about:blank', windowName, 'popup,width=430,height=860')
    try {
      const { address, flow } = await prepare()
      if (isReplaced()) return undefined
      sessionStorage.setItem(flowKey, JSON.stringify(flow))
      if (!target) {
        location.assign(address)
        return await isBack()
      }
      target.location.replace(address)
      return await waitForAnswer(flow.state, () => target.closed || isReplaced())
    } finally {
      if (!isReplaced()) {
        target?.close()
        sessionStorage.removeItem(flowKey)
      }
    }
  },

  /** Unseen, in a frame: there is nothing to ask, and it needs no window that could be refused. */
  async signOut(address, state, { httpReadTimeout }) {
    const frame = document.createElement('iframe')
    frame.name = windowName
    frame.hidden = true
    frame.src = address
    document.body.append(frame)
    signOutFrame = frame
    try {
      const end = Date.now() + httpReadTimeout * 1000
      const answer = await waitForAnswer(state, () => signOutFrame !== frame || Date.now() > end)
      if (!answer && signOutFrame === frame)
        throw new Error('The identity provider did not end the session in time')
      return answer
    } finally {
      frame.remove()
    }
  },

  async resume(finish) {
    const flow = unfinished
    unfinished = undefined
    if (!flow) return
    const complete = (address: string) => {
      sessionStorage.removeItem(flowKey)
      return finish(flow, address)
    }
    const address = takeAnswer(flow.state)
    if (address) return complete(address)
    // The sign-in's window may still be open, and leaves its answer in the storage.
    addEventListener('storage', function listen() {
      const late = takeAnswer(flow.state)
      if (!late) return
      removeEventListener('storage', listen)
      // The app has started without a user; it starts again with the one who has signed in.
      void complete(late).then(() => location.reload())
    })
  },
})
