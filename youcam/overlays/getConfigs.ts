import type { CameraContent } from '../cameraContent'

/** The toggles of the result in their order, each with the engine's features that it shows */
export type FeaturesMap = Record<string, readonly string[]>

const defaults: FeaturesMap = {
  All: ['wrinkle', 'age_spot', 'texture', 'dark_circle'],
  Wrinkles: ['wrinkle'],
  Spots: ['age_spot'],
  Texture: ['texture'],
  'Dark Circles': ['dark_circle'],
}

const engineNames: Partial<Record<string, string>> = {
  wrinkles: 'wrinkle',
  spots: 'age_spot',
  dark_circles: 'dark_circle',
}

const alone = ['redness', 'oiliness', 'moisture']

const toTitleCase = (name: string) =>
  name.replaceAll('_', ' ').replace(/\b\w/g, letter => letter.toUpperCase())

/** `features_toggle` tells which ones its editors want, in its own order. */
export function getConfigs({ features_toggle }: CameraContent): FeaturesMap {
  const wanted = Object.entries(features_toggle ?? {})
    .filter(([, isWanted]) => isWanted === true)
    .map(([name]) => ({ name, feature: engineNames[name] ?? name }))
  if (wanted.length === 0) return defaults
  return {
    All: wanted.filter(({ name }) => !alone.includes(name)).map(({ feature }) => feature),
    ...Object.fromEntries(wanted.map(({ name, feature }) => [toTitleCase(name), [feature]])),
  }
}
