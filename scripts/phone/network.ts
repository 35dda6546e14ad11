// The phone's half of `XMLHttpRequest`, and of the `fetch` of Expo.
type Emit = (event: string, detail: unknown) => void
type Body = { string?: string; base64?: string; formData?: unknown }
type Request = { method: string; url: string; headers: HeadersInit; data: Body }

export function createNetwork(platform: 'android' | 'ios', emit: Emit) {
  // The running requests by identifier, from the start of `send` until its end, whichever way it
  // ends.
  const open = new Map<number, AbortController>()
  // Numbers requests for iOS alone; on Android the app brings its own identifiers.
  let started = 0

  async function send(id: number, method: string, url: string, headers: HeadersInit, body: Body) {
    // Runs before the first `await`, so an abort right after sending already finds its controller.
    const { signal } = open.set(id, new AbortController()).get(id) as AbortController
    try {
      const answer = await fetch(url, { method, headers, body: body.string, signal })
      const text = await answer.text()
      // Sent only once the whole body is there. If reading fails halfway, the app gets the error
      // alone and no response before it.
      emit('didReceiveNetworkResponse', [
        id,
        answer.status,
        Object.fromEntries(answer.headers),
        url,
      ])
      emit('didReceiveNetworkData', [id, text])
      emit('didCompleteNetworkResponse', [id, null, false])
    } catch (error) {
      // An aborted request ends in silence.
      if (!signal.aborted) emit('didCompleteNetworkResponse', [id, String(error), false])
    } finally {
      open.delete(id)
    }
  }

  return {
    abortRequest: (id: number) => open.get(id)?.abort(),
    sendRequest: {
      android: (method: string, url: string, id: number, headers: HeadersInit, body: Body) =>
        void send(id, method, url, headers, body),
      ios({ method, url, headers, data }: Request, tell: (id: number) => void) {
        started++
        // The app must know the number before any event carries it.
        tell(started)
        void send(started, method, url, headers, data)
      },
    }[platform],
  }
}

/** Asks a service for a `fetch`. The app makes these with `new`. */
export function NativeRequest(response: object) {
  // One controller for the request's whole life: `cancel` also stops a body that is still being
  // read.
  const leaving = new AbortController()
  return {
    // Resolves when status and headers are there; `text` reads the body later. Defining the
    // properties works even where the response's prototype has only getters for them.
    async start(url: string, options: RequestInit, body: BodyInit | null) {
      const answer = await fetch(url, { ...options, body, signal: leaving.signal })
      Object.defineProperties(response, {
        status: { value: answer.status },
        _rawHeaders: { value: [...answer.headers] },
        text: { value: () => answer.text() },
      })
    },
    cancel: () => leaving.abort(),
    addListener: () => ({ remove() {} }),
    removeAllListeners() {},
  }
}
