/*
 * Builds the content of one wellness section from its key and the texts that are its own. The key
 * picks the name, used for three titles, and both pictures, so 'diet' leads to wellness-diet and
 * wellness-ring-diet. The list of sections is mapped again here, and its list_key carries the
 * api_key, not the page name that list_key holds in wellnessSections.
 */
import { type Localized, text } from '../../cms/fields.ts'
import { picture } from '../../pictures/index.ts'
import { phrases } from './phrases.ts'
import type { one } from './questions.ts'
import { sectionSummary } from './sectionSummary.ts'
import { type SectionKey, sectionNames, wellnessSections } from './wellnessSections.ts'

/**
 * What differs from section to section. It is spread before sectionSummary and the fixed fields,
 * so a key repeated further down would win over the one given here.
 */
type Texts = {
  welcome_message: Localized
  /** Where the summary leads on to */
  continue_btn: Localized
  /**
   * Questions made with several fit as well as those made with one: both come from the same
   * function, whose result has the same type for single and multiple choice.
   */
  questions: ReturnType<typeof one>[]
}

/** What the sections have in common: the way through the questions, and the summary at their end. */
export const wellnessSection = (key: SectionKey, texts: Texts) => ({
  title: sectionNames[key],
  name: sectionNames[key],
  welcome_title: sectionNames[key],
  ...texts,
  ...sectionSummary,
  imageConnection: picture(`wellness-${key}`),
  continue_button: phrases.begin,
  skip_button: text({
    en: 'Next',
    es: 'Siguiente',
    fr: 'Suivant',
    de: 'Weiter',
    ja: '次へ',
    'zh-chs': '继续',
  }),
  progress_action: {
    progress_title: phrases.wellness,
    progress_status: null,
    progress_check_imgConnection: null,
  },
  consult_imgConnection: picture(`wellness-ring-${key}`),
  section_list: wellnessSections.map(({ list_title, api_key, list_imageConnection }) => ({
    list_title,
    list_key: api_key,
    list_iconConnection: list_imageConnection,
  })),
  revisit_button: text({
    en: 'Go back',
    es: 'Volver',
    fr: 'Revenir',
    de: 'Zurück',
    ja: '戻る',
    'zh-chs': '返回',
  }),
  subtitle_completed: null,
  subtitle_not_completed: null,
})
