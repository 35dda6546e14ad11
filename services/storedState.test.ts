import { storage } from '@qv/platform/storage'
import { storedState } from './storedState'

test('a full phone is reported, and stops nobody', async () => {
  const warned = jest.spyOn(console, 'warn').mockImplementation(() => {})
  jest.spyOn(storage, 'setItem').mockRejectedValue(new Error('The disk is full'))
  await storedState()?.setItem('toggles', { state: [] })
  expect(warned).toHaveBeenCalledWith('"toggles" was not stored', expect.anything())
})
