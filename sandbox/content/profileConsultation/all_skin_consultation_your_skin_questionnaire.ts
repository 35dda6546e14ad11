/*
 * Builds the questions about how the skin feels and what type it is, followed by a result text.
 * Somebody who picks "help" for the skin type gets three more questions, about lunchtime, the
 * T-zone and flaking, and the result then introduces the type found.
 */
import { text } from '../../cms/fields.ts'
import { all_skin_consultation_your_skin as yourSkin } from '../skinConsultation/all_skin_consultation_your_skin.ts'
import { continueLabel } from '../skinConsultation/skinSection.ts'
import { sectionNames } from '../skinConsultation/skinSections.ts'
import { find, questionField } from './questionFields.ts'
import { sectionLanding } from './sectionLanding.ts'

/**
 * Every option gets a null weight, and extend is true for the value "help" alone. The null parent
 * comes first, so a parent set by questionField would win over it.
 */
const question = (key: string) => ({
  parent: null,
  ...questionField(find(yourSkin.questions, key), value => ({
    weight: null,
    extend: value === 'help',
  })),
})

/** Only who asks for help with the skin type. */
const forHelp = { parent_help: true }

/**
 * The value "help" in skin_type and the parent_help flag on the three further questions belong
 * together: a new question for the same people needs the flag, and a renamed value needs the check
 * in question changed as well.
 */
export const all_skin_consultation_your_skin_questionnaire = {
  landing: sectionLanding('skin-yourSkin', {
    title: sectionNames.yourSkin,
    description: text({
      en: 'How does your skin feel? If you are not sure of your skin type, three more questions find it out.',
      es: '¿Cómo sientes tu piel? Si no sabes bien tu tipo de piel, tres preguntas más lo averiguan.',
      fr: 'Comment se sent votre peau\u202f? Si vous hésitez sur votre type de peau, trois questions de plus suffisent pour le trouver.',
      de: 'Wie fühlt sich Ihre Haut an? Wenn Sie Ihren Hauttyp nicht kennen, finden ihn drei weitere Fragen heraus.',
      ja: '肌の調子はいかがですか？肌タイプがわからなくても、あと3つの質問でわかります。',
      'zh-chs': '您的肌肤感觉如何？如果不确定自己的肤质，再答三个问题就能知道。',
    }),
  }),
  questions: {
    sensitivity: question('sensitivity'),
    skin_type: { ...question('skinType'), is_extensible: true },
    by_lunch: { ...question('byLunch'), ...forHelp },
    t_zone: {
      ...question('tZone'),
      ...forHelp,
      info_text: yourSkin.t_zone_text,
      info_iconConnection: yourSkin.t_zone_imageConnection,
    },
    is_flaky: { ...question('isFlaky'), ...forHelp },
  },
  extended_option_result: {
    // Who has not signed in has no name.
    title: text({
      en: 'Thank you {name}\nYour skin type is',
      es: 'Gracias {name}\nTu tipo de piel es',
      fr: 'Merci {name}\nVotre type de peau est',
      de: 'Danke {name}\nIhr Hauttyp ist',
      ja: 'ありがとうございます {name}\nあなたの肌タイプは',
      'zh-chs': '谢谢 {name}\n您的肤质是',
    }),
    button_label: continueLabel,
  },
}
