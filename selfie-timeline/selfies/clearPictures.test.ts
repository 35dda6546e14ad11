/*
 * Checks through the recorded file calls that `clearPictures` empties the picture cache at most
 * once, but clears leftovers on every run.
 */
import { storage } from '@qv/platform/storage'
import { clearPictures } from './clearPictures'

test.each([
  [
    'once where there were selfies',
    '{}',
    ['clearLeftovers', 'emptyPictureCache', 'clearLeftovers'],
  ],
  ['never where there were none', undefined, ['clearLeftovers', 'clearLeftovers']],
])('the cache of pictures is emptied %s', async (_, selfies, steps) => {
  localStorage.clear()
  bench.reset()
  if (selfies) await storage.setItem('selfie-storage', selfies)
  // The first run stores its marker even where no selfies were found, so the second stops after
  // the leftovers.
  await clearPictures()
  await clearPictures()
  expect(bench.calls('files').map(({ name }) => name)).toEqual(steps)
})
