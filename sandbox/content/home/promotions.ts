/*
 * Builds the promotions that all_home_page_v2 lists under active_promotionsConnection. One helper
 * call fills in each promotion, and the two that lead to 'PromotionalProducts' then go through
 * whereSold, which gives null for the locales ID-en and ID-id. The routine and the sun care guide
 * sell nothing, so they stay unwrapped and have no such exception. The list therefore mixes
 * results of byLocale with plain objects, and a new promotion that leads to products needs the
 * wrapper as well. The sun care entry takes its name from the shared documents, so that the
 * promotion and the guide carry the same title.
 */
import { byLocale, type Fields, type Localized, text } from '../../cms/fields.ts'
import { type PictureName, picture } from '../../pictures/index.ts'
import { documents } from '../shared/documents.ts'

/**
 * Fills in what the promotions have in common and lets rest, spread last, replace single defaults.
 * 'body-evening' passes only alignment 'right', so its force_external_link_nav stays false;
 * 'sun-care' passes only force_external_link_nav true, so it stays on the left. The alignment
 * isn't derived from the picture: an image such as 'promotion-body-right' needs the matching value
 * in rest, or the entry keeps 'left'. A nav_reference that is a path under /site/documents/ goes
 * together with force_external_link_nav true, while the others name a place in the app. Unlike the
 * banners, all three texts must be Localized, so a plain string doesn't compile unless that type
 * admits one.
 */
const promotion = (
  key: string,
  image: PictureName,
  nav_reference: string,
  texts: Record<'name' | 'description' | 'button_label', Localized>,
  rest: { force_external_link_nav?: boolean; alignment?: 'left' | 'right' } = {},
) => ({
  __typename: 'PeltoPromotion',
  key,
  ...texts,
  nav_reference,
  force_external_link_nav: false,
  background_imageConnection: picture(image),
  include_overlay: true,
  theme: 'light',
  alignment: 'left',
  ...rest,
})

/** Where the app does not sell, nothing leads to products. */
const whereSold = (it: Fields) => byLocale({ en: it, 'ID-en': null, 'ID-id': null })

/** The large pictures at the top. Each description has two lines. */
export const promotions = [
  whereSold(
    promotion('radiance-week', 'promotion-serum-left', 'PromotionalProducts', {
      name: text({
        en: 'Radiance week',
        es: 'Semana radiante',
        fr: 'Semaine éclat',
        de: 'Strahlende Woche',
        ja: '輝く肌の一週間',
        'zh-chs': '焕亮周',
      }),
      description: text({
        en: 'Serum and day cream,\n15% off as a pair',
        es: 'Sérum y crema de día,\n15% menos juntos',
        fr: 'Sérum et crème de jour,\n15\u00a0% de moins en duo',
        de: 'Serum und Tagescreme,\nim Duo 15\u00a0% günstiger',
        ja: '美容液とデイクリーム、\nセットで15%オフ',
        'zh-chs': '精华与日霜，\n组合立减 15%',
      }),
      button_label: text({
        en: 'See the set',
        es: 'Ver el set',
        fr: 'Voir le duo',
        de: 'Zum Set',
        ja: 'セットを見る',
        'zh-chs': '查看套装',
      }),
    }),
  ),
  whereSold(
    promotion('glisane-launch', 'promotion-glisane-left', 'PromotionalProducts', {
      name: text({
        en: 'Meet Glisane',
        es: 'Conoce Glisane',
        fr: 'Voici Glisane',
        de: 'Das ist Glisane',
        ja: 'Glisane登場',
        'zh-chs': '认识 Glisane',
      }),
      description: text({
        en: 'Five minutes a day\nfor firmer skin',
        es: 'Cinco minutos al día\npara una piel más firme',
        fr: 'Cinq minutes par jour\npour une peau plus ferme',
        de: 'Fünf Minuten am Tag\nfür straffere Haut',
        ja: '一日5分で、\nハリのある肌へ',
        'zh-chs': '每天五分钟，\n肌肤更紧致',
      }),
      button_label: text({
        en: 'Discover it',
        es: 'Descúbrelo',
        fr: 'Découvrir',
        de: 'Entdecken',
        ja: '詳しく見る',
        'zh-chs': '了解详情',
      }),
    }),
  ),
  promotion(
    'body-evening',
    'promotion-body-right',
    'Routine',
    {
      name: text({
        en: 'Body evening',
        es: 'Noche para el cuerpo',
        fr: 'Soirée corps',
        de: 'Körperabend',
        ja: '夜のボディケア',
        'zh-chs': '身体护理之夜',
      }),
      description: text({
        en: 'Roll, breathe, let go:\na routine for tired legs',
        es: 'Masajea, respira, suelta:\npara piernas cansadas',
        fr: 'Roulez, respirez\u00a0:\nun soin pour jambes lasses',
        de: 'Rollen, atmen, loslassen:\nfür müde Beine',
        ja: '転がして、深呼吸。\n疲れた脚のために',
        'zh-chs': '滚动、呼吸、放松，\n舒缓疲惫双腿',
      }),
      button_label: text({
        en: 'Start slowly',
        es: 'Empezar',
        fr: 'Commencer',
        de: 'Sanft beginnen',
        ja: 'はじめる',
        'zh-chs': '慢慢开始',
      }),
    },
    { alignment: 'right' },
  ),
  promotion(
    'sun-care',
    'promotion-sun-left',
    '/site/documents/sun-care',
    {
      name: documents['sun-care'].title,
      description: text({
        en: 'How much you need,\nand how often',
        es: 'Cuánta crema necesitas\ny cada cuánto',
        fr: 'Combien de crème,\net à quel rythme',
        de: 'Wie viel Sie brauchen\nund wie oft',
        ja: '日やけ止めの量と\n塗り直しの目安',
        'zh-chs': '该涂多少，\n多久补涂一次',
      }),
      button_label: text({
        en: 'Read the guide',
        es: 'Leer la guía',
        fr: 'Lire le guide',
        de: 'Ratgeber lesen',
        ja: 'ガイドを読む',
        'zh-chs': '阅读指南',
      }),
    },
    { force_external_link_nav: true },
  ),
]
