/*
 * Plays whole visits to the camera against an engine whose behaviour the bench sets: it can work,
 * fail, answer late or stay silent. A test opens the camera, lets time pass on a fake clock and
 * presses buttons as a person would. It then compares what the owner was told and which engine
 * calls were made.
 */
import { act, fireEvent, render, screen } from '@testing-library/react'
import { createRef } from 'react'
import { EngineCamera, type EngineCameraHandle } from './EngineCamera'

beforeEach(() => {
  jest.useFakeTimers()
  bench.reset()
  // Some tests provoke failures on purpose, so the console is kept quiet.
  for (const level of ['debug', 'error', 'log', 'info'] as const)
    jest.spyOn(console, level).mockReturnValue()
})
afterEach(() => {
  jest.useRealTimers()
  jest.restoreAllMocks()
})

/** In steps, between which the screen is drawn */
async function pass(ms: number) {
  // One long jump would not do: a timer that is set only after a redraw, such as the next second
  // of the countdown, has to start within the time that passes. Time is rounded up to whole steps,
  // so 250 would pass 300.
  for (let left = ms; left > 0; left -= 100) await act(() => jest.advanceTimersByTimeAsync(100))
}
const press = (name: string) => fireEvent.click(screen.getByRole('button', { name }))
/**
 * Names without arguments, enough to compare the order and number of calls.
 */
const engineCalls = () => bench.calls('skinAnalysis').map(({ name }) => name)

function open() {
  const camera = createRef<EngineCameraHandle>()
  // One mock takes all callbacks, so that their order among each other can be checked too.
  const told = jest.fn()
  const tell = (name: string) => () => told(name)
  const view = render(
    <EngineCamera
      ref={camera}
      content={{}}
      onAnalyze={analysis => told('analysis', Object.keys(analysis).length)}
      onRetake={tell('retake')}
      onNext={tell('next')}
      onRefused={tell('refused')}
      onBroken={tell('broken')}
    />,
  )
  return { ...view, camera, told }
}

test('a photo that could not be analysed is taken anew, and only the new one counts', async () => {
  bench.skinCamera({ face: 'good', analyze: 'fails', reason: '' })
  const { told } = open()
  await pass(6000)
  press('Use photo')
  await pass(2000)
  screen.getByText('Perfect SDK error analyzing image. Please try again.')
  // The owner hears nothing of the failed analysis; the message stays within the camera.
  expect(told).not.toHaveBeenCalled()

  // Changes the engine under the camera that is already drawn, so the second photo goes through
  // the same one.
  bench.skinCamera({ analyze: 'works' })
  press('Retake')
  await pass(4000)
  press('Use photo')
  await pass(3500)
  press('Continue')
  expect(told.mock.calls).toEqual([['retake'], ['analysis', 7], ['next']])
  const once = ['capture', 'analyze']
  // A single `startCamera` shows that the new photo needs a `reset` and no new start.
  expect(engineCalls()).toEqual(['startCamera', ...once, 'reset', ...once, 'showAnalysis'])
})

test.each(['initialize', 'startCamera'] as const)(
  'a camera that never ran (%s) is drawn anew, where others take another photo',
  async step => {
    bench.skinCamera({ [step]: 'fails', reason: 'In use' })
    const { told } = open()
    await pass(1000)
    screen.getByText('In use')
    press('Retake')
    await pass(200)
    // Pressing the button tells 'retake' first, and 'broken' then asks the owner for a new camera.
    expect(told.mock.calls).toEqual([['retake'], ['broken']])
    // There is no running picture to go back to.
    expect(engineCalls()).not.toContain('reset')
  },
)

test('a camera whose picture does not come back is drawn anew, too', async () => {
  bench.skinCamera({ face: 'good', reset: 'silent' })
  const { told } = open()
  await pass(6000)
  press('Retake')
  // The engine does not answer the `reset`, so 'broken' has to come from the camera's own waiting.
  await pass(2500)
  expect(told.mock.calls).toEqual([['retake'], ['broken']])
})

test('who refuses the camera is told so, and not that it has failed', async () => {
  bench.permission('camera', 'denied', 'blocked')
  const { told } = open()
  await pass(1000)
  expect(told.mock.calls).toEqual([['refused']])
  // `queryByRole` gives null where `getByRole` would throw. Another try would not help someone who
  // has refused.
  expect(screen.queryByRole('button', { name: 'Retake' })).toBeNull()
})

test('nobody waits for a camera that does not close, and its last analysis is dropped', async () => {
  bench.skinCamera({ face: 'good', analyze: 'late', lateBy: 1000, close: 'silent' })
  const { camera, told, unmount } = open()
  await pass(6000)
  press('Use photo')
  const closed = jest.fn()
  // Not awaited, since the promise settles only after the fake clock has moved on.
  void camera.current?.close().then(closed)
  await pass(1900)
  expect(closed).not.toHaveBeenCalled()
  // Brings the wait from 1900 to 2100 ms: closing gives up after about two seconds.
  await pass(200)
  expect(closed).toHaveBeenCalled()
  unmount()
  // The late analysis fell within that wait and still was not passed on.
  expect(told).not.toHaveBeenCalled()
  // Unmounting after `close` does not close the engine a second time.
  expect(engineCalls().filter(name => name === 'close')).toHaveLength(1)
})

test('a camera whose page goes is closed', async () => {
  const { unmount } = open()
  await pass(1000)
  unmount()
  // Here nobody called `close` on the handle, so unmounting does it.
  expect(engineCalls()).toEqual(['startCamera', 'close'])
})
