import { Directory, File, Paths } from 'expo-file-system'
import type { Files } from './contract'
import { MissingFileError } from './MissingFileError'
import { clearLeftovers, emptyPictureCache } from './passingPictures'
import { fileAddress, filePath } from './paths'

export { FilePicture } from './FilePicture'
export { MissingFileError } from './MissingFileError'
export { filePath } from './paths'

const fileAt = (path: string) => new File(fileAddress(path))

export const files: Files = {
  folder: filePath(decodeURI(Paths.document.uri)).replace(/\/$/, ''),
  async makeFolder(path) {
    new Directory(fileAddress(path)).create({ intermediates: true, idempotent: true })
  },
  move: (from, to) => fileAt(from).move(fileAt(to)),
  async remove(path) {
    const file = fileAt(path)
    if (!file.exists) throw new MissingFileError(path)
    file.delete()
  },
  async read(path) {
    const file = fileAt(path)
    if (!file.exists) throw new MissingFileError(path)
    return file.text()
  },
  async write(path, text) {
    // Beside it first, since a write that fails leaves half a file.
    const next = fileAt(`${path}.new`)
    await next.write(text)
    await next.move(fileAt(path), { overwrite: true })
  },
  async list(path) {
    const folder = new Directory(fileAddress(path))
    if (!folder.exists) return []
    return folder
      .list()
      .filter(item => item instanceof File)
      .map(file => ({ name: file.name, time: file.lastModified ?? 0 }))
  },
  clearLeftovers,
  emptyPictureCache,
}
