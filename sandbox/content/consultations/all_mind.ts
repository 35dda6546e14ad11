import { text } from '../../cms/fields.ts'
import { one, several } from './questions.ts'
import { wellnessSection } from './wellnessSection.ts'
import { sectionNames } from './wellnessSections.ts'

export const all_mind = wellnessSection({
  name: sectionNames.mind,
  image: 'wellness-mind',
  welcome_message: text({
    en: 'Take a deep breath, {Name}. These questions are about the last few weeks: what weighed on you, and what did you good.',
  }),
  continue_btn: text({ en: 'Go on with my goals' }),
  questions: [
    one(
      'stress',
      { title: text({ en: 'How often have you felt stressed lately?' }) },
      {
        hardlyEver: text({ en: 'Hardly ever' }),
        nowAndThen: text({ en: 'Now and then' }),
        often: text({ en: 'Often' }),
        always: text({ en: 'Almost all the time' }),
      },
    ),
    one(
      'mood',
      { title: text({ en: 'How has your mood been?' }) },
      {
        good: text({ en: 'Good on most days' }),
        upAndDown: text({ en: 'Up and down' }),
        low: text({ en: 'Low on most days' }),
      },
    ),
    one(
      'focus',
      { title: text({ en: 'How easily can you concentrate?' }) },
      {
        easily: text({ en: 'Easily' }),
        dependsOnDay: text({ en: 'It depends on the day' }),
        hardly: text({ en: 'My thoughts keep wandering' }),
      },
    ),
    several(
      'unwinding',
      {
        title: text({ en: 'What helps you unwind?' }),
        subtitle: text({ en: 'Choose as many as you like.' }),
      },
      {
        music: text({ en: 'Music' }),
        reading: text({ en: 'Reading' }),
        outdoors: text({ en: 'Being outdoors' }),
        people: text({ en: 'Family and friends' }),
        sport: text({ en: 'Sport' }),
        meditation: text({ en: 'Meditation or breathing exercises' }),
        none: text({ en: 'Nothing so far' }),
      },
    ),
    one(
      'ownTime',
      { title: text({ en: 'How much time a day is yours alone?' }) },
      {
        none: text({ en: 'Hardly any' }),
        halfHour: text({ en: 'About half an hour' }),
        hour: text({ en: 'An hour or more' }),
      },
    ),
    one(
      'screens',
      { title: text({ en: 'Do you look at a screen just before you go to sleep?' }) },
      {
        no: text({ en: 'Rarely' }),
        some: text({ en: 'On some evenings' }),
        most: text({ en: 'On most evenings' }),
      },
    ),
  ],
})
