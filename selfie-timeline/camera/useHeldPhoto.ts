import { appState } from '@qv/platform/appState'
import { storage } from '@qv/platform/storage'
import { useEffect, useEffectEvent } from 'react'
import { heldPhotoKey } from '../selfies/clearPictures'
import type { HeldPhoto } from './addHeldPhoto'

const forget = () => void storage.removeItem(heldPhotoKey).catch(() => {})

/**
 * Notes a photo that was confirmed for as long as the app is out of view. Where the phone ends it there,
 * the next start puts the photo among the selfies.
 */
export function useHeldPhoto(
  photo: string | undefined,
  caption: string,
  { selfie_date_format, selfie_save_error }: HeldPhoto['page'],
) {
  const note = useEffectEvent((photo: string) => {
    const page = { selfie_date_format, selfie_save_error }
    const held: HeldPhoto = { photo, caption, time: Date.now(), page }
    storage.setItem(heldPhotoKey, JSON.stringify(held)).catch(() => {})
  })
  useEffect(() => {
    if (!photo) return
    const changes = appState.onChange(state => (state === 'active' ? forget() : note(photo)))
    return () => {
      changes.remove()
      forget()
    }
  }, [photo])
}
