import { type Localized, text } from '../../cms/fields.ts'
import { picture } from '../../pictures/index.ts'
import { one } from '../consultations/questions.ts'
import { skinSection } from './skinSection.ts'

type Question = ReturnType<typeof one>

/** A question with a line under some of its options */
const explained = (question: Question, subtexts: Record<string, Localized>) => ({
  ...question,
  q_options: question.q_options.map(option => ({
    ...option,
    subtext: subtexts[option.value] ?? null,
  })),
})

const skinTypes = {
  combination: text({ en: 'Combination' }),
  normal: text({ en: 'Normal' }),
  dry: text({ en: 'Dry' }),
  oily: text({ en: 'Oily' }),
}

/** Only who asks for help with the skin type. */
const forHelp = { parent: 'help' }

export const all_skin_consultation_your_skin = {
  ...skinSection('yourSkin'),
  imageConnection: picture('skin-yourSkin'),
  welcome_message: text({
    en: 'How does your skin feel, {Name}? If you are not sure of your skin type, three more questions find it out.',
  }),
  continue_btn: text({ en: 'Next: focus areas' }),
  questions: [
    one(
      'sensitivity',
      {
        title: text({ en: 'How sensitive is your skin?' }),
        subtitle: text({ en: 'Think of new products, cold wind or a hot shower.' }),
      },
      {
        notAtAll: text({ en: 'Hardly anything bothers it' }),
        moderately: text({ en: 'It reacts now and then' }),
        extremely: text({ en: 'It reacts quickly' }),
        doNotKnow: text({ en: 'I don’t know' }),
      },
    ),
    explained(
      one(
        'skinType',
        { title: text({ en: 'What is your skin type?' }) },
        { ...skinTypes, help: text({ en: 'Help me find out' }) },
      ),
      {
        combination: text({ en: 'Shiny on forehead, nose and chin, but not on the cheeks' }),
        normal: text({ en: 'Neither shiny nor tight' }),
        dry: text({ en: 'Often tight, sometimes flaky' }),
        oily: text({ en: 'Shiny all over' }),
        help: text({ en: 'With three short questions' }),
      },
    ),
    {
      ...forHelp,
      ...one(
        'byLunch',
        { title: text({ en: 'How does your skin look at lunchtime?' }) },
        {
          oily: text({ en: 'Shiny all over' }),
          normal: text({ en: 'As in the morning' }),
          combination: text({ en: 'Shiny in places' }),
          dry: text({ en: 'Dull and tight' }),
          none: text({ en: 'I have never noticed' }),
        },
      ),
    },
    {
      ...forHelp,
      ...one(
        'tZone',
        { title: text({ en: 'How does your T-zone feel in the afternoon?' }) },
        {
          oily: text({ en: 'Oily' }),
          normal: text({ en: 'Comfortable' }),
          dry: text({ en: 'Dry' }),
          none: text({ en: 'Hard to say' }),
        },
      ),
    },
    {
      ...forHelp,
      ...one(
        'isFlaky',
        { title: text({ en: 'Does your skin flake?' }) },
        {
          oily: text({ en: 'Never' }),
          normal: text({ en: 'Rarely' }),
          combination: text({ en: 'Sometimes, in places' }),
          dry: text({ en: 'Often' }),
        },
      ),
    },
  ].map(question => ({
    parent: null,
    ...question,
    q_options: question.q_options.map(option => ({
      subtext: null,
      extend: null,
      weight: null,
      ...option,
    })),
  })),
  t_zone_text: text({ en: 'The T-zone is your forehead, your nose and your chin.' }),
  t_zone_imageConnection: picture('skin-t-zone'),
  skin_result_imgConnection: picture('skin-ring-yourSkin'),
  // The app puts the name in the place of "{Name}" and of the sign behind it.
  skin_result_text: text({ en: '{Name}!, your skin type is' }),
  skin_types: skinTypes,
}
