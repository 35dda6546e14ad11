// Starts the app's phone bundle in `build/` and goes on to Home, as a visitor would:
//   node scripts/startPhone.ts android
// Node takes the place of the phone's JavaScript engine, and stand-ins that of all native code. They
// answer only what the start cannot do without: a new library may ask for more, see `native`.
import { readFileSync } from 'node:fs'
import vm from 'node:vm'
import { startSandbox } from '../sandbox/server.ts'
import { phoneBundle } from './exportApp.ts'
import { linkedNames } from './linkedNames.ts'

type Props = Record<string, unknown>
type View = { name: string; props: Props; handle: unknown; children: View[] }
type Body = { string?: string }
type Events = { emit(name: string, detail: unknown[]): void }
type Done = (error: null, values?: unknown) => void

const patience = 60_000
const platform = process.argv[2] === 'ios' ? 'ios' : 'android'
const linked = linkedNames(platform)
const log: string[] = []

function fail(error: unknown): never {
  console.error((error as Error).stack ?? error)
  console.error(`\nThe app's last words:\n${log.slice(-10).join('\n')}`)
  process.exit(1)
}
process.on('uncaughtException', fail)
// These end no app. What they prevent is missed on the page.
process.on('unhandledRejection', error => log.push(String((error as Error)?.stack ?? error)))

/** Knows what it is given; all else is a function that returns nothing, and a class just as well. */
const standIn = (known: object, other: unknown = Native): object =>
  new Proxy(known, {
    get: (_, name) => {
      if (name in known) return known[name as never]
      return typeof name === 'symbol' || name === 'then' ? undefined : other
    },
  })
function Native() {}

/** What the app offers to native code. */
const modules: Record<string, () => unknown> = {}

async function send(id: number, method: string, url: string, headers: HeadersInit, body: Body) {
  const events = modules.RCTDeviceEventEmitter?.() as Events
  const answer = await fetch(url, { method, headers, body: body.string })
  const head = [id, answer.status, Object.fromEntries(answer.headers), url]
  events.emit('didReceiveNetworkResponse', head)
  events.emit('didReceiveNetworkData', [id, await answer.text()])
  events.emit('didCompleteNetworkResponse', [id, null, false])
}
let requests = 0
type Request = { method: string; url: string; headers: HeadersInit; data: Body }
const sendRequest = {
  android: (method: string, url: string, id: number, headers: HeadersInit, body: Body) =>
    void send(id, method, url, headers, body),
  ios: ({ method, url, headers, data }: Request, started: (id: number) => void) => {
    started(++requests)
    void send(requests, method, url, headers, data)
  },
}

/** Asks a service for a `fetch`. */
function NativeRequest(response: object) {
  return standIn({
    start: async (url: string, options: RequestInit, body: BodyInit | null) => {
      const answer = await fetch(url, { ...options, body })
      Object.defineProperties(response, {
        status: { value: answer.status },
        _rawHeaders: { value: [...answer.headers] },
        text: { value: () => answer.text() },
      })
    },
  })
}

const size = { width: 390, height: 844, scale: 3, fontScale: 1 }
const insets = { top: 59, bottom: 34, left: 0, right: 0 }
const constants = {
  Dimensions: { window: size, screen: size },
  initialWindowMetrics: { insets, frame: { x: 0, y: 0, ...size } },
  reactNativeVersion: {},
}
const kept = new Map<string, string>()

/** All native modules in one. */
const native = standIn({
  getConstants: () => constants,
  addListener: () => ({ remove() {} }),
  getLocales: () => [{ languageTag: 'en-US', languageCode: 'en', regionCode: 'US' }],
  getNetworkStateAsync: async () => ({ isConnected: true }),
  getValueWithKeyAsync: async () => null,
  listAsRecords: () => [],
  queueMicrotask,
  sendRequest: sendRequest[platform],
  NativeRequest,
  multiGet: (names: string[], done: Done) => {
    const pairs = names.map(name => [name, kept.get(name) ?? null])
    done(null, pairs)
  },
  multiSet: (pairs: [string, string][], done: Done) => {
    for (const [name, value] of pairs) kept.set(name, value)
    done(null)
  },
  multiRemove: (names: string[], done: Done) => {
    for (const name of names) kept.delete(name)
    done(null)
  },
})
Native.prototype = native
const linkedModules = new Proxy(
  {},
  { get: (_, name) => (linked.has(String(name)) ? native : undefined) },
)

