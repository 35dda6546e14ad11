/*
 * Checks what the engine's parts do in a build without a native module, and what a drawn view does
 * with its subscriptions. The modules are plain properties of `skinAnalysis`, so a test takes one
 * out or puts one in and has to set it back by itself: `restoreAllMocks` does not undo an
 * assignment. This works because the component and the libraries read those properties when they
 * are used, not when they load.
 */
import { skinAnalysis } from '@qv/platform/skinAnalysis'
import { act, render } from '@testing-library/react'
import { createRef } from 'react'
import { PerfectLib, SkinCare, type SkinCareHandle, SkinCareLib } from '.'

const settings = {
  userId: 'one',
  skincareSurveyId: '123',
  skincareSettingId: '123',
  locale: 'en_US',
  countryCode: 'US',
}

afterEach(() => {
  jest.useRealTimers()
  jest.restoreAllMocks()
})

test('the engine’s libraries say that a build has none of them', async () => {
  const print = jest.spyOn(console, 'error').mockReturnValue()
  expect(await SkinCareLib.init({})).toBe(false)
  expect(await PerfectLib.init({})).toBe(false)
  expect(print.mock.calls).toEqual([['module not linked'], ['module not linked']])
  await expect(PerfectLib.isInitialized()).rejects.toThrow('QVPerfectLibWrapper')
})

test('a build without the engine says so at once, instead of showing no camera for ever', async () => {
  const { SkinCareView } = skinAnalysis
  skinAnalysis.SkinCareView = undefined
  const tell = jest.fn(async () => {})
  const { unmount } = render(<SkinCare settings={settings} onInitialized={tell} />)
  // Put back before the check, so that a failure does not leave later tests without the view. The
  // render above has already run the effect that tells the error.
  skinAnalysis.SkinCareView = SkinCareView
  expect(tell).toHaveBeenCalledWith({ nativeEvent: { error: expect.stringContaining('cannot') } })
  // It goes without an error, whatever its owner answers.
  unmount()
})

test('a view that goes takes its subscriptions along, and starts but once', async () => {
  jest.useFakeTimers()
  const remove = jest.fn()
  const addListener = jest.fn(() => ({ remove }))
  skinAnalysis.QVSkinCareLib = { addListener, initWith: async () => true }
  const camera = createRef<SkinCareHandle>()
  const tell = jest.fn()
  const view = (userId: string) => (
    <SkinCare ref={camera} settings={{ ...settings, userId }} onInitialized={tell} />
  )
  const { rerender, unmount } = render(view('one'))
  rerender(view('two'))
  await camera.current?.addEventListener('any', () => {})
  // Time for a second start to show itself, had the new `userId` caused one.
  await act(() => jest.advanceTimersByTimeAsync(5000))
  expect(tell).toHaveBeenCalledTimes(1)
  unmount()
  expect(remove).toHaveBeenCalledTimes(1)
  skinAnalysis.QVSkinCareLib = undefined
})
