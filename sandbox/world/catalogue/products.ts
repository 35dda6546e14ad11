import { wayTo } from './categories.ts'
import { type FocusName, focuses } from './focuses.ts'
import { type KindName, kinds } from './kinds.ts'
import { type Line, lines } from './lines.ts'
import { sets } from './sets.ts'
import { choices, shades, units } from './shades.ts'
import { inEach, say, type Words } from './words.ts'

export type Variant = {
  sku: string
  /** What tells it from the others, such as "30 ml" or "Coral" */
  label: Words
  colour?: string
  /** "30 ml", where it has a size */
  size?: Words
  /** The list price in dollars, before a shop rounds it in its own currency */
  dollars: number
}

export type Part = { product: Product; quantity: number; mandatory: boolean }

export type Product = {
  /** The first six digits of its variants' numbers; sets have words */
  id: string
  slug: string
  title: Words
  line: Line
  focus: FocusName
  /** Its own category and all above it, and those of its line */
  categories: string[]
  variants: Variant[]
  /** Of something that is sold alone */
  kind?: KindName
  /** What the choice between the variants is called */
  choice?: Words
  /** Of a set, which has no variants of its own */
  set?: { fixed: boolean; discount: number; parts: Part[] }
}

const two = (number: number) => String(number).padStart(2, '0')

/** "Radiance serum", but "Sérum Radiance" */
const titleOf = (line: Line, kind: Words) =>
  inEach(language => {
    const name = say(kind, language)
    if (language === 'es' || language === 'fr') return `${name} ${line.name}`
    if (language !== 'en') return `${line.name} ${name}`
    const isWord = /^[A-Z][a-z]/.test(name)
    return `${line.name} ${isWord ? name[0]?.toLowerCase() + name.slice(1) : name}`
  })

function sizeOf(text: string): { amount: number; label: Words } {
  const [amount = '', unit = ''] = text.trim().split(' ')
  const words = units[unit]
  const label = words ? words.replaceAll('{n}', amount) : text.trim()
  return { amount: Number(amount), label }
}

const isShadeSet = (text: string): text is keyof typeof shades => Object.hasOwn(shades, text)

function variantsOf(id: string, dollars: number, rows: string): Variant[] {
  const sku = (index: number) => id + two(index + 1)
  if (isShadeSet(rows))
    return shades[rows].map(([label, colour = ''], index) => ({
      sku: sku(index),
      label,
      ...(colour && { colour }),
      dollars,
    }))
  const sizes = rows.split(',').map(sizeOf)
  return sizes.map(({ amount, label }, index) => ({
    sku: sku(index),
    label,
    size: label,
    // Twice as much costs about 1.8 times as much.
    dollars: dollars * (amount / (sizes[0]?.amount ?? 1)) ** 0.85,
  }))
}

function choiceOf(rows: string): Words {
  if (!isShadeSet(rows)) return choices.size
  return shades[rows].some(([, colour]) => colour) ? choices.shade : choices.kind
}

function makeProduct(line: Line, kind: KindName): Product {
  const [number, name, , category, , price, rows] = kinds[kind]
  const id = `01${two(line.number)}${two(number)}`
  return {
    id,
    slug: `${line.name}-${kind}`.toLowerCase(),
    title: titleOf(line, name),
    line,
    kind,
    focus: line.focus,
    categories: [...new Set([...wayTo(category), ...(line.category ? wayTo(line.category) : [])])],
    variants: variantsOf(id, price * line.level, rows),
    choice: choiceOf(rows),
  }
}

const alone = lines.flatMap(line => line.kinds.map(kind => makeProduct(line, kind)))

function makeSet(name: string, number: number): Product {
  const row = sets[name]
  const line = lines.find(each => each.number === number)
  if (!row || !line) throw new Error(`No line ${number} for the set "${name}"`)
  const parts = row.of.split(' ').map(text => {
    const [, kind, quantity = '1', isOptional] = /^(\w+?)(?:\*(\d))?(\?)?$/.exec(text) ?? []
    const product = alone.find(each => each.line === line && each.kind === kind)
    if (!product) throw new Error(`${line.name} has no "${kind}" for the set "${name}"`)
    return { product, quantity: Number(quantity), mandatory: !isOptional }
  })
  const own = parts[0]?.product.categories[0]
  return {
    id: `set-${line.name}-${name}`.toLowerCase(),
    slug: `${line.name}-${name}-set`.toLowerCase(),
    title: row.name.replaceAll('{line}', line.name),
    line,
    focus: line.focus,
    categories: own ? ['sets', own] : ['sets'],
    variants: [],
    set: { fixed: row.fixed, discount: row.discount, parts },
  }
}

/** Everything that is sold anywhere */
export const products: readonly Product[] = [
  ...alone,
  ...Object.entries(sets).flatMap(([name, row]) => row.lines.map(line => makeSet(name, line))),
]

const byNumber = new Map<string, Product>()
for (const product of products) {
  byNumber.set(product.id, product)
  for (const { sku } of product.variants) byNumber.set(sku, product)
}

/** The product with this id, or to which this SKU belongs */
export const findProduct = (number: string) => byNumber.get(number)

export const benefitOf = ({ focus }: Product) => focuses[focus].benefit
