import { files, MissingFileError } from '@qv/platform/files'
import { fileAddress } from '@qv/platform/files/paths'
import { phone } from '@qv/platform/phone'
import { randomUuid } from '@qv/platform/random'
import { reasonOf } from './logFailure'

const selfieFileDirectory = `${files.folder}/Pelto/Selfies/`

export const SelfieFileSystem = {
  selfieFileDirectory,
  /** Where a stored picture is read from, for a `FilePicture` */
  platformDependentFilePath(fileName: string) {
    const path = `${selfieFileDirectory}${fileName}`
    return phone.platform === 'android' ? fileAddress(path) : path
  },
}

export const generateSelfieID = randomUuid

/** Moves a picture among the selfies. A failure says `errorText`, and has its cause for `logFailure`. */
export async function moveSelfieToStorage(source: string, destination: string, errorText: string) {
  try {
    await files.makeFolder(selfieFileDirectory)
    await files.move(source, destination)
    return true
  } catch (cause) {
    throw new Error(errorText, { cause })
  }
}

/** Deletes a picture that nobody has kept. One that stays goes when the app starts again. */
export async function discardPicture(address: string) {
  try {
    await files.remove(address)
  } catch (error) {
    if (!(error instanceof MissingFileError))
      console.warn('A picture was not deleted', reasonOf(error))
  }
}

/** A picture that has gone by itself counts as deleted. Other failures are as those of a move. */
export async function deleteSelfieFromStorage(fileName: string, errorText: string) {
  try {
    await files.remove(`${selfieFileDirectory}${fileName}`)
  } catch (cause) {
    if (!(cause instanceof MissingFileError)) throw new Error(errorText, { cause })
  }
  return true
}
