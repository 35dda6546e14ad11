// The phone's second JavaScript engine. Gestures and animations run in it, apart from the app: it gets copies
// of what they use, and cannot call the app's functions. Stands in for the native half of
// `react-native-worklets`; whoever breaks its rules ends the app, as on a phone.
import vm from 'node:vm'

/**
 * Sets up a second vm context, `ui`, and the functions by which it and the app's context trade
 * values. Creating a value for the other side gives an opaque ref; `copies` keeps, for each ref, a
 * function that makes the value in a given context, and `into` calls it where the value is needed.
 * `moduleOf` builds the same functions for both sides, and its `home` decides where results land.
 * Scheduled work goes through `wait`, while the sync calls run at once. `loadUnpackersWithCode`
 * has to come before worklets or shareables are made in `ui`, since these call unpackers by name.
 */
type Global = vm.Context
type Fun = (...args: unknown[]) => unknown
/** Makes a copy in one of the engines. */
type Copy = (into: Global) => unknown
type Options = {
  app: Global
  wait: (work: () => void, ms: number) => unknown
  fail: (error: unknown) => void
}

export function createUiRuntime({ app, wait, fail }: Options) {
  const ui = vm.createContext(vm.constants.DONT_CONTEXTIFY)
  const copies = new WeakMap<object, Copy>()
  const call = (runtime: Global, name: string, ...args: unknown[]) =>
    (runtime[name] as Fun)(...args)

  /** What the engines hand to each other; nothing but `into` can read it. */
  function refer(copy: Copy, ref: object = { __serializableRef: true }) {
    copies.set(ref, copy)
    return ref
  }
  function into(runtime: Global, ref: unknown) {
    // Lets a missing argument through as `undefined`. Anything else must be a ref: `into(ui,
    // plain(5))` gives 5, but `into(ui, 5)` throws, and so does `null`.
    if (ref === undefined) return undefined
    const copy = copies.get(ref as object)
    if (!copy) throw new Error('[Worklets] Only what was made for it gets to another runtime')
    return copy(runtime)
  }
  const plain = (value: unknown) => refer(() => value)

  /** The same copy each time, for what is to be changed there */
  function once(copy: Copy): Copy {
    // Keeps one copy for each engine, so what one worklet changes in it, the next one sees. `has`
    // makes a copy that is `undefined` count as made, too.
    const made = new Map<Global, unknown>()
    return runtime => {
      if (!made.has(runtime)) made.set(runtime, copy(runtime))
      return made.get(runtime)
    }
  }

  const objectOf = (parts: object): Copy => {
    // The parts are refs, and the list of them is taken now, so adding to `parts` later changes no
    // copy. The engine's own `Object` gives the copy the prototype that code there expects.
    const entries = Object.entries(parts)
    return runtime => {
      const copy = new runtime.Object() as Record<string, unknown>
      for (const [name, part] of entries) copy[name] = into(runtime, part)
      return copy
    }
  }
  const arrayOf = (parts: unknown[]): Copy => {
    const kept = [...parts]
    return runtime => runtime.Array.from(kept, (part: unknown) => into(runtime, part))
  }
  const workletOf = (parts: object): Copy => {
    const copy = objectOf(parts)
    // Copies the parts as an object first; the target engine's own unpacker then makes a function
    // of them.
    return runtime => call(runtime, '__valueUnpacker', copy(runtime), 'Worklet')
  }
  /** A function of one engine; the other can only have it called later. */
  const functionOf = (home: Global, fun: unknown, name?: string): Copy => {
    const copy: Copy = runtime =>
      runtime === home
        ? fun
        : refer(copy, call(runtime, '__remoteFunctionUnpacker', name) as object)
    return copy
  }

  const shareable = (initial: unknown, decorateHost: unknown, decorateGuest: unknown) => {
    // The host lives in `ui` and is made once, at first use. Other engines get a guest, whose ref
    // leads back to that same host.
    const host = once(() =>
      call(ui, '__shareableHostUnpacker', into(ui, initial), into(ui, decorateHost)),
    )
    const copy: Copy = runtime =>
      runtime === ui
        ? host(ui)
        : call(runtime, '__shareableGuestUnpacker', 2, refer(copy), into(runtime, decorateGuest))
    return copy
  }

  /** A value that both engines read at once */
  const shared = new WeakMap<object, { value: unknown }>()
  function synchronizable(state: { value: unknown }, isFixed: boolean) {
    const copy: Copy = runtime => call(runtime, '__synchronizableUnpacker', make(), isFixed)
    // Each crossing makes a new ref, but all of them lead to the one `state`, so a write through
    // one shows in a read through any other.
    const make = () => {
      const ref = refer(copy)
      shared.set(ref, state)
      return ref
    }
    return make()
  }
  const stateOf = (ref: object) => shared.get(ref) as { value: unknown }

  function run<Result>(work: () => Result): Result | undefined {
    // A failure is reported and goes no further, so the remaining worklets of a batch still run.
    try {
      return work()
    } catch (error) {
      fail(error)
      return undefined
    }
  }

  /** What each engine knows as `__workletsModuleProxy` */
  const moduleOf = (home: Global) => {
    const read = (ref: object) => {
      const { value } = stateOf(ref)
      // A stored ref is copied into the reader's engine, and a bare value is returned as it is.
      // After writing `plain(3)`, a read gives 3.
      return copies.has(value as object) ? into(home, value) : value
    }
    const write = (ref: object, value: unknown) => {
      stateOf(ref).value = value
    }
    return {
      createSerializableString: plain,
      createSerializableNumber: plain,
      createSerializableBoolean: plain,
      createSerializableBigInt: plain,
      createSerializableUndefined: () => plain(undefined),
      createSerializableNull: () => plain(null),
      createSerializableHostObject: plain,
      createSerializableObject: (parts: object, stays: boolean) =>
        refer(stays ? once(objectOf(parts)) : objectOf(parts)),
      createSerializableArray: (parts: unknown[], stays?: boolean) =>
        refer(stays ? once(arrayOf(parts)) : arrayOf(parts)),
      createSerializableWorklet: (parts: object, stays: boolean) =>
        refer(stays ? once(workletOf(parts)) : workletOf(parts)),
      createSerializableNonWorkletFunction: (fun: unknown, name?: string) =>
        refer(functionOf(home, fun, name)),
      // Takes a function or an object. A function stays in its engine, an object with
      // `__workletHash` becomes callable, and others are copied part by part; `in` throws for a
      // number or `null`.
      createSerializableLEGACY: (value: unknown) => {
        if (typeof value === 'function') return refer(functionOf(home, value))
        const parts = value as object
        return refer('__workletHash' in parts ? workletOf(parts) : objectOf(parts))
      },
      createSerializableError: (name: string, message: string) =>
        refer(runtime => Object.assign(new runtime.Error(message), { name })),
      createSerializableRegExp: (pattern: string, flags: string) =>
        refer(runtime => new runtime.RegExp(pattern, flags)),
      createSerializableSet: (parts: unknown[]) =>
        refer(runtime => new runtime.Set(arrayOf(parts)(runtime))),
      createSerializableMap: (names: unknown[], parts: unknown[]) =>
        refer(runtime => {
          // Keys and values come as two lists paired by index: `a, b` and `1, 2` give a map from
          // `a` to 1 and `b` to 2.
          const values = arrayOf(parts)(runtime) as unknown[]
          return new runtime.Map(
            (arrayOf(names)(runtime) as unknown[]).map((name, index) => [name, values[index]]),
          )
        }),
      createSerializableArrayBuffer: plain,
      createShareable: (
        _host: number,
        initial: unknown,
        _atOnce: boolean,
        host: unknown,
        guest: unknown,
      ) => refer(shareable(initial, host, guest)),
      createSynchronizable: (value: unknown, isFixed: boolean) =>
        synchronizable({ value }, isFixed),
      synchronizableGetDirty: read,
      synchronizableGetBlocking: read,
      synchronizableSetDirty: write,
      synchronizableSetBlocking: write,
      // Both engines share one thread, and a read or write finishes before other code runs, so a
      // lock has nothing to do.
      synchronizableLock() {},
      synchronizableUnlock() {},
      registerCustomSerializable() {},
      loadUnpackersWithCode(...parts: string[]) {
        // Each comes with its place and its map.
        for (let index = 0; index < parts.length; index += 3)
          (vm.runInContext(parts[index] ?? '', ui) as Fun).call({})
      },
      scheduleOnUI: (worklets: object, args: object) =>
        wait(() => {
          const all = into(ui, args) as unknown[][]
          for (const [index, worklet] of (into(ui, worklets) as Fun[]).entries())
            run(() => worklet(...(all[index] ?? [])))
        }, 0),
      // The worklet has to return a ref or nothing, as the result goes through `into`. Its error
      // reaches the caller, not `fail`.
      runOnUISync: (worklet: object) => into(home, (into(ui, worklet) as Fun)()),
      runOnRuntimeSyncWithId: (_id: number, worklet: object) =>
        into(home, (into(ui, worklet) as Fun)()),
      scheduleOnRuntimeWithId: (_id: number, worklet: object) =>
        wait(() => run(into(ui, worklet) as Fun), 0),
      scheduleOnRN(fun: object, args?: object) {
        // Checked before the timer, so that the error is thrown in the worklet that made the call.
        if (!copies.has(fun))
          throw new Error('[Worklets] Locally defined function passed to scheduleOnRN')
        wait(() => (into(app, fun) as Fun)(...((into(app, args) as unknown[]) ?? [])), 0)
      },
      handlePromise: (settle: object, value: object) =>
        wait(() => (into(app, settle) as Fun)(into(app, value)), 0),
      reportFatalErrorOnJS: (message: string, stack: string) =>
        fail(Object.assign(new Error(message), { stack })),
      getStaticFeatureFlag: () => false,
      setDynamicFeatureFlag() {},
      getUIRuntimeHolder: () => ({}),
      getUISchedulerHolder: () => ({}),
    }
  }

  const own = moduleOf(ui)
  Object.assign(ui, {
    global: ui,
    _WORKLET: true,
    __RUNTIME_KIND: 2,
    __RUNTIME_NAME: 'UI',
    __DEV__: false,
    __workletsModuleProxy: own,
    HermesInternal: { enqueueJob: queueMicrotask },
    performance: { now: () => performance.now() },
    _toString: String,
    _log() {},
    _createSerializableHostObject: plain,
    _createSerializableString: plain,
    _createSerializableNumber: plain,
    _createSerializableBoolean: plain,
    _createSerializableBigInt: plain,
    _createSerializableUndefined: () => plain(undefined),
    _createSerializableNull: () => plain(null),
    _createSerializableArray: (parts: unknown[]) => refer(arrayOf(parts)),
    _createSerializableSynchronizable: (ref: object) => ref,
    // Node runs the microtasks by itself once a task is done.
    __drainMicrotasks() {},
    // The time comes from the same clock as `performance.now` in `ui`, so worklets can compare the
    // two.
    __nativeRequestAnimationFrame: (draw: Fun) =>
      wait(() => run(() => draw(performance.now())), 16),
  })

  return { global: ui, module: moduleOf(app), into: (ref: unknown) => into(ui, ref), run }
}
export type UiRuntime = ReturnType<typeof createUiRuntime>
