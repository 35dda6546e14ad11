import { type Localized, text } from '../../cms/fields.ts'
import { picture } from '../../pictures/index.ts'
import { one as choice, type one } from '../consultations/questions.ts'
import { skinSection } from './skinSection.ts'

type Options = ReturnType<typeof one>['q_options']

/** An option that is typed in: a number for each word of its text, or free words where it has no value. */
const typed = (value: string, label: Localized) => ({ text: label, value, type: 'input' })
const chosen = (options: Options) => options.map(option => ({ ...option, type: 'choice' }))

const age = choice(
  'ageRange',
  {
    title: text({ en: 'How old are you?' }),
    subtitle: text({ en: 'Skin needs something else at every age.' }),
  },
  {
    43: text({ en: '18 to 25' }),
    61: text({ en: '26 to 35' }),
    81: text({ en: '36 to 45' }),
    101: text({ en: '46 to 55' }),
    121: text({ en: '56 to 65' }),
    141: text({ en: 'Over 65' }),
    none: text({ en: 'I’d rather not say' }),
  },
)
const gender = choice(
  'sex',
  {
    title: text({ en: 'What is your gender?' }),
    subtitle: text({ en: 'Hormones have a say in how skin behaves.' }),
  },
  {
    woman: text({ en: 'Woman' }),
    man: text({ en: 'Man' }),
    nonbinary: text({ en: 'Non-binary' }),
    none: text({ en: 'I’d rather not say' }),
  },
)
const routine = choice(
  'routineSince',
  {
    title: text({ en: 'How long have you been using your present skin care?' }),
    subtitle: text({ en: 'Skin takes about four weeks to get used to something new.' }),
  },
  {
    none: text({ en: 'I am only beginning' }),
  },
)

export const all_you_section = {
  ...skinSection('you'),
  imagesConnection: picture('skin-you'),
  welcome_message: text({
    en: 'Hello, {Name}! Three quick questions, so that we know whose skin we are talking about.',
  }),
  continue_btn: text({ en: 'Next: your photo' }),
  questions: [
    { ...age, q_options: chosen(age.q_options) },
    {
      ...gender,
      q_options: [...chosen(gender.q_options), typed('', text({ en: 'In my own words' }))],
    },
    // Each word of the text heads a field of its own.
    {
      ...routine,
      q_options: [typed('since', text({ en: 'Years Months' })), ...chosen(routine.q_options)],
    },
  ].map(question => ({ ...question, select_limit: null })),
  save_continue_btn: null,
  completed_description: null,
  continue_homepage_btn: null,
}
