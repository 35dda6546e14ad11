import { categoryOf } from '../world/catalogue/categories.ts'
import { kinds } from '../world/catalogue/kinds.ts'
import { findProduct, type Product, products, type Variant } from '../world/catalogue/products.ts'
import { say } from '../world/catalogue/words.ts'
import type { Head } from './devices.ts'
import type { Drawing, Pen } from './pen.ts'
import { at, glow, ground, plinth, twig } from './setting.ts'
import { shopPacks } from './shopPacks.ts'

const heads: Record<string, Head> = { Gentle: 'gentle', Normal: 'normal', Firm: 'firm' }

/** One variant as it stands on a shelf, about `size` high where it is not a small thing */
function onShelf(pen: Pen, { kind, line }: Product, variant: Variant | undefined, size: number) {
  if (!kind) return ''
  const { draw, height } = shopPacks[kinds[kind][2]]
  const [body, accent, cap] = line.look
  const label = say(variant?.label ?? '', 'en')
  const drawn = draw(pen, {
    name: line.name,
    body,
    accent,
    cap,
    shade: variant?.colour ?? body,
    head: heads[label],
  })
  return { drawn, scale: Number(Math.min(size / height, size / 125).toFixed(2)) }
}

const place = (x: number, y: number, thing: ReturnType<typeof onShelf>) =>
  thing ? at(x, y, thing.drawn, thing.scale) : ''

const square = (draw: Drawing['draw']): Drawing => ({ width: 400, height: 400, draw })

/** Alone in the light */
const plain = (product: Product, variant?: Variant) =>
  square(
    pen => `${ground(400, 400, pen.slant('#FDFCFB', product.line.look[3]))}
${glow(pen, 150, 130, 220)}
${place(200, 342, onShelf(pen, product, variant, 262))}`,
  )

/** On a stand, before the shadow of a plant */
const staged = (product: Product, variant?: Variant) => {
  const [, accent, , tint] = product.line.look
  return square(
    pen => `${ground(400, 400, pen.down(tint, '#FBF8F5', tint))}
${at(330, 390, twig(accent, 0.13), 1.5, -14)}
${plinth(pen, 190, 320, 130, 80, [tint, '#FFFFFF@30', tint], ['#FFFFFF', tint])}
${place(190, 326, onShelf(pen, product, variant, 230))}`,
  )
}

/** What belongs together, next to each other */
const together = (parts: Product[], tint: string, width = 400): Drawing => ({
  width,
  height: 400,
  draw: pen => {
    const things = parts.slice(0, 4)
    const step = width / (things.length + 0.6)
    return `${ground(width, 400, pen.slant('#FDFCFB', tint))}${glow(pen, width / 2, 130, 240)}
${things
  .map((part, index) =>
    place(
      Math.round(step * (index + 0.8)),
      index % 2 ? 356 : 326,
      onShelf(pen, part, part.variants[0], things.length > 2 ? 190 : 225),
    ),
  )
  .join('')}`
  },
})

/** By SKU, by the id of a set, or "category-face"; with "-2" at its end a second view. */
export function shopPicture(name: string): Drawing | undefined {
  const [, number = '', second] = /^(.+?)(-2)?$/.exec(name) ?? []
  const category = categoryOf(number.replace(/^category-/, ''))
  if (category && number !== category.id) {
    const inside = products.filter(
      ({ kind, categories }) => kind && categories.includes(category.id),
    )
    const lines = new Set<unknown>()
    const kindsSeen = new Set<unknown>()
    const shown = inside.filter(({ line, kind }) => {
      if (lines.has(line) || kindsSeen.has(kinds[kind ?? 'serum'][2])) return false
      lines.add(line)
      kindsSeen.add(kinds[kind ?? 'serum'][2])
      return true
    })
    return together(shown.length > 1 ? shown : inside, inside[0]?.line.look[3] ?? '#E4E5EE', 720)
  }
  const product = findProduct(number)
  if (!product) return undefined
  if (product.set)
    return together(
      product.set.parts.map(part => part.product),
      product.line.look[3],
    )
  const variant = product.variants.find(({ sku }) => sku === number)
  return (second ? staged : plain)(product, variant)
}
