import { files } from '@qv/platform/files'
import { storage } from '@qv/platform/storage'

const emptiedKey = 'picture-cache-emptied'

/** Takes from the phone what is left of pictures that people have not kept, or have deleted. */
export async function clearPictures() {
  files.clearLeftovers()
  if ((await storage.getItem(emptiedKey)) !== null) return
  // Earlier versions of the app let selfies into the phone's cache of pictures.
  if ((await storage.getItem('selfie-storage')) !== null) await files.emptyPictureCache()
  await storage.setItem(emptiedKey, 'true')
}
