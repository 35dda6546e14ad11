/*
 * Builds the opening section about the person, with a greeting and two questions, age range and
 * gender. Both questions come from the consultation's content, and the gender question gets one
 * more option here.
 */
import { text } from '../../cms/fields.ts'
import { all_you_section } from '../skinConsultation/all_you_section.ts'
import { sectionNames } from '../skinConsultation/skinSections.ts'
import { find, questionField } from './questionFields.ts'
import { sectionLanding } from './sectionLanding.ts'

/**
 * Kept in a constant because it is converted twice, once for the whole question and once for its
 * options.
 */
const gender = find(all_you_section.questions, 'sex')

/**
 * The extended qoptions have to stand after the spread question, or its original options would
 * replace them. The name ends its line in every greeting, so an empty one leaves no stray
 * punctuation.
 */
export const all_skin_consultation_you_section_questionnaire = {
  landing: sectionLanding('skin-you', {
    title: sectionNames.you,
    // Who has not signed in has no name.
    description: text({
      en: 'Hello {Name}\nTwo quick questions, so that we know whose skin we are talking about.',
      es: 'Hola {Name}\nDos preguntas rápidas para saber de la piel de quién hablamos.',
      fr: 'Bonjour {Name}\nDeux petites questions, pour savoir de la peau de qui nous parlons.',
      de: 'Hallo {Name}\nZwei schnelle Fragen, damit wir wissen, um wessen Haut es geht.',
      ja: 'こんにちは {Name}\nまずはあなたについて、2つの簡単な質問です。',
      'zh-chs': '您好 {Name}\n先回答两个小问题，让我们认识您。',
    }),
  }),
  questions: {
    age_range: questionField(find(all_you_section.questions, 'ageRange')),
    gender: {
      ...questionField(gender),
      qoptions: {
        ...questionField(gender).qoptions,
        self_describe: {
          label: text({
            en: 'Another gender',
            es: 'Otro género',
            fr: 'Un autre genre',
            de: 'Ein anderes Geschlecht',
            ja: 'その他',
            'zh-chs': '其他性别',
          }),
          type: 'choice',
        },
      },
    },
  },
}
