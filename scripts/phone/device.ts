// What a phone has and keeps while the app comes and goes.
import { type Browser, createBrowser } from './browser.ts'
import { createFiles } from './files.ts'

export type Platform = 'android' | 'ios'
export type AppState = 'active' | 'inactive' | 'background'
/** One of the phone's own questions, above everything */
export type Dialog = {
  title?: string
  message?: string
  buttons: { text: string; press: () => void }[]
}
/** A page of the web that the app has had the phone open */
export type PhonePage = {
  address: string
  browser: Browser
  /** It leads back to the app, by a link of the app's own. */
  back: (link: string) => void
  /** Somebody closes it. */
  cancel: () => void
}

export function createDevice(platform: Platform, locale: string) {
  const device = {
    platform,
    locale,
    screen: { width: 390, height: 844, scale: 3, fontScale: 1 },
    insets: { top: 59, bottom: 34, left: 0, right: 0 },
    storage: new Map<string, string>(),
    secrets: new Map<string, string>(),
    files: createFiles(),
    /** By their names on the phone; the owner allows what is not named here. */
    permissions: new Map<string, 'granted' | 'denied' | 'blocked' | 'unavailable'>(),
    /** Those that the owner has been asked for */
    asked: new Set<string>(),
    /** What the next questions for face or finger end with; without any, they succeed. */
    faces: [] as { success: boolean; error?: string }[],
    browser: createBrowser(),
    page: undefined as PhonePage | undefined,
    dialogs: [] as Dialog[],
    appState: 'active' as AppState,
    /** What the app had native code do, oldest first */
    calls: [] as { name: string; args: unknown[] }[],

    open(page: PhonePage) {
      device.page = page
      void device.go(page.address)
    },
    /** Goes on in the phone's page, which may lead back to the app at once. */
    async go(address: string, form?: Record<string, string>) {
      const { page } = device
      if (!page) throw new Error('The phone shows no page of its own')
      page.address = await page.browser.go(address, form && new URLSearchParams(form))
      if (device.page !== page || page.address.startsWith('http')) return
      device.page = undefined
      page.back(page.address)
    },
    /** These two are the running app's. */
    setAppState(_state: AppState) {},
    follow(_link: string) {},
  }
  return device
}
export type Device = ReturnType<typeof createDevice>
