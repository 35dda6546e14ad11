import { text } from '../../cms/fields.ts'
import { picture } from '../../pictures/index.ts'
import { words } from '../shared/words.ts'

export const all_skin_consultation_onboarding = {
  title: words.skinConsultation,
  continue_btn: text({ en: 'Get started' }),
  slides: [
    {
      title: text({ en: 'What does your skin need?' }),
      description: text({
        en: 'A few questions and one photo tell you what matters for your skin, and what you can leave out.',
      }),
      imageConnection: picture('skin-start'),
    },
    {
      title: text({ en: 'A photo that sees more' }),
      description: text({
        en: 'Your phone looks at lines, spots, moisture and more. It takes a moment, and nobody else sees the photo.',
      }),
      imageConnection: picture('skin-photo'),
    },
    // The app shows the two sentences of the third page as two lines, without their full stops.
    {
      title: text({ en: 'Care that fits you' }),
      description: text({
        en: 'See which products suit your skin. Come back whenever something changes.',
      }),
      imageConnection: picture('skin-products'),
    },
  ],
}
