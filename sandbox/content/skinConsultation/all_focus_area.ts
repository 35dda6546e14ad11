/*
 * Builds the content around chosen skin concerns: fixed texts in six languages and a list with one
 * entry for each key of concernNames. The keys are read once, when the module loads, and each of
 * them then picks the name, two pictures and the advice for its entry. Placeholders such as
 * {percentage} and {focus_area} stay in the texts as they are, since nothing is filled in here.
 */
import { text } from '../../cms/fields.ts'
import { picture } from '../../pictures/index.ts'
import { concernAdvice } from './concernAdvice.ts'
import { type ConcernKey, concernNames } from './concerns.ts'
import { sectionNames } from './skinSections.ts'

/**
 * The order of concernNames becomes the order of focus_area_list. Each key must also have a
 * "concern-" and a "care-" picture and an entry in concernAdvice: eyeArea, for example, asks for
 * concern-eyeArea and care-eyeArea. The cast is needed because Object.keys returns plain strings,
 * which could not index the two records.
 */
const keys = Object.keys(concernNames) as ConcernKey[]
/**
 * Becomes the text of edit_button below, next to its picture.
 */
const edit = text({
  en: 'Change focus areas',
  es: 'Cambiar prioridades',
  fr: 'Changer les priorités',
  de: 'Schwerpunkte ändern',
  ja: '重点ケアを変更',
  'zh-chs': '更改护理重点',
})

/** What people want for their skin. The consultation's answers and its recommendations name the keys. */
export const all_focus_area = {
  title: sectionNames.focusAreas,
  welcome_consultation: {
    welcome_imageConnection: picture('skin-ring-yourSkin'),
    welcome_title: text({
      en: 'Your skin profile',
      es: 'Tu perfil de piel',
      fr: 'Votre profil de peau',
      de: 'Ihr Hautprofil',
      ja: 'あなたの肌プロフィール',
      'zh-chs': '您的肌肤档案',
    }),
    progress_status: text({
      en: '{percentage}% complete',
      es: '{percentage}\u00a0% completado',
      fr: 'Terminé à {percentage}\u00a0%',
      de: 'Zu {percentage}\u00a0% fertig',
      ja: '{percentage}%完了',
      'zh-chs': '已完成 {percentage}%',
    }),
  },
  focus_area_text: text({
    en: 'Your focus areas: {focus_area}',
    es: 'Tus prioridades: {focus_area}',
    fr: 'Vos priorités\u00a0: {focus_area}',
    de: 'Ihre Schwerpunkte: {focus_area}',
    ja: 'あなたの重点ケア：{focus_area}件',
    'zh-chs': '您的护理重点：{focus_area} 项',
  }),
  view_all_area_text: text({
    en: 'All other areas',
    es: 'Todas las demás',
    fr: 'Toutes les autres',
    de: 'Alle anderen',
    ja: 'そのほかのお悩み',
    'zh-chs': '其他方面',
  }),
  dropdown_iconConnection: null,
  concern_data: {
    imageConnection: picture('concern-suggested'),
    text: text({
      en: 'Suggested by your answers and your photo',
      es: 'Sugerido por tus respuestas y tu foto',
      fr: 'Suggéré par vos réponses et votre photo',
      de: 'Von Ihren Antworten und Ihrem Foto nahegelegt',
      ja: '回答と写真からのおすすめ',
      'zh-chs': '根据您的回答和照片建议',
    }),
    focus_area_detail_text: text({
      en: 'Your answers and your photo suggest this area.',
      es: 'Tus respuestas y tu foto sugieren esta prioridad.',
      fr: 'Vos réponses et votre photo suggèrent cette priorité.',
      de: 'Ihre Antworten und Ihr Foto legen diesen Schwerpunkt nahe.',
      ja: '回答と写真から、このケアをおすすめします。',
      'zh-chs': '您的回答和照片建议关注此方面。',
    }),
  },
  focus_area_list: keys.map(key => ({
    key,
    name: concernNames[key],
    imageConnection: picture(`concern-${key}`),
    arrow_iconConnection: null,
    focus_area_imageConnection: picture(`care-${key}`),
    ...concernAdvice[key],
  })),
  edit_button: { imageConnection: picture('section-edit'), text: edit },
  share_button: null,
  view_button: text({
    en: 'See my products',
    es: 'Ver mis productos',
    fr: 'Voir mes produits',
    de: 'Meine Produkte ansehen',
    ja: 'おすすめの製品を見る',
    'zh-chs': '查看我的产品',
  }),
}
