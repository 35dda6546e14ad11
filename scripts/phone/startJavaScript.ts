// Runs the app's bundle as a phone's JavaScript engine would, between the stand-ins for native code.
// Where an update of the libraries for gestures and animations breaks `uiRuntime.ts`, `gestures.ts` or
// `animations.ts`, all stories pass with `standIn({}, () => ({}))` for `__workletsModuleProxy` and
// `__reanimatedModuleProxy`. Then a consultation's menu does not open, and a push's banner takes no touch and stays.
import vm from 'node:vm'
import { createAnimations } from './animations.ts'
import type { AppState, Device } from './device.ts'
import { expoViewConfig, startExpoView } from './expoViews.ts'
import { createGestures } from './gestures.ts'
import { createKeyboard } from './keyboard.ts'
import { createLayers } from './layers.ts'
import { createLayout } from './layout.ts'
import { linkModules, standIn } from './linkModules.ts'
import { createNativeModules } from './nativeModules.ts'
import { createScreens } from './screens.ts'
import { createTimers } from './timers.ts'
import { createUiRuntime } from './uiRuntime.ts'
import { createViews, type View } from './views.ts'

/**
 * Starts the app once: a fresh vm context gets the globals and native modules that the bundle
 * looks for, the bundle runs in it, and its `main` application starts. What the app draws arrives
 * in `views`, whose `onDraw` brings screens, layout and keyboard up to date; events travel back
 * through `emit` and `views.send`. Timers, log and failure belong to this one start, while
 * `device` comes from outside and gets `setAppState` and `follow` here. `end` silences `emit` and
 * stops the timers.
 */
type Emitter = { emit(name: string, ...detail: unknown[]): void }
type Options = {
  device: Device
  script: vm.Script
  /** All names in the native code of the build */
  linked: Set<string>
  link: string | null
}

/** What the app left without an answer. It ends no app; what is missing then shows on the page. */
const unhandled = new Set<(error: unknown) => void>()
// With no listener, Node would end the whole process on such a rejection. One listener serves
// every running app, so a rejection shows in the log of each that has not ended.
process.on('unhandledRejection', error => {
  for (const note of unhandled) note(error)
})

export function startJavaScript({ device, script, linked, link }: Options) {
  const log: string[] = []
  let failure: unknown
  let hasEnded = false

  const note = (error: unknown) => void log.push(String((error as Error)?.stack ?? error))
  unhandled.add(note)
  function noteFailure(error: unknown) {
    failure ??= error
  }
  // Throws as well as notes, so that the renderer stops at once, for example in `createNode`
  // before a view without native code comes into being.
  function fail(error: unknown): never {
    noteFailure(error)
    throw error
  }

  const timers = createTimers(noteFailure)
  const { wait } = timers

  /** What the app offers to native code */
  const callable: Record<string, () => unknown> = {}
  // Looks the emitter up on each call, because the bundle registers it only while it runs. Events
  // before that are dropped, as are those after `end`.
  const emit = (event: string, ...detail: unknown[]) => {
    if (!hasEnded)
      (callable.RCTDeviceEventEmitter?.() as Emitter | undefined)?.emit(event, ...detail)
  }

  const views = createViews({
    linked,
    fail,
    // Turns "topScroll" into "onScroll". `animations`, `screens`, `layout` and `keyboard` are
    // declared further down, which works because these callbacks first run once the bundle does.
    onSend: (view, event, detail) => animations.tell(view.tag, event.replace('top', 'on'), detail),
    onDraw(came) {
      screens.update()
      layout.update()
      keyboard.update()
      for (const view of came) startExpoView(view, views, wait)
    },
  })
  const screens = createScreens(device.platform, views, wait, noteFailure, () => {
    device.page = undefined
  })
  const layout = createLayout(device.screen, views, wait)
  const keyboard = createKeyboard(device, views, emit, wait)
  const layers = createLayers(
    views,
    screens,
    () => device.platform === 'ios' && device.page !== undefined,
  )

  // The context has its own `Error`, `Object` and `Array`. Errors for the app are therefore made
  // with `phone.Error`, or `instanceof Error` would be false in the bundle.
  const phone = vm.createContext(vm.constants.DONT_CONTEXTIFY)
  const ui = createUiRuntime({ app: phone, wait, fail: noteFailure })
  const animations = createAnimations(ui, layout.move)
  const gestures = createGestures(views, animations)
  const modules: Record<string, object> = {
    ...createNativeModules(device, {
      emit,
      wait,
      link,
      createError: (message, code) => Object.assign(new phone.Error(message), { code }),
    }),
    NativeDOMCxx: { ...views.nodes, ...layout.measures },
    RNGestureHandlerModule: gestures.module,
    WorkletsModule: {
      installTurboModule() {
        phone.__workletsModuleProxy = ui.module
        return true
      },
    },
    ReanimatedModule: {
      installTurboModule() {
        phone.__reanimatedModuleProxy = standIn(animations.module)
        return true
      },
    },
  }
  const linkedModules = linkModules({
    modules,
    linked,
    hasEnded: () => hasEnded,
    note: (name, args) => device.calls.push({ name, args }),
  })

  Object.assign(phone, {
    global: phone,
    setTimeout: wait,
    clearTimeout,
    setInterval: timers.repeat,
    clearInterval,
    // A frame is a plain timer of 16 ms, about 60 a second, which is why `clearTimeout` can cancel
    // it.
    requestAnimationFrame: (draw: (time: number) => void) =>
      wait(() => draw(performance.now()), 16),
    cancelAnimationFrame: clearTimeout,
    atob,
    btoa,
    TextEncoder,
    HermesInternal: { hasPromise: () => true },
    RN$Bridgeless: true,
    RN$registerCallableModule: (name: string, module: () => unknown) => {
      callable[name] = module
    },
    // Each error gets into the log, but only a fatal one counts as the app's failure, and only if
    // none came before.
    RN$handleException(error: Error, isFatal: boolean) {
      note(error)
      if (isFatal) failure ??= error
      return true
    },
    __nativeComponentRegistry__hasComponent: (name: string) => linked.has(name),
    nativeLoggingHook: (text: string) => log.push(text),
    nativeModuleProxy: linkedModules,
    nativeFabricUIManager: standIn({
      ...views.renderer,
      dispatchCommand(view: View, command: string, args: unknown[]) {
        device.calls.push({ name: `${view.name}.${command}`, args })
        layout.command(view, command, args)
        // Waits for a timer, so that the app's own call has returned before the keyboard acts.
        if (command === 'focus' || command === 'blur') wait(() => keyboard[command](view), 0)
      },
    }),
    expo: standIn({
      modules: linkedModules,
      getViewConfig: expoViewConfig,
      __expo_app_identifier__: '',
    }),
  })
  // The globals have to be in place by now, as the bundle reads them while it loads, and
  // `RN$AppRegistry` exists only after that.
  script.runInContext(phone)
  phone.RN$AppRegistry.runApplication('main', { rootTag: 1 })

  device.setAppState = (state: AppState) => {
    if (device.appState === state) return
    device.appState = state
    emit('appStateDidChange', { app_state: state })
  }

  // The link comes first, then the return to the front. If the app is already active, the second
  // step sends nothing.
  device.follow = address => {
    emit('url', { url: address })
    device.setAppState('active')
  }

  return {
    views,
    screens,
    layers,
    layout,
    keyboard,
    gestures,
    emit,
    wait,
    /** The bundle's global object */
    global: phone,
    log,
    failure: () => failure,
    end() {
      hasEnded = true
      unhandled.delete(note)
      timers.end()
    },
  }
}
export type App = ReturnType<typeof startJavaScript>
