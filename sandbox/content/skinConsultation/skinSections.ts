/*
 * Defines the names of the consultation's sections and the ordered list of those that count. Each
 * list entry joins a section's key to its page, name, duration and pictures. The side menu and the
 * shared part of every section are both mapped from this list, so its order is theirs too.
 */
import { type Localized, text } from '../../cms/fields.ts'
import { type PictureName, picture } from '../../pictures/index.ts'
import { sectionNames as wellnessNames } from '../consultations/wellnessSections.ts'

/**
 * Lifestyle borrows its name from the wellness consultation, so a change there shows here as well.
 */
export const sectionNames = {
  you: text({
    en: 'About you',
    es: 'Sobre ti',
    fr: 'Vous',
    de: 'Über Sie',
    ja: 'あなたについて',
    'zh-chs': '关于您',
  }),
  photoAssessment: text({
    en: 'Your photo',
    es: 'Tu foto',
    fr: 'Votre photo',
    de: 'Ihr Foto',
    ja: '顔写真',
    'zh-chs': '您的照片',
  }),
  lifestyle: wellnessNames.lifestyle,
  yourSkin: text({
    en: 'Your skin',
    es: 'Tu piel',
    fr: 'Votre peau',
    de: 'Ihre Haut',
    ja: 'あなたの肌',
    'zh-chs': '您的肌肤',
  }),
  focusAreas: text({
    en: 'Focus areas',
    es: 'Prioridades',
    fr: 'Priorités',
    de: 'Schwerpunkte',
    ja: '重点ケア',
    'zh-chs': '护理重点',
  }),
}

/**
 * Leaves out focusAreas, which has a name but no entry in skinSections; the side menu adds it by
 * hand.
 */
export type SectionKey = 'you' | 'photoAssessment' | 'lifestyle' | 'yourSkin'

// The app adds up the numbers of several sections, and puts what follows the blank after the sum.
const oneMinute = text({
  en: '1 min',
  es: '1 min',
  fr: '1 min',
  de: '1 Min.',
  ja: '1 分',
  'zh-chs': '1 分钟',
})
/**
 * Keep the digit first and a blank after it in every language, or the sum cannot be formed.
 */
const twoMinutes = text({
  en: '2 min',
  es: '2 min',
  fr: '2 min',
  de: '2 Min.',
  ja: '2 分',
  'zh-chs': '2 分钟',
})

/**
 * Two keys that are easily confused: list_key names the page and becomes the menu's
 * navigation_key, while skinSection passes api_key on under the name list_key.
 */
const section = (
  api_key: SectionKey,
  list_key: string,
  list_time: Localized,
  image: PictureName,
) => ({
  api_key,
  list_key,
  list_title: sectionNames[api_key],
  list_time,
  list_imageConnection: picture(image),
  list_arrowConnection: picture('section-chevron'),
})

/** The sections that count, with their pages in the app and their keys in the saved profile. */
export const skinSections = [
  section('you', 'MyProfileYou', oneMinute, 'section-you'),
  section('photoAssessment', 'SkinPhotoAssessment', twoMinutes, 'section-photo'),
  section('lifestyle', 'SkinLifeStyle', twoMinutes, 'section-lifestyle'),
  section('yourSkin', 'SkinYourSkin', oneMinute, 'section-skin'),
]
