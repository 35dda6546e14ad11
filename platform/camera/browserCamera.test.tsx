/*
 * Checks that a stream which arrives after unmounting is stopped and not reported as a failure.
 */
import { act, render } from '@testing-library/react'
import { Camera } from '.'

test('lets go of a camera that the person allowed only after the view had gone', async () => {
  const stop = jest.fn()
  let allow = (_: unknown) => {}
  const getUserMedia = () =>
    new Promise(resolve => {
      // Rendering runs the effect, so `allow` is the real resolver before the view goes.
      allow = resolve
    })
  Object.assign(navigator, { mediaDevices: { getUserMedia } })
  const fail = jest.fn()
  const { unmount } = render(<Camera onReady={() => {}} onFailure={fail} />)
  unmount()
  await act(async () => allow({ getTracks: () => [{ stop }] }))
  expect(stop).toHaveBeenCalled()
  expect(fail).not.toHaveBeenCalled()
})
