import { type Localized, text } from '../../cms/fields.ts'
import { type PictureName, picture } from '../../pictures/index.ts'
import { skinSection } from './skinSection.ts'

const tip = (image: PictureName, tips: Localized) => ({ iconConnection: picture(image), tips })

export const all_photo_assessment = {
  ...skinSection('photoAssessment'),
  imageConnection: picture('skin-photoAssessment'),
  welcome_message: text({
    en: 'One photo of your face shows how your skin is doing today, {Name}: lines, spots, moisture and more.',
  }),
  completed_subtitle: text({ en: 'Your photo has been analyzed.' }),
  revisit_button: text({ en: 'New photo' }),
  continue_btn: text({ en: 'Next: lifestyle' }),
  assessment_title: text({ en: 'For a good photo' }),
  assessment_description: text({
    en: 'Find a quiet spot and hold your phone at eye level. The photo is taken by itself.',
  }),
  assessment_tips: [
    tip('photo-tip-light', text({ en: 'Face a window: daylight shows your skin best.' })),
    tip('photo-tip-hair', text({ en: 'Tie back your hair and take off your glasses.' })),
    tip('photo-tip-face', text({ en: 'Remove your make-up.' })),
    tip('photo-tip-smile', text({ en: 'Relax your face and look straight ahead.' })),
  ],
  assessment_content: text({ en: 'We keep the result, not the photo.' }),
  assessment_btn: text({ en: 'Open the camera' }),
}
