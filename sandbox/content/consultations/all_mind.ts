/*
 * Builds the part of the wellness consultation about stress, mood, concentration and rest, in six
 * languages. The exported object is exactly what wellnessSection returns for the greeting, the
 * button text and six questions; nothing is added afterwards. Five questions take a single answer
 * through one, and unwinding takes more than one through several. The button text names my goals
 * as the next section, but it is only a label: a change in the order of sections needs this
 * wording changed too. Phrases shared with the lifestyle questions, such as dependsOnDay, change
 * in both places at once.
 */
import { text } from '../../cms/fields.ts'
import { phrases } from './phrases.ts'
import { one, several } from './questions.ts'
import { wellnessSection } from './wellnessSection.ts'

/**
 * Option keys mean something only within their question: none is "Nothing so far" in unwinding but
 * "Hardly any" in ownTime, and in screens the key no carries the phrase rarely, so it is not a
 * strict never. Position is no score either, as mood and focus begin with the best answer while
 * ownTime begins with the least time. The Spanish focus question asks whether concentrating is
 * hard, the reverse of the English, so its answer is a full sentence; a plain yes would turn the
 * meaning round. Spanish says tú, French vous, German Sie throughout.
 */
export const all_mind = wellnessSection('mind', {
  welcome_message: text({
    en: 'Take a deep breath, {Name}. These questions are about the last few weeks: what weighed on you, and what lifted you up.',
    es: 'Respira hondo, {Name}. Estas preguntas tratan de las últimas semanas: qué te ha pesado y qué te ha dado ánimo.',
    fr: 'Respirez un bon coup, {Name}. Ces questions portent sur les dernières semaines\u00a0: ce qui vous a pesé et ce qui vous a fait du bien.',
    de: 'Atmen Sie tief durch, {Name}. Es geht um die letzten Wochen: was Sie belastet hat und was Ihnen gutgetan hat.',
    ja: '{Name}さん、まずは深呼吸をどうぞ。ここ数週間、気が重かったこと、気持ちが軽くなったことについてうかがいます。',
    'zh-chs': '{Name}，先深呼吸一下。以下问题关于最近几周：什么让您有压力，什么让您感到轻松。',
  }),
  continue_btn: text({
    en: 'Next: my goals',
    es: 'Siguiente: mis objetivos',
    fr: 'Suite\u00a0: mes objectifs',
    de: 'Weiter: Meine Ziele',
    ja: '次へ：わたしの目標',
    'zh-chs': '下一部分：我的目标',
  }),
  questions: [
    one(
      'stress',
      {
        title: text({
          en: 'How often have you felt stressed lately?',
          es: '¿Con qué frecuencia has sentido estrés últimamente?',
          fr: 'Avez-vous souvent été sous tension ces derniers temps\u202f?',
          de: 'Wie oft waren Sie zuletzt gestresst?',
          ja: '最近、ストレスを感じることは？',
          'zh-chs': '您最近多久会感到压力？',
        }),
      },
      {
        hardlyEver: phrases.hardlyEver,
        nowAndThen: phrases.nowAndThen,
        often: text({
          en: 'Often',
          es: 'A menudo',
          fr: 'Souvent',
          de: 'Oft',
          ja: 'よくある',
          'zh-chs': '经常',
        }),
        always: text({
          en: 'Almost all the time',
          es: 'Casi siempre',
          fr: 'Presque tout le temps',
          de: 'Fast immer',
          ja: 'ほとんどいつも',
          'zh-chs': '几乎一直',
        }),
      },
    ),
    one(
      'mood',
      {
        title: text({
          en: 'How has your mood been?',
          es: '¿Cómo ha estado tu ánimo?',
          fr: 'Comment a été votre humeur\u202f?',
          de: 'Wie war Ihre Stimmung?',
          ja: '気分はいかがでしたか？',
          'zh-chs': '您的心情如何？',
        }),
      },
      {
        good: text({
          en: 'Good on most days',
          es: 'Bueno casi todos los días',
          fr: 'Bonne la plupart du temps',
          de: 'Meistens gut',
          ja: 'だいたい良い',
          'zh-chs': '大多时候不错',
        }),
        upAndDown: text({
          en: 'Up and down',
          es: 'Con altibajos',
          fr: 'Avec des hauts et des bas',
          de: 'Mal so, mal so',
          ja: '良い日も悪い日もある',
          'zh-chs': '时好时坏',
        }),
        low: text({
          en: 'Low on most days',
          es: 'Bajo casi todos los días',
          fr: 'Basse la plupart du temps',
          de: 'Meistens gedrückt',
          ja: 'だいたい落ち込みぎみ',
          'zh-chs': '大多时候低落',
        }),
      },
    ),
    one(
      'focus',
      {
        title: text({
          en: 'How easily can you concentrate?',
          es: '¿Te cuesta concentrarte?',
          fr: 'Vous concentrez-vous facilement\u202f?',
          de: 'Wie leicht können Sie sich konzentrieren?',
          ja: '集中力は続きますか？',
          'zh-chs': '您容易集中注意力吗？',
        }),
      },
      {
        easily: text({
          en: 'Easily',
          es: 'Me concentro con facilidad',
          fr: 'Oui, facilement',
          de: 'Ohne Mühe',
          ja: '集中できる',
          'zh-chs': '很容易',
        }),
        dependsOnDay: phrases.dependsOnDay,
        hardly: text({
          en: 'My thoughts keep wandering',
          es: 'La mente se me va a otra parte',
          fr: 'Mes pensées s’échappent sans cesse',
          de: 'Meine Gedanken schweifen oft ab',
          ja: 'ほかのことを考えてしまう',
          'zh-chs': '总是走神',
        }),
      },
    ),
    several(
      'unwinding',
      {
        title: text({
          en: 'What helps you unwind?',
          es: '¿Qué te ayuda a desconectar?',
          fr: 'Qu’est-ce qui vous aide à décompresser\u202f?',
          de: 'Wobei können Sie abschalten?',
          ja: 'どんなことで気分転換しますか？',
          'zh-chs': '什么能让您放松？',
        }),
        subtitle: phrases.chooseAny,
      },
      {
        music: text({
          en: 'Music',
          es: 'Música',
          fr: 'La musique',
          de: 'Musik',
          ja: '音楽',
          'zh-chs': '听音乐',
        }),
        reading: text({
          en: 'Reading',
          es: 'Leer',
          fr: 'La lecture',
          de: 'Lesen',
          ja: '読書',
          'zh-chs': '阅读',
        }),
        outdoors: text({
          en: 'Being outdoors',
          es: 'Estar al aire libre',
          fr: 'Le plein air',
          de: 'In der Natur sein',
          ja: '外で過ごすこと',
          'zh-chs': '亲近自然',
        }),
        people: text({
          en: 'Family and friends',
          es: 'Familia y amistades',
          fr: 'La famille et les amis',
          de: 'Familie und Freunde',
          ja: '家族や友人との時間',
          'zh-chs': '家人和朋友',
        }),
        sport: text({
          en: 'Sport',
          es: 'Deporte',
          fr: 'Le sport',
          de: 'Sport',
          ja: 'スポーツ',
          'zh-chs': '运动',
        }),
        meditation: text({
          en: 'Meditation or breathing exercises',
          es: 'Meditar o hacer ejercicios de respiración',
          fr: 'La méditation ou la respiration',
          de: 'Meditation oder Atemübungen',
          ja: '瞑想・呼吸法',
          'zh-chs': '冥想或呼吸练习',
        }),
        none: text({
          en: 'Nothing so far',
          es: 'Nada por ahora',
          fr: 'Rien pour l’instant',
          de: 'Bisher nichts',
          ja: '今のところない',
          'zh-chs': '暂时没有',
        }),
      },
    ),
    one(
      'ownTime',
      {
        title: text({
          en: 'How much time a day is yours alone?',
          es: '¿Cuánto tiempo al día es solo para ti?',
          fr: 'Combien de temps par jour avez-vous pour vous\u202f?',
          de: 'Wie viel Zeit am Tag gehört nur Ihnen?',
          ja: '一日のうち、自分だけの時間は？',
          'zh-chs': '您每天有多少时间只属于自己？',
        }),
      },
      {
        none: text({
          en: 'Hardly any',
          es: 'Casi nada',
          fr: 'Presque pas',
          de: 'Fast keine',
          ja: 'ほとんどない',
          'zh-chs': '几乎没有',
        }),
        halfHour: phrases.halfAnHour,
        hour: phrases.hourOrMore,
      },
    ),
    one(
      'screens',
      {
        title: text({
          en: 'Do you look at a screen just before you go to sleep?',
          es: '¿Miras una pantalla justo antes de dormir?',
          fr: 'Regardez-vous un écran juste avant de dormir\u202f?',
          de: 'Schauen Sie kurz vor dem Schlafen auf einen Bildschirm?',
          ja: '寝る直前にスマートフォンなどを見ますか？',
          'zh-chs': '您睡前会看屏幕吗？',
        }),
      },
      {
        no: phrases.rarely,
        some: text({
          en: 'On some evenings',
          es: 'Algunas noches',
          fr: 'Certains soirs',
          de: 'An manchen Abenden',
          ja: '見る日もある',
          'zh-chs': '有些晚上会',
        }),
        most: text({
          en: 'On most evenings',
          es: 'Casi todas las noches',
          fr: 'Presque tous les soirs',
          de: 'An den meisten Abenden',
          ja: 'ほとんど毎晩見る',
          'zh-chs': '大多晚上会',
        }),
      },
    ),
  ],
})
