/**
 * Somebody who uses the browser version in a test: takes over the window or frame that the app
 * opens and goes through the provider's real pages, with cookies, as a browser would.
 */
export type TestPerson = {
  /** What they send off on the sign-in page; "close" closes its window, "wait" does nothing. */
  choice: Record<string, string> | 'close' | 'wait'
  /** The addresses they have seen. */
  visited: string[]
}

const returnPage = 'http://localhost/identity-return.html'

/** Pages that only pass something on have hidden fields, the sign-in page asks for a choice. */
function fillIn(page: string, choice: TestPerson['choice']): string {
  const hidden = [...page.matchAll(/type="hidden"[^>]* name="(\w+)" value="([^"]*)"/g)]
  if (hidden.length > 0) return new URLSearchParams(hidden.map(([, ...pair]) => pair)).toString()
  return typeof choice === 'string' ? choice : new URLSearchParams(choice).toString()
}

/** Where nobody answers, a browser shows a page of its own, and the window stays open. */
async function load(address: string, request: RequestInit) {
  try {
    const answer = await fetch(address, request)
    return { answer, page: await answer.text() }
  } catch {
    return new Promise<never>(() => {})
  }
}

export function createTestPerson(): TestPerson {
  const person: TestPerson = { choice: 'close', visited: [] }
  const cookies = new Map<string, string>()

  /** Resolves once the window is closed. */
  async function browse(start: string, isGone = () => false): Promise<void> {
    // A choice made for a later window says nothing in this one, however slowly its pages come.
    const { choice } = person
    let address = start
    let body: string | undefined
    while (!address.startsWith(returnPage)) {
      person.visited.push(address)
      const cookie = [...cookies].map(pair => pair.join('=')).join('; ')
      const { answer, page } = await load(address, {
        method: body === undefined ? 'GET' : 'POST',
        body,
        headers: { cookie, 'content-type': 'application/x-www-form-urlencoded' },
        redirect: 'manual',
      })
      if (isGone()) return
      for (const line of answer.headers.getSetCookie()) {
        const [name = '', value = ''] = line.split(';')[0]?.split('=') ?? []
        cookies.set(name, value)
      }
      const next = answer.headers.get('location') ?? /action="([^"]+)"/.exec(page)?.[1]
      body = answer.status < 300 ? fillIn(page, choice) : undefined
      if (answer.status >= 400 || body === 'close') return
      if (body === 'wait') return new Promise(() => {})
      address = new URL(next ?? '', address).href
    }
    localStorage.setItem('identityReturn', address)
  }

  function open() {
    const target = {
      closed: false,
      close() {
        target.closed = true
      },
      location: { replace: (address: string) => void browse(address).then(target.close) },
    }
    return target
  }

  function show(frame: HTMLIFrameElement) {
    let isGone = false
    frame.remove = () => {
      isGone = true
    }
    void browse(frame.src, () => isGone)
  }
  Object.assign(window, { open })
  Object.assign(document.body, { append: show })
  return person
}
