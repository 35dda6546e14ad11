/*
 * Gathers texts from the skin consultation, the shared words and a few written here into one
 * object, then turns that object into a list of key and value entries. Texts borrowed from the
 * skin consultation are read by reference, so a change of wording there shows here too. The whole
 * is built once, when the module loads, and the entries keep the order in which the properties are
 * written.
 */
import { text } from '../../cms/fields.ts'
import { words } from '../shared/words.ts'
import { all_skin_consultation_your_skin } from '../skinConsultation/all_skin_consultation_your_skin.ts'
import { continueLabel, headTitle, skinSection } from '../skinConsultation/skinSection.ts'
import { sectionNames } from '../skinConsultation/skinSections.ts'

/**
 * Read from the skin consultation's own options, so that both consultations name the four skin
 * types alike.
 */
const { skin_types: types } = all_skin_consultation_your_skin

/** What the profile consultation says on many of its pages, by the keys that it asks for */
const strings = {
  skinConsultationTitle: headTitle,
  youSection: sectionNames.you,
  photoAssessmentSection: sectionNames.photoAssessment,
  lifestyleSection: sectionNames.lifestyle,
  yourSkinSection: sectionNames.yourSkin,
  focusAreasSection: sectionNames.focusAreas,
  recommendationsSection: text({
    en: 'Recommended products',
    es: 'Productos recomendados',
    fr: 'Produits recommandés',
    de: 'Empfohlene Produkte',
    ja: 'おすすめの製品',
    'zh-chs': '推荐产品',
  }),
  continueLabel,
  skipLabel: skinSection('you').skip_button,
  genericErrorMessage: words.didNotWork,
  remainingTime: text({
    en: '{time} min',
    es: '{time} min',
    fr: '{time}\u00a0min',
    de: '{time} Min.',
    ja: '{time}分',
    'zh-chs': '{time} 分钟',
  }),
  addedToCartToast: text({
    en: 'Added to your cart',
    es: 'Añadido a tu carrito',
    fr: 'Ajouté à votre panier',
    de: 'Im Warenkorb',
    ja: 'カートに追加しました',
    'zh-chs': '已加入购物车',
  }),
  skinTypeCombination: types.combination,
  skinTypeNormal: types.normal,
  skinTypeDry: types.dry,
  skinTypeOily: types.oily,
}

/**
 * The property name itself becomes the key: skinTypeDry gives an entry with the key "skinTypeDry"
 * and types.dry as its value. Renaming a property above therefore changes what a reader of this
 * list has to look up.
 */
export const consultationStrings = {
  title: 'Profile consultation',
  key: 'zephlinme_consultation',
  strings: Object.entries(strings).map(([key, value]) => ({ key, value, description: '' })),
}
