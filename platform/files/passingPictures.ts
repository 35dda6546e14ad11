import { Directory, File, Paths } from 'expo-file-system'
import { Image } from 'expo-image'
import { phone } from '../phone'
import { randomUuid } from '../random'
import { filePath } from './paths'

/** In the phone's cache: where the camera's library writes each photo, and our own pictures */
const folders = { camera: 'Camera', own: 'Pictures' }

function deleteIfThere(item: Directory | File) {
  try {
    if (item.exists) item.delete()
  } catch (error) {
    console.warn('A picture was not deleted', String(error))
  }
}

let isCleared = false

export function clearLeftovers() {
  if (isCleared) return
  isCleared = true
  for (const name of Object.values(folders)) deleteIfThere(new Directory(Paths.cache, name))
}

/** Gives the path of a file with the picture, for whoever moves or deletes it. */
export async function keepForNow(base64: string): Promise<string> {
  clearLeftovers()
  const folder = new Directory(Paths.cache, folders.own)
  folder.create({ intermediates: true, idempotent: true })
  const file = new File(folder, `${randomUuid()}.jpg`)
  await file.write(base64, { encoding: 'base64' })
  return filePath(decodeURI(file.uri))
}

export async function emptyPictureCache() {
  if (!(await Image.clearDiskCache())) throw new Error('The cache of pictures is out of reach')
  // On Android, React Native has a cache of its own. Earlier versions of the app let selfies into it.
  deleteIfThere(new Directory(Paths.cache, 'image_cache'))
  for (const item of oldCaptures()) deleteIfThere(item)
}

/** Where `captureView` has left its pictures in earlier versions of the app */
function oldCaptures() {
  if (phone.platform === 'ios') {
    const library = Paths.cache.parentDirectory
    return [new Directory(library.parentDirectory, 'tmp', 'ReactNative')]
  }
  return Paths.cache.list().filter(({ name }) => name.startsWith('ReactNative-snapshot-image'))
}
