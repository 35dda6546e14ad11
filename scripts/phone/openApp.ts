// A phone with the built app, for short stories. Node takes the place of the phone's JavaScript engine, and
// stand-ins that of all native code:
//   import { openApp } from '.../scripts/phone/openApp.ts'
//   import { reachHome } from '.../scripts/phone/steps.ts'
//   const phone = await openApp('ios')
//   await reachHome(phone, 'customer')   // signed in at the sandbox's provider; a visitor without a name
//   await phone.press('Products')        // by text, accessibility label or test identifier
//   await phone.see('Radiance serum')    // waits for it, and fails if it never comes
//   phone.device.calls                   // what the app had native code do
//   console.log(phone.outline())         // all views, to find out how to go on
//   await phone.close()
// `eyes.ts`, `hands.ts` and `ways.ts` have all that people can do, `device.ts` what the phone keeps and how its
// owner answers.
// Run a story with the project's own Node, in its folder and after `exportApp` of `scripts/exportApp.ts`.
import { readFileSync } from 'node:fs'
import vm from 'node:vm'
import { startSandbox } from '../../sandbox/server.ts'
import { phoneBundle } from '../exportApp.ts'
import { linkedNames } from '../linkedNames.ts'
import { createDevice, type Platform } from './device.ts'
import { createEyes } from './eyes.ts'
import { createHands } from './hands.ts'
import { startJavaScript } from './startJavaScript.ts'
import { createWays } from './ways.ts'

type Options = {
  /** The build's folder in `build/` */
  folder?: string
  /** As the phone names it */
  locale?: string
  /** The link that starts the app */
  link?: string
  /** After so many milliseconds nothing comes any more, not even on a busy machine. */
  patience?: number
}

export async function openApp(
  platform: Platform,
  { folder = platform, locale = 'en-US', link, patience = 60_000 }: Options = {},
) {
  const sandbox = await startSandbox({ port: 0 })
  const filename = phoneBundle(platform, folder)
  const bundle = readFileSync(filename, 'utf8').replaceAll('http://localhost:4100', sandbox.origin)
  const script = new vm.Script(bundle, { filename })
  const device = createDevice(platform, locale)
  const linked = linkedNames(platform)
  const start = (by: string | null = null) => startJavaScript({ device, script, linked, link: by })
  let app = start(link)

  function restart(by?: string) {
    end()
    device.appState = 'active'
    app = start(by)
  }
  /** The phone ends the app, as it may once that is out of view. What lies in its window goes with it. */
  function end() {
    app.end()
    device.dialogs.length = 0
    if (platform === 'ios') device.page = undefined
    device.follow = restart
  }

  /** What a module of the app exports, for the stand-ins of outside services that phones have as well */
  function exported(name: string) {
    const rest = bundle.slice(bundle.indexOf(`Object.defineProperty(exports, "${name}"`))
    return app.global.__r(Number(rest.match(/^\},(\d+),/m)?.[1]))[name]
  }

  const eyes = createEyes(device, () => app, patience)
  return {
    ...eyes,
    ...createHands(device, () => app, eyes),
    ...createWays(device, () => app, eyes),
    device,
    bundle,
    linked,
    /** The running app, for whoever needs its views, events or global object */
    app: () => app,
    /** Steers the services, as described in sandbox/README.md; without a body it deletes. */
    control: (path: string, body?: object) =>
      fetch(`${sandbox.origin}/control/${path}`, {
        method: body ? 'POST' : 'DELETE',
        headers: { 'content-type': 'application/json' },
        body: JSON.stringify(body),
      }),
    /** Somebody taps a message of the push service, with links and the like in `extras`. */
    tapPush(extras: Record<string, string>) {
      device.setAppState('active')
      exported('outside').tappedPush.emit({ pushPayload: { alert: 'A message', extras } })
    },
    end,
    /** The app starts anew by its icon or a link, with all that the phone has kept. */
    restart,
    async close() {
      app.end()
      await sandbox.close()
    },
  }
}
export type Phone = Awaited<ReturnType<typeof openApp>>
