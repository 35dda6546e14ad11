import { files, MissingFileError } from '@qv/platform/files'
import { fileAddress } from '@qv/platform/files/paths'
import { phone } from '@qv/platform/phone'
import { randomUuid } from '@qv/platform/random'
import { describeError } from '@qv/services/logging/describeError'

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

/** Moves a picture among the selfies; a failure says `errorText`. */
export async function moveSelfieToStorage(source: string, destination: string, errorText: string) {
  try {
    await files.makeFolder(selfieFileDirectory)
    await files.move(source, destination)
    return true
  } catch {
    throw new Error(errorText)
  }
}

/** Deletes a picture that nobody has kept. One that stays goes when the app starts again. */
export async function discardPicture(address: string) {
  try {
    await files.remove(address)
  } catch (error) {
    if (!(error instanceof MissingFileError))
      console.warn('A picture was not deleted', describeError(error))
  }
}

/** One that has gone by itself counts as deleted. Another failure says `errorText`. */
export async function deleteSelfieFromStorage(fileName: string, errorText: string) {
  try {
    await files.remove(`${selfieFileDirectory}${fileName}`)
  } catch (error) {
    if (!(error instanceof MissingFileError)) throw new Error(errorText)
  }
  return true
}
