// Draws the films anew: node sandbox/videos/makeVideos.ts
import { writeFileSync } from 'node:fs'
import { chromium as playwright } from '@playwright/test'
import chromium from '@sparticuz/chromium'
import { films, frameOf } from '../pictures/films.ts'
import { svg } from '../pictures/pen.ts'
import { keysOf } from '../pictures/series.ts'
import { startSandbox } from '../server.ts'
import { mp4 } from './mp4.ts'

/**
 * `encode` runs in the browser and cannot see this constant, so it has its own 15 in two places.
 * All three must change together.
 */
const picturesPerSecond = 15
const [width, height] = [640, 360]

/** Runs in the browser, which can draw and has an encoder. */
async function encode({ frames, ...size }: { frames: string[]; width: number; height: number }) {
  // The result travels from the browser to Node as plain data, so bytes are kept as arrays of
  // numbers and become Buffers again below.
  const samples: { data: number[]; isWhole: boolean }[] = []
  let configuration: number[] = []
  const bytes = (source: AllowSharedBufferSource) =>
    Array.from(new Uint8Array(ArrayBuffer.isView(source) ? source.buffer : source))
  const encoder = new VideoEncoder({
    output(chunk, metadata) {
      const data = new Uint8Array(chunk.byteLength)
      chunk.copyTo(data)
      samples.push({ data: Array.from(data), isWhole: chunk.type === 'key' })
      const { description } = metadata?.decoderConfig ?? {}
      // The description does not come with every chunk, so the last one given is kept.
      if (description) configuration = bytes(description)
    },
    error(error) {
      throw error
    },
  })
  // With the format 'avc' the decoder's configuration comes apart from the pictures, as the `avcC`
  // box in `mp4` needs it.
  encoder.configure({
    codec: 'avc1.42E01E',
    ...size,
    bitrate: 260_000,
    framerate: 15,
    avc: { format: 'avc' },
  })
  const canvas = new OffscreenCanvas(size.width, size.height)
  const context = canvas.getContext('2d')
  for (const [index, frame] of frames.entries()) {
    const image = new Image()
    image.src = `data:image/svg+xml,${encodeURIComponent(frame)}`
    // An image that is not decoded yet would leave the canvas without this frame.
    await image.decode()
    context?.drawImage(image, 0, 0)
    // Timestamps are in microseconds, so frame 15 stands at 1,000,000.
    const picture = new VideoFrame(canvas, { timestamp: (index * 1_000_000) / 15 })
    // Every 30th picture, one in two seconds, can be decoded without the others, so a player can
    // jump there.
    encoder.encode(picture, { keyFrame: index % 30 === 0 })
    // Frees the picture's memory at once; the encoder holds its own reference.
    picture.close()
  }
  // Encoding goes on in the background. Without this wait the last samples could be missing.
  await encoder.flush()
  return { configuration, samples }
}

const sandbox = await startSandbox({ port: 0 })
const browser = await playwright.launch({
  executablePath: await chromium.executablePath(),
  args: chromium.args,
})
const page = await browser.newPage()
// An encoder is only for pages of a known origin.
await page.goto(`${sandbox.origin}/pictures/glisane-ready.svg`)
for (const name of keysOf(films)) {
  // A film of 10 seconds gives 150 frames, the last one at 149 / 15, just before the end.
  const frames = Array.from({ length: films[name].seconds * picturesPerSecond }, (_, index) =>
    svg(frameOf(name, index / picturesPerSecond)),
  )
  const { configuration, samples } = await page.evaluate(encode, { frames, width, height })
  const file = mp4({
    width,
    height,
    picturesPerSecond,
    configuration: Buffer.from(configuration),
    samples: samples.map(({ data, isWhole }) => ({ data: Buffer.from(data), isWhole })),
  })
  writeFileSync(new URL(`${name}.mp4`, import.meta.url), file)
  console.log(`${name}.mp4: ${Math.round(file.length / 1024)} KB`)
}
// An open browser or server would keep the process from ending.
await browser.close()
await sandbox.close()
