import { type Localized, text } from '../../cms/fields.ts'
import { type PictureName, picture } from '../../pictures/index.ts'

const product = (image: PictureName, product_name: Localized, product_category: Localized) => ({
  product_name,
  product_category,
  product_imageConnection: picture(image),
})

const serum = text({
  en: 'Serum',
  es: 'Sérum',
  fr: 'Sérum',
  de: 'Serum',
  ja: '美容液',
  'zh-chs': '精华',
})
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
    'cleanser',
    text({
      en: 'Cleansing gel',
      es: 'Gel limpiador',
      fr: 'Gel nettoyant',
      de: 'Reinigungsgel',
      ja: '洗顔ジェル',
      'zh-chs': '洁面啫喱',
    }),
    text({
      en: 'Cleansing',
      es: 'Limpieza',
      fr: 'Nettoyage',
      de: 'Reinigung',
      ja: '洗顔',
      'zh-chs': '洁面',
    }),
  ),
  serum: product(
    'serum-bottle',
    text({
      en: 'Radiance serum',
      es: 'Sérum luminoso',
      fr: 'Sérum éclat',
      de: 'Glow-Serum',
      ja: 'ラディアンス美容液',
      'zh-chs': '焕亮精华',
    }),
    serum,
  ),
  dayCream: product(
    'moisturiser',
    text({
      en: 'Day cream',
      es: 'Crema de día',
      fr: 'Crème de jour',
      de: 'Tagescreme',
      ja: 'デイクリーム',
      'zh-chs': '日霜',
    }),
    moisturiser,
  ),
  sunCare: product(
    'sun-care',
    text({
      en: 'Sun care 50',
      es: 'Protector solar 50',
      fr: 'Crème solaire 50',
      de: 'Sonnencreme 50',
      ja: 'サンケア50',
      'zh-chs': '防晒霜 50',
    }),
    text({
      en: 'Sun care',
      es: 'Protección solar',
      fr: 'Soin solaire',
      de: 'Sonnenschutz',
      ja: '日焼け止め',
      'zh-chs': '防晒',
    }),
  ),
  nightSerum: product(
    'night-serum',
    text({
      en: 'Night serum',
      es: 'Sérum de noche',
      fr: 'Sérum de nuit',
      de: 'Nachtserum',
      ja: 'ナイト美容液',
      'zh-chs': '夜间精华',
    }),
    serum,
  ),
  nightCream: product(
    'night-cream',
    text({
      en: 'Night cream',
      es: 'Crema de noche',
      fr: 'Crème de nuit',
      de: 'Nachtcreme',
      ja: 'ナイトクリーム',
      'zh-chs': '晚霜',
    }),
    moisturiser,
  ),
  gel: product(
    'device-gel',
    text({
      en: 'Glisane gel',
      es: 'Gel Glisane',
      fr: 'Gel Glisane',
      de: 'Glisane-Gel',
      ja: 'Glisaneジェル',
      'zh-chs': 'Glisane 啫喱',
    }),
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
    'body-lotion',
    text({
      en: 'Body lotion',
      es: 'Loción corporal',
      fr: 'Lait corps',
      de: 'Körperlotion',
      ja: 'ボディローション',
      'zh-chs': '身体乳',
    }),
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
    'tea',
    text({
      en: 'Evening tea',
      es: 'Té de la noche',
      fr: 'Thé du soir',
      de: 'Abendtee',
      ja: 'イブニングティー',
      'zh-chs': '晚安茶',
    }),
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
