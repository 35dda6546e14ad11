/*
 * Starts the store again and again and checks that no selfie is lost: through changes made before
 * the saved list has come, reads that fail, spoilt text, or a phone that has the pictures but no
 * list. A test fills `localStorage` or the folder, starts the app, makes its changes and waits for
 * `selfiesStored` before it looks. The copy beside the pictures is written without `selfiesStored`
 * waiting for it, so `expectCopied` asks until it is right.
 */
import * as platformFiles from '@qv/platform/files'
import { keepForNow } from '@qv/platform/files/browserFiles'
import { storage } from '@qv/platform/storage'
import { waitFor } from '@testing-library/react'
import type { Selfie } from './Selfie'
import { SelfieFileSystem } from './selfieFiles'
import type { useSelfiePhotoStore } from './selfiePhotoStore'

const key = 'selfie-storage'
/**
 * The file is named after the id, '1' giving '1.jpg', so that a record fits the picture which
 * `restorePhone` puts in the folder.
 */
const aSelfie = (id: string, caption = ''): Selfie => ({
  id,
  base64: `${id}.jpg`,
  dateTimeRaw: 1_700_000_000_000,
  dateTimeFormatted: '11/14/2023, 10:13 PM',
  caption,
})
const [first, second, third] = [aSelfie('1'), aSelfie('2'), aSelfie('3')]
/**
 * Both flags are the opposite of the store's initial ones, which shows whether they were restored.
 * Some tests compare this text as it is, so its keys must stand in the order in which the store
 * writes them.
 */
const stored = (...selfies: Selfie[]) =>
  JSON.stringify({ state: { selfies, photoInfoFlag: false, sortAscending: true }, version: 0 })

type Module = typeof import('./selfiePhotoStore')
let selfiesStored: Module['selfiesStored']
let readAgain: Module['readAgain']

/** The store as the app starts with it, before the phone's storage has answered */
function startApp(): Module['useSelfiePhotoStore'] {
  let module: Module | undefined
  // Each start loads the module anew, with its own early changes and its own answer.
  // `selfiesStored` and `readAgain` then belong to the latest start, not to a store that a test
  // has kept from before.
  jest.isolateModules(() => {
    module = require('./selfiePhotoStore')
  })
  if (!module) throw new Error('The store did not load')
  selfiesStored = module.selfiesStored
  readAgain = module.readAgain
  return module.useSelfiePhotoStore
}
const ids = (store: typeof useSelfiePhotoStore) => store.getState().selfies.map(({ id }) => id)

test('what changes before the saved selfies are there comes on top of them', async () => {
  localStorage.setItem(key, stored(first, second))
  const store = startApp()
  const { addSelfie, removeSelfie, updateSelfie, setSelfieSortAscending } = store.getState()
  // The list is still empty here, so this and the removal change nothing yet. They count once they
  // are made again on the saved list: [1, 2] becomes [1, 2 rested], then [2 rested], then [2
  // rested, 3].
  updateSelfie({ ...second, caption: 'Rested' })
  removeSelfie(first)
  addSelfie(third)
  setSelfieSortAscending(false)
  // Writing now would put a list without the first two in place of the saved one.
  expect(localStorage.getItem(key)).toBe(stored(first, second))
  await selfiesStored()
  const state = {
    selfies: [{ ...second, caption: 'Rested' }, third],
    photoInfoFlag: false,
    sortAscending: false,
  }
  expect(store.getState()).toMatchObject(state)
  expect(JSON.parse(localStorage.getItem(key) ?? '')).toEqual({ state, version: 0 })
})

test('a phone without selfies keeps the first one', async () => {
  localStorage.removeItem(key)
  startApp().getState().addSelfie(first)
  await selfiesStored()
  // The second start knows only what the first has written.
  const next = startApp()
  await selfiesStored()
  expect(ids(next)).toEqual(['1'])
  expect(next.getState()).toMatchObject({ photoInfoFlag: true, sortAscending: false })
})

