import { storage } from '@qv/platform/storage'
import type { Selfie } from './Selfie'
import type { useSelfiePhotoStore } from './selfiePhotoStore'

const key = 'selfie-storage'
const aSelfie = (id: string, caption = ''): Selfie => ({
  id,
  base64: `${id}.jpg`,
  dateTimeRaw: 1_700_000_000_000,
  dateTimeFormatted: '11/14/2023, 10:13 PM',
  caption,
})
const [first, second, third] = [aSelfie('1'), aSelfie('2'), aSelfie('3')]
const stored = (...selfies: Selfie[]) =>
  JSON.stringify({ state: { selfies, photoInfoFlag: false, sortAscending: true }, version: 0 })

type Module = typeof import('./selfiePhotoStore')
let selfiesStored: Module['selfiesStored']

/** The store as the app starts with it, before the phone's storage has answered */
function startApp(): Module['useSelfiePhotoStore'] {
  let module: Module | undefined
  jest.isolateModules(() => {
    module = require('./selfiePhotoStore')
  })
  if (!module) throw new Error('The store did not load')
  selfiesStored = module.selfiesStored
  return module.useSelfiePhotoStore
}
const settled = () => new Promise(resolve => setTimeout(resolve, 10))
const ids = (store: typeof useSelfiePhotoStore) => store.getState().selfies.map(({ id }) => id)

test('what changes before the saved selfies are there comes on top of them', async () => {
  localStorage.setItem(key, stored(first, second))
  const store = startApp()
  const { addSelfie, removeSelfie, updateSelfie, setSelfieSortAscending } = store.getState()
  updateSelfie({ ...second, caption: 'Rested' })
  removeSelfie(first)
  addSelfie(third)
  setSelfieSortAscending(false)
  expect(localStorage.getItem(key)).toBe(stored(first, second))
  await settled()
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
  await settled()
  const next = startApp()
  await settled()
  expect(ids(next)).toEqual(['1'])
  expect(next.getState()).toMatchObject({ photoInfoFlag: true, sortAscending: false })
})

test.each(['{"state":{"selfies":', '{"state":{"selfies":null},"version":0}'])(
  'a spoilt list, %s, gives an empty one',
  async text => {
    jest.spyOn(console, 'error').mockImplementation(() => {})
    localStorage.setItem(key, text)
    const store = startApp()
    await settled()
    store.getState().addSelfie(first)
    expect(ids(store)).toEqual(['1'])
  },
)

test('spoilt records are left out, and every one with a picture is there', async () => {
  const { id, base64 } = third
  const spoilt = [null, { id }, { id, base64 }] as never[]
  localStorage.setItem(key, stored(first, ...spoilt, second))
  const store = startApp()
  await settled()
  const bare = { id, base64, dateTimeRaw: 0, dateTimeFormatted: '', caption: '' }
  expect(store.getState().selfies).toEqual([first, bare, second])
})

test('selfies that cannot be read stay on the phone, and come with the next change', async () => {
  jest.spyOn(console, 'error').mockImplementation(() => {})
  localStorage.setItem(key, stored(first))
  const read = jest.spyOn(storage, 'getItem').mockRejectedValue(new Error('Locked'))
  jest.doMock('@qv/platform/storage', () => ({ storage }))
  const store = startApp()
  await settled()
  store.getState().addSelfie(second)
  await expect(selfiesStored()).rejects.toThrow('which selfies')
  expect(localStorage.getItem(key)).toBe(stored(first))
  read.mockRestore()
  store.getState().addSelfie(third)
  await selfiesStored()
  expect(ids(store)).toEqual(['1', '2', '3'])
  expect(localStorage.getItem(key)).toBe(stored(first, second, third))
})
