import { describeError } from '@qv/services/logging/describeError'
import { firstPage } from '@qv/services/navigation/firstPage'
import { lastWrite, stateStorage } from '@qv/services/storedState'
import { create } from 'zustand'
import { type PersistStorage, persist } from 'zustand/middleware'
import { hasPicture, type Selfie, withDetails } from './Selfie'

type Fields = {
  /** In the order in which they were saved */
  selfies: Selfie[]
  /** The camera opens its guide by itself. */
  photoInfoFlag: boolean
  /** The list begins with the oldest. */
  sortAscending: boolean
}

type SelfiePhotoStore = Fields & {
  addSelfie: (selfie: Selfie) => void
  removeSelfie: (selfie: Pick<Selfie, 'id'>) => void
  updateSelfie: (selfie: Selfie) => void
  updatePhotoInfoFlag: (flag: boolean) => void
  setSelfieSortAscending: (sortAscending: boolean) => void
}

type Change = (state: Fields) => Partial<Fields>

const initial: Fields = { selfies: [], photoInfoFlag: true, sortAscending: false }

/**
 * What has changed before the phone's storage has answered. Until then nothing is written: it would
 * take the place of the saved list.
 */
let early: Change[] | undefined = []
let hasFailed = false

let tellAnswer = () => {}
const nextAnswer = () =>
  new Promise<void>(resolve => {
    tellAnswer = resolve
  })
/** Until the phone's storage has answered, or has failed to */
let answer = nextAnswer()

/** Loaded behind the first page, which may count the selfies, or for who cannot wait for that. */
const listCopy = () => import('./listCopy')
let hurry = () => {}
const isUrgent = new Promise<void>(resolve => {
  hurry = resolve
})

/** The list as it was last read or written */
let list = ''
/** Whether it was found beside the pictures alone, and has yet to be stored */
let isFound = false

const keepCopy = () =>
  listCopy()
    .then(copy => copy.keepCopy(list))
    .catch(error => console.warn('The list of selfies was not copied', describeError(error)))

function parse(key: string, text: string) {
  try {
    const stored = JSON.parse(text)
    const { selfies = [] } = stored.state
    if (Array.isArray(selfies)) return stored
  } catch {}
  console.error(`"${key}" is spoilt`)
}

const storage: PersistStorage<Fields> = {
  async getItem(key) {
    const text = await stateStorage.getItem(key)
    const stored = text === null ? undefined : parse(key, text)
    if (text !== null && stored) {
      list = text
      // Selfies of earlier versions of the app have no copy yet.
      void firstPage.then(keepCopy)
      return stored
    }
    await Promise.race([firstPage, isUrgent])
    const { findList } = await listCopy()
    const state = await findList()
    isFound = state !== undefined
    return state ? { state, version: 0 } : null
  },
  setItem(key, value) {
    if (early) return
    list = JSON.stringify(value)
    void keepCopy()
    return stateStorage.setItem(key, list)
  },
  removeItem: stateStorage.removeItem,
}

/** What was saved, with the early changes on top */
function restore(stored: Partial<Fields> | undefined): Fields {
  const { selfies, photoInfoFlag, sortAscending } = { ...initial, ...stored }
  const sound = Array.isArray(selfies) ? selfies.filter(hasPicture).map(withDetails) : []
  const fields = { selfies: sound, photoInfoFlag, sortAscending }
  for (const make of early ?? []) Object.assign(fields, make(fields))
  return fields
}

function beginRestore() {
  if (hasFailed) answer = nextAnswer()
  hasFailed = false
}

function endRestore(error: unknown) {
  if (error) {
    hasFailed = true
    console.error('The selfies could not be read', describeError(error))
  } else {
    const isChanged = isFound || Boolean(early?.length)
    early = undefined
    // Writes all of it.
    if (isChanged) useSelfiePhotoStore.setState({})
  }
  tellAnswer()
}

const key = 'selfie-storage'

/** Rejects if the selfies, as they are now, have not reached the phone's storage. */
export async function selfiesStored(): Promise<void> {
  hurry()
  await answer
  if (early) throw new Error('The phone has not told which selfies it holds')
  await lastWrite(key)
}

/** For who shows them: selfies that could not be read are asked for again. */
export function readAgain() {
  if (hasFailed) void useSelfiePhotoStore.persist.rehydrate()
}

/** Everybody who uses the phone sees the same selfies, which lie on it alone. */
export const useSelfiePhotoStore = create<SelfiePhotoStore>()(
  persist(
    set => {
      function change(make: Change) {
        early?.push(make)
        set(make)
        // What could not be read is asked for again, and stays as it is until then.
        readAgain()
      }
      return {
        ...initial,
        addSelfie: selfie =>
          // Its picture may have been found on the phone meanwhile.
          change(({ selfies }) => ({
            selfies: [...selfies.filter(({ id }) => id !== selfie.id), selfie],
          })),
        removeSelfie: ({ id }) =>
          change(({ selfies }) => ({ selfies: selfies.filter(it => it.id !== id) })),
        updateSelfie: selfie =>
          change(({ selfies }) => ({
            selfies: selfies.map(it => (it.id === selfie.id ? selfie : it)),
          })),
        updatePhotoInfoFlag: photoInfoFlag => change(() => ({ photoInfoFlag })),
        setSelfieSortAscending: sortAscending => change(() => ({ sortAscending })),
      }
    },
    {
      name: key,
      version: 0,
      storage,
      partialize: ({ selfies, photoInfoFlag, sortAscending }) => ({
        selfies,
        photoInfoFlag,
        sortAscending,
      }),
      merge: (stored, current) => ({
        ...current,
        ...restore(stored as Partial<Fields> | undefined),
      }),
      onRehydrateStorage() {
        beginRestore()
        return (_, error) => endRestore(error)
      },
    },
  ),
)
