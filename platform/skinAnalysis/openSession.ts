/*
 * Plays the engine for one view: it keeps the scene, answers calls after a delay and sends events.
 * Each operation waits in `work`, which reads from `bench` whether the step works, fails, comes
 * late or stays silent, and then changes the scene through `show`. A photo needs a running camera,
 * an analysis needs a photo, and drawn results need an analysis. `reset` and `close` raise `turn`,
 * by which a waiting step sees that it is no longer wanted.
 */
import { outside } from '../bench/outside'
import { permissions } from '../permissions'
import { checkFace } from './checkFace'
import type { SkinAnalysisResult, SkinCameraCheckResult, SkinCareModule } from './contract'
import { scoreSkin } from './scoreSkin'
import type { EngineStep } from './skinCameraSettings'

/** What the view shows */
type Scene = {
  /** The phone's, or a drawn face in its place */
  camera: 'off' | 'real' | 'drawn'
  /** Its data address, or `drawnPhoto` */
  photo?: string
  /**
   * Set by `analyze` and cleared by `reset`; `showAnalysis` rejects without them.
   */
  scores?: SkinAnalysisResult
  /** Those whose marks lie over the photo */
  features: readonly string[]
}

/** Stands for a photo of the drawn face. */
export const drawnPhoto = 'drawn'

/**
 * Shared by sessions and views, which is fine as long as a scene is replaced and not changed in
 * place.
 */
export const emptyScene: Scene = { camera: 'off', features: [] }

type Told = {
  onInitialized: { error?: string; message?: string }
  onCameraReady: object
  onCheckedResult: SkinCameraCheckResult
  onSetImage: { error?: string }
}

type SessionView = {
  show(scene: Scene): void
  tell<E extends keyof Told>(event: E, nativeEvent: Told[E]): void
  /** Of the phone's camera */
  takePhoto(): Promise<string>
}

/** How long the engine takes, in ms */
const durations: Record<EngineStep, number> = {
  initialize: 300,
  startCamera: 100,
  capture: 100,
  setImage: 200,
  reset: 100,
  analyze: 1500,
  showAnalysis: 50,
  close: 100,
}
/**
 * In ms
 */
const checkEvery = 250

const failures: Record<EngineStep, string> = {
  initialize: 'The camera could not be prepared.',
  startCamera: 'The camera could not be started.',
  capture: 'The photo could not be taken.',
  setImage: 'The photo could not be read.',
  reset: 'The camera could not be started again.',
  analyze: 'The photo could not be analysed.',
  showAnalysis: 'The result could not be drawn.',
  close: 'The camera could not be closed.',
}

const settings = () => outside.skinCamera.value

/** Takes as long as the step does, and tells whether `bench` has made it late. */
async function work(step: EngineStep) {
  // Read once as the step begins, so a later change does not touch a step under way. An empty
  // reason stays empty, since the default replaces only undefined.
  const { [step]: outcome, lateBy = 8000, reason = failures[step] } = settings()
  // Never settles, so the caller waits for ever and nothing below runs.
  if (outcome === 'silent') await new Promise(() => {})
  const isLate = outcome === 'late'
  await new Promise(done => setTimeout(done, isLate ? lateBy : durations[step]))
  if (outcome === 'fails') throw new Error(reason)
  return isLate
}

/** One use of the engine, from the view's first drawing to its last */
export type Session = SkinCareModule & {
  /** The phone's camera shows its picture. */
  cameraReady(): void
  /** The phone has none that can be used. */
  cameraFailed(): void
  end(): void
}

