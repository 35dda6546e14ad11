// Calm sounds for routines. Each is a circle of samples: its end runs on into its beginning, so it
// can be played again and again. That is why every wave fits into it a whole number of times.

export const rate = 16_000
/**
 * Together with `rate` this makes 480,000 samples. The times of the notes below are set to fill
 * these 30 seconds, so a change here needs new times there.
 */
export const seconds = 30
const length = rate * seconds

type Sound = Float32Array

/**
 * Fills a whole circle by calling `sample` for each index in rising order, which `noise` relies on
 * as it carries its state from call to call.
 */
const make = (sample: (index: number) => number): Sound =>
  new Float32Array(length).map((_, index) => sample(index))

/** The same on each run. */
function noise(seed: number): Sound {
  // `Math.imul` and `| 0` keep the state a signed 32-bit integer, so dividing by 2 ** 31 gives
  // values from -1 to just below 1. Different seeds give layers that do not move together.
  let state = seed
  return make(() => {
    state = (Math.imul(state, 1664525) + 1013904223) | 0
    return state / 2 ** 31
  })
}

/** Takes away what is higher than so many hertz. The second time round it knows how it began. */
function below(frequency: number, sound: Sound): Sound {
  // How far `value` moves towards each new sample. At 3200 hertz it is about 0.72 and follows
  // quickly; at 250 it is about 0.09 and smooths strongly.
  const share = 1 - Math.exp((-2 * Math.PI * frequency) / rate)
  const result = new Float32Array(length)
  let value = 0
  // The first round starts from 0, which does not fit the end of the sound. The second overwrites
  // it, starting from the value the first ended with, so the last sample leads on to the first.
  for (let index = 0; index < 2 * length; index++) {
    value += share * ((sound[index % length] ?? 0) - value)
    result[index % length] = value
  }
  return result
}

/**
 * What `below` lets through is taken away from the sound, so the rest is the higher part. It
 * closes into a circle because both sounds do.
 */
const above = (frequency: number, sound: Sound) => {
  const low = below(frequency, sound)
  return sound.map((value, index) => value - (low[index] ?? 0))
}

/**
 * Sums may go beyond 1 here, as `wave` scales the finished sound.
 */
const mix = (...sounds: Sound[]) =>
  make(index => sounds.reduce((sum, sound) => sum + (sound[index] ?? 0), 0))

/** Swells from `least` to 1 and back, so many times in all. */
const swelling = (times: number, least: number, sound: Sound, start = 0) =>
  sound.map((value, index) => {
    // Runs from 0 to 1 and back once per swell. `times` must be whole, or the strength would jump
    // where the end meets the beginning.
    const turn = 0.5 - 0.5 * Math.cos(2 * Math.PI * (times * (index / length) + start))
    // The square keeps the sound quiet for longer: halfway up, `turn` is 0.5 but adds only a
    // quarter of the swell.
    return value * (least + (1 - least) * turn ** 2)
  })

/** A tone that rises in `rise` seconds, then fades over `fade`. */
type Note = { at: number; pitch: number; fade: number; rise?: number; loud?: number }

function notes(overtones: [ratio: number, loud: number][], list: Note[]): Sound {
  const result = new Float32Array(length)
  const add = (note: Note, ratio: number, share: number) => {
    const { at, pitch, fade, rise = 0.01, loud = 1 } = note
    const start = Math.round(at * rate)
    // After six fades less than 0.3 percent of the strength is left, so the note can stop there.
    // It never gets longer than the circle, so it does not overlap itself.
    const end = Math.min(length, Math.round((rise + fade * 6) * rate))
    const turn = (2 * Math.PI * pitch * ratio) / rate
    for (let index = 0; index < end; index++) {
      const time = index / rate
      // The fade already runs during the rise. A note of `drift`, with rise 4 and fade 3.2, is
      // therefore loudest after 3.2 seconds.
      const strength = share * loud * Math.min(1, time / rise) * Math.exp(-time / fade)
      // A note that passes the end goes on at the beginning. The bowl at 20 seconds sounds for
      // about 24, so its last 14 are added to the start.
      const place = (start + index) % length
      result[place] = (result[place] ?? 0) + strength * Math.sin(turn * index)
    }
  }
  for (const note of list) for (const [ratio, share] of overtones) add(note, ratio, share)
  return result
}

/**
 * The first two ratios lie so close together that they beat: at 196 hertz they are about 0.8 hertz
 * apart, a slow pulse.
 */
const bowl: [number, number][] = [
  [1, 1],
  [1.004, 0.6],
  [2.71, 0.35],
  [5.2, 0.1],
]
const strings: [number, number][] = [
  [1, 1],
  [2, 0.4],
  [3, 0.2],
  [4, 0.08],
]
const whistle: [number, number][] = [
  [1, 1],
  [2, 0.1],
]

/** Hertz of a key of the piano, where 49 is 440. */
const key = (number: number) => 440 * 2 ** ((number - 49) / 12)

