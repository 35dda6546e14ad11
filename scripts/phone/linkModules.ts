/** Knows what it is given. All else is a function that returns nothing, and a class just as well. */
export const standIn = (known: object, other: unknown = Native): object =>
  new Proxy(known, {
    get: (_, name) => {
      if (name in known) return known[name as never]
      return typeof name === 'symbol' || name === 'then' ? undefined : other
    },
  })
function Native() {}
Native.prototype = standIn({ listAsRecords: () => [], addListener: () => ({ remove() {} }) })

type Options = {
  /** By their names; the app gets an empty one for all others that the build has. */
  modules: Record<string, object>
  /** All names in the native code of the build */
  linked: Set<string>
  hasEnded: () => boolean
  /** Hears of each call. */
  note: (name: string, args: unknown[]) => void
}
const common = { getConstants: () => ({}), addListener: () => ({ remove() {} }) }

/** The native modules as the app finds them. Once it has ended nothing happens and nobody answers. */
export function linkModules({ modules, linked, hasEnded, note }: Options) {
  const made = new Map<string, object>()

  const noted = (name: string, known: unknown) =>
    typeof known !== 'function'
      ? known
      : new Proxy(known, {
          apply(work, self, args) {
            if (hasEnded()) return new Promise(() => {})
            note(name, args)
            return Reflect.apply(work, self, args)
          },
        })

  function make(name: string) {
    const known = { ...common, ...modules[name] }
    const module = new Proxy(known, {
      get(_, method) {
        if (typeof method === 'symbol' || method === 'then') return undefined
        return noted(`${name}.${method}`, method in known ? known[method as never] : Native)
      },
    })
    made.set(name, module)
    return module
  }

  return new Proxy(
    {},
    {
      get(_, name) {
        const text = String(name)
        return made.get(text) ?? (linked.has(text) ? make(text) : undefined)
      },
    },
  )
}