let page: View[] = []
let touch: (handle: unknown, event: string, detail: object) => void = () => {}
const change = (view: View, props: Props) => ({ ...view, props: { ...view.props, ...props } })
const renderer = standIn({
  createNode: (_tag: number, name: string, _root: number, props: Props, handle: unknown) => {
    const [, library = name] = name.split('_')
    if (!linked.has(library.replace('RCT', ''))) fail(`The build has no native view ${name}`)
    return { name, props: { ...props }, handle, children: [] }
  },
  cloneNodeWithNewProps: change,
  cloneNodeWithNewChildren: (view: View) => ({ ...view, children: [] }),
  cloneNodeWithNewChildrenAndProps: (view: View, props: Props) => {
    return { ...change(view, props), children: [] }
  },
  appendChild: (parent: View, child: View) => {
    if (child.name === 'RCTRawText' && !/Text|TSpan/.test(parent.name))
      fail(`A phone draws "${child.props.text}" in a Text alone, but it stands in ${parent.name}`)
    parent.children.push(child)
  },
  createChildSet: () => [],
  appendChildToSet: (views: View[], view: View) => views.push(view),
  completeRoot: (_root: number, views: View[]) => {
    page = views
  },
  registerEventHandler: (handler: typeof touch) => {
    touch = handler
  },
})

const phone = vm.createContext(vm.constants.DONT_CONTEXTIFY)
Object.assign(phone, {
  global: phone,
  setTimeout,
  clearTimeout,
  setInterval,
  clearInterval,
  requestAnimationFrame: (draw: (time: number) => void) =>
    setTimeout(() => draw(performance.now()), 16),
  cancelAnimationFrame: clearTimeout,
  atob,
  TextEncoder,
  HermesInternal: { hasPromise: () => true },
  RN$Bridgeless: true,
  RN$registerCallableModule: (name: string, module: () => unknown) => {
    modules[name] = module
  },
  RN$handleException: (error: Error, fatal: boolean) => !fatal || fail(error),
  nativeLoggingHook: (text: string) => log.push(text),
  nativeModuleProxy: linkedModules,
  nativeFabricUIManager: renderer,
  expo: standIn({ modules: linkedModules, __expo_app_identifier__: '' }),
  __workletsModuleProxy: standIn({}, () => ({})),
  __reanimatedModuleProxy: native,
})

const { origin } = await startSandbox({ port: 0 })
const file = phoneBundle(platform)
const bundle = readFileSync(file, 'utf8').replaceAll('http://localhost:4100', origin)
vm.runInContext(bundle, phone, { filename: file })
phone.RN$AppRegistry.runApplication('main', { rootTag: 1 })

const textOf = (view: View): unknown => view.props.text ?? view.children.map(textOf).join(' ')
const withText = (text: string, views = page): View[] =>
  views.flatMap(it => [...(textOf(it) === text ? [it] : []), ...withText(text, it.children)])

async function see(text: string) {
  const end = Date.now() + patience
  while (withText(text).length === 0) {
    if (Date.now() > end) fail(`"${text}" does not come. The page says: ${page.map(textOf)}`)
    await new Promise(resolve => setTimeout(resolve, 50))
  }
}

for (const button of ['Continue', 'Skip', 'Look around first']) {
  await see(button)
  for (const view of withText(button)) touch(view.handle, 'topClick', {})
}
await see('Your progress')

// What the app loads on demand, such as its other pages, has to load as well.
if (platform === 'ios') linked.add('LocationModuleNext') // Only Android gets to ask for it.
let loaded = 0
for (const [, code = '', used = ''] of bundle.matchAll(/^__d\((.*?)^\},\d+,\[(.*?)\]\)/gms))
  for (const [, index] of code.matchAll(/_dependencyMap\[(\d+)\], _dependencyMap\.paths/g)) {
    phone.__r(Number(used.split(',')[Number(index)]))
    loaded++
  }
if (loaded === 0) fail('The bundle shows nothing that is loaded on demand')
process.exit()
