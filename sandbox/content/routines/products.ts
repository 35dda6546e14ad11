/*
 * Turns nine articles of the shop into the form that the routines show. Names come from the shop's
 * catalogue in each of its languages, categories are written here, and the path of the picture is
 * made from the article number. All of this happens once, at loading, so the routines can read
 * finished objects.
 */
import { Localized, text } from '../../cms/fields.ts'
import { findProduct } from '../../world/catalogue/products.ts'
import { languages, say } from '../../world/catalogue/words.ts'

/** A product of the shop, with the name and the picture that it has there */
function product(sku: string, product_category: Localized) {
  // An unknown article and one without a title both end up as a missing title, so one check covers
  // the two.
  const title = findProduct(sku)?.title
  // The table below is built at loading, so one wrong number stops every module that imports it,
  // not just one step. Numbers are strings because a leading zero counts: '01140101' leads to
  // /pictures/shop/01140101.svg.
  if (!title) throw new Error(`The shop has no product ${sku}`)
  return {
    product_name: new Localized(
      Object.fromEntries(languages.map(language => [language, say(title, language)])),
    ),
    product_category,
    product_imageConnection: `/pictures/shop/${sku}.svg`,
  }
}

/**
 * Shared by the day and the night serum, so that both show the same category.
 */
const serum = text({
  en: 'Serum',
  es: 'Sérum',
  fr: 'Sérum',
  de: 'Serum',
  ja: '美容液',
  'zh-chs': '精华',
})
/**
 * Shared by the day and the night cream.
 */
const moisturiser = text({
  en: 'Moisturiser',
  es: 'Hidratante',
  fr: 'Hydratation',
  de: 'Feuchtigkeit',
  ja: '保湿',
  'zh-chs': '保湿',
})

/** What the routines use. */
export const products = {
  cleanser: product(
    '01140101',
    text({
      en: 'Cleansing',
      es: 'Limpieza',
      fr: 'Nettoyage',
      de: 'Reinigung',
      ja: '洗顔',
      'zh-chs': '洁面',
    }),
  ),
  serum: product('01110601', serum),
  dayCream: product('01110801', moisturiser),
  sunCare: product(
    '01172001',
    text({
      en: 'Sun care',
      es: 'Protección solar',
      fr: 'Soin solaire',
      de: 'Sonnenschutz',
      ja: '日焼け止め',
      'zh-chs': '防晒',
    }),
  ),
  nightSerum: product('01160601', serum),
  nightCream: product('01180901', moisturiser),
  gel: product(
    '01908201',
    text({
      en: 'For your device',
      es: 'Para tu dispositivo',
      fr: 'Pour votre appareil',
      de: 'Für Ihr Gerät',
      ja: 'デバイス用',
      'zh-chs': '仪器专用',
    }),
  ),
  lotion: product(
    '01263101',
    text({
      en: 'Body care',
      es: 'Cuerpo',
      fr: 'Corps',
      de: 'Körperpflege',
      ja: 'ボディケア',
      'zh-chs': '身体护理',
    }),
  ),
  tea: product(
    '01531601',
    text({
      en: 'Tea',
      es: 'Infusión',
      fr: 'Infusion',
      de: 'Tee',
      ja: 'お茶',
      'zh-chs': '茶饮',
    }),
  ),
}
