/*
 * Builds the diet part of the wellness consultation as plain data, once, when the module loads.
 * Its wording and seven questions go through wellnessSection, the fields that come back are spread
 * into all_diet, and a welcome title is added on top. Each question pairs an id with a heading and
 * a map from answer key to label, so a label can be reworded while its key stays the same.
 */
import { text } from '../../cms/fields.ts'
import { one, several } from './questions.ts'
import { wellnessSection } from './wellnessSection.ts'
import { sectionNames } from './wellnessSections.ts'

/**
 * The spread comes first, so welcome_title wins over a field of that name from wellnessSection;
 * above the spread it could be overwritten. The amount bands leave no gap and share no whole
 * number: five portions of vegetables belong to 4to5 and six to over5, while seven glasses of
 * water belong to 5to7 and eight to over7. Keys that start with a digit and go on with letters
 * need their quotes.
 */
export const all_diet = {
  ...wellnessSection({
    name: sectionNames.diet,
    image: 'wellness-diet',
    welcome_message: text({
      en: 'What is on your plate, {Name}? There are no wrong answers: an ordinary week is just what we want to know about.',
    }),
    continue_btn: text({ en: 'Go on with mind' }),
    questions: [
      one(
        'eatingStyle',
        { title: text({ en: 'How do you eat?' }) },
        {
          everything: text({ en: 'I eat everything' }),
          fish: text({ en: 'Fish, but no meat' }),
          vegetarian: text({ en: 'Vegetarian' }),
          vegan: text({ en: 'Vegan' }),
        },
      ),
      one(
        'meals',
        { title: text({ en: 'When do you have your meals?' }) },
        {
          regular: text({ en: 'At regular times' }),
          whenThereIsTime: text({ en: 'Whenever there is time' }),
          skipping: text({ en: 'I often skip one' }),
        },
      ),
      one(
        'vegetables',
        {
          title: text({ en: 'How much fruit and how many vegetables do you eat a day?' }),
          subtitle: text({ en: 'A portion is as much as fits in your hand.' }),
        },
        {
          under2: text({ en: 'One portion at most' }),
          '2to3': text({ en: '2 or 3 portions' }),
          '4to5': text({ en: '4 or 5 portions' }),
          over5: text({ en: 'More than 5 portions' }),
        },
      ),
      several(
        'notEaten',
        {
          title: text({ en: 'Is there anything you cannot eat?' }),
          subtitle: text({ en: 'Choose everything that applies.' }),
        },
        {
          gluten: text({ en: 'Gluten' }),
          milk: text({ en: 'Milk and milk products' }),
          eggs: text({ en: 'Eggs' }),
          nuts: text({ en: 'Nuts' }),
          soy: text({ en: 'Soy' }),
          shellfish: text({ en: 'Shellfish' }),
          none: text({ en: 'None of these' }),
        },
      ),
      one(
        'water',
        {
          title: text({ en: 'How much water do you drink a day?' }),
          subtitle: text({ en: 'Unsweetened tea counts too.' }),
        },
        {
          under5: text({ en: '4 glasses at most' }),
          '5to7': text({ en: '5 to 7 glasses' }),
          over7: text({ en: '8 glasses or more' }),
        },
      ),
      one(
        'sweets',
        { title: text({ en: 'How often do you have something sweet?' }) },
        {
          rarely: text({ en: 'Rarely' }),
          fewTimesAWeek: text({ en: 'A few times a week' }),
          daily: text({ en: 'Every day' }),
        },
      ),
      one(
        'supplements',
        { title: text({ en: 'Do you take food supplements?' }) },
        {
          daily: text({ en: 'Every day' }),
          nowAndThen: text({ en: 'Now and then' }),
          no: text({ en: 'No' }),
        },
      ),
    ],
  }),
  welcome_title: text({ en: 'What do you eat?' }),
}
