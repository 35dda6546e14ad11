/*
 * Names the parts of the wellness consultation and lists the four that hold questions, as the one
 * source for the dashboard, the side menu and the section pages. The goals have a name here but no
 * place in the list, so the side menu adds them itself.
 */
import { text } from '../../cms/fields.ts'
import { type PictureName, picture } from '../../pictures/index.ts'

/**
 * Each name is made once and shared by reference, so a changed translation shows in titles and
 * menus alike.
 */
export const sectionNames = {
  lifestyle: text({
    en: 'Lifestyle',
    es: 'Estilo de vida',
    fr: 'Mode de vie',
    de: 'Lebensstil',
    ja: '生活習慣',
    'zh-chs': '生活方式',
  }),
  diet: text({
    en: 'Diet',
    es: 'Alimentación',
    fr: 'Alimentation',
    de: 'Ernährung',
    ja: '食事',
    'zh-chs': '饮食',
  }),
  mind: text({
    en: 'Mind',
    es: 'Mente',
    fr: 'Esprit',
    de: 'Geist',
    ja: 'こころ',
    'zh-chs': '心灵',
  }),
  body: text({
    en: 'Body',
    es: 'Cuerpo',
    fr: 'Corps',
    de: 'Körper',
    ja: 'からだ',
    'zh-chs': '身体',
  }),
  goals: text({
    en: 'My goals',
    es: 'Mis objetivos',
    fr: 'Mes objectifs',
    de: 'Meine Ziele',
    ja: 'わたしの目標',
    'zh-chs': '我的目标',
  }),
}

/**
 * Leaves out goals, though sectionNames has it, so that no section can be built under that key.
 */
export type SectionKey = 'lifestyle' | 'diet' | 'mind' | 'body'

/**
 * Keeps two keys apart: for diet, api_key is 'diet' and list_key is 'Wellness Diet'. Swapping them
 * would break the lookup of the name, which goes by api_key.
 */
const section = (api_key: SectionKey, list_key: string, image: PictureName) => ({
  api_key,
  list_key,
  list_title: sectionNames[api_key],
  list_time: text({
    en: '2 min',
    es: '2 min',
    fr: '2\u00a0min',
    de: '2\u00a0Min.',
    ja: '2分',
    'zh-chs': '2 分钟',
  }),
  list_imageConnection: picture(image),
  list_arrowConnection: picture('section-chevron'),
})

/** The sections that are saved, with their pages in the app and their keys in the saved profile. */
export const wellnessSections = [
  section('lifestyle', 'Wellness LifeStyle', 'section-lifestyle'),
  section('diet', 'Wellness Diet', 'section-diet'),
  section('mind', 'Wellness Mind', 'section-mind'),
  section('body', 'Wellness Body', 'section-body'),
]
