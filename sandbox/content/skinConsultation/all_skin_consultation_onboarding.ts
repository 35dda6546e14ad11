/*
 * Holds the three pages that introduce the skin consultation, each with a title, a description and
 * a picture, and the text of one button for all of them. The title is the shared word from
 * words.ts, which the main list also uses as its welcome title, so changing it there renames both.
 */
import { text } from '../../cms/fields.ts'
import { picture } from '../../pictures/index.ts'
import { words } from '../shared/words.ts'

export const all_skin_consultation_onboarding = {
  title: words.skinConsultation,
  continue_btn: text({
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
        en: 'What does your skin need?',
        es: '¿Qué necesita tu piel?',
        fr: 'De quoi votre peau a-t-elle besoin\u202f?',
        de: 'Was braucht Ihre Haut?',
        ja: 'あなたの肌に必要なものは？',
        'zh-chs': '您的肌肤需要什么？',
      }),
      description: text({
        en: 'A few questions and one photo tell you what matters for your skin, and what you can leave out.',
        es: 'Unas preguntas y una foto te dicen qué le importa a tu piel y de qué puedes prescindir.',
        fr: 'Quelques questions et une photo vous disent ce qui compte pour votre peau, et ce dont vous pouvez vous passer.',
        de: 'Ein paar Fragen und ein Foto zeigen, was Ihrer Haut guttut und was Sie weglassen können.',
        ja: 'いくつかの質問と1枚の写真で、あなたの肌に大切なもの、なくてもよいものがわかります。',
        'zh-chs': '几个问题加一张照片，告诉您什么对肌肤重要、什么可以省去。',
      }),
      imageConnection: picture('skin-start'),
    },
    {
      title: text({
        en: 'A photo that sees more',
        es: 'Una foto que ve más',
        fr: 'Une photo qui voit plus',
        de: 'Ein Foto, das mehr sieht',
        ja: 'もっと見える1枚',
        'zh-chs': '看得更多的照片',
      }),
      description: text({
        en: 'Your phone looks at lines, spots, moisture and more. It takes only a moment.',
        es: 'Tu teléfono mira las líneas, las manchas, la hidratación y más. Solo tarda un momento.',
        fr: 'Votre téléphone regarde les rides, les taches, l’hydratation et plus encore. Un instant suffit.',
        de: 'Ihr Telefon achtet auf Linien, Flecken, Feuchtigkeit und mehr. Das dauert nur einen Moment.',
        ja: '小じわ、シミ、うるおいなどをスマートフォンがチェックします。すぐに終わります。',
        'zh-chs': '手机会查看细纹、色斑、水分等，只需片刻。',
      }),
      imageConnection: picture('skin-photo'),
    },
    // The app shows the two sentences of the third page as two lines, without their full stops.
    {
      title: text({
        en: 'Care that fits you',
        es: 'El cuidado que te va',
        fr: 'Des soins qui vous vont',
        de: 'Pflege, die zu Ihnen passt',
        ja: 'あなたに合うケア',
        'zh-chs': '适合您的护理',
      }),
      description: text({
        en: 'See which products suit your skin. Come back whenever something changes.',
        es: 'Descubre qué productos le van a tu piel. Vuelve cuando algo cambie.',
        fr: 'Voyez quels produits conviennent à votre peau. Revenez quand quelque chose change.',
        de: 'Sehen Sie, welche Produkte zu Ihrer Haut passen. Kommen Sie wieder, wenn sich etwas ändert.',
        ja: '肌に合う製品がわかります。変化があれば、いつでも見直せます。',
        'zh-chs': '了解哪些产品适合您的肌肤。有变化时随时回来看看。',
      }),
      imageConnection: picture('skin-products'),
    },
  ],
}
