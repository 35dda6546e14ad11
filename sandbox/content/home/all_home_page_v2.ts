import { text } from '../../cms/fields.ts'
import { picture } from '../../pictures/index.ts'
import { words } from '../shared/words.ts'
import { banners } from './banners.ts'
import { promotions } from './promotions.ts'
import { tools } from './tools.ts'

/** The first page: promotions, devices, banners, the person's progress, tools and feedback. */
export const all_home_page_v2 = {
  title: 'Home',
  active_promotionsConnection: promotions,
  banner: banners,
  pair_device_label: text({
    en: 'Pair a new device',
    es: 'Vincular otro dispositivo',
    fr: 'Associer un appareil',
    de: 'Neues Gerät koppeln',
    ja: '新しいデバイスを接続',
    'zh-chs': '配对新仪器',
  }),
  glisane_imageConnection: picture('glisane'),
  corvessa_imageConnection: picture('corvessa'),
  profile: {
    main_title: text({
      en: 'Your progress',
      es: 'Tu progreso',
      fr: 'Vos progrès',
      de: 'Ihr Fortschritt',
      ja: 'あなたの歩み',
      'zh-chs': '您的进展',
    }),
    welcome_back: text({
      en: 'Welcome back, {profileName}',
      es: 'Hola de nuevo, {profileName}',
      fr: 'Bon retour, {profileName}',
      de: 'Willkommen zurück, {profileName}',
      ja: 'おかえりなさい、{profileName}さん',
      'zh-chs': '欢迎回来，{profileName}',
    }),
    welcome_message: words.welcome,
    cards: [
      {
        slug: 'skin_consultation_progress',
        navigation_reference: 'MyProfile',
        force_authentication: false,
        start_text: text({
          en: 'Start your consultation',
          es: 'Empieza tu consulta',
          fr: 'Commencez votre bilan',
          de: 'Beratung beginnen',
          ja: 'カウンセリングをはじめる',
          'zh-chs': '开始肌肤咨询',
        }),
        continue_text: text({
          en: 'Go on with your consultation',
          es: 'Continúa tu consulta',
          fr: 'Poursuivez votre bilan',
          de: 'Beratung fortsetzen',
          ja: 'カウンセリングを続ける',
          'zh-chs': '继续肌肤咨询',
        }),
        complete_text: text({
          en: 'See your skin profile',
          es: 'Mira tu perfil de piel',
          fr: 'Voyez votre profil de peau',
          de: 'Hautprofil ansehen',
          ja: '肌プロフィールを見る',
          'zh-chs': '查看肌肤档案',
        }),
        imageConnection: picture('profile-skin'),
      },
      {
        slug: 'selfie_timeline_progress',
        navigation_reference: 'Selfie Timeline',
        force_authentication: true,
        start_text: text({
          en: 'Take your first selfie',
          es: 'Toma tu primer selfie',
          fr: 'Prenez un premier selfie',
          de: 'Erstes Selfie aufnehmen',
          ja: '最初の一枚を撮る',
          'zh-chs': '拍第一张自拍',
        }),
        continue_text: text({
          en: 'Take your next selfie',
          es: 'Toma tu próximo selfie',
          fr: 'Prenez le prochain selfie',
          de: 'Nächstes Selfie aufnehmen',
          ja: '次の一枚を撮る',
          'zh-chs': '拍下一张自拍',
        }),
        complete_text: text({
          en: 'See your timeline',
          es: 'Mira tu diario',
          fr: 'Voyez votre journal',
          de: 'Selfie-Tagebuch ansehen',
          ja: '記録を見る',
          'zh-chs': '查看自拍记录',
        }),
        imageConnection: picture('tool-selfie-timeline'),
      },
    ],
  },
  tools: {
    title: text({
      en: 'Made for you',
      es: 'Hecho para ti',
      fr: 'Fait pour vous',
      de: 'Für Sie gemacht',
      ja: 'あなたのために',
      'zh-chs': '为您打造',
    }),
    cards: tools,
  },
  feedback: {
    title: text({
      en: 'How do you like Pelto?',
      es: '¿Te gusta Pelto?',
      fr: 'Aimez-vous Pelto\u202f?',
      de: 'Wie gefällt Ihnen Pelto?',
      ja: 'Peltoはいかがですか？',
      'zh-chs': '您喜欢 Pelto 吗？',
    }),
    message: text({
      en: 'Tell us what you miss and what you love. We read every word.',
      es: 'Cuéntanos qué te falta y qué te encanta. Lo leemos todo.',
      fr: 'Dites-nous ce qui vous manque et ce qui vous plaît. Nous lisons tout.',
      de: 'Sagen Sie uns, was Ihnen fehlt und was Sie mögen. Wir lesen jedes Wort.',
      ja: '足りないもの、お気に入りの点をお聞かせください。すべて拝見します。',
      'zh-chs': '告诉我们您的期待和喜爱之处。每一条我们都会认真阅读。',
    }),
    button_text: text({
      en: 'Give feedback',
      es: 'Dar mi opinión',
      fr: 'Donner mon avis',
      de: 'Feedback geben',
      ja: 'ご意見を送る',
      'zh-chs': '提供反馈',
    }),
    button_nav_reference: '/site/documents/feedback',
  },
}
