import { Refusal, type Service } from '../router.ts'
import { firstRun } from './firstRun.ts'
import { type Drawing, svg } from './pen.ts'
import { products } from './products.ts'

const drawings = { ...firstRun, ...products }

export type PictureName = keyof typeof drawings

/** The path of one of our drawings: `picture('serum-bottle')`. */
export const picture = (name: PictureName) => `/pictures/${name}.svg`

export const pictureService: Service = () => ({
  'GET /pictures/:file'({ params }) {
    const name = params.file?.replace(/\.svg$/, '') ?? ''
    const drawing = new Map<string, Drawing>(Object.entries(drawings)).get(name)
    if (!drawing) throw new Refusal(404, { error: `No picture "${params.file}"` })
    return { headers: { 'content-type': 'image/svg+xml' }, body: svg(drawing) }
  },
})
