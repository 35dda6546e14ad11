// The phone's files, which stay while the app comes and goes, and the classes by which the app knows them.
import path from 'node:path'

type Kept = { content: Buffer; time: number }
type Place = { uri: string }
type Options = { intermediates?: boolean; idempotent?: boolean; overwrite?: boolean }
type Encoding = { encoding?: 'utf8' | 'base64' }

export const folders = {
  documentDirectory: 'file:///app/Documents/',
  cacheDirectory: 'file:///app/Library/Caches/',
}

const plain = (uri: string) => uri.replace(/\/+$/, '')

export function createFiles() {
  const kept = new Map<string, Kept>()
  const made = new Set(Object.values(folders).map(plain))
  // The added slash keeps neighbours apart: ".../Camera2/a.jpg" is not in ".../Camera". The folder
  // itself does not count as in it either.
  const isIn = (folder: string) => (uri: string) => uri.startsWith(`${plain(folder)}/`)

  function read(uri: string) {
    const file = kept.get(plain(uri))
    if (!file) throw new Error(`There is no file ${uri}`)
    return file.content
  }
  function write(uri: string, content: Buffer) {
    // Writing makes no folders: the one right above must be in `made` already. A file of the same
    // name is replaced without an error.
    if (!made.has(plain(path.dirname(uri)))) throw new Error(`There is no folder for ${uri}`)
    kept.set(plain(uri), { content, time: Date.now() })
  }

  class FileSystemFile {
    uri: string
    constructor(uri: string) {
      this.uri = plain(uri)
    }
    validatePath() {}
    get exists() {
      return kept.has(this.uri)
    }
    get size() {
      // An empty file has 0, a missing one null.
      return kept.get(this.uri)?.content.length ?? null
    }
    get lastModified() {
      return kept.get(this.uri)?.time ?? null
    }
    async text() {
      return read(this.uri).toString()
    }
    async base64() {
      return read(this.uri).toString('base64')
    }
    async write(content: string | Uint8Array, { encoding = 'utf8' }: Encoding = {}) {
      // Bytes are copied, so the kept file stays as it is when the app changes its array later.
      // The encoding counts for strings only.
      write(
        this.uri,
        typeof content === 'string' ? Buffer.from(content, encoding) : Buffer.from(content),
      )
    }
    delete() {
      // Called only for its error when there is no such file.
      read(this.uri)
      kept.delete(this.uri)
    }
    async copy(to: Place, { overwrite = false }: Options = {}) {
      // A folder takes the file under its old name; any other place is the full new name itself.
      const target =
        to instanceof FileSystemDirectory
          ? `${plain(to.uri)}/${path.basename(this.uri)}`
          : plain(to.uri)
      if (kept.has(target) && !overwrite) throw new Error(`${target} is there already`)
      write(target, read(this.uri))
      return target
    }
    async move(to: Place, options?: Options) {
      // A copy that throws leaves the file where it was. Afterwards this object stands for the new
      // place.
      const target = await this.copy(to, options)
      kept.delete(this.uri)
      this.uri = target
    }
  }

  class FileSystemDirectory {
    uri: string
    constructor(uri: string) {
      this.uri = `${plain(uri)}/`
    }
    validatePath() {}
    get exists() {
      return made.has(plain(this.uri))
    }
    create({ intermediates = false, idempotent = false }: Options = {}) {
      if (this.exists && !idempotent) throw new Error(`${this.uri} is there already`)
      const parent = new FileSystemDirectory(path.dirname(plain(this.uri)))
      if (!parent.exists && !intermediates) throw new Error(`There is no folder for ${this.uri}`)
      // Works its way up to a folder that is there: for "Caches/a/b" without "a", it makes "a"
      // first and then "b".
      if (!parent.exists) parent.create({ intermediates })
      made.add(plain(this.uri))
    }
    delete() {
      if (!this.exists) throw new Error(`There is no folder ${this.uri}`)
      // Takes what lies at any depth, not just the direct children. The folder falls outside
      // `isIn`, so it goes by itself at the end.
      for (const uri of [...kept.keys()].filter(isIn(this.uri))) kept.delete(uri)
      for (const uri of [...made].filter(isIn(this.uri))) made.delete(uri)
      made.delete(plain(this.uri))
    }
    listAsRecords() {
      const isDirect = (uri: string) => plain(path.dirname(uri)) === plain(this.uri)
      return [
        ...[...kept.keys()].filter(isDirect).map(uri => ({ uri, isDirectory: false })),
        ...[...made].filter(isDirect).map(uri => ({ uri: `${uri}/`, isDirectory: true })),
      ]
    }
  }

  return { kept, module: { ...folders, FileSystemFile, FileSystemDirectory } }
}
export type Files = ReturnType<typeof createFiles>

/** What the camera's library does: it writes each photo into a folder of its own. */
export async function takePicture({ module }: Files, { base64 = false } = {}) {
  const folder = new module.FileSystemDirectory(`${folders.cacheDirectory}Camera`)
  // From the second photo on the folder is there, and without `idempotent` that would throw.
  folder.create({ intermediates: true, idempotent: true })
  const file = new module.FileSystemFile(`${folder.uri}${crypto.randomUUID()}.jpg`)
  await file.write('a photo')
  return {
    uri: file.uri,
    width: 1080,
    height: 1920,
    ...(base64 && { base64: await file.base64() }),
  }
}
