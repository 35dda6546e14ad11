import { files, MissingFileError } from '@qv/platform/files'
import type { ListedFile } from '@qv/platform/files/contract'
import { getLocalization, LocalizationFormat } from '@qv/services/localization/localization'
import { reasonOf } from './logFailure'
import { hasPicture, type Selfie } from './Selfie'
import { getSelfieTimelineFormattedDate } from './selfieDates'
import { SelfieFileSystem } from './selfieFiles'

/**
 * A phone's backup has the pictures, but not the app's storage, in which they are listed. So a copy
 * of the list lies beside them, for the phone that is set up from the backup.
 */
const copy = `${SelfieFileSystem.selfieFileDirectory}selfies.json`
const pictureEnding = '.jpg'
/** Read in one way everywhere, as the editors' own pattern is not at hand */
const datePattern = 'YYYY-MM-DD, HH:mm'

/** In plain letters alone, since an iPhone guesses how a file is written. */
const inPlainLetters = (json: string) =>
  json.replace(
    /[\u007f-\uffff]/g,
    letter => `\\u${letter.charCodeAt(0).toString(16).padStart(4, '0')}`,
  )

async function readCopy() {
  try {
    return await files.read(copy)
  } catch (error) {
    if (error instanceof MissingFileError) return undefined
    throw error
  }
}

async function write(list: string) {
  const text = inPlainLetters(list)
  // One that cannot be read is spoilt, and written anew.
  if ((await readCopy().catch(() => undefined)) === text) return
  await files.makeFolder(SelfieFileSystem.selfieFileDirectory)
  await files.write(copy, text)
}

let lastWrite = Promise.resolve()

/** Nobody waits for it: a copy that could not be written, as on a full phone, is at the next change. */
export function keepCopy(list: string) {
  lastWrite = lastWrite
    .then(() => write(list))
    .catch(error => console.warn('The list of selfies was not copied', reasonOf(error)))
}

type List = { selfies?: (Partial<Selfie> | null)[] }

function parse(text: string | undefined): List {
  try {
    return JSON.parse(text ?? '{}').state ?? {}
  } catch {
    console.warn('The copy of the list of selfies is spoilt')
    return {}
  }
}

/** Of a picture that no list names, its file tells when it was taken. */
function describe({ name, time }: ListedFile): Selfie {
  const language = getLocalization(LocalizationFormat.MOMENT)
  const date = time ? getSelfieTimelineFormattedDate(true, datePattern, language, time) : ''
  return {
    id: name.slice(0, -pictureEnding.length),
    base64: name,
    dateTimeRaw: time,
    dateTimeFormatted: date,
    caption: '',
  }
}

let wasUnreadable = false

/** One that cannot be read at a second try either is spoilt. It would keep all selfies out of reach. */
async function readOrGiveUp() {
  try {
    return await readCopy()
  } catch (error) {
    if (!wasUnreadable) {
      wasUnreadable = true
      throw error
    }
    console.warn('The copy of the list of selfies cannot be read', reasonOf(error))
  }
}

/**
 * The list for the pictures that are there, or nothing on a phone without any. The copy may be older
 * than they are: then it also names deleted ones, and lacks the last.
 */
export async function findList(): Promise<List | undefined> {
  const pictures = (await files.list(SelfieFileSystem.selfieFileDirectory))
    .filter(({ name }) => name.endsWith(pictureEnding))
    .sort((one, other) => one.time - other.time)
  if (pictures.length === 0) return undefined
  const list = parse(await readOrGiveUp())
  const copied = Array.isArray(list.selfies) ? list.selfies.filter(hasPicture) : []
  const names = new Set(pictures.map(({ name }) => name))
  const kept = copied.filter(({ base64 }) => names.has(base64))
  const listed = new Set(kept.map(({ base64 }) => base64))
  const others = pictures.filter(({ name }) => !listed.has(name)).map(describe)
  return { ...list, selfies: [...kept, ...others] }
}
