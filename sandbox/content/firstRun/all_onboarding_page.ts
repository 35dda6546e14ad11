import { text } from '../../cms/fields.ts'
import { picture } from '../../pictures/index.ts'

/** The slides that introduce the app. */
export const all_onboarding_page = {
  title: 'Onboarding',
  skip_label: text({
    en: 'Skip',
    es: 'Omitir',
    fr: 'Passer',
    de: 'Überspringen',
    ja: 'スキップ',
    'zh-chs': '跳过',
  }),
  continue_label: text({
    en: 'Get started',
    es: 'Empezar',
    fr: 'Commencer',
    de: 'Los geht’s',
    ja: 'はじめる',
    'zh-chs': '开始使用',
  }),
  cta: 'PreSignIn',
  slides: [
    {
      title: text({
        en: 'A treatment that fits your face',
        es: 'Un tratamiento a tu medida',
        fr: 'Un soin à la mesure de votre visage',
        de: 'Passend für Ihr Gesicht',
        ja: 'あなたの顔に合わせたケア',
        'zh-chs': '贴合您面部的护理',
      }),
      information: text({
        en: 'Pair your Glisane, choose what matters to you today, and Pelto guides you zone by zone.',
        es: 'Vincula tu Glisane, elige lo que necesitas hoy y Pelto te guía zona por zona.',
        fr: 'Associez votre Glisane, choisissez votre priorité, et Pelto vous guide zone par zone.',
        de: 'Koppeln Sie Ihr Glisane, wählen Sie Ihr Ziel, und Pelto führt Sie Zone für Zone.',
        ja: 'Glisaneを接続して今日のテーマを選べば、Peltoが部位ごとにご案内します。',
        'zh-chs': '连接 Glisane，选择今天的护理重点，Pelto 会逐个部位为您引导。',
      }),
      text_position: 'flex-end',
      imageConnection: picture('onboarding-devices'),
    },
    {
      title: text({
        en: 'Care for your whole body',
        es: 'Cuidado para todo el cuerpo',
        fr: 'Un soin pour tout le corps',
        de: 'Pflege für den ganzen Körper',
        ja: 'からだ全体をいたわる',
        'zh-chs': '呵护全身',
      }),
      information: text({
        en: 'Start a Corvessa session, follow it live, and see how your week of care adds up.',
        es: 'Inicia una sesión con Corvessa, síguela en directo y mira cómo suma tu semana.',
        fr: 'Lancez une séance Corvessa, suivez-la en direct et voyez le bilan de votre semaine.',
        de: 'Starten Sie Corvessa, verfolgen Sie die Behandlung live und sehen Sie Ihre Woche im Überblick.',
        ja: 'Corvessaのケアをその場で確認しながら、一週間の積み重ねも見られます。',
        'zh-chs': '开启 Corvessa 护理，实时查看进度，一周的坚持一目了然。',
      }),
      text_position: 'flex-end',
      imageConnection: picture('onboarding-body'),
    },
    {
      title: text({
        en: 'Advice that knows your skin',
        es: 'Consejos que conocen tu piel',
        fr: 'Des conseils pour votre peau',
        de: 'Rat, der Ihre Haut kennt',
        ja: '肌を知るアドバイス',
        'zh-chs': '懂您肌肤的建议',
      }),
      information: text({
        en: 'A few questions and one photo are enough for a routine of your own, morning and evening.',
        es: 'Unas preguntas y una foto bastan para tener tu propia rutina de mañana y de noche.',
        fr: 'Quelques questions et une photo suffisent pour une routine à vous, matin et soir.',
        de: 'Ein paar Fragen und ein Foto genügen für Ihre eigene Routine, morgens und abends.',
        ja: 'いくつかの質問と写真一枚で、あなただけの朝と夜のお手入れをご提案します。',
        'zh-chs': '回答几个问题、拍一张照片，即可获得专属的早晚护理方案。',
      }),
      text_position: 'flex-end',
      imageConnection: picture('onboarding-advice'),
    },
    {
      title: text({
        en: 'Everything in reach',
        es: 'Todo a tu alcance',
        fr: 'Tout à portée de main',
        de: 'Alles griffbereit',
        ja: '必要なものをすぐ手元に',
        'zh-chs': '所需之物触手可及',
      }),
      information: text({
        en: 'Find the serum that goes with your device, and order it again before it runs out.',
        es: 'Encuentra el sérum para tu dispositivo y vuelve a pedirlo antes de que se acabe.',
        fr: 'Trouvez le sérum qui va avec votre appareil et recommandez-le avant d’en manquer.',
        de: 'Finden Sie das Serum zu Ihrem Gerät und bestellen Sie es rechtzeitig nach.',
        ja: 'デバイスに合う美容液を見つけて、なくなる前にもう一度ご注文いただけます。',
        'zh-chs': '找到与仪器搭配的精华，并在用完之前及时补货。',
      }),
      text_position: 'flex-end',
      imageConnection: picture('onboarding-products'),
    },
  ],
}
