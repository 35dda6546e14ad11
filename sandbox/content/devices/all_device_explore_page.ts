/*
 * Builds the page that invites the user to explore the device: a translated title and a list of
 * three cards. The cards lead to the tutorial of a first treatment, to the treatments, and to the
 * awards with their weekly streak. Each card passes through view, which gives the entries of the
 * list their common wrapper. A card carries a picture, four translated texts and a plain
 * navigation string. That string is a target for the app and not words for the reader, so it stays
 * outside text.
 */
import { type Fields, text } from '../../cms/fields.ts'
import { picture } from '../../pictures/index.ts'

/**
 * Wraps one card's fields as an entry of explore_views. In GraphQL, __typename names the type of
 * an object, and the card itself sits one level deeper, under explore_view. A reader of the list
 * has to unwrap it: the first headline is at explore_views[0].explore_view.headline. The fields
 * pass through unchanged. A new card needs the same six keys as the others, and its button_text
 * has to agree with its navigation, since nothing here ties the two: "See your awards" goes with
 * ACHIEVEMENTS_STACK, and "See all treatments" with TREATMENTS.
 */
const view = (explore_view: Fields) => ({
  __typename: 'DeviceExplorePageExploreViewsExploreView',
  explore_view,
})

/** `navigation` is "TUTORIAL", "TREATMENTS" or a route of the app. */
export const all_device_explore_page = {
  title: text({
    en: 'Explore',
    es: 'Descubrir',
    fr: 'Découvrir',
    de: 'Entdecken',
    ja: '使ってみる',
    'zh-chs': '探索',
  }),
  explore_views: [
    view({
      imageConnection: picture('treatment-radiance'),
      headline: text({
        en: 'Your first treatment',
        es: 'Tu primer tratamiento',
        fr: 'Votre premier soin',
        de: 'Ihre erste Behandlung',
        ja: '初めてのケア',
        'zh-chs': '您的首次护理',
      }),
      action: text({
        en: 'Two minutes for your whole face',
        es: 'Dos minutos para todo el rostro',
        fr: 'Deux minutes pour tout le visage',
        de: 'Zwei Minuten für das ganze Gesicht',
        ja: '2分で顔全体をケア',
        'zh-chs': '两分钟护理整个面部',
      }),
      instructions: text({
        en: 'Your device leads you from zone to zone. See how it works.',
        es: 'El dispositivo te guía de zona en zona. Mira cómo funciona.',
        fr: 'Votre appareil vous guide de zone en zone. Voyez comment cela marche.',
        de: 'Ihr Gerät führt Sie von Zone zu Zone. Sehen Sie, wie es geht.',
        ja: 'デバイスが部位ごとにご案内します。使い方をご覧ください。',
        'zh-chs': '仪器会逐区引导您。看看如何使用。',
      }),
      button_text: text({
        en: 'See the treatment',
        es: 'Ver el tratamiento',
        fr: 'Voir le soin',
        de: 'Behandlung ansehen',
        ja: 'トリートメントを見る',
        'zh-chs': '查看护理',
      }),
      navigation: 'TUTORIAL',
    }),
    view({
      imageConnection: picture('treatment-cleanse'),
      headline: text({
        en: 'A treatment for every day',
        es: 'Un tratamiento para cada día',
        fr: 'Un soin pour chaque jour',
        de: 'Für jeden Tag die richtige Behandlung',
        ja: '毎日に合うケア',
        'zh-chs': '每天都有合适的护理',
      }),
      action: text({
        en: 'Choose yours, or make your own',
        es: 'Elige el tuyo o crea uno',
        fr: 'Choisissez le vôtre, ou créez-le',
        de: 'Wählen Sie eine aus, oder stellen Sie eine zusammen',
        ja: '選ぶことも、つくることもできます',
        'zh-chs': '选择一种，或自己创建',
      }),
      instructions: text({
        en: 'Save your favourites to the device and start them at a press of its button.',
        es: 'Guarda tus favoritos en el dispositivo e inícialos con solo pulsar su botón.',
        fr: 'Enregistrez vos préférés sur l’appareil et lancez-les d’une pression sur son bouton.',
        de: 'Speichern Sie Ihre Favoriten auf dem Gerät, und starten Sie sie auf Knopfdruck.',
        ja: 'お気に入りをデバイスに保存すれば、ボタンを押すだけで始められます。',
        'zh-chs': '将喜爱的护理保存到仪器，按下按钮即可开始。',
      }),
      button_text: text({
        en: 'See all treatments',
        es: 'Ver todos los tratamientos',
        fr: 'Voir tous les soins',
        de: 'Alle Behandlungen ansehen',
        ja: 'すべてのトリートメント',
        'zh-chs': '查看所有护理',
      }),
      navigation: 'TREATMENTS',
    }),
    view({
      imageConnection: picture('treatment-firm'),
      headline: text({
        en: 'See how far you have come',
        es: 'Mira cuánto has avanzado',
        fr: 'Suivez vos progrès',
        de: 'Sehen Sie, was Sie erreicht haben',
        ja: 'これまでの成果を見る',
        'zh-chs': '查看您的进展',
      }),
      action: text({
        en: 'Every treatment counts',
        es: 'Cada tratamiento cuenta',
        fr: 'Chaque soin compte',
        de: 'Jede Behandlung zählt',
        ja: '1回1回が積み重なります',
        'zh-chs': '每次护理都算数',
      }),
      instructions: text({
        en: 'Collect awards and keep your streak from week to week.',
        es: 'Consigue premios y mantén tu racha semana a semana.',
        fr: 'Gagnez des récompenses et gardez le rythme de semaine en semaine.',
        de: 'Sammeln Sie Auszeichnungen, und bleiben Sie Woche für Woche dabei.',
        ja: 'アワードを集めて続けましょう。',
        'zh-chs': '收集奖项，每周坚持下去。',
      }),
      button_text: text({
        en: 'See your awards',
        es: 'Ver tus premios',
        fr: 'Voir vos récompenses',
        de: 'Auszeichnungen ansehen',
        ja: 'アワードを見る',
        'zh-chs': '查看您的奖项',
      }),
      navigation: 'ACHIEVEMENTS_STACK',
    }),
  ],
}
