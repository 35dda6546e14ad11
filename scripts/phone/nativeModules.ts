// Stand-ins for the app's native modules. Each answers as its library's native source does; all others
// do nothing and return nothing.
import { createHash, randomFillSync, randomUUID } from 'node:crypto'
import { createAuthSession } from './authSession.ts'
import type { Device, Dialog } from './device.ts'
import { takePicture } from './files.ts'
import { createNetwork, NativeRequest } from './network.ts'

type Done = (error: null, values?: unknown) => void
type Module = Record<string, unknown>
export type AppLink = {
  /** Sends an event to the app's JavaScript. */
  emit: (event: string, ...detail: unknown[]) => void
  createError: (message: string, code: string) => Error
  wait: (work: () => void, ms: number) => unknown
  /** The address that has started the app */
  link: string | null
}

/**
 * Works on the device's own map, so what is stored outlives this module. Each method calls `done`
 * before it returns.
 */
function asyncStorage({ storage }: Device): Module {
  return {
    // Keeps the order of the names and gives null for unknown ones: asked for a and b with only b
    // stored, it answers [[a, null], [b, value]].
    multiGet: (names: string[], done: Done) =>
      done(
        null,
        names.map(name => [name, storage.get(name) ?? null]),
      ),
    multiSet(pairs: [string, string][], done: Done) {
      for (const [name, value] of pairs) storage.set(name, value)
      done(null)
    },
    multiRemove(names: string[], done: Done) {
      for (const name of names) storage.delete(name)
      done(null)
    },
    getAllKeys: (done: Done) => done(null, [...storage.keys()]),
    clear(done: Done) {
      storage.clear()
      done(null)
    },
  }
}

const secureStore = ({ secrets }: Device): Module => ({
  getValueWithKeyAsync: async (name: string) => secrets.get(name) ?? null,
  // The value comes before the name here, the other way round than in the map.
  setValueWithKeyAsync: async (value: string, name: string) => void secrets.set(name, value),
  deleteValueWithKeyAsync: async (name: string) => void secrets.delete(name),
})

const crypto: Module = {
  // Fills the caller's own array and returns nothing.
  getRandomValues: (bytes: Uint8Array) => void randomFillSync(bytes),
  randomUUID,
  // Node's names lack the first hyphen: "SHA-256" becomes "SHA256".
  digestStringAsync: async (
    algorithm: string,
    text: string,
    { encoding }: { encoding: 'hex' | 'base64' },
  ) => createHash(algorithm.replace('-', '')).update(text).digest(encoding),
}

/**
 * `request` notes that a name was asked for, and `check` depends on that. With no answer set for a
 * name, `check` says "denied", `request` says "granted", and from then on `check` says "granted"
 * too.
 */
function permissions({ permissions, asked, platform }: Device): Module {
  const answerOf = (name: string) => permissions.get(name) ?? 'granted'
  /** Android's check knows "granted" and "denied" alone. */
  const check = async (name: string) => {
    if (!asked.has(name)) return 'denied'
    const answer = answerOf(name)
    // If the owner's answer is "blocked", Android tells so by `request` alone; on an iPhone
    // `check` says it as well, once asked.
    return platform === 'android' && answer === 'blocked' ? 'denied' : answer
  }
  const request = async (name: string) => {
    asked.add(name)
    return answerOf(name)
  }
  // Makes the form for many names out of that for one; the result is an object with the answer by
  // name.
  const each = (ask: typeof check) => async (names: string[]) =>
    Object.fromEntries(await Promise.all(names.map(async name => [name, await ask(name)])))
  return { check, request, checkMultiple: each(check), requestMultiple: each(request) }
}

/** Android's question waits unseen while the app is out of view, and refuses all others meanwhile. */
function localAuthentication(device: Device): Module {
  // True from when Android's question goes unseen until `cancelAuthenticate`. Meanwhile further
  // calls get "app_cancel".
  let isAsking = false
  return {
    hasHardwareAsync: async () => true,
    isEnrolledAsync: async () => true,
    supportedAuthenticationTypesAsync: async () => [device.platform === 'ios' ? 2 : 1],
    async authenticateAsync() {
      // Answers are used up in their order, one with each call, even if the call is then refused.
      // With none left the owner is recognised.
      const answer = device.faces.shift() ?? { success: true }
      // An iPhone refuses only in the background; in any other state, such as a passing inactive
      // one, the answer comes through.
      if (device.platform === 'ios')
        return device.appState === 'background'
          ? { success: false, error: 'system_cancel' }
          : answer
      if (isAsking) return { success: false, error: 'app_cancel' }
      // In any state but "active" the promise never settles, so code that awaits it stays there.
      isAsking = device.appState !== 'active'
      return isAsking ? new Promise(() => {}) : answer
    },
    async cancelAuthenticate() {
      isAsking = false
    },
  }
}

/** Its sheet lies in the app's window. People may choose something in it or not: the app hears the same. */
const sharing = (device: Device): Module => ({
  shareAsync: (address: string) =>
    new Promise(resolve => {
      // Going back and cancelling are the same function. The page is cleared before the app hears
      // of it, so the app may open another at once.
      const close = () => {
        device.page = undefined
        resolve({})
      }
      device.page = { address, browser: device.browser, back: close, cancel: close }
    }),
})

type AlertArgs = { title?: string; message?: string; buttons?: Record<string, string>[] }
type Config = AlertArgs & Record<string, string>

