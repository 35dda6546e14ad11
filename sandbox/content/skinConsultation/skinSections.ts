import { type Localized, text } from '../../cms/fields.ts'
import { type PictureName, picture } from '../../pictures/index.ts'
import { sectionNames as wellnessNames } from '../consultations/wellnessSections.ts'

export const sectionNames = {
  you: text({ en: 'About you' }),
  photoAssessment: text({ en: 'Your photo' }),
  lifestyle: wellnessNames.lifestyle,
  yourSkin: text({ en: 'Your skin' }),
  focusAreas: text({ en: 'Focus areas' }),
}

export type SectionKey = 'you' | 'photoAssessment' | 'lifestyle' | 'yourSkin'

// The app adds up the numbers of several sections, and puts what follows the blank after the sum.
const oneMinute = text({ en: '1 min' })
const twoMinutes = text({ en: '2 min' })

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
