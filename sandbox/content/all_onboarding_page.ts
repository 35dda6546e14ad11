import type { Content } from '../cms/content.ts'
import { picture } from '../pictures/index.ts'

/** The slides that introduce the app. */
export const all_onboarding_page: Content = [
  {
    en: {
      title: 'Onboarding',
      skip_label: 'Skip',
      continue_label: 'Get started',
      cta: 'PreSignIn',
      slides: [
        {
          title: 'A treatment that fits your face',
          information:
            'Pair your Glisane, choose what matters to you today, and Pelto guides you zone by zone.',
          text_position: 'flex-end',
          imageConnection: picture('onboarding-devices'),
        },
        {
          title: 'Care for your whole body',
          information:
            'Start a Corvessa session, follow it live, and see how your week of care adds up.',
          text_position: 'flex-end',
          imageConnection: picture('onboarding-body'),
        },
        {
          title: 'Advice that knows your skin',
          information:
            'A few questions and one photo are enough for a routine of your own, morning and evening.',
          text_position: 'flex-end',
          imageConnection: picture('onboarding-advice'),
        },
        {
          title: 'Everything in reach',
          information:
            'Find the serum that goes with your device, and order it again before it runs out.',
          text_position: 'flex-end',
          imageConnection: picture('onboarding-products'),
        },
      ],
    },
    es: {
      skip_label: 'Omitir',
      continue_label: 'Empezar',
      slides: [
        {
          title: 'Un tratamiento a tu medida',
          information:
            'Vincula tu Glisane, elige lo que necesitas hoy y Pelto te guiará zona por zona.',
        },
        {
          title: 'Cuidado para todo el cuerpo',
          information:
            'Inicia una sesión con Corvessa, síguela en directo y mira cómo suma tu semana.',
        },
        {
          title: 'Consejos que conocen tu piel',
          information:
            'Unas preguntas y una foto bastan para tener tu propia rutina de mañana y de noche.',
        },
        {
          title: 'Todo a tu alcance',
          information:
            'Encuentra el sérum para tu dispositivo y vuelve a pedirlo antes de que se acabe.',
        },
      ],
    },
    fr: {
      skip_label: 'Passer',
      continue_label: 'Commencer',
      slides: [
        {
          title: 'Un soin à la mesure de votre visage',
          information:
            'Associez votre Glisane, choisissez votre priorité du jour, et Pelto vous guide zone par zone.',
        },
        {
          title: 'Le corps aussi mérite ses soins',
          information:
            'Lancez une séance Corvessa, suivez-la en direct et voyez votre semaine prendre forme.',
        },
        {
          title: 'Des conseils qui connaissent votre peau',
          information:
            'Quelques questions et une photo suffisent pour une routine rien qu’à vous, matin et soir.',
        },
        {
          title: 'Tout à portée de main',
          information:
            'Trouvez le sérum qui va avec votre appareil et recommandez-le avant d’en manquer.',
        },
      ],
    },
    ja: {
      skip_label: 'スキップ',
      continue_label: 'はじめる',
      slides: [
        {
          title: 'あなたの顔に合わせたケア',
          information: 'Glisaneを接続して今日のテーマを選ぶだけ。Peltoが部位ごとにご案内します。',
        },
        {
          title: 'からだ全体をいたわる',
          information: 'Corvessaのセッションをその場で確認しながら、一週間の積み重ねも見られます。',
        },
        {
          title: '肌を知るアドバイス',
          information: 'いくつかの質問と写真一枚で、あなただけの朝と夜のお手入れをご提案します。',
        },
        {
          title: '必要なものをすぐ手元に',
          information: 'デバイスに合う美容液を見つけて、なくなる前にもう一度ご注文いただけます。',
        },
      ],
    },
    'zh-chs': {
      skip_label: '跳过',
      continue_label: '开始使用',
      slides: [
        {
          title: '贴合您面部的护理',
          information: '连接 Glisane，选择今天的护理重点，Pelto 会逐个部位为您引导。',
        },
        {
          title: '呵护全身',
          information: '开启 Corvessa 护理，实时查看进度，一周的坚持一目了然。',
        },
        {
          title: '懂您肌肤的建议',
          information: '回答几个问题、拍一张照片，即可获得专属的早晚护理方案。',
        },
        {
          title: '所需之物触手可及',
          information: '找到与仪器搭配的精华，并在用完之前及时补货。',
        },
      ],
    },
    de: {
      skip_label: 'Überspringen',
      continue_label: 'Jetzt loslegen',
      slides: [
        {
          title: 'Eine Behandlung, die zu Ihrem Gesicht passt',
          information:
            'Verbinden Sie Ihr Glisane-Gerät, wählen Sie Ihren heutigen Schwerpunkt, und Pelto begleitet Sie Schritt für Schritt durch alle Gesichtszonen.',
        },
        {
          title: 'Pflege für Ihren ganzen Körper',
          information:
            'Starten Sie eine Corvessa-Anwendung, verfolgen Sie sie in Echtzeit und sehen Sie, wie sich Ihre Pflegewoche zusammensetzt.',
        },
        {
          title: 'Empfehlungen, die Ihre Haut kennen',
          information:
            'Einige Fragen und ein einziges Foto genügen für Ihre persönliche Pflegeroutine am Morgen und am Abend.',
        },
        {
          title: 'Alles in Reichweite',
          information:
            'Finden Sie das passende Serum zu Ihrem Gerät und bestellen Sie es rechtzeitig nach, bevor es aufgebraucht ist.',
        },
      ],
    },
  },
]
