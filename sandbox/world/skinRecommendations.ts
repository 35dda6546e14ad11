import { isShown, isSoldIn } from './catalogue/gaps.ts'
import type { KindName } from './catalogue/kinds.ts'
import { productsIn } from './catalogue/selection.ts'
import { usualStock } from './catalogue/stock.ts'
import { type Concern, chosenConcerns, concernsOf, needsOf } from './skinConcerns.ts'
import type { SkinProfile } from './skinProfiles.ts'

/** The steps of a routine, and what can be used in each of them */
const steps: Record<string, KindName[]> = {
  cleanse: ['cleansingGel', 'cleansingMilk', 'cleansingBalm'],
  tone: ['toner', 'essence', 'faceMist'],
  treat: ['serum', 'spotGel', 'eyeCream'],
  mask: ['clayMask', 'sheetMask', 'sleepMask', 'peel'],
  moisturize: ['dayCream', 'nightCream', 'faceOil', 'sunFluid'],
}
const forFaces: KindName[] = [...Object.values(steps).flat(), 'faceDevice']

type Candidate = { sku: string; kind: KindName; concerns: Concern[] }

/** What the market sells for faces and usually has, whatever became of it today */
const candidates = (country: string): Candidate[] =>
  productsIn(country).flatMap(product => {
    const { kind, variants, line } = product
    const sku = variants.find(variant => isSoldIn(variant, country))?.sku
    if (!kind || !forFaces.includes(kind) || line.category || !sku || !isShown(product)) return []
    const { status, inStock } = usualStock(sku)
    return status === 'sellable' && inStock > 0 ? { sku, kind, concerns: concernsOf(product) } : []
  })

/** The most needed ones first. What one is, or cares for, counts less for the next. */
function best(count: number, from: Candidate[], needs: Map<Concern, number>): Candidate[] {
  const open = new Map(needs)
  const found: Candidate[] = []
  const use = ({ kind, concerns }: Candidate) =>
    concerns.reduce((sum, concern) => sum + (open.get(concern) ?? 0), 0) /
    (1 + found.filter(other => other.kind === kind).length)
  while (found.length < count) {
    const next = from
      .filter(candidate => !found.includes(candidate) && use(candidate) > 0)
      .reduce<Candidate | undefined>((a, b) => (a && use(a) >= use(b) ? a : b), undefined)
    if (!next) break
    found.push(next)
    for (const concern of next.concerns) open.set(concern, (open.get(concern) ?? 0) / 3)
  }
  return found
}

/** Products of a market for what somebody has answered, as the app groups them */
export function recommend(country: string, profile: SkinProfile) {
  const needs = needsOf(profile)
  const all = candidates(country)
  const entry = ({ sku, concerns }: Candidate) => ({ sku, concerns })

  const routine = Object.entries(steps).map(([step, kinds]) => ({
    step,
    products: best(
      3,
      all.filter(({ kind }) => kinds.includes(kind)),
      needs,
    ).map(entry),
  }))
  const needed = [...needs].sort(([, a], [, b]) => b - a).map(([concern]) => concern)
  const chosen = chosenConcerns(profile)
  /** A small market may have nothing that is made for it. */
  const helpsWith = (concern: Concern) => {
    const made = all.filter(({ concerns }) => concerns.includes(concern))
    return made.length > 0 ? made : all.filter(({ concerns }) => concerns.includes('skinHealth'))
  }
  const byFocus = (chosen.length > 0 ? chosen : needed.slice(0, 3)).map(focus => ({
    focus,
    products: best(4, helpsWith(focus), needs).map(({ sku }) => sku),
  }))
  const shown = new Set(routine.flatMap(({ products }) => products.map(({ sku }) => sku)))
  const rest = all.filter(({ sku }) => !shown.has(sku))
  return {
    mySkinRoutine: { results: routine },
    byFocus: { results: byFocus },
    otherRecommendations: { results: best(6, rest, needs).map(entry) },
  }
}
