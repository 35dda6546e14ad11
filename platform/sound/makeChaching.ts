// Writes chaching.wav anew: node platform/sound/makeChaching.ts
import { writeFileSync } from 'node:fs'

const rate = 22_050
const seconds = 0.85
/** Two struck bells, the higher one last. */
const strikes = [
  { at: 0, pitch: 1568, loudness: 0.6 },
  { at: 0.11, pitch: 2093, loudness: 1 },
]
/** A bell's overtones are no whole multiples, and the high ones fade first. */
const overtones = [
  { ratio: 1, loudness: 1, fade: 6 },
  { ratio: 2.76, loudness: 0.45, fade: 11 },
  { ratio: 4.07, loudness: 0.2, fade: 20 },
]

/**
 * Adds up six decaying sine waves, three overtones for each of the two bells, then fades the sum.
 */
function loudnessAt(time: number): number {
  let sum = 0
  for (const { at, pitch, loudness } of strikes) {
    const since = time - at
    // Before its strike a bell must be skipped: with a negative `since`, the decay would turn into
    // growth.
    if (since < 0) continue
    for (const tone of overtones) {
      const wave = Math.sin(2 * Math.PI * pitch * tone.ratio * since)
      sum += loudness * tone.loudness * wave * Math.exp(-tone.fade * since)
    }
  }
  // Stays 1 until 0.75 s, then falls in a straight line towards 0 at 0.85 s, so the sound does not
  // break off.
  const fadeOut = Math.min(1, (seconds - time) / 0.1)
  return sum * fadeOut
}

/**
 * 22050 * 0.85 is 18742.5, and `Array.from` cuts that to 18742 samples.
 */
const samples = Array.from({ length: rate * seconds }, (_, index) => loudnessAt(index / rate))
const peak = Math.max(...samples.map(Math.abs))
const file = Buffer.alloc(44 + samples.length * 2)
file.write('RIFF', 0)
file.writeUInt32LE(file.length - 8, 4)
file.write('WAVEfmt ', 8)
file.writeUInt32LE(16, 16)
file.writeUInt16LE(1, 20)
file.writeUInt16LE(1, 22)
file.writeUInt32LE(rate, 24)
file.writeUInt32LE(rate * 2, 28)
file.writeUInt16LE(2, 32)
file.writeUInt16LE(16, 34)
file.write('data', 36)
file.writeUInt32LE(samples.length * 2, 40)
samples.forEach((sample, index) => {
  // The loudest sample becomes 22937 whatever the sum was, well within 16 bits; beyond them
  // `writeInt16LE` would throw.
  file.writeInt16LE(Math.round((sample / peak) * 0.7 * 32_767), 44 + index * 2)
})
writeFileSync(new URL('chaching.wav', import.meta.url), file)
