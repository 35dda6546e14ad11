// The page for signing in and out. An iPhone shows it within the app's window, and Android in a browser of
// its own, which sends people back by a link.
import { createBrowser } from './browser.ts'
import type { Device, PhonePage } from './device.ts'
import type { AppLink } from './nativeModules.ts'

type Options = { preferEphemeralSession?: boolean }

export function createAuthSession(device: Device, app: AppLink) {
  let end: ((result: object) => void) | undefined

  const finish = (result: object) => {
    device.page = undefined
    end?.(result)
    end = undefined
  }
  const page = (address: string, isEphemeral = false): PhonePage => ({
    address,
    browser: isEphemeral ? createBrowser() : device.browser,
    back: url => finish({ type: 'success', url }),
    cancel: () => finish({ type: 'cancel' }),
  })

  const ios = {
    async openAuthSessionAsync(address: string, _redirect: string, options: Options) {
      if (end)
        throw app.createError('Another session is already open', 'ERR_WEB_BROWSER_ALREADY_OPEN')
      const result = new Promise(resolve => {
        end = resolve
      })
      // The phone first asks whether the app may use the provider's site.
      device.setAppState('inactive')
      device.open(page(address, options.preferEphemeralSession))
      app.wait(() => device.setAppState('active'), 50)
      return result
    },
    async dismissAuthSession() {
      if (end) finish({ type: 'dismiss' })
    },
  }
  const android = {
    async openBrowserAsync(address: string) {
      const page: PhonePage = {
        address,
        browser: device.browser,
        back: url => device.follow(url),
        cancel() {
          device.page = undefined
          device.setAppState('active')
        },
      }
      device.open(page)
      // Whoever is quick has come back already.
      app.wait(() => device.page === page && device.setAppState('background'), 50)
      return { type: 'opened' }
    },
  }
  return device.platform === 'ios' ? ios : android
}
