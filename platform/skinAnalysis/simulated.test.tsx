/*
 * Tests the simulated view and its module together, on fake timers. `open` renders the view and
 * collects its events in `told`, while `answerTo` makes a call, lets time pass and gives back the
 * answer, or a text if there is none. The module works on the view in the page, so a test opens
 * one before it calls the engine.
 */
import { act, render } from '@testing-library/react'
import type { SkinCameraCheckResult } from './contract'
import { skinAnalysis } from './simulated'
import type { SkinCameraSettings } from './skinCameraSettings'

const { SkinCareView, QVSkinCare: engine } = skinAnalysis

const settings = {
  userId: 'one',
  skincareSurveyId: '123',
  skincareSettingId: '123',
  locale: 'en_US',
  countryCode: 'US',
}

beforeEach(() => {
  // Comes before any view is opened, so that the session's timers are fake from the start.
  jest.useFakeTimers()
  bench.reset()
})
afterEach(() => jest.useRealTimers())

/** In steps, between which the screen is drawn */
async function pass(ms: number) {
  // One long jump would run later timers before React has drawn what the earlier ones changed.
  // Time is rounded up to whole steps: 250 passes 300.
  for (let left = ms; left > 0; left -= 100) await act(() => jest.advanceTimersByTimeAsync(100))
}

/** The answer of the engine to a call, once the time has passed */
async function answerTo<T>(call: Promise<T>, ms = 10_000) {
  let answer: T | string = 'none yet'
  // Attached before time passes, so that a rejection is handled when it comes. It becomes text
  // that a test can compare.
  call.then(
    it => {
      answer = it
    },
    error => {
      answer = `failed: ${error.message}`
    },
  )
  await pass(ms)
  return answer
}

/** Opens the view and keeps what it tells, without the checks that say the same as the one before. */
function open(setup: SkinCameraSettings = {}) {
  // Set before rendering, because the session reads its settings for `initialize` as soon as the
  // view is mounted.
  bench.skinCamera(setup)
  const told: unknown[] = []
  const tell = (event: string) => (it: { nativeEvent: object }) => {
    const { error } = it.nativeEvent as { error?: string }
    told.push(error === undefined ? event : `${event}: ${error}`)
  }
  const check = ({ nativeEvent: it }: { nativeEvent: SkinCameraCheckResult }) => {
    const wrong = [it.lighting, it.faceFrontal, it.faceArea].find(({ isOk }) => !isOk)
    const says = it.isValid ? 'valid' : wrong?.message
    // Compares with the last entry only, so a phrase can return after another entry.
    if (told.at(-1) !== says) told.push(says)
  }
  const view = render(
    <SkinCareView
      settings={settings}
      onInitialized={tell('initialized')}
      onCameraReady={tell('ready')}
      onSetImage={tell('image')}
      onCheckedResult={check}
    />,
  )
  return { told, ...view }
}

async function openWithPhoto(setup?: SkinCameraSettings) {
  const opened = open(setup)
  await answerTo(engine.startCamera())
  await answerTo(engine.capture())
  return opened
}

test('looks at a face until it is right, takes its photo, scores it and begins again', async () => {
  const { told, container } = open()
  await pass(500)
  // Leaves room for the 4 seconds in which the face "settles", so that "valid" is reached.
  await answerTo(engine.startCamera(), 5000)
  await answerTo(engine.capture(), 5000)
  const whileRunning = ['ready', 'Too far away.', 'Look straight.', 'valid']
  // `splice` also empties the list, so the later check sees only what follows.
  expect(told.splice(0)).toEqual(['initialized', ...whileRunning, 'image'])

  const scores = await answerTo(engine.analyze())
  expect(
    Object.values(scores)
      .map(Number)
      .filter(it => it >= 0 && it <= 100),
  ).toHaveLength(7)
  expect(await answerTo(engine.analyze())).toEqual(scores)

  // The drawn face may have paths of its own, so only the difference counts. All wrinkles share
  // one path, hence one more.
  const drawn = () => container.querySelectorAll('path').length
  const before = drawn()
  await answerTo(engine.showAnalysis(['wrinkle']))
  expect(drawn()).toBe(before + 1)

  await answerTo(engine.reset(), 5000)
  expect(drawn()).toBe(before)
  // The camera was not started anew, so "ready" does not come again, but the face's story does.
  expect(told).toEqual(whileRunning.slice(1))

  await answerTo(engine.close())
  expect(drawn()).toBe(0)
})

test.each<[SkinCameraSettings, string]>([
  [{ initialize: 'fails', reason: 'Too old' }, 'initialized: Too old'],
  [{ startCamera: 'fails', reason: 'In use' }, 'failed: In use'],
  [{ capture: 'fails', reason: '' }, 'failed: '],
  [{ setImage: 'fails' }, 'image: The photo could not be read.'],
  [{ analyze: 'fails', reason: '' }, 'failed: '],
  [{ analyze: 'silent' }, 'none yet'],
])('fails as it is told to: %j', async (setup, expected) => {
  const { told } = open(setup)
  const answers = []
  await pass(500)
  answers.push(await answerTo(engine.startCamera()))
  answers.push(await answerTo(engine.capture()))
  answers.push(await answerTo(engine.analyze()))
  // Some failures are answers to a call and others are events, so both are searched. The later
  // calls are made even when an earlier one has failed.
  expect([...told, ...answers]).toContain(expected)
})

test('says that the person has refused the camera', async () => {
  bench.permission('camera', 'denied', 'blocked')
  open()
  expect(await answerTo(engine.startCamera())).toBe('failed: Camera permission denied')
})

test('drops a photo that is no longer wanted, unless it is late', async () => {
  const { told } = open({ face: 'good' })
  await answerTo(engine.startCamera())
  const takeAndReset = async () => {
    // The capture takes 100 ms and the image 200 more, so the reset falls between them.
    await answerTo(engine.capture(), 100)
    await answerTo(engine.reset(), 9000)
    return told.splice(0).includes('image')
  }
  expect(await takeAndReset()).toBe(false)
  bench.skinCamera({ setImage: 'late' })
  // The image comes after 8000 ms, within the 9000 that the reset is given.
  expect(await takeAndReset()).toBe(true)
})

test('answers an analysis after the camera was closed, and tells nothing to a view that has gone', async () => {
  const { told, unmount } = await openWithPhoto({ analyze: 'late', scores: { wrinkle: 12 } })
  // Kept without waiting, so that the close and the unmount happen while it runs.
  const analysis = engine.analyze()
  await answerTo(engine.close(), 500)
  // Empties the very array that the handlers write to; a new one would stay empty whatever
  // happened.
  told.length = 0
  unmount()
  expect(await answerTo(analysis)).toMatchObject({ wrinkle: 12 })
  expect(told).toEqual([])
  expect(await answerTo(engine.close())).toMatch('no view')
})
