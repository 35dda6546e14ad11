/*
 * Turns a name from the shop into a drawing of 400 by 400, or 720 by 400 for a category.
 * `shopPicture` finds the category or product, and `onShelf` joins the look of its line to a pack
 * and returns the scaled width with a function that places it. `plain` and `staged` show one
 * product, `together` a row of up to four.
 */
import { categoryOf } from '../world/catalogue/categories.ts'
import { kinds } from '../world/catalogue/kinds.ts'
import { findProduct, type Product, products, type Variant } from '../world/catalogue/products.ts'
import { say } from '../world/catalogue/words.ts'
import type { Head } from './devices.ts'
import type { Drawing, Pen } from './pen.ts'
import { at, glow, ground, plinth, twig } from './setting.ts'
import { shopPacks } from './shopPacks.ts'

const heads: Record<string, Head> = { Gentle: 'gentle', Normal: 'normal', Firm: 'firm' }

/** Whether something light could not be seen on white */
const isLight = (colour: string) => {
  // Expects #RRGGBB and adds up the three channels, at most 765. #FEBA7C gives 254 + 186 + 124 =
  // 564, which is above 540 and so counts as light.
  const parts = [1, 3, 5].map(at => Number.parseInt(colour.slice(at, at + 2), 16))
  return parts.reduce((sum, part) => sum + part, 0) > 540
}

/** One variant as it stands on a shelf, at most so high and wide; small things stay smaller. */
function onShelf(product: Product, variant: Variant | undefined, height: number, width = height) {
  const { kind, line } = product
  // Sets have no kind and therefore no pack; callers have to pass their parts instead.
  if (!kind) throw new Error(`${product.id} is a set`)
  const pack = shopPacks[kinds[kind][2]]
  const [body, accent, cap] = line.look
  const name = say(kinds[kind][1], 'en')
  const label = {
    title: line.name.toUpperCase(),
    name: name.length > 15 ? (name.split(' ').at(-1) ?? name) : name,
    body,
    accent: 'labelled' in pack && isLight(accent) ? body : accent,
    cap,
    shade: variant?.colour ?? body,
    head: heads[say(variant?.label ?? '', 'en')],
  }
  // The smallest of three limits wins. The last one keeps low packs from being blown up: at height
  // 262 a jar could grow by 2.43 before it is too wide, but stops at 262 / 125, about 2.1, and
  // ends up some 159 high.
  const scale = Math.min(height / pack.height, width / pack.width, height / 125)
  return {
    width: pack.width * scale,
    at: (pen: Pen, x: number, y: number) =>
      at(Math.round(x), y, pack.draw(pen, label), Number(scale.toFixed(2))),
  }
}

const square = (draw: Drawing['draw']): Drawing => ({ width: 400, height: 400, draw })

/** Alone in the light */
const plain = (product: Product, variant?: Variant) =>
  square(
    pen => `${ground(400, 400, pen.slant('#FDFCFB', product.line.look[3]))}
${glow(pen, 150, 130, 220)}
${onShelf(product, variant, 262).at(pen, 200, 342)}`,
  )

/** On a stand, before the shadow of a plant */
const staged = (product: Product, variant?: Variant) => {
  const [, accent, , tint] = product.line.look
  return square(
    pen => `${ground(400, 400, pen.down(tint, '#FBF8F5', tint))}
${at(330, 390, twig(accent, 0.13), 1.5, -14)}
${plinth(pen, 190, 320, 130, 80, [tint, '#FFFFFF@30', tint], ['#FFFFFF', tint])}
${onShelf(product, variant, 230).at(pen, 190, 326)}`,
  )
}

/** What belongs together, next to each other */
const together = (parts: Product[], tint: string, width = 400): Drawing => ({
  width,
  height: 400,
  draw: pen => {
    const room = width / Math.min(parts.length, 4)
    const things = parts.slice(0, 4).map(it => onShelf(it, it.variants[0], 215, room * 0.9))
    // What the things leave free is split into one more gap than there are things, so the outer
    // margins equal the spaces between. As none takes more than 0.9 of its room, the gap stays
    // positive.
    const gap = (width - things.reduce((sum, thing) => sum + thing.width, 0)) / (things.length + 1)
    let x = 0
    const drawn = things.map((thing, index) => {
      // From here `x` is the right edge of this thing, which is why half its width is taken off
      // again to find the middle.
      x += gap + thing.width
      return thing.at(pen, x - thing.width / 2, index % 2 ? 352 : 328)
    })
    return `${ground(width, 400, pen.slant('#FDFCFB', tint))}${glow(pen, width / 2, 130, 240)}${drawn.join('')}`
  },
})

/** One product each of several lines and packs */
function examples(category: string): Product[] {
  const inside = products.filter(({ categories }) => categories.includes(category))
  const single = inside.flatMap(it => it.set?.parts.map(part => part.product) ?? it)
  const packs = new Set<string>()
  // Keeps the first product of a pack and line not met before. One set holds both sorts of names,
  // and a product is dropped as soon as either is taken.
  const mixed = single.filter(({ line, kind }) => {
    const pack = kind && kinds[kind][2]
    if (!pack || packs.has(pack) || packs.has(line.name)) return false
    packs.add(pack).add(line.name)
    return true
  })
  return mixed.length > 1 ? mixed : single
}

/** By SKU, by the id of a set, or "category-face"; with "-2" at its end a second view. */
export function shopPicture(name: string): Drawing | undefined {
  const [, number = '', second] = /^(.+?)(-2)?$/.exec(name) ?? []
  const category = categoryOf(number.replace(/^category-/, ''))
  // A category needs the prefix: `category-face` draws its examples, while a bare `face` goes on
  // to the product search.
  if (category && number !== category.id) {
    const shown = examples(category.id)
    return together(shown, shown[0]?.line.look[3] ?? '#E4E5EE', 720)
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
