/*
 * Runs lists of events through `nextCamera`, beginning with `openedCamera`, and compares the state
 * that comes out. The lists build on one another, from `preview` to `result`, so each case adds
 * just the events that it is about. Since the function is pure, no engine, timer or drawing is
 * needed: the two waits are the plain events `loaded` and `analysisShown`.
 */
import { type CameraEvent, nextCamera, openedCamera } from './nextCamera'
import { STEPS } from './STEPS'

/**
 * Each step that can be left out: 1 + 2 + 4 + 8 + 16. `ERROR` (32) is missing, as it cannot be
 * left out.
 */
const all = 31
const { PREVIEW, IMAGE_CAPTURE, IMAGE_ANALYZE, IMAGE_ANALYSIS } = STEPS
const feedback = { text: '' }

/**
 * For the kinds that carry no data; `checked` and `failed` need more fields and are written out
 * below.
 */
const event = (kind: Exclude<CameraEvent['kind'], 'checked' | 'failed'>): CameraEvent => ({ kind })
const good: CameraEvent = { kind: 'checked', isValid: true, feedback }
const bad: CameraEvent = { kind: 'checked', isValid: false, feedback }
const failed: CameraEvent = { kind: 'failed', message: 'No photo' }

const preview = [event('loaded'), event('ready')]
const counted = [...preview, good, event('countedDown')]
const taken = [...counted, event('photoSet')]
/**
 * Its first two events open the camera. `looking.slice(2)` is thus a whole further photo, from the
 * good check to the analysis, for a camera that is open already.
 */
const looking = [...taken, event('photoUsed'), event('analyzing')]
const result = [...looking, event('analyzed'), event('analysisShown')]

/**
 * Each event gets the state that the one before it left, under the same `steps` throughout.
 */
const after = (events: CameraEvent[], steps = all) =>
  events.reduce((camera, next) => nextCamera(camera, next, steps), openedCamera)

test.each<[string, CameraEvent[], object]>([
  ['waits for its picture', [event('loaded')], { step: STEPS.LOADING }],
  ['shows its spinner for a while', [event('ready')], { step: STEPS.LOADING }],
  ['shows its picture after both', preview, { step: PREVIEW }],
  ['shows its picture after both, whichever is first', preview.toReversed(), { step: PREVIEW }],
  ['counts down while the face is right', [...preview, good, good], { isCounting: true }],
  ['stops counting when it is not', [...preview, good, bad], { isCounting: false }],
  ['shows the photo after the countdown', counted, { step: IMAGE_CAPTURE }],
  ['counts down once for a photo', [...taken, good], { isCounting: false }],
  [
    'counts down again after a retake',
    [...taken, event('retaken'), good],
    { step: PREVIEW, isCounting: true },
  ],
  [
    'takes another photo when its picture starts again',
    [...looking, event('ready'), good],
    { step: PREVIEW, isCounting: true, analysis: undefined },
  ],
  ['waits for the result', [...looking, event('analysisShown')], { step: IMAGE_ANALYZE }],
  ['shows the box for a while', [...looking, event('analyzed')], { step: IMAGE_ANALYZE }],
  ['shows the result after both', result, { step: IMAGE_ANALYSIS, results: 1 }],
  [
    'shows the result after both, whichever is first',
    [...looking, event('analysisShown'), event('analyzed')],
    { step: IMAGE_ANALYSIS, results: 1 },
  ],
  ['shows what went wrong', [...looking, failed], { step: STEPS.ERROR, message: 'No photo' }],
  [
    'drops a result that comes after a failure',
    [...looking, failed, event('retaken'), event('analyzed'), event('analysisShown')],
    { step: PREVIEW, results: 0 },
  ],
  [
    'waits for the result of the new photo',
    [...result, failed, event('retaken'), ...looking.slice(2), event('analysisShown')],
    { step: IMAGE_ANALYZE, results: 1 },
  ],
  [
    'begins the analysis when the photo is there',
    [...counted, event('photoUsed'), event('analyzing'), event('photoSet')],
    { step: IMAGE_ANALYZE, analysis: { isBegun: true, hasResult: false, hasShown: false } },
  ],
])('a camera %s', (_, events, expected) => {
  // `toMatchObject` compares the named fields alone, so a case says nothing about the rest of the
  // state.
  expect(after(events)).toMatchObject(expected)
})

// After `countedDown` the photo is still due, so `analyzing` makes an analysis that has not begun.
// It begins with `photoSet`, or with `analysisShown` at the latest.
test('an analysis does not begin before the photo is there', () => {
  const early = after([...counted, event('photoUsed'), event('analyzing')])
  expect(early.analysis?.isBegun).toBe(false)
})

// Subtracting a flag takes one step out of the mask, for example 31 - 4 = 27 without
// `IMAGE_CAPTURE`. The camera then stays in the step it was in, except that a left-out result
// leads to `NONE`.
test.each<[string, CameraEvent[], number, STEPS]>([
  ['the picture', preview, 0, STEPS.LOADING],
  ['the photo', counted, all - IMAGE_CAPTURE, PREVIEW],
  ['the analysis', [...taken, event('photoUsed')], all - IMAGE_ANALYZE, IMAGE_CAPTURE],
  ['the result', result, all - IMAGE_ANALYSIS, STEPS.NONE],
])('%s can be left out', (_, events, steps, expected) => {
  expect(after(events, steps).step).toBe(expected)
})

// With a mask of 0 no step is wanted, yet `failed` and `retaken` set theirs without asking the
// mask. A person can therefore get out of a failure on any screen.
test('failures show, and lead to another photo, whatever is left out', () => {
  expect(after([failed], 0).step).toBe(STEPS.ERROR)
  expect(after([failed, event('retaken')], 0).step).toBe(PREVIEW)
})
