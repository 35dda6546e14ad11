/*
 * Plays runs of the camera without an engine: the tests speak for it through the handle, press the
 * buttons and move fake time along. The callbacks that open passes in mostly write into one list,
 * and told empties it, so each expectation sees the calls since the last one, in their order. The
 * isCurrent functions are gathered separately, to be asked again after a retake or an unmount.
 */
import { act, fireEvent, render, screen } from '@testing-library/react'
import { createRef } from 'react'
import { STEPS } from './steps/STEPS'
import { type IsCurrent, YouCam, type YouCamHandle } from './YouCam'

const check = { isOk: true, color: '#4BD18B', message: 'Yes.' }
const good = {
  nativeEvent: { isValid: true, lighting: check, faceFrontal: check, faceArea: check },
}

beforeEach(() => {
  jest.useFakeTimers()
  jest.spyOn(console, 'debug').mockImplementation(() => {})
})
afterEach(() => jest.useRealTimers())

/**
 * act has the state changes that the timers cause drawn before the next line looks at the screen.
 */
const pass = (ms: number) => act(() => jest.advanceTimersByTime(ms))
const press = (name: string) => fireEvent.click(screen.getByRole('button', { name }))

function open() {
  const calls: string[] = []
  const note = (call: string) => void calls.push(call)
  const camera = createRef<YouCamHandle>()
  const questions: IsCurrent[] = []
  const view = render(
    <YouCam
      ref={camera}
      steps={31}
      content={{ take_photo_in: 'Hold still', analyzing: 'Looking', spots: 'Marks' }}
      onStepChange={step => note(STEPS[step])}
      onCountdown={() => note('capture')}
      onAnalyze={isCurrent => {
        questions.push(isCurrent)
        note('analyze')
      }}
      onAnalyzed={() => note('analyzed')}
      onToggle={features => note(`show ${features}`)}
      onEvent={event => note(`changes ${event.photoOverlayCounter}`)}
      onRetake={() => note('reset')}
    />,
  )
  const tell = (say: (camera: YouCamHandle) => void) =>
    act(() => say(camera.current as YouCamHandle))
  // splice(0) returns the calls so far and empties the list in one step.
  const told = () => calls.splice(0)

  function takePhoto() {
    tell(it => it.setCheckedResult(good))
    // Each second begins when the one before has been drawn.
    for (const left of [3, 2, 1]) {
      // getByText throws when the number is not there, so this line also checks the countdown.
      screen.getByText(String(left))
      pass(1000)
    }
    // The countdown only asks for the photo; this call reports that it is in the view, which
    // brings IMAGE_CAPTURE.
    tell(it => it.setImage())
  }
  return { ...view, tell, told, takePhoto, questions }
}

const everything = 'show wrinkle,age_spot,texture,dark_circle'

test('a photo is taken, looked at, and explained feature by feature', () => {
  const { tell, told, takePhoto } = open()
  pass(500)
  tell(it => it.setInitialized())
  expect(told()).toEqual(['LOADING'])
  // The engine was ready at 500 ms, yet only LOADING had been told; PREVIEW is expected once 2000
  // ms have passed in all.
  pass(1500)
  expect(told()).toEqual(['PREVIEW'])

  takePhoto()
  expect(told()).toEqual(['capture', 'IMAGE_CAPTURE'])
  press('Use photo')
  screen.getByText('Looking')
  expect(told()).toEqual(['IMAGE_ANALYZE', 'analyze'])
  pass(1000)
  tell(it => it.setAnalyzed())
  // The analysis is done after 1000 ms, but the step stays; the result is expected 2000 ms later,
  // 3000 ms after the analysis began.
  expect(told()).toEqual([])
  pass(2000)
  expect(told()).toEqual(['IMAGE_ANALYSIS', 'analyzed', everything, 'changes 0'])
  fireEvent.click(screen.getByRole('radio', { name: 'Marks' }))
  // A second press on the chosen feature must add nothing: one show and one change are expected
  // for both.
  fireEvent.click(screen.getByRole('radio', { name: 'Marks' }))
  expect(told()).toEqual(['show age_spot', 'changes 1'])
})

test('an analysis counts for its own photo alone, and for no other opening of the camera', () => {
  const { tell, takePhoto, questions, unmount } = open()
  tell(it => it.setInitialized())
  pass(2000)
  takePhoto()
  press('Use photo')
  expect(questions.map(isCurrent => isCurrent())).toEqual([true])
  tell(it => it.setError('The photo is blurred'))
  screen.getByText('The photo is blurred')
  press('Retake')
  takePhoto()
  press('Use photo')
  // The first photo's function must stay false although a new photo is now being analysed, so a
  // late result cannot pass for the new one.
  expect(questions.map(isCurrent => isCurrent())).toEqual([false, true])
  unmount()
  expect(questions.map(isCurrent => isCurrent())).toEqual([false, false])
  // An unmount must leave no timer waiting.
  expect(jest.getTimerCount()).toBe(0)
})
