/*
 * Builds the side menu out of two lists. The first takes the sections from wellnessSections,
 * renaming list_title to list_name and list_key to navigation_key, so a section added there turns
 * up here unasked, and then adds the goals, which are not among those sections. The second holds
 * the ways out of a section: back to the overview, or out of the consultation.
 */
import { type Localized, text } from '../../cms/fields.ts'
import { type PictureName, picture } from '../../pictures/index.ts'
import { sectionNames, wellnessSections } from './wellnessSections.ts'

/**
 * Gives entries written by hand the same three fields as those mapped from wellnessSections, so
 * one list can hold both. PictureName lets the type checker refuse a picture that does not exist.
 */
const entry = (list_name: Localized, image: PictureName, navigation_key: string | null) => ({
  list_name,
  list_imageConnection: picture(image),
  navigation_key,
})

/** The side menu. An entry without a key leaves the consultation. */
export const all_wellness_drawwer = {
  title: null,
  close_btnConnection: picture('section-close'),
  list: [
    ...wellnessSections.map(({ list_title, list_key, list_imageConnection }) => ({
      list_name: list_title,
      list_imageConnection,
      navigation_key: list_key,
    })),
    entry(sectionNames.goals, 'section-goals', 'Wellness Goals'),
  ],
  btn_list: [
    entry(
      text({
        en: 'All sections',
        es: 'Todas las secciones',
        fr: 'Toutes les parties',
        de: 'Alle Abschnitte',
        ja: 'すべてのセクション',
        'zh-chs': '全部内容',
      }),
      'section-all',
      'Wellness MainList',
    ),
    entry(
      text({
        en: 'Leave the consultation',
        es: 'Salir de la consulta',
        fr: 'Quitter le bilan',
        de: 'Beratung verlassen',
        ja: 'カウンセリングを終了',
        'zh-chs': '退出咨询',
      }),
      'section-leave',
      null,
    ),
  ],
}
