/*
 * Builds the content entries for a routine and its steps. Callers make the steps with `step` first
 * and hand the results to `routine`, which swaps each product key for its entry in `products`,
 * keeping order and repeats. Absent looks become null, so a step has the same fields either way.
 */
import { type Localized, text } from '../../cms/fields.ts'
import { type PictureName, picture } from '../../pictures/index.ts'
import { products } from './products.ts'

/**
 * Asks for every name in the union, so leaving out a text fails the type check.
 */
type Texts<Names extends string> = Record<Names, Localized>

/** `reference` is the title above the routine's own page. */
export const routine = (
  image: PictureName,
  texts: Texts<'routine_title' | 'routine_subtitle' | 'reference' | 'routines_description'>,
  used: (keyof typeof products)[],
  steps: ReturnType<typeof step>[],
) => ({
  ...texts,
  routine_imageConnection: picture(image),
  routine_step_label: text({
    en: 'steps',
    es: 'pasos',
    fr: 'étapes',
    de: 'Schritte',
    ja: 'ステップ',
    'zh-chs': '个步骤',
  }),
  products_used_label: text({
    en: 'Products used',
    es: 'Productos usados',
    fr: 'Produits utilisés',
    de: 'Verwendete Produkte',
    ja: '使用する製品',
    'zh-chs': '所用产品',
  }),
  products: used.map(name => products[name]),
  steps,
})

/** What to do, in words alone or beside a picture, which has texts of its own in some styles. */
export const step = (
  texts: Texts<'step_title' | 'step_description' | 'step_sub_description'>,
  look?: {
    style: 'Image' | 'GlisaneKexi' | 'Product'
    /**
     * A string goes through `picture`, while a product entry lends its own
     * `product_imageConnection`.
     */
    image: PictureName | (typeof products)[keyof typeof products]
    image_title?: Localized
    image_description?: Localized
  },
) => ({
  ...texts,
  style: look?.style ?? null,
  imageConnection:
    typeof look?.image === 'string'
      ? picture(look.image)
      : (look?.image.product_imageConnection ?? null),
  image_title: look?.image_title ?? null,
  image_description: look?.image_description ?? null,
})
