/*
 * Builds the content of a profile page: the texts for signing in and up, a default picture and two
 * groups of cards. Both consultation cards come from one helper and spread the same section texts,
 * so a change to the count of four reaches both. The selfie timeline card is written out by hand
 * with the same fields, and holds null where it has no section texts, root or arrow. A field added
 * to the helper therefore has to be added to that card too, or the cards no longer share one
 * shape.
 */
import { type Localized, text } from '../../cms/fields.ts'
import { type PictureName, picture } from '../../pictures/index.ts'
import { words } from '../shared/words.ts'

/**
 * Puts the texts and the ways at the top level of the card, beside fixed fields that turn on
 * sign-up, the progress bar and the arrow. The two section texts are read together and split
 * differently by language: with 2 filled in, English has "2 of 4" and "sections completed", while
 * French has "Parties terminées : 2" and keeps the 4 for "sur 4". Change them as a pair.
 */
const consultation = (
  key: string,
  image: PictureName,
  ways: { navigation_reference: string; root_nav: string },
  texts: Record<'title' | 'complete_sections' | 'complete_status', Localized>,
) => ({
  key,
  ...texts,
  ...ways,
  enable_signup: true,
  enable_progress_bar: true,
  imageConnection: picture(image),
  arrow_iconConnection: picture('arrow-right'),
})

/** Each consultation has four sections that are saved. */
const ofFourSections = {
  complete_sections: text({
    en: '{completedSections} of 4',
    es: '{completedSections} de 4',
    fr: 'Parties terminées\u00a0: {completedSections}',
    de: '{completedSections} von 4',
    ja: '{completedSections} / 4',
    'zh-chs': '已完成 {completedSections}/4',
  }),
  complete_status: text({
    en: 'sections completed',
    es: 'secciones completadas',
    fr: 'sur\u00a04',
    de: 'Abschnitten fertig',
    ja: 'セクション完了',
    'zh-chs': '个部分',
  }),
}

/** My Profile: who the person is, and the ways to the consultations and to the selfie timeline. */
export const all_new_profile_page = {
  title: words.myProfile,
  sign_in_message: text({
    en: 'Sign in to keep your answers, see how far you have come and follow your skin over time.',
    es: 'Inicia sesión para guardar tus respuestas, ver cuánto has avanzado y seguir la evolución de tu piel.',
    fr: 'Connectez-vous pour garder vos réponses, voir où vous en êtes et suivre l’évolution de votre peau.',
    de: 'Melden Sie sich an, um Ihre Antworten zu behalten, Ihren Fortschritt zu sehen und Ihre Haut zu begleiten.',
    ja: 'サインインすると、回答の保存や進み具合の確認、肌の変化の記録ができます。',
    'zh-chs': '登录后可保存您的回答、查看进度并记录肌肤变化。',
  }),
  sign_up_label: words.createAccount,
  sign_in_label: words.signIn,
  profile_percentage: null,
  profile_default_imageConnection: picture('avatar'),
  consultation_cards: [
    {
      title: text({
        en: 'Get to know yourself',
        es: 'Conócete mejor',
        fr: 'Mieux vous connaître',
        de: 'Lernen Sie sich kennen',
        ja: '自分を知る',
        'zh-chs': '更了解自己',
      }),
      data: [
        consultation(
          'skin-consultation',
          'profile-skin',
          { navigation_reference: 'SkinConsultationFeature', root_nav: 'skin-profile' },
          {
            title: words.skinConsultation,
            ...ofFourSections,
          },
        ),
        consultation(
          'wellness-consultation',
          'profile-wellness',
          { navigation_reference: 'Wellness Consultation', root_nav: 'wellness-profile' },
          {
            title: words.wellnessConsultation,
            ...ofFourSections,
          },
        ),
      ],
    },
    {
      title: text({
        en: 'See your progress',
        es: 'Mira tus avances',
        fr: 'Voir vos progrès',
        de: 'Ihr Fortschritt',
        ja: '変化を見る',
        'zh-chs': '查看变化',
      }),
      data: [
        {
          title: words.selfieTimeline,
          key: 'selfie-timeline',
          enable_signup: true,
          enable_progress_bar: false,
          navigation_reference: 'Selfie Timeline',
          root_nav: null,
          complete_sections: null,
          complete_status: null,
          imageConnection: picture('profile-selfie-timeline'),
          arrow_iconConnection: null,
        },
      ],
    },
  ],
}
