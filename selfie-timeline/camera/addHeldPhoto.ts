import { files } from '@qv/platform/files'
import { addPhoto } from './addPhoto'
import type { PhotoPage } from './photoPage'

export type HeldPhoto = {
  photo: string
  caption: string
  time: number
  page: Pick<PhotoPage, 'selfie_date_format' | 'selfie_save_error'>
}

/** Puts what `useHeldPhoto` has noted among the selfies, as long as the picture is still there. */
export async function addHeldPhoto(text: string) {
  const { photo, caption, time, page }: HeldPhoto = JSON.parse(text)
  const end = photo.lastIndexOf('/')
  const left = await files.list(photo.slice(0, end))
  if (left.some(({ name }) => name === photo.slice(end + 1)))
    await addPhoto(photo, caption, page, time)
}
