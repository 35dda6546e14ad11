import { text } from '../../cms/fields.ts'
import { picture } from '../../pictures/index.ts'
import { phrases } from '../consultations/phrases.ts'
import { one, several } from '../consultations/questions.ts'
import { skinSection } from './skinSection.ts'

/** The numbers under which answers are stored stand for a range: the profile service weighs them. */
export const all_skin_consultation_lifestyle = {
  ...skinSection('lifestyle'),
  imageConnection: picture('wellness-lifestyle'),
  welcome_message: text({
    en: 'Sun, sleep and stress leave their marks. Tell us about your days, {Name}, and we can tell what your skin has to cope with.',
  }),
  continue_btn: text({ en: 'Next: your skin' }),
  questions: [
    several(
      'weeklySkinCareSteps',
      {
        title: text({ en: 'What do you use on your face in a normal week?' }),
        subtitle: phrases.chooseAll,
      },
      {
        makeupRemover: text({ en: 'Make-up remover' }),
        cleanser: text({ en: 'Cleanser' }),
        exfoliator: text({ en: 'Peel or scrub' }),
        toner: text({ en: 'Toner' }),
        serumEssenceAmpoule: text({ en: 'Serum or essence' }),
        mask: text({ en: 'Face mask' }),
        eyeCream: text({ en: 'Eye cream' }),
        moisturizer: text({ en: 'Face cream' }),
        none: phrases.noneOfThese,
      },
    ),
    one(
      'timeInTheSun',
      { title: text({ en: 'How long are you in the sun on a normal day?' }) },
      {
        1: text({ en: 'Less than 1 hour' }),
        4: text({ en: '1 to 3 hours' }),
        5: text({ en: 'More than 3 hours' }),
      },
    ),
    several(
      'sourceOfSPF',
      { title: text({ en: 'What protects your face from the sun?' }), subtitle: phrases.chooseAll },
      {
        sunscreen: text({ en: 'Sunscreen' }),
        moisturizer: text({ en: 'A day cream with sun protection' }),
        foundation: text({ en: 'Make-up with sun protection' }),
        none: text({ en: 'Nothing at the moment' }),
      },
    ),
    one(
      'polutionLevel',
      { title: text({ en: 'How clean is the air where you live?' }) },
      {
        1: text({ en: 'Clean, with a lot of green' }),
        2: text({ en: 'Some traffic' }),
        3: text({ en: 'Heavy traffic or industry' }),
      },
    ),
    one(
      'glassesOfWater',
      { title: text({ en: 'How much water do you drink a day?' }) },
      {
        2: text({ en: 'Up to 2 glasses' }),
        8: text({ en: '3 to 5 glasses' }),
        9: text({ en: '6 glasses or more' }),
      },
    ),
    one(
      'stressLevel',
      { title: text({ en: 'How are your days at the moment?' }) },
      {
        1: text({ en: 'Mostly calm' }),
        2: text({ en: 'Busy now and then' }),
        3: text({ en: 'Stressful most of the time' }),
      },
    ),
    one(
      'hoursOfSleep',
      { title: text({ en: 'How long do you usually sleep?' }) },
      {
        6: text({ en: 'Less than 6 hours' }),
        14: text({ en: '6 to 8 hours' }),
        15: phrases.over8Hours,
      },
    ),
  ],
}
