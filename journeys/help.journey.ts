/*
 * Follows a visitor from the device list into the help pages and plays two videos there, one in a
 * `video` element of the page and one in a YouTube frame. Requests for the frame are answered with
 * `player`, so the journey itself decides when that video ends. Both times the sign of the end is
 * the same: the play button is back.
 */
import { expect, test } from './pelto.ts'
import { lookAround } from './steps.ts'

/** Answers as YouTube's player does. Its video ends with a press on it. */
const player = `<p>The player</p><script>
  const tell = (event, info) => parent.postMessage(JSON.stringify({ event, info }), '*')
  addEventListener('message', ({ data }) => {
    if (JSON.parse(data).event !== 'listening') return
    tell('onReady')
    addEventListener('click', () => tell('onStateChange', 0))
  })
</script>`

test('a visitor finds out how to charge a device, and watches the videos', async ({ page }) => {
  await page.route('https://www.youtube-nocookie.com/**', route =>
    route.fulfill({ contentType: 'text/html', body: player }),
  )
  await lookAround(page)
  await page.getByRole('tab', { name: 'Devices' }).click()
  await page.getByText('Need help?').click()

  await page.getByRole('button', { name: 'Charge your device' }).first().click()
  const play = page.getByRole('button', { name: /^Play the video/ })
  await play.click()
  const video = page.locator('video')
  await expect(video).toHaveJSProperty('paused', false)
  // Jumping to 0.2 seconds before the end lets the video finish by itself, without playing all of
  // it.
  await video.evaluate((it: HTMLVideoElement) => {
    it.currentTime = it.duration - 0.2
  })
  await expect(play).toBeVisible()
  await page.getByRole('button', { name: 'Charge your device' }).first().click()

  await page.getByRole('button', { name: 'Your first treatment' }).click()
  await play.click()
  await expect(page.locator('iframe')).toHaveCSS('opacity', '1')
  // The player takes a press as the end only after it has received `listening`; an earlier one
  // would be lost.
  await page.frameLocator('iframe').getByText('The player').click()
  await expect(play).toBeVisible()
  await page.getByRole('button', { name: 'Close' }).click()
  await expect(page.getByText('Need help?')).toBeVisible()
})
