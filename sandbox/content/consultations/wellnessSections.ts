import { text } from '../../cms/fields.ts'
import { type PictureName, picture } from '../../pictures/index.ts'

export const sectionNames = {
  lifestyle: text({ en: 'Lifestyle' }),
  diet: text({ en: 'Diet' }),
  mind: text({ en: 'Mind' }),
  body: text({ en: 'Body' }),
  goals: text({ en: 'My goals' }),
}

const section = (
  api_key: 'lifestyle' | 'diet' | 'mind' | 'body',
  list_key: string,
  image: PictureName,
) => ({
  api_key,
  list_key,
  list_title: sectionNames[api_key],
  list_time: text({ en: '2 min' }),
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
