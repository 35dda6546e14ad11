/*
 * Holds the pages that introduce the wellness consultation: a title, one button label, and three
 * slides that each pair a title and a description with a picture. The slides stand in an array, so
 * their order here is their order in the content: what it is about, how the questions go, and how
 * to continue later. The title comes from the shared words, as it does on the dashboard.
 */
import { text } from '../../cms/fields.ts'
import { picture } from '../../pictures/index.ts'
import { words } from '../shared/words.ts'

export const all_wellness_onboarding = {
  title: words.wellnessConsultation,
  continue_button: text({
    en: 'Get started',
    es: 'Empezar',
    fr: 'Commencer',
    de: 'Los geht’s',
    ja: 'はじめる',
    'zh-chs': '开始',
  }),
  slides: [
    {
      title: text({
        en: 'What is good for you?',
        es: '¿Qué te sienta bien?',
        fr: 'Qu’est-ce qui vous réussit\u202f?',
        de: 'Was tut Ihnen gut?',
        ja: 'あなたに合うものは？',
        'zh-chs': '什么最适合您？',
      }),
      description: text({
        en: 'Sleep, food, movement and a calm mind belong together. See how you are doing in each of them.',
        es: 'El sueño, la comida, el movimiento y la calma van de la mano. Descubre cómo te va en cada cosa.',
        fr: 'Sommeil, repas, mouvement et calme vont ensemble. Voyez où vous en êtes pour chacun.',
        de: 'Schlaf, Essen, Bewegung und innere Ruhe gehören zusammen. Sehen Sie, wie es bei Ihnen damit steht.',
        ja: '睡眠、食事、運動、そして穏やかなこころはつながっています。いまのあなたを見つめてみましょう。',
        'zh-chs': '睡眠、饮食、运动与平和的心境息息相关。看看您在各方面的状况。',
      }),
      imageConnection: picture('wellness-start'),
    },
    {
      title: text({
        en: 'One question at a time',
        es: 'Una pregunta tras otra',
        fr: 'Une question à la fois',
        de: 'Eine Frage nach der anderen',
        ja: '質問はひとつずつ',
        'zh-chs': '一次一个问题',
      }),
      description: text({
        en: 'Each section takes about two minutes. You can skip whatever you would rather not answer.',
        es: 'Cada sección lleva unos dos minutos. Puedes saltarte lo que prefieras no contestar.',
        fr: 'Chaque partie prend environ deux minutes. Passez les questions auxquelles vous préférez ne pas répondre.',
        de: 'Jeder Abschnitt dauert etwa zwei Minuten. Was Sie nicht beantworten möchten, lassen Sie einfach aus.',
        ja: '各セクションは2分ほどです。答えたくない質問は飛ばせます。',
        'zh-chs': '每个部分约两分钟。不想回答的问题可以跳过。',
      }),
      imageConnection: picture('wellness-questions'),
    },
    // The app shows the two sentences of the third page as two lines, without their full stops.
    {
      title: text({
        en: 'At your own pace',
        es: 'A tu ritmo',
        fr: 'À votre rythme',
        de: 'In Ihrem Tempo',
        ja: 'あなたのペースで',
        'zh-chs': '按您的节奏',
      }),
      description: text({
        en: 'Every finished section is saved. Come back another day and go on from there.',
        es: 'Cada sección terminada se guarda. Vuelve otro día y sigue desde ahí.',
        fr: 'Chaque partie terminée est enregistrée. Revenez un autre jour et reprenez là où vous en étiez.',
        de: 'Jeder fertige Abschnitt wird gespeichert. Kommen Sie an einem anderen Tag wieder und machen Sie dort weiter.',
        ja: '完了したセクションは保存されます。別の日に続きからはじめられます。',
        'zh-chs': '每个完成的部分都会保存。您可以改天再继续。',
      }),
      imageConnection: picture('wellness-progress'),
    },
  ],
}
