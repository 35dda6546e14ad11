import { picture } from '../../pictures/index.ts'
import { all_wellness_drawwer } from '../consultations/all_wellness_drawwer.ts'
import { sectionNames, skinSections } from './skinSections.ts'

/** The side menu. An entry without a key leaves the consultation. */
export const all_skin_drawwer = {
  ...all_wellness_drawwer,
  list: [
    ...skinSections.map(({ list_title, list_key, list_imageConnection }) => ({
      list_name: list_title,
      list_imageConnection,
      navigation_key: list_key,
    })),
    {
      list_name: sectionNames.focusAreas,
      list_imageConnection: picture('section-goals'),
      navigation_key: 'SkinGoals',
    },
  ],
  btn_list: all_wellness_drawwer.btn_list.map(entry =>
    entry.navigation_key ? { ...entry, navigation_key: 'SkinMainList' } : entry,
  ),
}
