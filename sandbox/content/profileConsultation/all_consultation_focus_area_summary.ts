/*
 * Reshapes the focus area content of the skin consultation into a summary, so most of its wording
 * is changed there and not here. Each area keeps its key, which also picks its icon, so a new area
 * needs a picture named "concern-" plus that key. Contents that come as several texts are folded
 * into one before they go out.
 */
import { Localized, text } from '../../cms/fields.ts'
import { picture } from '../../pictures/index.ts'
import { all_focus_area as areas } from '../skinConsultation/all_focus_area.ts'
import { sectionNames } from '../skinConsultation/skinSections.ts'
import { progressLabel } from './progressLabel.ts'

/** Several texts as one, each on a line of its own */
const lines = (texts: Localized | Localized[]) => {
  // A single text is wrapped and a list is flattened, so both become a list.
  const [first, ...others] = [texts].flat()
  // The first text decides the languages. One that a later text lacks gives an empty line there,
  // since join writes undefined as nothing.
  const values = Object.entries(first?.values ?? {}).map(([language, line]) => [
    language,
    [line, ...others.map(({ values }) => values[language])].join('\n'),
  ])
  // With "A" and "B" in English, the result holds "A\nB" under en. An empty list gives a text
  // without languages.
  return new Localized(Object.fromEntries(values))
}

/**
 * Shared by the completed and the incomplete header, which therefore read alike.
 */
const title = text({
  en: 'What matters for your skin',
  es: 'Lo que importa para tu piel',
  fr: 'Ce qui compte pour votre peau',
  de: 'Was für Ihre Haut wichtig ist',
  ja: 'あなたの肌に大切なこと',
  'zh-chs': '对您的肌肤重要的是',
})

/** What people want for their skin. The consultation's answers and its recommendations name the keys. */
export const all_consultation_focus_area_summary = {
  type: 'skin_consultation',
  title: sectionNames.focusAreas,
  header_title_completed: title,
  header_title_incomplete: title,
  header_progress_label: progressLabel,
  focus_area_concerns_text: text({
    en: 'Your focus areas: {count}',
    es: 'Tus prioridades: {count}',
    fr: 'Vos priorités\u00a0: {count}',
    de: 'Ihre Schwerpunkte: {count}',
    ja: 'あなたの重点ケア：{count}件',
    'zh-chs': '您的护理重点：{count} 项',
  }),
  focus_area_concern_indicator_text: areas.concern_data.text,
  view_all_text: areas.view_all_area_text,
  view_recommendation_button: areas.view_button,
  edit_button_text: areas.edit_button.text,
  focus_area_detail_concern_indicator_text: areas.concern_data.focus_area_detail_text,
  focus_area_list: areas.focus_area_list.map(area => ({
    key: area.key,
    name: area.name,
    iconConnection: picture(`concern-${area.key}`),
    focus_area_detail: {
      description: area.focus_area_description,
      imageConnection: area.focus_area_imageConnection,
      info_list: area.info_list.map(({ title, content }) => ({ title, content: lines(content) })),
    },
  })),
}
