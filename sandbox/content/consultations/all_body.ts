/*
 * Puts together the part of the consultation about the body: a greeting, six questions and a way
 * to skip. Three questions take one answer and three take several, the latter with a subtitle that
 * says so. The shared section helper shapes all of it except the skip label. The texts are in
 * English only, and {Name} in the greeting is a placeholder.
 */
import { text } from '../../cms/fields.ts'
import { one, several } from './questions.ts'
import { wellnessSection } from './wellnessSection.ts'
import { sectionNames } from './wellnessSections.ts'

/**
 * The skip label comes after the spread, so it would win over one of the same name from the
 * section. In each question the keys, such as steady or neck, identify the answers, while the
 * texts are only their wording; rewording is harmless to the keys, renaming is not. The keys true
 * and false are strings once in the object, so compare with 'true'. The key none differs in
 * wording: "Nowhere" and "Nothing" deny, but after the digestion question it reads "Something
 * else". That follow-up depends on the yes before it, and nothing in its entry says so except the
 * comment.
 */
export const all_body = {
  ...wellnessSection({
    name: sectionNames.body,
    image: 'wellness-body',
    welcome_message: text({
      en: 'How does your body feel, {Name}? Think of an ordinary month, not of your best or worst day.',
    }),
    continue_btn: text({ en: 'Go on' }),
    questions: [
      one(
        'energy',
        {
          subheading: text({ en: 'Energy' }),
          title: text({ en: 'How does your energy last through the day?' }),
        },
        {
          steady: text({ en: 'Until the evening' }),
          afternoonDip: text({ en: 'I get tired in the afternoon' }),
          low: text({ en: 'I am tired most of the day' }),
        },
      ),
      several(
        'soreness',
        {
          subheading: text({ en: 'Muscles and joints' }),
          title: text({ en: 'Where do you often feel stiff or sore?' }),
          subtitle: text({ en: 'Choose everything that applies.' }),
        },
        {
          neck: text({ en: 'Neck and shoulders' }),
          back: text({ en: 'Back' }),
          hips: text({ en: 'Hips' }),
          knees: text({ en: 'Knees' }),
          hands: text({ en: 'Hands' }),
          none: text({ en: 'Nowhere' }),
        },
      ),
      one(
        'colds',
        {
          subheading: text({ en: 'Immune system' }),
          title: text({ en: 'How often do you catch a cold?' }),
        },
        {
          rarely: text({ en: 'Less than once a year' }),
          '1to2': text({ en: 'Once or twice a year' }),
          often: text({ en: 'More often' }),
        },
      ),
      several(
        'skinHairNails',
        {
          subheading: text({ en: 'Skin, hair and nails' }),
          title: text({ en: 'What would you like to be different?' }),
          subtitle: text({ en: 'Choose everything that applies.' }),
        },
        {
          drySkin: text({ en: 'Dry skin' }),
          blemishes: text({ en: 'Blemishes' }),
          thinHair: text({ en: 'Thin hair' }),
          brittleNails: text({ en: 'Brittle nails' }),
          none: text({ en: 'Nothing' }),
        },
      ),
      one(
        'gastroIntestinal',
        {
          subheading: text({ en: 'Digestion' }),
          title: text({ en: 'Does your digestion trouble you now and then?' }),
        },
        { true: text({ en: 'Yes' }), false: text({ en: 'No' }) },
      ),
      // Only asked after a "yes"
      several(
        'gastroIntestinalHealth',
        {
          subheading: text({ en: 'Digestion' }),
          title: text({ en: 'What do you notice?' }),
          subtitle: text({ en: 'Choose everything that applies.' }),
        },
        {
          bloating: text({ en: 'A bloated feeling' }),
          heartburn: text({ en: 'Heartburn' }),
          constipation: text({ en: 'Constipation' }),
          diarrhoea: text({ en: 'Diarrhea' }),
          cramps: text({ en: 'Cramps' }),
          none: text({ en: 'Something else' }),
        },
      ),
    ],
  }),
  skip_button: text({ en: 'Skip' }),
}
