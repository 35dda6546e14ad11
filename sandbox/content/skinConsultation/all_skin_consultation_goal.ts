import { text } from '../../cms/fields.ts'
import { picture } from '../../pictures/index.ts'
import { one, several } from '../consultations/questions.ts'
import { type ConcernKey, concernNames } from './concerns.ts'
import { skinSection } from './skinSection.ts'
import { sectionNames } from './skinSections.ts'

type Question = ReturnType<typeof one>

/** What follows the choice of one concern */
const extended = (parent: ConcernKey, question: Question) => ({
  parent,
  ...question,
  q_options: question.q_options.map(option => ({ ...option, iconConnection: null })),
})

/** What somebody would like to care about: what they choose here decides on the products. */
export const all_skin_consultation_goal = {
  ...skinSection('yourSkin'),
  title: sectionNames.focusAreas,
  name: sectionNames.focusAreas,
  welcome_title: sectionNames.focusAreas,
  imageConnection: picture('skin-goals'),
  welcome_message: text({
    en: 'You know your skin and we know your answers, {Name}. Choose what you would like to care about first.',
  }),
  goal_notice: {
    goal_message: { goal_imageConnection: picture('section-concern') },
    goal_description: text({ en: 'This sign marks what your answers and your photo suggest.' }),
  },
  questions: [
    {
      ...several(
        'skinConcern',
        {
          title: text({ en: 'What would you like to care about?' }),
          subtitle: text({ en: 'Choose up to three.' }),
        },
        concernNames,
      ),
      select_limit: 3,
    },
    // Its options are those that were chosen before.
    {
      ...one('topSkinConcern', { title: text({ en: 'Which one matters most to you?' }) }, {}),
      select_limit: null,
    },
  ].map(question => ({
    ...question,
    q_options: question.q_options.map(option => ({
      ...option,
      iconConnection: picture(`concern-${option.value as ConcernKey}`),
    })),
  })),
  extended_question: [
    extended(
      'linesWrinkles',
      one(
        'linesWrinklesConcern',
        { title: text({ en: 'Where do you notice them most?' }) },
        {
          forehead: text({ en: 'On the forehead' }),
          eyes: text({ en: 'Around the eyes' }),
          mouth: text({ en: 'Around the mouth' }),
          neck: text({ en: 'On the neck' }),
        },
      ),
    ),
    extended(
      'eyeArea',
      one(
        'eyeAreaConcern',
        { title: text({ en: 'What would you like to soften around your eyes?' }) },
        {
          darkCircles: text({ en: 'Dark circles' }),
          puffiness: text({ en: 'Puffiness' }),
          fineLines: text({ en: 'Fine lines' }),
        },
      ),
    ),
  ],
}
