/*
 * Builds the closing page of the wellness consultation, where somebody picks a goal, a time of day
 * and a daily amount of time. one makes each question from option keys and labels; the first two
 * then pass through illustrated, which adds a picture to each option, while minutes stays as one
 * returned it. The wording depends on this list: the greeting promises three questions and the
 * subtitle of minutes says it is the last, so adding or reordering questions means changing those
 * texts in six languages. Fields with no content here are present as null rather than left out.
 */
import { type Localized, text } from '../../cms/fields.ts'
import { type PictureName, picture } from '../../pictures/index.ts'
import { phrases } from './phrases.ts'
import { one } from './questions.ts'
import { sectionNames } from './wellnessSections.ts'

/**
 * Taken from the return type of one, so a change to the shape of a single-choice question reaches
 * illustrated through the compiler and needs no second declaration here.
 */
type Question = ReturnType<typeof one>

/**
 * Returns a new question whose options each carry iconConnection, and leaves the question passed
 * in unchanged, since both the question and its options are spread into fresh objects.
 * option.value is the key the option was declared under: energy looks up 'wellness-goal-energy'
 * and gets that picture. pictures needs an entry for each option value. A Record with string keys
 * does not make the compiler check this, and the cast drops undefined from the type, so a new
 * answer without a picture name still compiles and picture is then called with undefined. Entries
 * that match no option are ignored.
 */
const illustrated = (question: Question, pictures: Record<string, PictureName>) => ({
  ...question,
  q_options: question.q_options.map(option => ({
    ...option,
    iconConnection: picture(pictures[option.value] as PictureName),
  })),
})

/**
 * One object serves as title, name and welcome_title, so the heading is the same in each place. It
 * and illustrated are constants that all_my_goals reads while it is being built, so both must stay
 * above it or the import throws. In minutes the numeric keys become the strings 5, 15 and 30, and
 * JavaScript lists such keys in ascending order whatever order they are written in; 30 stands for
 * half an hour or more, so it is a lower bound.
 */
const name: Localized = sectionNames.goals

