import { Enum } from './Enum'
import type { Feedback } from './feedbackOf'
import { STEPS } from './STEPS'

/** One opening of the camera */
export type Camera = {
  step: STEPS
  /** The engine's picture is there. */
  isReady: boolean
  /** The spinner has turned for long enough. */
  hasLoaded: boolean
  isCounting: boolean
  /** A countdown has run out; the next one comes after a retake. */
  isCaptured: boolean
  /** The photo was asked for, and is not in the view yet. */
  isPhotoDue: boolean
  analysis?: Analysis
  /** How many ends of an analysis have shown */
  results: number
  /** Grows with each retake and failure: what was begun before no longer counts. */
  turn: number
  feedback: Feedback
  message: string
}

type Analysis = {
  /** The photo is there to be looked at. */
  isBegun: boolean
  hasResult: boolean
  /** Its box has shown for long enough. */
  hasShown: boolean
}

export type CameraEvent =
  | { kind: 'loaded' }
  | { kind: 'ready' }
  | { kind: 'checked'; isValid: boolean; feedback: Feedback }
  | { kind: 'countedDown' }
  | { kind: 'photoSet' }
  | { kind: 'photoUsed' }
  /** The box of the analysis is there. */
  | { kind: 'analyzing' }
  | { kind: 'analysisShown' }
  | { kind: 'analyzed' }
  | { kind: 'retaken' }
  | { kind: 'failed'; message: string }

export const openedCamera: Camera = {
  step: STEPS.LOADING,
  isReady: false,
  hasLoaded: false,
  isCounting: false,
  isCaptured: false,
  isPhotoDue: false,
  results: 0,
  turn: 0,
  feedback: { text: '' },
  message: '',
}

const isSame = (one: Feedback, other: Feedback) =>
  one.text === other.text &&
  one.lighting === other.lighting &&
  one.faceFrontal === other.faceFrontal &&
  one.faceArea === other.faceArea

/** `steps` has those that are wanted; the others are left out. */
export function nextCamera(camera: Camera, event: CameraEvent, steps: number): Camera {
  const { step, isCaptured, isPhotoDue, analysis, turn } = camera
  const goTo = (wanted: STEPS, otherwise: STEPS = step) =>
    Enum.includes(steps, wanted) ? wanted : otherwise

  /** Nothing of an earlier photo counts any more. */
  const newPhoto = { isCaptured: false, isPhotoDue: false, analysis: undefined, turn: turn + 1 }

  function start(change: Partial<Camera>): Camera {
    const next = { ...camera, ...change }
    const isLive = next.isReady && next.hasLoaded && Enum.includes(steps, STEPS.PREVIEW)
    return isLive ? { ...next, ...newPhoto, step: STEPS.PREVIEW } : next
  }

  function analyze(change: Partial<Analysis>): Camera {
    // Of a photo that was taken back, or could not be analysed
    if (!analysis) return camera
    const next = { ...analysis, ...change }
    if (!next.hasResult || !next.hasShown) return { ...camera, analysis: next }
    const results = camera.results + 1
    return { ...camera, analysis: next, results, step: goTo(STEPS.IMAGE_ANALYSIS, STEPS.NONE) }
  }

  switch (event.kind) {
    case 'loaded':
      return start({ hasLoaded: true })
    case 'ready':
      return start({ isReady: true })
    case 'checked': {
      const isCounting = event.isValid && !isCaptured
      // The engine says the same many times a second.
      const isKnown = isCounting === camera.isCounting && isSame(event.feedback, camera.feedback)
      return isKnown ? camera : { ...camera, isCounting, feedback: event.feedback }
    }
    case 'countedDown':
      return { ...camera, isCaptured: true, isPhotoDue: true, step: goTo(STEPS.IMAGE_CAPTURE) }
    case 'photoSet': {
      const photo = { ...camera, isCounting: false, isPhotoDue: false }
      // The person was faster than the engine, and has accepted the photo already.
      if (step === STEPS.IMAGE_ANALYZE)
        return { ...photo, analysis: analysis && { ...analysis, isBegun: true } }
      return { ...photo, analysis: undefined, step: goTo(STEPS.IMAGE_CAPTURE) }
    }
    case 'photoUsed':
      return { ...camera, step: goTo(STEPS.IMAGE_ANALYZE) }
    case 'analyzing':
      return {
        ...camera,
        analysis: { isBegun: !isPhotoDue, hasResult: false, hasShown: false },
      }
    case 'analysisShown':
      // Without a photo by now, the engine says what is wrong.
      return analyze({ isBegun: true, hasShown: true })
    case 'analyzed':
      return analysis?.isBegun ? analyze({ hasResult: true }) : camera
    case 'retaken':
      return { ...camera, ...newPhoto, step: STEPS.PREVIEW }
    case 'failed':
      return {
        ...camera,
        step: STEPS.ERROR,
        message: event.message,
        analysis: undefined,
        turn: turn + 1,
      }
  }
}
