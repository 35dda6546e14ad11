import { type FontSource, loadAsync } from 'expo-font'
import { faces } from './faces'

let loading: Promise<void> | undefined

/**
 * Makes the app's faces known; resolves when they are there, or have failed. The first page waits:
 * a phone does not draw a text again when its face arrives later.
 */
export const loadFonts = () => {
  loading ??= loadAsync(faces as Record<string, FontSource>).catch((error: unknown) =>
    console.warn('Fonts could not be loaded', error),
  )
  return loading
}
