import { text } from '../../cms/fields.ts'
import { continueLabel } from './skinSection.ts'
import { sectionNames } from './skinSections.ts'

/** What the camera says; most names are those of the analysis' own messages. */
export const all_you_cam = {
  title: sectionNames.photoAssessment,
  // Above the picture
  lighting: text({ en: 'Light' }),
  straight: text({ en: 'Angle' }),
  position: text({ en: 'Distance' }),
  instruction: text({ en: 'Hold your phone at eye level and put your face into the oval.' }),
  take_photo_in: text({ en: 'Hold still' }),
  // What to change
  look_straight: text({ en: 'Look straight ahead' }),
  front: text({ en: 'Look straight ahead' }),
  left: text({ en: 'Turn your head to the left' }),
  too_far_away: text({ en: 'Come closer' }),
  too_small: text({ en: 'Come closer' }),
  move_backward: text({ en: 'Move back a little' }),
  too_low: text({ en: 'Hold your phone lower' }),
  too_high: text({ en: 'Hold your phone higher' }),
  too_left: text({ en: 'Move a little to the right' }),
  too_right: text({ en: 'Move a little to the left' }),
  out_of_boundary: text({ en: 'Put your face into the oval' }),
  no: text({ en: 'Put your face into the oval' }),
  yes: text({ en: 'Just right' }),
  too_dark: text({ en: 'Find more light' }),
  underexposed: text({ en: 'Find more light' }),
  under_expo: text({ en: 'Find more light' }),
  overexposed: text({ en: 'Find softer light' }),
  over_expo: text({ en: 'Find softer light' }),
  uneven: text({ en: 'Turn toward the light' }),
  backlighting: text({ en: 'Turn toward the light' }),
  // The photo and its analysis
  retake: text({ en: 'Retake' }),
  analyze: text({ en: 'Use photo' }),
  analyzing: text({ en: 'Looking at your skin' }),
  wait: text({ en: 'This takes a few seconds.' }),
  continue: continueLabel,
  scroll_text: text({ en: 'More' }),
  all: text({ en: 'All' }),
  wrinkles: text({ en: 'Lines' }),
  spots: text({ en: 'Spots' }),
  texture: text({ en: 'Texture' }),
  dark_circles: text({ en: 'Dark circles' }),
  redness: text({ en: 'Redness' }),
  oiliness: text({ en: 'Oiliness' }),
  moisture: text({ en: 'Moisture' }),
  features_toggle: {
    wrinkles: true,
    spots: true,
    texture: true,
    dark_circles: true,
    redness: true,
    oiliness: true,
    moisture: true,
  },
}
