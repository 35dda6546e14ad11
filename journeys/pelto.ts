import { test as base, expect } from '@playwright/test'
import { startSandbox } from '../sandbox/server.ts'
import { createTestLog } from '../testing/testLog.ts'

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

/**
 * Each journey has services and a world of its own, and fails when content was misspelt. One that
 * fails shows what the app and the services have logged meanwhile.
 */
export const test = base.extend<{
  log: ReturnType<typeof createTestLog>
  sandbox: Sandbox
  /** Sets the phone up before the app first runs, with what `bench` would set. */
  phone: (setup: Record<string, unknown>) => Promise<void>
}>({
  // biome-ignore lint/correctness/noEmptyPattern: Playwright reads the pattern
  log: async ({}, use, journey) => {
    const log = createTestLog()
    await use(log)
    const lines = journey.status !== journey.expectedStatus && log.latest()
    if (lines) throw Object.assign(new Error(lines), { stack: lines })
  },
  sandbox: async ({ log }, use) => {
    const onRefusal = (refusal: string) => log.note('sandbox', refusal)
    const { origin, close } = await startSandbox({ port: 0, app: 'build/web', onRefusal })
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
  context: async ({ context, log }, use) => {
    context.on('console', line => log.note(line.type(), line.text()))
    context.on('weberror', error => log.note('error', error.error().message))
    await use(context)
  },
  phone: async ({ page }, use) =>
    use(async setup => {
      await page.addInitScript(text => {
        if (localStorage.getItem('bench') === null) localStorage.setItem('bench', text)
      }, JSON.stringify(setup))
    }),
  baseURL: async ({ sandbox }, use) => use(sandbox.origin),
})
