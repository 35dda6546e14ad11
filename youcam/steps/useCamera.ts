/*
 * Holds the state of one camera and feeds it with events from three sides: the engine's reports
 * through `ref`, two timers, and the buttons of the view. They all pass through `tell`, which lets
 * `nextCamera` work out the next state, stores it, redraws, and calls the owner for what has
 * changed. The owner's slow work gets a function that says whether its answer still counts.
 */
import { useEffect, useEffectEvent, useImperativeHandle, useReducer, useRef } from 'react'
import type { YouCamProps } from '../YouCam'
import { feedbackOf } from './feedbackOf'
import { type CameraEvent, nextCamera, openedCamera } from './nextCamera'
import { STEPS } from './STEPS'

/** The spinner and the box of the analysis show for so long at least, in ms. */
const loadingTime = 2000
const analysisTime = 3000

/** Leads through one opening of the camera, and tells its owner what to do. */
export function useCamera({ ref, steps = STEPS.NONE, content, ...owner }: YouCamProps) {
  const [, draw] = useReducer((count: number) => count + 1, 0)
  // A ref rather than state, so that two events before the next drawing build on each other;
  // `draw` merely asks for the drawing.
  const camera = useRef(openedCamera)
  const isOpen = useRef(false)

  // Notes the present turn. If a capture begins in turn 0 and a retake makes it 1, the returned
  // function gives false, as it does after the unmount.
  function remember() {
    const { turn } = camera.current
    return () => isOpen.current && camera.current.turn === turn
  }

  function tell(event: CameraEvent) {
    const before = camera.current
    const after = nextCamera(before, event, steps)
    // `nextCamera` returns the same object when nothing has changed, which spares a drawing for
    // each repeated check.
    if (after === before) return
    // Stored before the owner is called, since its callbacks may send further events at once.
    camera.current = after
    draw()
    if (event.kind === 'ready') console.debug('handleInitialized')
    if (event.kind === 'failed') console.debug('handleError', event.message)
    if (after.step !== before.step) owner.onStepChange?.(after.step)
    // Compares before and after, so the owner is asked once for each analysis, at the moment its
    // photo is there.
    if (after.analysis?.isBegun && !before.analysis?.isBegun) owner.onAnalyze?.(remember())
    if (after.results > before.results) {
      const caller = event.kind === 'analyzed' ? 'setAnalyzed' : 'handleAnalyzeLoad'
      console.debug(`${caller}.handleAnalyzed()`)
      owner.onAnalyzed?.()
    }
  }

  useImperativeHandle(ref, () => ({
    setInitialized: () => tell({ kind: 'ready' }),
    setCheckedResult({ nativeEvent }) {
      const feedback = feedbackOf(nativeEvent, content)
      tell({ kind: 'checked', isValid: nativeEvent.isValid, feedback })
    },
    setImage: () => tell({ kind: 'photoSet' }),
    setAnalyzed: () => tell({ kind: 'analyzed' }),
    setError: message => tell({ kind: 'failed', message }),
  }))

  const open = useEffectEvent(() => owner.onStepChange?.(camera.current.step))
  const tellLater = useEffectEvent((event: CameraEvent) => tell(event))
  useEffect(() => {
    isOpen.current = true
    open()
    const timer = setTimeout(() => tellLater({ kind: 'loaded' }), loadingTime)
    return () => {
      isOpen.current = false
      clearTimeout(timer)
    }
  }, [])
  const isAnalyzing = camera.current.step === STEPS.IMAGE_ANALYZE
  useEffect(() => {
    if (!isAnalyzing) return
    // Sent from an effect, when the box has been drawn. Leaving the step clears the timer, so an
    // old box cannot end a later analysis.
    tellLater({ kind: 'analyzing' })
    const timer = setTimeout(() => tellLater({ kind: 'analysisShown' }), analysisTime)
    return () => clearTimeout(timer)
  }, [isAnalyzing])

  return {
    camera: camera.current,
    onCountdown() {
      owner.onCountdown?.(remember())
      tell({ kind: 'countedDown' })
    },
    onUsePhoto: () => tell({ kind: 'photoUsed' }),
    onRetake() {
      // The turn grows first: whatever was begun for the old photo is out of date by the time the
      // owner hears of the retake.
      tell({ kind: 'retaken' })
      owner.onRetake?.()
    },
  }
}
