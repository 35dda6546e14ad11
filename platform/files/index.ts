/*
 * Plays the phone's disk in a browser, with each file's content stored under its whole path. The
 * steps on files and folders first go through `begin`, which records them and throws when the
 * bench has that step set to fail, so a refused step leaves the storage untouched.
 */
import { record } from '../bench/hub'
import { type FileStep, outside } from '../bench/outside'
import { listFiles, readFile, removeFile, textOf, writeFile } from './browserFiles'
import type { Files } from './contract'
import { MissingFileError } from './MissingFileError'

export { FilePicture } from './FilePicture'
export { MissingFileError } from './MissingFileError'
export { filePath } from './paths'

/** Tells `bench` of it, which may play a phone that refuses. */
function begin(step: FileStep, ...paths: string[]) {
  record('files', step, ...paths)
  if (outside.files.value[step] === 'fails') throw new Error('The disk refuses')
}

async function contentOf(path: string) {
  const content = await readFile(path)
  if (!content) throw new MissingFileError(path)
  return content
}

export const files: Files = {
  folder: '/documents',
  async makeFolder(path) {
    // Files are kept under their whole paths, so there are no folders to make.
    begin('makeFolder', path)
  },
  async move(from, to) {
    begin('move', from, to)
    // Copied before the source is removed, so a failure in between leaves two files, not none.
    await writeFile(to, await contentOf(from))
    await removeFile(from)
  },
  async remove(path) {
    begin('remove', path)
    await contentOf(path)
    await removeFile(path)
  },
  async read(path) {
    begin('read', path)
    return textOf(await contentOf(path))
  },
  async write(path, text) {
    begin('write', path)
    await writeFile(path, new Blob([text]))
  },
  async list(path) {
    begin('list', path)
    // Ends in exactly one slash, so that `/documents` does not match `/documents2/a.txt`.
    const folder = `${path.replace(/\/$/, '')}/`
    const paths = (await listFiles()).filter(it => it.startsWith(folder))
    // Under `/documents`, `/documents/old/b.txt` gives `old/b.txt` and is dropped, as it lies in a
    // deeper folder.
    const names = paths.map(it => it.slice(folder.length)).filter(name => !name.includes('/'))
    return Promise.all(
      names.map(async name => {
        const file = await contentOf(`${folder}${name}`)
        // A plain `Blob` carries no time, so it counts as 0.
        return { name, time: file instanceof File ? file.lastModified : 0 }
      }),
    )
  },
  // A browser has neither leftovers nor a cache of pictures.
  clearLeftovers: () => record('files', 'clearLeftovers'),
  emptyPictureCache: async () => record('files', 'emptyPictureCache'),
}
