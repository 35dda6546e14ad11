import { randomUuid } from '../random'
import { filePath } from './paths'

const store = 'files'

/** Temporary files, which go with the page. Without IndexedDB, as in tests, all files are here. */
const passing = new Map<string, Blob>()

const settled = <T>(request: IDBRequest<T>) =>
  new Promise<T>((resolve, reject) => {
    request.onsuccess = () => resolve(request.result)
    request.onerror = () => reject(request.error)
  })

let opening: Promise<IDBDatabase> | undefined

function openDisk(): Promise<IDBDatabase> {
  opening ??= new Promise<IDBDatabase>((resolve, reject) => {
    const request = indexedDB.open('files', 1)
    request.onupgradeneeded = () => request.result.createObjectStore(store)
    request.onsuccess = () => resolve(request.result)
    request.onerror = () => reject(request.error)
  }).catch(error => {
    opening = undefined
    throw error
  })
  return opening
}

/** Resolves once it lies on the disk. */
async function onDisk<T>(mode: IDBTransactionMode, ask: (files: IDBObjectStore) => IDBRequest<T>) {
  const transaction = (await openDisk()).transaction(store, mode)
  const done = new Promise<void>((resolve, reject) => {
    transaction.oncomplete = () => resolve()
    transaction.onabort = () => reject(transaction.error)
  })
  const [answer] = await Promise.all([settled(ask(transaction.objectStore(store))), done])
  return answer
}

const hasDisk = () => typeof indexedDB !== 'undefined'

export async function readFile(address: string): Promise<Blob | undefined> {
  const path = filePath(address)
  if (passing.has(path) || !hasDisk()) return passing.get(path)
  return onDisk<Blob | undefined>('readonly', files => files.get(path))
}

/** A file that moves keeps the time of its last change. */
export async function writeFile(address: string, content: Blob): Promise<void> {
  const path = filePath(address)
  const file = content instanceof File ? content : new File([content], path, content)
  if (hasDisk()) await onDisk('readwrite', files => files.put(file, path))
  else passing.set(path, file)
}

/** The paths of all files that stay */
export async function listFiles(): Promise<string[]> {
  if (!hasDisk()) return [...passing.keys()]
  return (await onDisk('readonly', files => files.getAllKeys())).map(String)
}

/** What `content.text()` gives, which the test DOM lacks. */
export const textOf = (content: Blob) =>
  new Promise<string>((resolve, reject) => {
    const reader = new FileReader()
    reader.onload = () => resolve(String(reader.result))
    reader.onerror = () => reject(reader.error)
    reader.readAsText(content)
  })

export async function removeFile(address: string): Promise<void> {
  const path = filePath(address)
  if (!passing.delete(path) && hasDisk()) await onDisk('readwrite', files => files.delete(path))
}

/** Where a camera, or a view that becomes a picture, leaves its work until it is moved. */
export function keepForNow(picture: Blob): string {
  const path = `/temporary/${randomUuid()}.jpg`
  passing.set(path, picture)
  return path
}
