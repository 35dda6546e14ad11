// The phone's own browser, on the real pages of the sandbox.
const sendsItself = 'document.forms[0].submit()'
const attribute = (text: string, name: string) =>
  text.match(new RegExp(`${name}="([^"]*)"`))?.[1]?.replaceAll('&amp;', '&') ?? ''

/** Keeps its cookies, as Safari and Chrome do: the identity provider knows who was there. */
export function createBrowser() {
  const cookies = new Map<string, string>()

  function keepCookies(headers: Headers) {
    for (const cookie of headers.getSetCookie()) {
      const [, name = '', value = ''] = cookie.match(/^([^=]+)=([^;]*)/) ?? []
      if (value) cookies.set(name, value)
      else cookies.delete(name)
    }
  }

  /** Goes on until a page waits for somebody, or leads out of the web: "pelto://signed-in?code=..." */
  async function go(address: string, form?: URLSearchParams): Promise<string> {
    if (!address.startsWith('http')) return address
    const answer = await fetch(address, {
      method: form ? 'POST' : 'GET',
      body: form,
      redirect: 'manual',
      headers: { cookie: [...cookies].map(cookie => cookie.join('=')).join('; ') },
    })
    keepCookies(answer.headers)
    const page = await answer.text()
    const next = answer.headers.get('location')
    if (next) return go(new URL(next, address).href)
    if (!page.includes(sendsItself)) return address
    const fields = [...page.matchAll(/<input[^>]*>/g)].map(([field]) => [
      attribute(field, 'name'),
      attribute(field, 'value'),
    ])
    return go(new URL(attribute(page, 'action'), address).href, new URLSearchParams(fields))
  }

  return { go }
}
export type Browser = ReturnType<typeof createBrowser>
