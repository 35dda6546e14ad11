import { type Localized, text } from '../../cms/fields.ts'
import { type PictureName, picture } from '../../pictures/index.ts'
import { one } from './questions.ts'
import { sectionNames } from './wellnessSections.ts'

type Question = ReturnType<typeof one>

const illustrated = (question: Question, pictures: Record<string, PictureName>) => ({
  ...question,
  q_options: question.q_options.map(option => ({
    ...option,
    iconConnection: picture(pictures[option.value] as PictureName),
  })),
})

const name: Localized = sectionNames.goals

/** What somebody would like to reach. Single choices, since only these lead on to the next page. */
export const all_my_goals = {
  title: name,
  name,
  imageConnection: picture('wellness-goals'),
  welcome_title: name,
  welcome_message: text({
    en: 'You know best what would do you good, {Name}. Three short questions help you to put it into words.',
  }),
  continue_button: text({ en: 'Begin' }),
  goal_notice: {
    goal_message: { goal_imageConnection: picture('section-goals'), goal_title: null },
    goal_description: text({ en: 'Your goals are for you alone: they are not saved.' }),
  },
  questions: [
    illustrated(
      one(
        'goal',
        { title: text({ en: 'What would you like most?' }) },
        {
          energy: text({ en: 'More energy' }),
          sleep: text({ en: 'Better sleep' }),
          calm: text({ en: 'Less stress' }),
          strength: text({ en: 'A stronger body' }),
          food: text({ en: 'Better food' }),
        },
      ),
      {
        energy: 'wellness-goal-energy',
        sleep: 'wellness-goal-sleep',
        calm: 'wellness-goal-calm',
        strength: 'wellness-goal-strength',
        food: 'wellness-goal-food',
      },
    ),
    illustrated(
      one(
        'begin',
        { title: text({ en: 'When is the best time to do something for it?' }) },
        {
          morning: text({ en: 'In the morning' }),
          midday: text({ en: 'In the middle of the day' }),
          evening: text({ en: 'In the evening' }),
        },
      ),
      {
        morning: 'wellness-begin-morning',
        midday: 'wellness-begin-midday',
        evening: 'wellness-begin-evening',
      },
    ),
    one(
      'minutes',
      {
        title: text({ en: 'How much time can you give it a day?' }),
        subtitle: text({
          en: 'This is the last question. The menu above takes you back to your sections.',
        }),
      },
      {
        5: text({ en: '5 minutes' }),
        15: text({ en: 'A quarter of an hour' }),
        30: text({ en: 'Half an hour or more' }),
      },
    ),
  ],
  focus_area_list: null,
  completed_title: null,
  completed_subtitle: null,
  not_completed_title: null,
  not_completed_subtitle: null,
  section_list: null,
  section_progress_image: null,
  progress_action: {
    progress_title: name,
    progress_status: null,
    progress_check_imgConnection: null,
  },
  subtitle_not_completed: null,
  subtitle_completed: null,
}