/** What somebody would like to reach. Single choices, since only these lead on to the next page. */
export const all_my_goals = {
  title: name,
  name,
  imageConnection: picture('wellness-goals'),
  welcome_title: name,
  welcome_message: text({
    en: 'You know best what you need, {Name}. Three short questions help you to put it into words.',
    es: 'Nadie sabe mejor que tú lo que necesitas, {Name}. Tres preguntas cortas te ayudan a ponerlo en palabras.',
    fr: 'Vous savez mieux que personne ce qu’il vous faut, {Name}. Trois petites questions vous aident à le formuler.',
    de: 'Sie wissen selbst am besten, was Sie brauchen, {Name}. Drei kurze Fragen helfen Ihnen, es in Worte zu fassen.',
    ja: '何が必要かは、{Name}さんご自身がいちばんよくご存じです。3つの短い質問で、言葉にしてみましょう。',
    'zh-chs': '{Name}，您最清楚自己需要什么。三个简短的问题帮您把它说出来。',
  }),
  continue_button: phrases.begin,
  goal_notice: {
    goal_message: { goal_imageConnection: picture('section-goals'), goal_title: null },
    goal_description: text({
      en: 'Your goals are for you alone: they are not saved.',
      es: 'Tus objetivos son solo para ti: no se guardan.',
      fr: 'Vos objectifs ne regardent que vous\u00a0: ils ne sont pas enregistrés.',
      de: 'Ihre Ziele gehören nur Ihnen: Sie werden nicht gespeichert.',
      ja: '目標はあなただけのもの。保存されません。',
      'zh-chs': '您的目标只属于您自己，不会被保存。',
    }),
  },
  questions: [
    illustrated(
      one(
        'goal',
        {
          title: text({
            en: 'What would you like most?',
            es: '¿Qué es lo que más te gustaría?',
            fr: 'Qu’aimeriez-vous le plus\u202f?',
            de: 'Was wünschen Sie sich am meisten?',
            ja: 'いちばん望むことは？',
            'zh-chs': '您最想要什么？',
          }),
        },
        {
          energy: text({
            en: 'More energy',
            es: 'Más energía',
            fr: 'Plus d’énergie',
            de: 'Mehr Energie',
            ja: 'もっと元気に',
            'zh-chs': '更有活力',
          }),
          sleep: text({
            en: 'Better sleep',
            es: 'Dormir mejor',
            fr: 'Mieux dormir',
            de: 'Besser schlafen',
            ja: 'もっと良い眠り',
            'zh-chs': '睡得更好',
          }),
          calm: text({
            en: 'Less stress',
            es: 'Menos estrés',
            fr: 'Moins de stress',
            de: 'Weniger Stress',
            ja: 'ストレスを減らす',
            'zh-chs': '减轻压力',
          }),
          strength: text({
            en: 'A stronger body',
            es: 'Un cuerpo más fuerte',
            fr: 'Un corps plus fort',
            de: 'Mehr Kraft',
            ja: '強いからだ',
            'zh-chs': '更强健的身体',
          }),
          food: text({
            en: 'Better food',
            es: 'Comer mejor',
            fr: 'Mieux manger',
            de: 'Besser essen',
            ja: 'より良い食事',
            'zh-chs': '吃得更好',
          }),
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
        {
          title: text({
            en: 'When is the best time to do something for it?',
            es: '¿Cuál es el mejor momento para dedicarle un rato?',
            fr: 'Quel est le meilleur moment pour vous y consacrer\u202f?',
            de: 'Wann passt es Ihnen am besten, etwas dafür zu tun?',
            ja: '取り組みやすい時間帯は？',
            'zh-chs': '什么时候最适合为此做点什么？',
          }),
        },
        {
          morning: text({
            en: 'In the morning',
            es: 'Por la mañana',
            fr: 'Le matin',
            de: 'Am Morgen',
            ja: '朝',
            'zh-chs': '早上',
          }),
          midday: text({
            en: 'At midday',
            es: 'A mediodía',
            fr: 'En milieu de journée',
            de: 'Mittags',
            ja: '昼',
            'zh-chs': '白天',
          }),
          evening: text({
            en: 'In the evening',
            es: 'Por la noche',
            fr: 'Le soir',
            de: 'Am Abend',
            ja: '夜',
            'zh-chs': '晚上',
          }),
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
        title: text({
          en: 'How much time can you give it a day?',
          es: '¿Cuánto tiempo al día puedes dedicarle?',
          fr: 'Combien de temps par jour pouvez-vous y consacrer\u202f?',
          de: 'Wie viel Zeit am Tag haben Sie dafür?',
          ja: '一日にどのくらい時間をとれますか？',
          'zh-chs': '您每天能花多少时间？',
        }),
        subtitle: text({
          en: 'This is the last question. The menu above takes you back to your sections.',
          es: 'Esta es la última pregunta. Con el menú de arriba vuelves a tus secciones.',
          fr: 'C’est la dernière question. Le menu ci-dessus vous ramène à vos parties.',
          de: 'Das ist die letzte Frage. Über das Menü oben kommen Sie zu Ihren Abschnitten zurück.',
          ja: 'これが最後の質問です。上のメニューからセクション一覧に戻れます。',
          'zh-chs': '这是最后一题。可通过上方菜单返回各部分。',
        }),
      },
      {
        5: text({
          en: '5 minutes',
          es: '5 minutos',
          fr: '5\u00a0minutes',
          de: '5 Minuten',
          ja: '5分',
          'zh-chs': '5 分钟',
        }),
        15: text({
          en: 'A quarter of an hour',
          es: 'Un cuarto de hora',
          fr: 'Un quart d’heure',
          de: 'Eine Viertelstunde',
          ja: '15分',
          'zh-chs': '一刻钟',
        }),
        30: text({
          en: 'Half an hour or more',
          es: 'Media hora o más',
          fr: 'Une demi-heure ou plus',
          de: 'Eine halbe Stunde oder mehr',
          ja: '30分以上',
          'zh-chs': '半小时或更久',
        }),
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
    progress_title: phrases.wellness,
    progress_status: null,
    progress_check_imgConnection: null,
  },
  subtitle_not_completed: null,
  subtitle_completed: null,
}
