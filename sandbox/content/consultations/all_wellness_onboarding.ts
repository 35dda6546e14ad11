import { text } from '../../cms/fields.ts'
import { picture } from '../../pictures/index.ts'
import { words } from '../shared/words.ts'

export const all_wellness_onboarding = {
  title: words.wellnessConsultation,
  continue_button: text({ en: 'Get started' }),
  slides: [
    {
      title: text({ en: 'What does you good?' }),
      description: text({
        en: 'Sleep, food, movement and a calm mind belong together. Find out how they stand with you.',
      }),
      imageConnection: picture('wellness-start'),
    },
    {
      title: text({ en: 'One question at a time' }),
      description: text({
        en: 'Each section takes about two minutes. You can skip whatever you would rather not answer.',
      }),
      imageConnection: picture('wellness-questions'),
    },
    // The app shows the two sentences of the third page as two lines, without their full stops.
    {
      title: text({ en: 'At your own pace' }),
      description: text({
        en: 'Every finished section is saved. Come back another day and go on from there.',
      }),
      imageConnection: picture('wellness-progress'),
    },
  ],
}
