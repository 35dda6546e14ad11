import type { SkinCameraCheck, SkinCameraCheckResult } from './contract'

/** What the engine says of a picture that it cannot use, by the check that finds it */
const phrases = {
  lighting: ['Too dark.', 'Uneven.', 'Backlighting.', 'Overexposed.', 'Underexposed.'],
  faceFrontal: ['Look straight.'],
  faceArea: [
    'No.',
    'Too far away.',
    'Move backward.',
    'Too low.',
    'Too high.',
    'Too left.',
    'Too right.',
    'Out of boundary.',
  ],
} as const

type Phrases = typeof phrases
type Phrase = Phrases[keyof Phrases][number]

/** What is wrong one after another, each for so many seconds */
type Story = readonly (readonly [seconds: number, wrong: Phrase | undefined])[]

const stories = {
  settles: [
    [2.5, 'Too far away.'],
    [1.5, 'Look straight.'],
    [Number.POSITIVE_INFINITY, undefined],
  ],
  /** Never long enough for a photo */
  fidgets: [
    [2, undefined],
    [1, 'Look straight.'],
    [2, undefined],
    [1, 'Too dark.'],
  ],
} as const satisfies Record<string, Story>

/**
 * How a person sits before the camera: "good" at once, "settles" into it, "fidgets" for ever, or one
 * thing stays wrong; "No." is no face at all.
 */
export type Face = 'good' | keyof typeof stories | Phrase

const colors = { good: '#4BD18B', wrong: '#8E5AF7' }

export function checkFace(face: Face, seconds: number): SkinCameraCheckResult {
  const wrong = wrongAt(face, seconds)
  const check = (name: keyof Phrases): SkinCameraCheck =>
    phrases[name].some(phrase => phrase === wrong)
      ? { isOk: false, color: colors.wrong, message: wrong ?? '' }
      : { isOk: true, color: colors.good, message: 'Yes.' }
  return {
    isValid: !wrong,
    lighting: check('lighting'),
    faceFrontal: check('faceFrontal'),
    faceArea: check('faceArea'),
  }
}

function wrongAt(face: Face, seconds: number): Phrase | undefined {
  if (face === 'good') return
  if (face !== 'settles' && face !== 'fidgets') return face
  const story: Story = stories[face]
  let left = seconds % story.reduce((sum, [lasts]) => sum + lasts, 0)
  return story.find(([lasts]) => {
    left -= lasts
    return left < 0
  })?.[1]
}
