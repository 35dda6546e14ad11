/*
 * Puts together the questions on what somebody wants to care for. Common fields come from
 * skinSection('yourSkin'), and the title and names written after the spread replace those of that
 * section with the words for focus areas. The two main questions pass through a map that gives
 * each option the picture of its concern: the value linesWrinkles leads to concern-linesWrinkles.
 * The follow-up questions go through extended instead, which ties each to one concern and sets the
 * icons of its options to null, as forehead or puffiness are no concerns with a picture.
 */
import { text } from '../../cms/fields.ts'
import { picture } from '../../pictures/index.ts'
import { one, several } from '../consultations/questions.ts'
import { type ConcernKey, concernNames } from './concerns.ts'
import { skinSection } from './skinSection.ts'
import { sectionNames } from './skinSections.ts'

/**
 * Taken from one() itself, so the type follows when questions.ts changes its shape. In extended
 * the question is spread after parent, so a parent of its own would win. The parent is a
 * ConcernKey, and a misspelled concern fails to compile; the cast on option.value further down has
 * no such check and holds because the options come from concernNames. The limit of 3 on
 * skinConcern is also written out in its subtitle in six languages, so both have to change
 * together. topSkinConcern passes an empty record of options, as its choices depend on the answer
 * before it.
 */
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
    es: 'Tú conoces tu piel y nosotros tus respuestas, {Name}. Elige lo que quieres cuidar primero.',
    fr: 'Vous connaissez votre peau et nous vos réponses, {Name}. Choisissez ce dont vous aimeriez prendre soin en premier.',
    de: 'Sie kennen Ihre Haut, und wir kennen Ihre Antworten, {Name}. Wählen Sie, worum Sie sich zuerst kümmern möchten.',
    ja: 'ご自分の肌をいちばんよく知るのは{Name}さんです。回答をもとに、まずお手入れしたいことを選びましょう。',
    'zh-chs': '{Name}，您了解自己的肌肤，我们了解您的回答。请选择您想先护理的方面。',
  }),
  goal_notice: {
    goal_message: { goal_imageConnection: picture('concern-suggested') },
    goal_description: text({
      en: 'This sign marks what your answers and your photo suggest.',
      es: 'Este signo marca lo que sugieren tus respuestas y tu foto.',
      fr: 'Ce signe marque ce que suggèrent vos réponses et votre photo.',
      de: 'Dieses Zeichen steht bei dem, was Ihre Antworten und Ihr Foto nahelegen.',
      ja: 'このマークは、回答と写真からのおすすめです。',
      'zh-chs': '带此标记的，是根据您的回答和照片给出的建议。',
    }),
  },
  questions: [
    {
      ...several(
        'skinConcern',
        {
          title: text({
            en: 'What would you like to care about?',
            es: '¿Qué te gustaría cuidar?',
            fr: 'De quoi aimeriez-vous prendre soin\u202f?',
            de: 'Worum möchten Sie sich kümmern?',
            ja: 'お手入れしたいことは？',
            'zh-chs': '您想护理哪些方面？',
          }),
          subtitle: text({
            en: 'Choose up to three.',
            es: 'Elige hasta tres.',
            fr: 'Choisissez-en jusqu’à trois.',
            de: 'Wählen Sie bis zu drei.',
            ja: '3つまで選べます。',
            'zh-chs': '最多可选三项。',
          }),
        },
        concernNames,
      ),
      select_limit: 3,
    },
    // Its options are those that were chosen before.
    {
      ...one(
        'topSkinConcern',
        {
          title: text({
            en: 'Which one matters most to you?',
            es: '¿Cuál es la más importante para ti?',
            fr: 'Laquelle compte le plus pour vous\u202f?',
            de: 'Was ist Ihnen am wichtigsten?',
            ja: 'いちばん大切なのは？',
            'zh-chs': '哪一项对您最重要？',
          }),
        },
        {},
      ),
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
        {
          title: text({
            en: 'Where do you notice them most?',
            es: '¿Dónde las notas más?',
            fr: 'Où les remarquez-vous le plus\u202f?',
            de: 'Wo fallen sie Ihnen am meisten auf?',
            ja: 'いちばん気になるのはどこですか？',
            'zh-chs': '您觉得哪里最明显？',
          }),
        },
        {
          forehead: text({
            en: 'On the forehead',
            es: 'En la frente',
            fr: 'Sur le front',
            de: 'An der Stirn',
            ja: '額',
            'zh-chs': '额头',
          }),
          eyes: text({
            en: 'Around the eyes',
            es: 'Alrededor de los ojos',
            fr: 'Autour des yeux',
            de: 'Um die Augen',
            ja: '目のまわり',
            'zh-chs': '眼周',
          }),
          mouth: text({
            en: 'Around the mouth',
            es: 'Alrededor de la boca',
            fr: 'Autour de la bouche',
            de: 'Um den Mund',
            ja: '口のまわり',
            'zh-chs': '嘴周',
          }),
          neck: text({
            en: 'On the neck',
            es: 'En el cuello',
            fr: 'Sur le cou',
            de: 'Am Hals',
            ja: '首',
            'zh-chs': '颈部',
          }),
        },
      ),
    ),
    extended(
      'eyeArea',
      one(
        'eyeAreaConcern',
        {
          title: text({
            en: 'What would you like to soften around your eyes?',
            es: '¿Qué te gustaría suavizar alrededor de los ojos?',
            fr: 'Qu’aimeriez-vous atténuer autour de vos yeux\u202f?',
            de: 'Was möchten Sie um Ihre Augen mildern?',
            ja: '目もとで気になることは？',
            'zh-chs': '您想改善眼周的哪种状况？',
          }),
        },
        {
          darkCircles: text({
            en: 'Dark circles',
            es: 'Ojeras',
            fr: 'Cernes',
            de: 'Augenringe',
            ja: 'クマ',
            'zh-chs': '黑眼圈',
          }),
          puffiness: text({
            en: 'Puffiness',
            es: 'Hinchazón',
            fr: 'Gonflements',
            de: 'Schwellungen',
            ja: 'むくみ',
            'zh-chs': '浮肿',
          }),
          fineLines: text({
            en: 'Fine lines',
            es: 'Líneas finas',
            fr: 'Ridules',
            de: 'Feine Linien',
            ja: '小じわ',
            'zh-chs': '细纹',
          }),
        },
      ),
    ),
  ],
}
