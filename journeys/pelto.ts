import { test as base, expect, type Page } from '@playwright/test'
import { startSandbox } from '../sandbox/server.ts'

export { expect } from '@playwright/test'

type Sandbox = {
  origin: string
  /** Steers the services, as described in sandbox/README.md. */
  control(path: string, body: unknown): Promise<void>
  requests(path: string): Promise<{ method: string; path: string; body: unknown; status: number }[]>
}

/** Sets the phone up before the app first runs. */
export const startOn = (page: Page, phone: Record<string, unknown>) =>
  page.addInitScript(setup => {
    if (localStorage.getItem('bench') === null) localStorage.setItem('bench', setup)
  }, JSON.stringify(phone))

/** Each journey has services and a world of its own, and fails when content was misspelt. */
export const test = base.extend<{ sandbox: Sandbox }>({
  // biome-ignore lint/correctness/noEmptyPattern: Playwright reads the pattern
  sandbox: async ({}, use) => {
    const { origin, close } = await startSandbox({ port: 0, app: 'build/web' })
    const control = async (path: string, body: unknown) => {
      const answer = await fetch(`${origin}/control/${path}`, {
        method: 'POST',
        headers: { 'content-type': 'application/json' },
        body: JSON.stringify(body),
      })
      expect(answer.ok, `POST /control/${path} gives ${answer.status}`).toBe(true)
    }
    const requests = async (path: string) =>
      (await fetch(`${origin}/control/requests?path=${encodeURIComponent(path)}`)).json()
    await use({ origin, control, requests })
    await close()
  },
  baseURL: async ({ sandbox }, use) => use(sandbox.origin),
})
