/*
 * Hands a stored picture to the browser's share sheet, or downloads it where files cannot be
 * shared. A missing file rejects before either is tried.
 */
import { record } from '../bench/hub'
import { readFile } from '../files/browserFiles'
import { MissingFileError } from '../files/MissingFileError'
import type { SharePicture } from './contract'

const name = 'Pelto.jpg'

/**
 * Closing the sheet rejects with an "AbortError", which counts as an ordinary end.
 */
const isDismissed = (error: unknown) => error instanceof Error && error.name === 'AbortError'

/** A browser without such a sheet saves the picture. */
function save(picture: File) {
  const link = document.createElement('a')
  link.download = name
  link.href = URL.createObjectURL(picture)
  link.click()
  // By then the browser has read the picture.
  setTimeout(() => URL.revokeObjectURL(link.href), 60_000)
}

export const sharePicture: SharePicture = async ({ title, address }) => {
  record('share', 'picture', title, address)
  const content = await readFile(address)
  if (!content) throw new MissingFileError(address)
  const picture = new File([content], name, { type: 'image/jpeg' })
  // Asked with the file itself, since a browser may share links and yet no files.
  if (!navigator.canShare?.({ files: [picture] })) return save(picture)
  try {
    await navigator.share({ title, files: [picture] })
  } catch (error) {
    if (!isDismissed(error)) throw error
  }
}
