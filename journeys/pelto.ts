import { test as base, expect } from '@playwright/test'
import { startSandbox } from '../sandbox/server.ts'

export { expect } from '@playwright/test'

type Request = {
  method: string
  path: string
  body: unknown
  status: number
  /** What the CMS found wrong with a query */
  errors?: { message: string; extensions?: { errors?: { code: string }[] } }[]
}

export type Sandbox = {
  origin: string
  /** Steers the services, as described in sandbox/README.md; without a body it deletes. */
  control(path: string, body: unknown): Promise<void>
  requests(path: string): Promise<Request[]>
}

/** Each journey has services and a world of its own, and fails when content was misspelt. */
export const test = base.extend<{
  sandbox: Sandbox
  /** Sets the phone up before the app first runs, with what `bench` would set. */
  phone: (setup: Record<string, unknown>) => Promise<void>
}>({
  // biome-ignore lint/correctness/noEmptyPattern: Playwright reads the pattern
  sandbox: async ({}, use) => {
    const { origin, close } = await startSandbox({ port: 0, app: 'build/web' })
    const control = async (path: string, body: unknown) => {
      const answer = await fetch(`${origin}/control/${path}`, {
        method: body === null ? 'DELETE' : 'POST',
        headers: { 'content-type': 'application/json' },
        ...(body !== null && { body: JSON.stringify(body) }),
      })
      expect(answer.ok, `POST /control/${path} gives ${answer.status}`).toBe(true)
    }
    const requests = async (path: string): Promise<Request[]> =>
      (await fetch(`${origin}/control/requests?path=${encodeURIComponent(path)}`)).json()
    await use({ origin, control, requests })
    const complaints = (await requests('/cms')).flatMap(({ errors = [] }) => errors)
    // Before the market is known the app asks for its error page in no language.
    const misspelt = complaints.filter(
      ({ extensions }) => extensions?.errors?.[0]?.code !== 'INVALID_LOCALE',
    )
    await close()
    expect(misspelt, 'the CMS understands every query').toEqual([])
  },
  phone: async ({ page }, use) =>
    use(async setup => {
      await page.addInitScript(text => {
        if (localStorage.getItem('bench') === null) localStorage.setItem('bench', text)
      }, JSON.stringify(setup))
    }),
  baseURL: async ({ sandbox }, use) => use(sandbox.origin),
})