// The first text does not parse. The second does, but its `null` is no list, and the default of an
// empty one stands in for `undefined` alone.
test.each(['{"state":{"selfies":', '{"state":{"selfies":null},"version":0}'])(
  'a spoilt list, %s, gives an empty one',
  async text => {
    jest.spyOn(console, 'error').mockImplementation(() => {})
    localStorage.setItem(key, text)
    const store = startApp()
    await selfiesStored()
    store.getState().addSelfie(first)
    expect(ids(store)).toEqual(['1'])
  },
)

test('spoilt records are left out, and every one with a picture is there', async () => {
  const { id, base64 } = third
  const odd = { id: '4', base64: '4.jpg', dateTimeRaw: {}, dateTimeFormatted: 5, caption: null }
  // `null` and the record without `base64` go. The other two stay, in their places, with 0 or an
  // empty text for each detail that is absent or of the wrong type.
  const spoilt = [null, { id }, { id, base64 }, odd] as never[]
  localStorage.setItem(key, stored(first, ...spoilt, second))
  const store = startApp()
  await selfiesStored()
  const bare = { id, base64, dateTimeRaw: 0, dateTimeFormatted: '', caption: '' }
  const mended = { ...bare, id: '4', base64: '4.jpg' }
  expect(store.getState().selfies).toEqual([first, bare, mended, second])
})

test('selfies that cannot be read stay on the phone, and come with the next change', async () => {
  jest.spyOn(console, 'error').mockImplementation(() => {})
  localStorage.setItem(key, stored(first))
  const read = jest.spyOn(storage, 'getItem').mockRejectedValue(new Error('Locked'))
  // A module loaded in isolation would get its own copy of the storage, without the spy. This
  // hands it the one that fails.
  jest.doMock('@qv/platform/storage', () => ({ storage }))
  const store = startApp()
  await expect(selfiesStored()).rejects.toThrow('which selfies')
  // After a failure a change asks the storage again. This one fails too, but the change is kept,
  // and is made again with the third selfie once reading works.
  store.getState().addSelfie(second)
  await expect(selfiesStored()).rejects.toThrow('which selfies')
  expect(localStorage.getItem(key)).toBe(stored(first))
  read.mockRestore()
  store.getState().addSelfie(third)
  await selfiesStored()
  expect(ids(store)).toEqual(['1', '2', '3'])
  expect(localStorage.getItem(key)).toBe(stored(first, second, third))
})

