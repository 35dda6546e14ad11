import { Refusal, type Service } from '../router.ts'
import { drawings } from './drawings.ts'
import { svg } from './pen.ts'
import { shopPicture } from './shopPictures.ts'

export type PictureName = keyof typeof drawings

/** The path of one of our drawings: `picture('serum-bottle')`. */
export const picture = (name: PictureName) => `/pictures/${name}.svg`

const isPicture = (name: string): name is PictureName => Object.hasOwn(drawings, name)

export const pictureService: Service = () => ({
  'GET /pictures/:file'({ params: { file = '' } }) {
    const name = file.replace(/\.svg$/, '')
    if (name === file || !isPicture(name)) throw new Refusal(404, { error: `No picture "${file}"` })
    return { headers: { 'content-type': 'image/svg+xml' }, body: svg(drawings[name]) }
  },
  'GET /pictures/shop/:file'({ params: { file = '' } }) {
    const drawing = file.endsWith('.svg') ? shopPicture(file.slice(0, -4)) : undefined
    if (!drawing) throw new Refusal(404, { error: `No product or category "${file}"` })
    return { headers: { 'content-type': 'image/svg+xml' }, body: svg(drawing) }
  },
})
