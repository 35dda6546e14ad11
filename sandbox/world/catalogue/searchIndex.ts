import { categoryOf } from './categories.ts'
import { isSoldIn } from './gaps.ts'
import { benefitOf, type Product } from './products.ts'
import { productsIn } from './selection.ts'
import { type Language, say } from './words.ts'

type Entry = {
  product: Product
  title: string[]
  all: string[]
  text: string
  /** "Tagescreme" is a "Creme", too. */
  joinsWords: boolean
}

const plain = (text: string) => text.normalize('NFKD').replace(/\p{M}/gu, '').toLowerCase()

const wordPattern = /[\p{L}\p{N}]+/gu

export const wordsOf = (text: string) => plain(text).match(wordPattern) ?? []

/** Japanese and Chinese put no blanks between words: there any piece of a text may be asked for. */
const isUnspaced = (word: string) => /[\p{sc=Han}\p{sc=Hiragana}\p{sc=Katakana}]/u.test(word)

const indexes = new Map<string, Entry[]>()

function indexOf(country: string, language: Language): Entry[] {
  const key = `${country} ${language}`
  const known = indexes.get(key)
  if (known) return known
  const index = productsIn(country).map(product => {
    const title = say(product.title, language)
    const rest = [
      product.line.brand,
      say(benefitOf(product), language),
      // Names of narrower categories, such as "Masks, oils and serums", would find too much.
      ...product.categories.flatMap(id => {
        const category = categoryOf(id)
        return category && !category.parent ? say(category.name, language) : []
      }),
      ...product.variants
        .filter(variant => isSoldIn(variant, country))
        .flatMap(({ sku, label }) => [sku, say(label, language)]),
    ].join(' ')
    const all = [...new Set(wordsOf(`${title} ${rest}`))]
    const text = plain(`${title} ${rest}`)
    return { product, title: wordsOf(title), all, text, joinsWords: language === 'de' }
  })
  indexes.set(key, index)
  return index
}

/** 0 where a word of the question is nowhere; more the better it fits */
function weightOf({ title, all, text, joinsWords }: Entry, asked: string[]): number {
  let total = 0
  for (const word of asked) {
    if (title.includes(word)) total += 4
    else if (title.some(it => it.startsWith(word))) total += 3
    else if (joinsWords && title.some(it => it.endsWith(word))) total += 2
    else if (all.some(it => it.startsWith(word))) total += 1
    else if (isUnspaced(word) && text.includes(word)) total += 2
    else return 0
  }
  return total
}

/** What a market has for a question, the best first. Every word must begin one of a product's words. */
export function findProducts(country: string, language: Language, question: string): Product[] {
  const asked = wordsOf(question)
  const index = indexOf(country, language)
  if (asked.length === 0) return index.map(({ product }) => product)
  return index
    .map(entry => ({ product: entry.product, weight: weightOf(entry, asked) }))
    .filter(found => found.weight > 0)
    .sort((a, b) => b.weight - a.weight)
    .map(({ product }) => product)
}

/** How many letters must be changed, added, left out or swapped to make one word the other */
function distance(a: string, b: string): number {
  const rows = [Array.from({ length: b.length + 1 }, (_, column) => column)]
  for (let row = 1; row <= a.length; row++) {
    const line = [row]
    for (let column = 1; column <= b.length; column++) {
      const isSame = a[row - 1] === b[column - 1]
      const steps = [
        (rows[row - 1]?.[column] ?? 0) + 1,
        (line[column - 1] ?? 0) + 1,
        (rows[row - 1]?.[column - 1] ?? 0) + (isSame ? 0 : 1),
      ]
      if (a[row - 1] === b[column - 2] && a[row - 2] === b[column - 1])
        steps.push((rows[row - 2]?.[column - 2] ?? 0) + 1)
      line.push(Math.min(...steps))
    }
    rows.push(line)
  }
  return rows[a.length]?.[b.length] ?? 0
}

/** Every word of the market's titles: as it is spelled, and in how many it is */
function titleWords(country: string, language: Language) {
  const known = new Map<string, { spelled: string; count: number }>()
  for (const { product, title } of indexOf(country, language)) {
    const spelled = say(product.title, language).match(wordPattern) ?? []
    for (const [place, word] of title.entries()) {
      const count = (known.get(word)?.count ?? 0) + 1
      known.set(word, { spelled: spelled[place] ?? word, count })
    }
  }
  return [...known].map(([word, rest]) => ({ word, ...rest }))
}

/** Whole terms for one whose last word is only begun: "sh" gives "shampoo" and "shower" */
export function completions(country: string, language: Language, question: string): string[] {
  const last = wordsOf(question).at(-1)
  if (!last) return []
  const before = question.match(wordPattern)?.slice(0, -1) ?? []
  return titleWords(country, language)
    .filter(({ word }) => word.startsWith(last) && word !== last)
    .sort((a, b) => b.count - a.count)
    .map(({ spelled }) => [...before, spelled].join(' '))
    .filter(term => findProducts(country, language, term).length > 0)
    .slice(0, 3)
}

/** What somebody may have meant whose question finds nothing: "shmapoo" or "serun" */
export function corrections(country: string, language: Language, question: string): string[] {
  const index = indexOf(country, language)
  const asked = wordsOf(question)
  if (asked.length === 0 || findProducts(country, language, question).length > 0) return []
  const known = titleWords(country, language)

  const choices = asked.map(word => {
    if (index.some(entry => weightOf(entry, [word]) > 0)) return [word]
    const reach = word.length < 5 ? 1 : 2
    return known
      .map(each => ({ ...each, steps: distance(word, each.word) }))
      .filter(each => each.steps <= reach && each.word.length > 2)
      .sort((a, b) => a.steps - b.steps || b.count - a.count)
      .slice(0, 3)
      .map(({ spelled }) => spelled)
  })
  const most = Math.max(...choices.map(words => words.length))
  const meant = Array.from({ length: most }, (_, place) =>
    choices.map(words => words[Math.min(place, words.length - 1)]),
  )
  return meant
    .filter(words => words.every(word => word !== undefined))
    .map(words => words.join(' '))
    .filter(words => findProducts(country, language, words).length > 0)
}