/**
 * Four short notes. With 2600 hertz they are 2600, 2834, 3068 and 2600 again, as `index % 3`
 * returns to 0.
 */
const bird = (at: number, pitch: number) =>
  [0, 0.14, 0.26, 0.42].map((later, index) => ({
    at: at + later,
    pitch: pitch * (1 + 0.09 * (index % 3)),
    fade: 0.035,
    rise: 0.03,
    loud: 0.3,
  }))

/**
 * Each entry is a function, so no samples are computed until somebody calls it.
 */
export const sounds = {
  rain: () =>
    mix(
      above(700, below(3200, noise(1))),
      below(300, noise(2)).map(value => value * 3),
    ),
  // Both layers swell three times, so each wave takes 10 seconds. The deep one peaks after 5
  // seconds, and the hiss, shifted by 0.94 of a turn, 0.6 seconds later.
  waves: () =>
    mix(
      swelling(
        3,
        0.06,
        below(700, noise(3)).map(value => value * 3),
      ),
      swelling(
        3,
        0,
        above(900, below(3500, noise(4))).map(value => value * 0.4),
        0.94,
      ),
    ),
  forest: () =>
    mix(
      swelling(
        2,
        0.4,
        below(400, noise(5)).map(value => value * 1.2),
      ),
      notes(whistle, [
        ...bird(2, 2600),
        ...bird(6.5, 3100),
        ...bird(8, 2600),
        ...bird(14, 2200),
        ...bird(19.5, 3100),
        ...bird(25, 2700),
      ]),
    ),
  bowls: () =>
    notes(bowl, [
      { at: 0, pitch: 196, fade: 4, rise: 0.03 },
      { at: 10, pitch: 261.6, fade: 4, rise: 0.03, loud: 0.8 },
      { at: 20, pitch: 220, fade: 4, rise: 0.03, loud: 0.9 },
    ]),
  // 24 notes at 1.25 seconds each fill exactly 30, so the step from the last note to the first is
  // as long as the others.
  harp: () =>
    notes(
      strings,
      [
        28, 35, 40, 44, 47, 44, 40, 35, 25, 32, 37, 40, 44, 40, 37, 32, 30, 37, 42, 45, 49, 45, 42,
        37,
      ].map((number, index) => ({ at: index * 1.25, pitch: key(number), fade: 1.1, loud: 0.7 })),
    ),
  // A chord starts every 10 seconds but sounds for about 23, so the chords flow into each other,
  // across the end too.
  drift: () =>
    notes(
      strings,
      [
        [28, 35, 44],
        [25, 32, 40],
        [30, 37, 45],
      ].flatMap((chord, index) =>
        chord.map(number => ({
          at: index * 10,
          pitch: key(number),
          fade: 3.2,
          rise: 4,
          loud: 0.8,
        })),
      ),
    ),
  // Delay, pitch and loudness repeat after 2, 3 and 5 notes, so the whole pattern returns only
  // after 30 notes, or 15 seconds.
  night: () =>
    mix(
      below(250, noise(6)).map(value => value * 0.8),
      notes(
        whistle,
        Array.from({ length: 60 }, (_, index) => ({
          at: index * 0.5 + (index % 2) * 0.12,
          pitch: 3900 + 120 * (index % 3),
          fade: 0.05,
          rise: 0.04,
          loud: index % 5 === 0 ? 0.02 : 0.1,
        })),
      ),
    ),
} satisfies Record<string, () => Sound>
export type SoundName = keyof typeof sounds

/** As a file that every player knows, at the same loudness for all. */
export function wave(sound: Sound): Buffer {
  // Reduced step by step, as spreading 480,000 values into one `Math.max` call could exceed the
  // limit on arguments. The sound must not be silent, because the samples are divided by this
  // value.
  const loudest = sound.reduce((most, value) => Math.max(most, Math.abs(value)), 0)
  const file = Buffer.alloc(44 + 2 * length)
  file.write('RIFF', 0)
  // The size of everything after these first 8 bytes, so 44 + 2 * length - 8.
  file.writeUInt32LE(36 + 2 * length, 4)
  file.write('WAVEfmt ', 8)
  file.writeUInt32LE(16, 16)
  // Plain uncompressed samples, followed by the number of channels, which is one.
  file.writeUInt16LE(1, 20)
  file.writeUInt16LE(1, 22)
  file.writeUInt32LE(rate, 24)
  // Bytes per second: each sample takes two.
  file.writeUInt32LE(2 * rate, 28)
  file.writeUInt16LE(2, 32)
  file.writeUInt16LE(16, 34)
  file.write('data', 36)
  file.writeUInt32LE(2 * length, 40)
  // The loudest sample becomes about 19,660, which is 0.6 of what 16 bits can hold.
  for (let index = 0; index < length; index++)
    file.writeInt16LE(Math.round(((sound[index] ?? 0) / loudest) * 0.6 * 32767), 44 + 2 * index)
  return file
}
