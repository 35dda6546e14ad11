/*
 * Serves the drawings as SVG over HTTP. The routes find a drawing by file name or query, refuse
 * with 404 or 400 where there is none, and let `answer` render it with its content type.
 */
import { Refusal, type Service } from '../router.ts'
import { drawings } from './drawings.ts'
import { mapPin, paymentLogo } from './payment.ts'
import { type Drawing, svg } from './pen.ts'
import { shopPicture } from './shopPictures.ts'

export type PictureName = keyof typeof drawings

/** The path of one of our drawings: `picture('serum-bottle')`. */
export const picture = (name: PictureName) => `/pictures/${name}.svg`

/**
 * An own-property check, so inherited names such as "toString" don't pass as pictures.
 */
const isPicture = (name: string): name is PictureName => Object.hasOwn(drawings, name)

const answer = (drawing: Drawing) => ({
  headers: { 'content-type': 'image/svg+xml' },
  body: svg(drawing),
})

export const pictureService: Service = () => ({
  'GET /pictures/:file'({ params: { file = '' } }) {
    const name = file.replace(/\.svg$/, '')
    // An unchanged name means that the ending was missing: "serum-bottle" is refused,
    // "serum-bottle.svg" is not.
    if (name === file || !isPicture(name)) throw new Refusal(404, { error: `No picture "${file}"` })
    return answer(drawings[name])
  },
  // A browser looks at the type, not at the ending.
  'GET /pictures/shop/:file'({ params: { file = '' } }) {
    // Both endings have four characters, so one slice removes either.
    const drawing = /\.(svg|png)$/.test(file) ? shopPicture(file.slice(0, -4)) : undefined
    if (!drawing) throw new Refusal(404, { error: `No product or category "${file}"` })
    return answer(drawing)
  },
  'GET /pictures/payment/:file'({ params: { file = '' } }) {
    const drawing = paymentLogo(file)
    if (!drawing) throw new Refusal(404, { error: `No payment type has "${file}"` })
    return answer(drawing)
  },
  'GET /map-pins/chart'({ query }) {
    const drawing = mapPin(query.get('chld') ?? '')
    // The description alone is not enough; `chst` must name this kind of pin too.
    if (!drawing || query.get('chst') !== 'd_map_pin_letter')
      throw new Refusal(400, { error: 'This describes no pin' })
    return answer(drawing)
  },
  // On the maker's content network
  'GET /QV/US/images/pelto2/error/404.png': () => answer(drawings['error-404']),
})
