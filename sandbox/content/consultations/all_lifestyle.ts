import { text } from '../../cms/fields.ts'
import { one, several } from './questions.ts'
import { wellnessSection } from './wellnessSection.ts'
import { sectionNames } from './wellnessSections.ts'

export const all_lifestyle = {
  ...wellnessSection({
    name: sectionNames.lifestyle,
    image: 'wellness-lifestyle',
    welcome_message: text({
      en: 'Let us look at your days and nights, {Name}: how you sleep, how you move and how much daylight you get.',
    }),
    continue_btn: text({ en: 'Go on with diet' }),
    questions: [
      one(
        'sleepHours',
        { title: text({ en: 'How long do you usually sleep?' }) },
        {
          under6: text({ en: 'Less than 6 hours' }),
          '6to7': text({ en: '6 to 7 hours' }),
          '7to8': text({ en: '7 to 8 hours' }),
          over8: text({ en: 'More than 8 hours' }),
        },
      ),
      one(
        'wakingUp',
        { title: text({ en: 'How do you feel when you wake up?' }) },
        {
          rested: text({ en: 'Rested' }),
          dependsOnDay: text({ en: 'It depends on the day' }),
          tired: text({ en: 'Still tired' }),
        },
      ),
      one(
        'sitting',
        { title: text({ en: 'How much of your day do you spend sitting?' }) },
        {
          under4: text({ en: 'Less than 4 hours' }),
          '4to8': text({ en: '4 to 8 hours' }),
          over8: text({ en: 'More than 8 hours' }),
        },
      ),
      one(
        'movement',
        {
          title: text({ en: 'How often do you get your heart going?' }),
          subtitle: text({ en: 'A brisk walk counts too.' }),
        },
        {
          hardlyEver: text({ en: 'Hardly ever' }),
          '1to2': text({ en: 'Once or twice a week' }),
          '3to4': text({ en: 'Three or four times a week' }),
          almostDaily: text({ en: 'Almost every day' }),
        },
      ),
      several(
        'activities',
        {
          title: text({ en: 'What do you like to do?' }),
          subtitle: text({ en: 'Choose as many as you like.' }),
        },
        {
          walking: text({ en: 'Walking or hiking' }),
          cycling: text({ en: 'Cycling' }),
          swimming: text({ en: 'Swimming' }),
          yoga: text({ en: 'Yoga or Pilates' }),
          strength: text({ en: 'Strength training' }),
          dancing: text({ en: 'Dancing' }),
          none: text({ en: 'None of these' }),
        },
      ),
      one(
        'daylight',
        { title: text({ en: 'How long are you outdoors on a normal day?' }) },
        {
          quarterHour: text({ en: 'A quarter of an hour or less' }),
          halfHour: text({ en: 'About half an hour' }),
          hour: text({ en: 'An hour or more' }),
        },
      ),
      one(
        'smoking',
        { title: text({ en: 'Do you smoke?' }) },
        {
          no: text({ en: 'No' }),
          stopped: text({ en: 'Not any more' }),
          nowAndThen: text({ en: 'Now and then' }),
          daily: text({ en: 'Every day' }),
        },
      ),
    ],
  }),
  header_title: sectionNames.lifestyle,
}
