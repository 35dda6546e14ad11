import { type CameraContent, textNamed } from '../cameraContent'
import type { SkinCameraCheckResult } from '../engine'

/** What the preview says of the picture: the colour of each check, and what to change first */
export type Feedback = {
  lighting?: string
  faceFrontal?: string
  faceArea?: string
  text: string
}

/** The texts are named after the engine's messages: "Too far away." is `too_far_away`. */
export function feedbackOf(
  { isValid, lighting, faceFrontal, faceArea }: SkinCameraCheckResult,
  content: CameraContent,
): Feedback {
  const passes = new Map([lighting, faceFrontal, faceArea].map(it => [it.message, it.isOk]))
  const wrong = isValid ? undefined : [...passes.keys()].find(it => passes.get(it) === false)
  const name = wrong?.replaceAll(' ', '_').toLowerCase().replace('.', '') ?? ''
  return {
    lighting: lighting.color,
    faceFrontal: faceFrontal.color,
    faceArea: faceArea.color,
    text: textNamed(content, name) || wrong || '',
  }
}
