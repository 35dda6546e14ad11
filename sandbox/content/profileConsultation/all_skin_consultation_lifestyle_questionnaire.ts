/*
 * Turns the lifestyle questions of the skin consultation into a questionnaire with a landing in
 * front. Wording and options stay in the lifestyle content; what is decided here is which
 * questions appear and under which field names.
 */
import { text } from '../../cms/fields.ts'
import { all_skin_consultation_lifestyle } from '../skinConsultation/all_skin_consultation_lifestyle.ts'
import { sectionNames } from '../skinConsultation/skinSections.ts'
import { find, questionField } from './questionFields.ts'
import { sectionLanding } from './sectionLanding.ts'

/**
 * The key is looked up in the lifestyle content, so it has to match the spelling there and not the
 * field name here: source_of_spf asks for "sourceOfSPF".
 */
const question = (key: string) =>
  questionField(find(all_skin_consultation_lifestyle.questions, key))

/**
 * The landing's name begins with "wellness-" although the type of section is one of the skin
 * consultation's, so don't derive it from the "skin-" names of its neighbours.
 */
export const all_skin_consultation_lifestyle_questionnaire = {
  landing: sectionLanding('wellness-lifestyle', {
    title: sectionNames.lifestyle,
    description: text({
      en: 'Sun, sleep and stress leave their marks. Tell us about your days, and we can tell what your skin has to cope with.',
      es: 'El sol, el sueño y el estrés dejan huella. Cuéntanos cómo son tus días y sabremos a qué se enfrenta tu piel.',
      fr: 'Le soleil, le sommeil et le stress laissent des traces. Parlez-nous de vos journées, et nous saurons ce que votre peau doit affronter.',
      de: 'Sonne, Schlaf und Stress hinterlassen Spuren. Erzählen Sie uns von Ihrem Alltag, dann wissen wir, womit Ihre Haut zurechtkommen muss.',
      ja: '日差し、睡眠、ストレスは肌にあらわれます。毎日のことを教えてください。肌にどんな負担がかかっているかがわかります。',
      'zh-chs':
        '阳光、睡眠和压力都会在肌肤上留下痕迹。说说您的日常吧，我们就能了解您的肌肤要面对什么。',
    }),
  }),
  questions: {
    weekly_skin_care_steps: question('weeklySkinCareSteps'),
    time_in_the_sun: question('timeInTheSun'),
    source_of_spf: question('sourceOfSPF'),
    pollution_level: question('polutionLevel'),
    glasses_of_water: question('glassesOfWater'),
    stress_level: question('stressLevel'),
    hours_of_sleep: question('hoursOfSleep'),
  },
}
