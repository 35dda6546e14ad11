import { type Answer, Refusal, type Service } from '../router.ts'
import { type SoundName, sounds, wave } from './sounds.ts'

/** The path of one of our sounds: `sound('rain')`. */
export const sound = (name: SoundName) => `/sounds/${name}.wav`

const isSound = (name: string): name is SoundName => Object.hasOwn(sounds, name)

/** Made when first asked for, once for all sandboxes of the process. */
const made = new Map<SoundName, Buffer>()
function load(name: SoundName) {
  const file = made.get(name) ?? wave(sounds[name]())
  made.set(name, file)
  return file
}

export const soundService: Service = () => ({
  'GET /sounds/:file'({ params: { file = '' }, headers }) {
    const name = file.replace(/\.wav$/, '')
    if (name === file || !isSound(name)) throw new Refusal(404, { error: `No sound "${file}"` })
    return partOf(load(name), headers.range)
  },
})

/** Players on iPhones ask for a file piece by piece, and play none that comes only as a whole. */
function partOf(file: Buffer, range = ''): Answer {
  const headers = { 'content-type': 'audio/wav', 'accept-ranges': 'bytes' }
  const [, first, last] = /^bytes=(\d*)-(\d*)$/.exec(range) ?? []
  if (!first && !last) return { headers, body: file }
  const start = first ? Number(first) : Math.max(0, file.length - Number(last))
  const end = first && last ? Math.min(Number(last), file.length - 1) : file.length - 1
  if (start > end)
    return { status: 416, headers: { ...headers, 'content-range': `bytes */${file.length}` } }
  return {
    status: 206,
    headers: { ...headers, 'content-range': `bytes ${start}-${end}/${file.length}` },
    body: file.subarray(start, end + 1),
  }
}
