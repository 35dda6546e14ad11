/*
 * Builds the descriptive fields that a product and its variants share, from the texts of its
 * focus, its kind and the family of that kind. contentOf fixes the language and the picture number
 * once, and the functions it returns close over them, so a section is put together when it is
 * called. What a product lacks comes out as null or an empty list, depending on the field.
 */
import type { documents } from '../content/shared/documents.ts'
import { families } from '../world/catalogue/families.ts'
import { focuses } from '../world/catalogue/focuses.ts'
import { generalTexts } from '../world/catalogue/generalTexts.ts'
import { kinds } from '../world/catalogue/kinds.ts'
import type { Part, Product } from '../world/catalogue/products.ts'
import { scatter } from '../world/catalogue/selection.ts'
import { say, type Words } from '../world/catalogue/words.ts'
import type { View } from './shopPlace.ts'

const drawing = (origin: string, name: string) => `${origin}/pictures/shop/${name}.svg`

/** Named as photos are: the app takes nothing else for the picture of a product. */
export const picture = (origin: string, name: string) => {
  // The pattern is tied to the end, so an "svg" inside the name or the origin stays as it is.
  const url = drawing(origin, name).replace(/svg$/, 'png')
  return { url, thumbnail: url, alt: '' }
}

/** What the product's page tells; a variant says the same as its product. */
export function contentOf(product: Product, { origin, language }: View) {
  const { claim, benefit, ingredient, latin } = focuses[product.focus]
  const { kind, set } = product
  // The fifth entry of a kind names its family. A product without a kind has no family, and the
  // steps, recommendations, warnings and ingredients below then come out empty.
  const family = kind && families[kinds[kind][4]]
  // This asks whether the family has the member at all, not what it holds; a family with edible
  // set to false would count as edible too.
  const isEdible = Boolean(family && 'edible' in family)
  const text = (words: Words) => say(words, language)
  const page = (name: keyof typeof documents) => `${origin}/site/documents/${name}`
  const part = ({ product: { title }, quantity }: Part) =>
    quantity > 1 ? `${quantity} × ${text(title)}` : text(title)
  // A set is pictured under its own id. Other products use the second picture of their first
  // variant, the one that imagesOf in productRecords.ts also names with "-2".
  const number = set ? product.id : `${product.variants[0]?.sku}-2`
  const image = () => picture(origin, number)
  return {
    description: text(claim),
    productDetails: () => ({
      description: text(claim),
      includedItems: set?.parts.filter(it => it.mandatory).map(part) ?? [],
      highlights: [{ iconUrl: drawing(origin, number), label: text(benefit) }],
      originCountry: 'US',
      importer: 'Orvanta',
      warnings: [],
    }),
    benefits: () => (set ? null : { benefits: text(claim), image: image() }),
    features: () => [
      {
        subtitle: text(benefit),
        features: [text(claim)],
        image: image(),
        backgroundColor: '#F8F7FA',
      },
    ],
    usage: () => ({
      steps: family?.steps.map(text) ?? [],
      recommendations: family ? [text(generalTexts.often)] : [],
      warnings: family ? [text(isEdible ? generalTexts.children : generalTexts.eyes)] : [],
      additionalText: [],
    }),
    // The base of the family decides whether there is a list at all; the Latin name from the focus
    // is put after it.
    ingredients: () =>
      family?.base
        ? [
            {
              keyIngredients: [
                {
                  name: text(ingredient),
                  description: text(generalTexts.ingredient),
                  image: image(),
                },
              ],
              productName: text(product.title),
              allIngredients: `${family.base}, ${latin}`,
              ingredientDisclaimers: [],
            },
          ]
        : [],
    // The percentages are derived from the id and the slug, so they stay the same from call to
    // call. A remainder of 5 from both gives 85% and 80%; the highest remainder, 16, gives 96% and
    // 91%.
    results: () =>
      kind === 'serum' || kind === 'faceDevice'
        ? {
            summary: [text(generalTexts.asked)],
            results: [
              {
                percentage: `${80 + (scatter(product.id) % 17)}%`,
                text: text(generalTexts.softer),
              },
              {
                percentage: `${75 + (scatter(product.slug) % 17)}%`,
                text: text(generalTexts.again),
              },
            ],
          }
        : null,
    // Edible products get the question on keeping, but not the one on whom the product suits.
    faqs: () =>
      family?.base
        ? [
            { question: text(generalTexts.keepsLabel), answers: [text(generalTexts.keeps)] },
            ...(isEdible
              ? []
              : [{ question: text(generalTexts.suitsLabel), answers: [text(generalTexts.suits)] }]),
          ]
        : [],
    resources: () =>
      product.focus === 'sun'
        ? // On the maker's site, which the app knows
          [{ title: text(benefit), url: '/documents/sun-care', image: image() }]
        : [],
    sustainability: () => ({
      description: text(generalTexts.pack),
      image: image(),
      highlights: [{ description: text(generalTexts.refill), image: image() }],
    }),
    disclaimers: isEdible ? [text(generalTexts.noDiet)] : [],
    disclaimerWarnings: isEdible ? [{ markdown: text(generalTexts.children) }] : [],
    refundPolicy: text(generalTexts.refund).replace('{page}', page('contact')),
    shippingText: text(generalTexts.shipping),
    warranty: kind && kinds[kind][4] === 'device' ? text(generalTexts.warranty) : null,
    seoInformation: () => ({
      metaTitle: text(product.title),
      metaDescription: text(claim),
      canonicalURL: `${origin}/shop/${product.slug}`,
      ogImage: image(),
    }),
  }
}