describe('beside the pictures', () => {
  const { files } = platformFiles
  const folder = SelfieFileSystem.selfieFileDirectory
  const copy = `${folder}selfies.json`
  const expectCopied = (selfies: Selfie[]) =>
    waitFor(async () => expect(JSON.parse(await files.read(copy)).state.selfies).toEqual(selfies))

  /** A phone with these pictures, whose storage holds no list */
  async function restorePhone(...pictures: string[]) {
    // The files outlive a single test, so the folder is emptied, its copy of the list included,
    // before the wanted pictures are put in.
    localStorage.clear()
    bench.reset()
    // All the runs of the app see the same files.
    jest.doMock('@qv/platform/files', () => platformFiles)
    // The store waits for the first page before it copies a list that it has read. Here that page
    // is there at once.
    jest.doMock('@qv/services/navigation/firstPage', () => ({ firstPage: Promise.resolve() }))
    for (const { name } of await files.list(folder)) await files.remove(`${folder}${name}`)
    for (const id of pictures)
      await files.move(keepForNow(new Blob(['A face'])), `${folder}${id}.jpg`)
  }

  beforeEach(() => jest.spyOn(console, 'warn').mockImplementation(() => {}))

  test('a new phone has the selfies of the backup, with what was written on them', async () => {
    await restorePhone('1', '2')
    const rested = { ...second, caption: 'Erholt 😴 休んだ' }
    await files.write(copy, stored(first, rested))
    const store = startApp()
    await selfiesStored()
    expect(store.getState()).toMatchObject({ selfies: [first, rested], sortAscending: true })
    // A list found only beside the pictures is written to the phone's storage, though nobody has
    // changed anything.
    expect(localStorage.getItem(key)).toBe(stored(first, rested))
  })

  // The pictures decide what is there, and the copy only adds details. The old copy names 1 and 2
  // while the folder holds 2 and 3: 1 goes, 2 keeps its caption, and 3 comes without one. The
  // spoilt copy is cut after 100 characters, in the middle of its JSON.
  test.each([
    ['older than the pictures', stored(first, { ...second, caption: 'Rested' }), 'Rested'],
    ['spoilt', stored(first, second).slice(0, 100), ''],
    ['missing', undefined, ''],
  ])('with a copy that is %s, each picture is there, and no other', async (_, text, caption) => {
    await restorePhone('2', '3')
    if (text) await files.write(copy, text)
    const store = startApp()
    await selfiesStored()
    expect(store.getState().selfies).toMatchObject([
      { id: '2', base64: '2.jpg', caption },
      { id: '3', base64: '3.jpg', caption: '' },
    ])
    // `third` is only there for the type: its date in 2023 would fail the next line.
    const { dateTimeRaw, dateTimeFormatted } = store.getState().selfies[1] ?? third
    expect(Date.now() - dateTimeRaw).toBeLessThan(60_000)
    expect(dateTimeFormatted).toMatch(/^\d{4}-\d\d-\d\d, \d\d:\d\d$/)
  })

  test('a folder that cannot be read yet loses nothing, and a new selfie is there once', async () => {
    jest.spyOn(console, 'error').mockImplementation(() => {})
    await restorePhone('1', '2')
    await files.write(copy, stored(first))
    bench.files({ list: 'fails' })
    const store = startApp()
    await expect(selfiesStored()).rejects.toThrow('which selfies')
    store.getState().updatePhotoInfoFlag(false)
    await expect(selfiesStored()).rejects.toThrow('which selfies')
    bench.files({ list: 'works' })
    // Picture 2 is already in the folder, so reading finds it before this change is made again.
    // Adding first takes out the record with the same id, which leaves one, with the details given
    // here.
    store.getState().addSelfie(second)
    await selfiesStored()
    expect(store.getState().selfies).toEqual([first, second])
  })

  test('a copy that can never be read keeps no selfie out of reach, and is written anew', async () => {
    jest.spyOn(console, 'error').mockImplementation(() => {})
    await restorePhone('1')
    await files.write(copy, stored(first))
    bench.files({ read: 'fails' })
    const store = startApp()
    await expect(selfiesStored()).rejects.toThrow('which selfies')
    // The copy still cannot be read, but the second attempt gives the selfies all the same.
    readAgain()
    await selfiesStored()
    store.getState().updateSelfie({ ...first, caption: 'Rested' })
    await selfiesStored()
    // Only the test needs this, to look at the copy.
    bench.files({ read: 'works' })
    await expectCopied([{ ...first, caption: 'Rested' }])
  })

  test('a change that finds no room there is saved all the same, and copied at the next start', async () => {
    await restorePhone('1', '2')
    await files.write(copy, stored(first))
    const store = startApp()
    await selfiesStored()
    const found = store.getState().selfies
    // The copy of the found list must be finished before writing fails, or the failure could hit
    // that one instead of the change.
    await expectCopied(found)
    bench.files({ write: 'fails' })
    store.getState().updateSelfie({ ...second, caption: 'ä' })
    await selfiesStored()
    // The warning shows that copying was tried and failed, so the old copy below is not just one
    // that is yet to be replaced.
    await waitFor(() => expect(console.warn).toHaveBeenCalled())
    await expectCopied(found)
    bench.files({ write: 'works' })
    // This start reads the changed list from the phone's storage and copies it again.
    startApp()
    await expectCopied([first, { ...second, caption: 'ä' }])
  })

  test('what is deleted goes from the copy, too', async () => {
    await restorePhone('1')
    await files.write(copy, stored(first))
    const store = startApp()
    await selfiesStored()
    // Only the record goes. The picture stays in the folder.
    store.getState().removeSelfie(first)
    await expectCopied([])
  })
})
