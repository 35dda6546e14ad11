/*
 * Plays failing writes to the phone's storage: whoever writes is not stopped by them, while
 * `lastWrite` tells whether the newest text under a key has arrived.
 */
import { storage } from '@qv/platform/storage'
import { lastWrite, stateStorage, storedState } from './storedState'

afterEach(() => jest.restoreAllMocks())

test('a full phone is reported, and stops nobody', async () => {
  const warned = jest.spyOn(console, 'warn').mockImplementation(() => {})
  jest.spyOn(storage, 'setItem').mockRejectedValue(new Error('The disk is full'))
  await storedState()?.setItem('toggles', { state: [] })
  expect(warned).toHaveBeenCalledWith('"toggles" was not stored', expect.anything())
})

test('what was not stored is, once a later write has reached the phone', async () => {
  jest.spyOn(console, 'warn').mockImplementation(() => {})
  jest.spyOn(storage, 'setItem').mockRejectedValueOnce(new Error('The disk is full'))
  void stateStorage.setItem('list', '1')
  const first = lastWrite('list')
  void stateStorage.setItem('list', '1, 2')
  // `first` was asked for when `1` was the newest write. That one fails, but `1, 2` has followed
  // under the same key and arrives.
  await expect(first).resolves.toBeUndefined()
  jest.spyOn(storage, 'setItem').mockRejectedValueOnce(new Error('The disk is full'))
  void stateStorage.setItem('list', '1, 2, 3')
  // No write has followed this one, so its failure is passed on.
  await expect(lastWrite('list')).rejects.toThrow('full')
})
