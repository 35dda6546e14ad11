import { create, type StateCreator } from 'zustand'
import { type PersistStorage, persist } from 'zustand/middleware'
import { Logger } from './logging/Logger'
import { stateStorage } from './storedState'

/** The bare record as JSON, without a version. */
const bareRecord = <State>(): PersistStorage<State> => ({
  async getItem(key) {
    const text = await stateStorage.getItem(key)
    return text === null ? null : { state: JSON.parse(text) }
  },
  setItem: (key, { state }) => stateStorage.setItem(key, JSON.stringify(state)),
  removeItem: stateStorage.removeItem,
})

const kindOf = (value: unknown) => (Array.isArray(value) ? 'list' : typeof value)

/** Whether a stored value has the type of the initial one; screens would break on another. */
const isOfKind = (value: unknown, example: unknown) =>
  value !== null && (example === undefined || kindOf(value) === kindOf(example))

/** Takes `null` out of a list of records. Lists of texts or numbers stay, since their places count. */
const withoutGaps = (value: unknown) =>
  Array.isArray(value) && value.every(item => typeof item === 'object')
    ? value.filter(item => item !== null)
    : value

/**
 * A store of which the named fields lie on the phone, under a key that stays as it is: earlier
 * versions of the app have written there. Anything else in what is stored is left alone.
 */
export function createStoredStore<State extends object>(
  key: string,
  fields: (keyof State)[],
  initialize: StateCreator<State>,
) {
  const pick = (state: Partial<State>, takes: (field: keyof State) => boolean) =>
    Object.fromEntries(
      fields.filter(takes).map(field => [field, state[field]]),
    ) as unknown as Partial<State>
  return create<State>()(
    persist(initialize, {
      name: key,
      storage: bareRecord<Partial<State>>(),
      partialize: state => pick(state, () => true),
      merge(read, current) {
        const stored = (read ?? {}) as Partial<State>
        const isSound = (field: keyof State) =>
          stored[field] !== undefined && isOfKind(stored[field], current[field])
        const sound = Object.entries(pick(stored, isSound))
        return {
          ...current,
          ...Object.fromEntries(sound.map(([field, value]) => [field, withoutGaps(value)])),
        }
      },
    }),
  )
}

/** For a store that is written field by field: `setName` for `name`. */
export type Setters<Fields> = {
  [Name in keyof Fields & string as `set${Capitalize<Name>}`]: (value: Fields[Name]) => void
}

type StoredStore = {
  persist: {
    hasHydrated: () => boolean
    rehydrate: () => Promise<void> | void
    getOptions: () => { name?: string }
    setOptions: (options: {
      onRehydrateStorage: () => (state: unknown, error: unknown) => void
    }) => void
  }
}

/**
 * Resolves once a store holds what lies on the phone; what cannot be read leaves it as it is, and is
 * told to the log.
 */
export async function readBack(
  { persist: stored }: StoredStore,
  log = (error: unknown) =>
    Logger.error(`"${stored.getOptions().name}" could not be read`, 'storedStore', error),
): Promise<void> {
  if (stored.hasHydrated()) return
  let failure: unknown
  stored.setOptions({
    onRehydrateStorage: () => (_, error) => {
      failure = error
    },
  })
  await stored.rehydrate()
  if (!stored.hasHydrated()) log(failure)
}
