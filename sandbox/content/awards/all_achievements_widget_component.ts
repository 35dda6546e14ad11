/*
 * Supplies the words and pictures of the awards widget, both for a person with a challenge and for
 * one without. Words go through text with six languages each, while the two pictures are resolved
 * by name once and have no variant for a language.
 */
import { text } from '../../cms/fields.ts'
import { picture } from '../../pictures/index.ts'

/**
 * The fields starting with no_challenges belong to the empty state: one text shared by two
 * pictures, one for each device family, so its wording has to suit both.
 */
export const all_achievements_widget_component = {
  active_challenge_header: text({
    en: 'Your challenge',
    es: 'Tu reto',
    fr: 'Votre défi',
    de: 'Ihre Herausforderung',
    ja: 'あなたのチャレンジ',
    'zh-chs': '您的挑战',
  }),
  edit_button_text: text({
    en: 'Edit',
    es: 'Editar',
    fr: 'Modifier',
    de: 'Bearbeiten',
    ja: '編集',
    'zh-chs': '编辑',
  }),
  no_challenges_glisane_imageConnection: picture('challenge-glisane'),
  no_challenges_corvessa_imageConnection: picture('challenge-corvessa'),
  no_challenges_text: text({
    en: 'You have no challenge yet. Pick an award to work towards.',
    es: 'Aún no tienes ningún reto. Elige un premio como meta.',
    fr: 'Vous n’avez pas encore de défi. Choisissez une récompense à atteindre.',
    de: 'Sie haben noch keine Herausforderung. Wählen Sie eine Auszeichnung als Ziel.',
    ja: 'チャレンジはまだありません。目指すアワードを選びましょう。',
    'zh-chs': '您还没有挑战。选择一个想要获得的奖励吧。',
  }),
  manage_challenges_button_text: text({
    en: 'Choose challenges',
    es: 'Elegir retos',
    fr: 'Choisir des défis',
    de: 'Herausforderungen wählen',
    ja: 'チャレンジを選ぶ',
    'zh-chs': '选择挑战',
  }),
  recently_earned_header: text({
    en: 'Recently earned',
    es: 'Conseguidos hace poco',
    fr: 'Obtenues récemment',
    de: 'Zuletzt erreicht',
    ja: '最近獲得したアワード',
    'zh-chs': '最近获得',
  }),
  usage_and_awards_button_text: text({
    en: 'Usage and awards',
    es: 'Uso y premios',
    fr: 'Utilisation et récompenses',
    de: 'Nutzung und Auszeichnungen',
    ja: '使用状況とアワード',
    'zh-chs': '使用情况与奖励',
  }),
}
