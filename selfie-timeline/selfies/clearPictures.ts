import { files } from '@qv/platform/files'
import { storage } from '@qv/platform/storage'

const emptiedKey = 'picture-cache-emptied'
/** A photo that was confirmed when the phone ended the app, see `camera/useHeldPhoto.ts` */
export const heldPhotoKey = 'selfie-held'

/** Takes from the phone what is left of pictures that people have not kept, or have deleted. */
export async function clearPictures() {
  const held = await storage.getItem(heldPhotoKey)
  if (held !== null) {
    await storage.removeItem(heldPhotoKey)
    const { addHeldPhoto } = await import('../camera/addHeldPhoto')
    await addHeldPhoto(held)
  }
  files.clearLeftovers()
  if ((await storage.getItem(emptiedKey)) !== null) return
  // Earlier versions of the app let selfies into the phone's cache of pictures.
  if ((await storage.getItem('selfie-storage')) !== null) await files.emptyPictureCache()
  await storage.setItem(emptiedKey, 'true')
}
