import { type FontSource, loadAsync } from 'expo-font'
import { faces, firstFaces } from './faces'

const isFirst = (name: string) => (firstFaces as string[]).includes(name)

async function loadFaces(wanted: (name: string) => boolean) {
  const chosen = Object.entries(faces).filter(([name]) => wanted(name))
  try {
    await loadAsync(Object.fromEntries(chosen) as Record<string, FontSource>)
  } catch (error) {
    console.warn('Fonts could not be loaded', error)
  }
}

let loading: Promise<void> | undefined

async function load() {
  await loadFaces(isFirst)
  void loadFaces(name => !isFirst(name))
}

/** Makes the app's faces known; resolves when those of the first page are there, or have failed. */
export const loadFonts = () => {
  loading ??= load()
  return loading
}