export function openSession(view: SessionView): Session {
  let scene = emptyScene
  let isInitialized = false
  let isCameraReady = false
  // Set only while checks run; `capture` takes this as the sign that the camera shows a picture.
  let checks: ReturnType<typeof setInterval> | undefined
  /** Counts the times that the engine was told to drop what it does. */
  let turn = 0

  // A field given as undefined is cleared, one left out is kept.
  function show(change: Partial<Scene>) {
    scene = { ...scene, ...change }
    view.show(scene)
  }

  function stopChecks() {
    clearInterval(checks)
    checks = undefined
  }

  function startChecks() {
    stopChecks()
    // The face's story begins anew with each start: 3 seconds in, "settles" is past its first 2.5
    // and says "Look straight."
    const since = Date.now()
    checks = setInterval(() => {
      const { face = 'settles' } = settings()
      view.tell('onCheckedResult', checkFace(face, (Date.now() - since) / 1000))
    }, checkEvery)
  }

  function cameraReady() {
    // Remembered so that `reset` can start the checks again without a new start of the camera.
    isCameraReady = true
    view.tell('onCameraReady', {})
    startChecks()
  }

  function drawCamera() {
    show({ camera: 'drawn' })
    cameraReady()
  }

  async function setImage(photo: string) {
    const started = turn
    try {
      const isLate = await work('setImage')
      // A late step goes on even after a reset. The checks may be running again by then and the
      // photo gone, so both are set once more below.
      if (started !== turn && !isLate) return
      stopChecks()
      show({ photo })
      view.tell('onSetImage', {})
    } catch (error) {
      if (started !== turn) return
      show({ photo: undefined })
      view.tell('onSetImage', { error: messageOf(error) })
    }
  }

  async function initialize() {
    try {
      await work('initialize')
      isInitialized = true
      view.tell('onInitialized', {})
    } catch (error) {
      const reason = messageOf(error)
      view.tell('onInitialized', { error: reason, message: `The engine did not start: ${reason}` })
    }
  }
  // Nobody waits for it: the outcome reaches the view as `onInitialized`.
  void initialize()

  return {
    cameraReady,
    cameraFailed: drawCamera,

    async startCamera() {
      // Taken before the permission is asked for, so that a close during the question counts too.
      const started = turn
      const permission = await permissions.request('camera')
      if (permission !== 'granted') throw new Error('Camera permission denied')
      await work('startCamera')
      if (started !== turn) return
      // The drawn camera is ready at once; the real one reports through `cameraReady` once the
      // view has it.
      if (settings().drawn) drawCamera()
      else show({ camera: 'real' })
    },

    async capture() {
      const started = turn
      const isLate = await work('capture')
      // Asked twice, as the photo itself takes time in which a reset may come.
      const isDropped = () => started !== turn && !isLate
      if (isDropped()) return
      if (!checks) throw new Error('The camera shows nothing to take a photo of.')
      const photo = scene.camera === 'real' ? await view.takePhoto() : drawnPhoto
      if (isDropped()) return
      stopChecks()
      show({ photo })
      // Not awaited: `capture` resolves first, and `onSetImage` tells how this ends.
      void setImage(photo)
    },

    async reset() {
      // Raised before the wait, so that a photo under way is dropped at once.
      turn++
      const started = turn
      await work('reset')
      if (started !== turn) return
      show({ photo: undefined, scores: undefined, features: [] })
      if (isCameraReady) startChecks()
    },

    async analyze() {
      const { photo } = scene
      if (!photo) throw new Error('There is no photo to analyse.')
      await work('analyze')
      const scores = { ...scoreSkin(photo), ...settings().scores }
      // The scores go into the scene only if it still holds this photo, but the caller gets them
      // in either case.
      if (scene.photo === photo) show({ scores })
      return scores
    },

    async showAnalysis(features) {
      await work('showAnalysis')
      // Looked at after the wait, so an analysis that ends meanwhile still counts.
      if (!scene.scores) throw new Error('No photo has been analysed yet.')
      show({ features })
    },

    async close() {
      turn++
      await work('close')
      stopChecks()
      isCameraReady = false
      // The photo and its scores stay in the scene; only `reset` clears them.
      show({ camera: 'off' })
    },

    isInitialized: async () => isInitialized,

    end: stopChecks,
  }
}

const messageOf = (error: unknown) => (error instanceof Error ? error.message : String(error))
