/*
 * Supplies the texts of a profile page in four languages, with its cards grouped into two
 * sections. English spells out each card in full, with keys, navigation targets, pictures and
 * flags. The other languages build theirs with consultations and tools, which return the same
 * nesting of section and cards but carry words only. Sections and cards therefore follow the
 * English order: two consultations first, then the selfie timeline.
 */
import type { Content } from '../cms/content.ts'
import { picture } from '../pictures/index.ts'

/**
 * Gives both helpers one return type, so that their results can stand side by side in
 * consultation_cards.
 */
type SectionTexts = {
  title: string
  /**
   * The two progress texts are optional because a card made by tools has none.
   */
  data: { title: string; complete_sections?: string; complete_status?: string }[]
}

/**
 * Each card is a tuple of name, progress text and the text that completes it. Languages may split
 * the phrase differently: English has the total in the first part, '{completedSections} of 4',
 * while Spanish moves it to the second, so 3 in the placeholder reads 'Secciones completadas: 3'
 * and 'de 4'. Keep {completedSections} spelled the same in every language, and change a total in
 * all of them together.
 */
const consultations = (title: string, ...cards: [string, string, string][]): SectionTexts => ({
  title,
  data: cards.map(([name, complete_sections, complete_status]) => ({
    title: name,
    complete_sections,
    complete_status,
  })),
})

/**
 * For cards without progress, so a name is all they need. The progress fields are absent here,
 * where the English card sets them to null.
 */
const tools = (title: string, ...cards: string[]): SectionTexts => ({
  title,
  data: cards.map(name => ({ title: name })),
})

/** My Profile: who the person is, and the ways to the consultations and to the selfie timeline. */
export const all_new_profile_page: Content = [
  {
    en: {
      title: 'My Profile',
      sign_in_message:
        'Sign in to keep your answers, see how far you have come and follow your skin over time.',
      sign_up_label: 'Create an account',
      sign_in_label: 'Sign in',
      profile_percentage: null,
      profile_default_imageConnection: picture('avatar'),
      consultation_cards: [
        {
          title: 'Get to know yourself',
          data: [
            {
              title: 'Skin consultation',
              key: 'skin-consultation',
              enable_signup: true,
              enable_progress_bar: true,
              navigation_reference: 'SkinConsultationFeature',
              root_nav: 'skin-profile',
              complete_sections: '{completedSections} of 4',
              complete_status: 'sections completed',
              imageConnection: picture('profile-skin'),
              arrow_iconConnection: picture('arrow-right'),
            },
            {
              title: 'Wellness consultation',
              key: 'wellness-consultation',
              enable_signup: true,
              enable_progress_bar: true,
              navigation_reference: 'Wellness Consultation',
              root_nav: 'wellness-profile',
              complete_sections: '{completedSections} of 6',
              complete_status: 'sections completed',
              imageConnection: picture('profile-wellness'),
              arrow_iconConnection: picture('arrow-right'),
            },
          ],
        },
        {
          title: 'See your progress',
          data: [
            {
              title: 'Selfie timeline',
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
    },
    es: {
      title: 'Mi perfil',
      sign_in_message:
        'Inicia sesión para guardar tus respuestas, ver cuánto has avanzado y seguir la evolución de tu piel.',
      sign_up_label: 'Crear una cuenta',
      sign_in_label: 'Iniciar sesión',
      consultation_cards: [
        consultations(
          'Conócete mejor',
          ['Consulta de piel', 'Secciones completadas: {completedSections}', 'de\u00a04'],
          ['Consulta de bienestar', 'Secciones completadas: {completedSections}', 'de\u00a06'],
        ),
        tools('Mira tus avances', 'Diario de selfis'),
      ],
    },
    fr: {
      title: 'Mon profil',
      sign_in_message:
        'Connectez-vous pour garder vos réponses, voir où vous en êtes et suivre l’évolution de votre peau.',
      sign_up_label: 'Créer un compte',
      sign_in_label: 'Se connecter',
      consultation_cards: [
        consultations(
          'Mieux vous connaître',
          ['Bilan de peau', 'Parties terminées\u00a0: {completedSections}', 'sur\u00a04'],
          ['Bilan bien-être', 'Parties terminées\u00a0: {completedSections}', 'sur\u00a06'],
        ),
        tools('Voir vos progrès', 'Journal de selfies'),
      ],
    },
    ja: {
      title: 'マイページ',
      sign_in_message: 'サインインすると、回答の保存や進み具合の確認、肌の変化の記録ができます。',
      sign_up_label: 'アカウントを作成',
      sign_in_label: 'サインイン',
      consultation_cards: [
        consultations(
          '自分を知る',
          ['肌カウンセリング', '{completedSections} / 4', 'セクション完了'],
          ['ウェルネス相談', '{completedSections} / 6', 'セクション完了'],
        ),
        tools('変化を見る', 'セルフィー記録'),
      ],
    },
  },
]
