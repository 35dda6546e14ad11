import { text } from '../../cms/fields.ts'
import { picture } from '../../pictures/index.ts'
import { sectionSummary } from '../consultations/sectionSummary.ts'
import { type SectionKey, sectionNames, skinSections } from './skinSections.ts'

/** Leads on from a page, and from one question to the next */
export const continueLabel = text({
  en: 'Continue',
  es: 'Continuar',
  fr: 'Continuer',
  de: 'Weiter',
  ja: '次へ',
  'zh-chs': '继续',
})

/** Over all sections, each of which has its own name under it; the app writes each word with a capital. */
export const headTitle = text({
  en: 'Skin consultation',
  es: 'Consulta',
  fr: 'Bilan',
  de: 'Hautberatung',
  ja: '肌カウンセリング',
  'zh-chs': '肌肤咨询',
})

/** What the sections have in common: how they begin, and the summary at their end. */
export const skinSection = (key: SectionKey) => ({
  ...sectionSummary,
  title: sectionNames[key],
  name: sectionNames[key],
  welcome_title: sectionNames[key],
  continue_button: continueLabel,
  skip_button: text({
    en: 'Skip',
    es: 'Omitir',
    fr: 'Passer',
    de: 'Überspringen',
    ja: 'スキップ',
    'zh-chs': '跳过',
  }),
  progress_action: {
    progress_title: headTitle,
    progress_status: null,
    progress_check_imgConnection: null,
  },
  consult_imgConnection: picture(`skin-ring-${key}`),
  section_list: skinSections.map(({ list_title, api_key, list_imageConnection }) => ({
    list_title,
    list_key: api_key,
    list_iconConnection: list_imageConnection,
  })),
  revisit_button: text({
    en: 'Edit answers',
    es: 'Cambiar respuestas',
    fr: 'Modifier',
    de: 'Antworten ändern',
    ja: '回答を変更',
    'zh-chs': '修改回答',
  }),
})