function dialogs({ dialogs }: Device): Record<string, Module> {
  // Puts a dialog at the end of the device's list, where it stays until one of its buttons is
  // pressed.
  const open = ({ title, message }: AlertArgs, buttons: [text: string, answer: () => void][]) => {
    const dialog: Dialog = {
      title,
      message,
      buttons: buttons.map(([text, answer]) => ({
        text,
        press() {
          // Goes before the answer, so that the app finds this dialog gone and can open the next
          // from its handler.
          dialogs.splice(dialogs.indexOf(dialog), 1)
          answer()
        },
      })),
    }
    dialogs.push(dialog)
  }
  // The app reads these numbers as constants and gets them back as the key of the pressed button,
  // so both must come from here. Their order is also that of the buttons.
  const keys = { buttonPositive: -1, buttonNegative: -2, buttonNeutral: -3 }
  return {
    AlertManager: {
      // Each button is an object of identifier and text. With [{ 0: 'No' }, { 1: 'Yes' }],
      // pressing "Yes" answers "1". Without buttons there is a single "OK" that answers "0".
      alertWithArgs: (args: AlertArgs, answer: (id: string) => void) =>
        open(
          args,
          (args.buttons?.length ? args.buttons : [{ 0: 'OK' }]).flatMap(button =>
            Object.entries(button).map(([id, text]): [string, () => void] => [
              text,
              () => answer(id),
            ]),
          ),
        ),
    },
    DialogManagerAndroid: {
      getConstants: () => ({ buttonClicked: 'buttonClicked', dismissed: 'dismissed', ...keys }),
      // Only buttons that have a text in the config appear. The answer always has the action
      // "buttonClicked"; "dismissed" is known to the app but never sent from here.
      showAlert: (
        config: Config,
        _failed: unknown,
        answer: (action: string, key: number) => void,
      ) =>
        open(
          config,
          Object.entries(keys).flatMap(([name, key]): [string, () => void][] =>
            config[name] ? [[config[name], () => answer('buttonClicked', key)]] : [],
          ),
        ),
    },
  }
}

/** Runs no animation, but says that it has ended when it would have. */
function animations(wait: AppLink['wait']): Module {
  type Config = { frames?: number[]; toValue?: number; iterations?: number }
  return {
    // Counts 16 milliseconds a frame, so 30 frames end after 480, and none at all after a wait of
    // 0. An endless animation, with -1 iterations, never calls `ended`.
    startAnimatingNode(
      _id: number,
      _node: number,
      { frames = [], toValue, iterations = 1 }: Config,
      ended: (end: object) => void,
    ) {
      if (iterations !== -1)
        wait(() => ended({ finished: true, value: toValue }), frames.length * 16)
    },
    // With it, Android would ask for all of this in one call.
    queueAndExecuteBatchedOperations: undefined,
  }
}

/**
 * Builds the modules by the names under which the app asks for them. Most of their state lives in
 * `device`, so a new set for the same device finds what an earlier one has stored.
 */
export function createNativeModules(device: Device, app: AppLink): Record<string, Module> {
  // Read once, so later changes to these four in the device don't reach modules that exist
  // already.
  const { platform, screen, insets, locale } = device
  // "en-US" gives "en" and "US". A locale without a region leaves that undefined, and a malformed
  // one throws here.
  const { language: languageCode, region: regionCode } = new Intl.Locale(locale)
  // Answers through the callback before it returns.
  const isOff = (tell: (isOn: boolean) => void) => tell(false)
  return {
    ...dialogs(device),
    ExpoWebBrowser: createAuthSession(device, app),
    RNCAsyncStorage: asyncStorage(device),
    ExpoSecureStore: secureStore(device),
    ExpoCrypto: crypto,
    RNPermissions: permissions(device),
    FileSystem: device.files.module,
    ExpoCamera: {
      ViewPrototypes: {
        ExpoCamera: { takePicture: (options?: object) => takePicture(device.files, options) },
      },
    },
    RNViewShot: { captureRef: async () => Buffer.from('a picture').toString('base64') },
    ExpoSharing: sharing(device),
    ExpoLocalAuthentication: localAuthentication(device),
    NativeAnimatedModule: animations(app.wait),
    NativeAnimatedTurboModule: animations(app.wait),
    Networking: createNetwork(platform, app.emit),
    ExpoFetchModule: { NativeRequest },
    AppState: {
      // A function, so that it reads the state when asked and not when the modules are made.
      getConstants: () => ({ initialAppState: device.appState }),
      getCurrentAppState: (tell: (state: object) => void) => tell({ app_state: device.appState }),
    },
    DeviceInfo: { getConstants: () => ({ Dimensions: { window: screen, screen } }) },
    RNCSafeAreaContext: {
      getConstants: () => ({
        initialWindowMetrics: { insets, frame: { x: 0, y: 0, ...screen } },
      }),
    },
    PlatformConstants: {
      getConstants: () => ({
        reactNativeVersion: { major: 0, minor: 88, patch: 2 },
        osVersion: '26.0',
        Version: 36,
        interfaceIdiom: 'phone',
      }),
    },
    AccessibilityManager: {
      getCurrentVoiceOverState: isOff,
      getCurrentReduceMotionState: isOff,
    },
    AccessibilityInfo: { isTouchExplorationEnabled: isOff, isReduceMotionEnabled: isOff },
    ExpoLinking: { getLinkingURL: () => app.link },
    LinkingManager: { getInitialURL: async () => app.link },
    IntentAndroid: { getInitialURL: async () => app.link },
    ExpoLocalization: {
      getLocales: () => [{ languageTag: locale, languageCode, regionCode }],
    },
    ExpoApplication: {
      applicationName: 'Pelto',
      nativeApplicationVersion: '1.0.0',
      nativeBuildVersion: '1',
    },
    ExpoDevice: { isDevice: true, platformApiLevel: platform === 'android' ? 36 : null },
    ExpoNetwork: { getNetworkStateAsync: async () => ({ isConnected: true }) },
    NativeMicrotasksCxx: { queueMicrotask },
  }
}
