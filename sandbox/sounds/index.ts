import { filePart } from '../filePart.ts'
import { Refusal, type Service } from '../router.ts'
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
    return filePart(load(name), 'audio/wav', headers.range)
  },
})
