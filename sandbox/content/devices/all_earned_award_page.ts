/*
 * Holds the words and the two word logos of the page that congratulates the user on an award. The
 * message is split in two, so that its second part can be handled apart from the sentence before
 * it.
 */
import { text } from '../../cms/fields.ts'
import { picture } from '../../pictures/index.ts'

/**
 * The first part of the message carries its own separator: a space at the end in the European
 * languages, a full-width colon in Japanese and Chinese. Without it the two parts would run
 * together. In multiple_awarded_label, $1 is a count, so 3 gives "Earned 3 times".
 */
export const all_earned_award_page = {
  headline: text({
    en: 'Congratulations!',
    es: '¡Enhorabuena!',
    fr: 'Félicitations\u00a0!',
    de: 'Herzlichen Glückwunsch!',
    ja: 'お見事です！',
    'zh-chs': '恭喜！',
  }),
  message_part_1: text({
    en: 'You have earned the award ',
    es: 'Has conseguido el premio ',
    fr: 'Vous avez gagné la récompense ',
    de: 'Sie haben sich diese Auszeichnung verdient: ',
    ja: '獲得したアワード：',
    'zh-chs': '您获得了奖励：',
  }),
  message_part_2: '$1',
  single_awarded_label: text({
    en: 'Earned for the first time',
    es: 'Conseguido por primera vez',
    fr: 'Gagnée pour la première fois',
    de: 'Zum ersten Mal verdient',
    ja: '初めて獲得しました',
    'zh-chs': '首次获得',
  }),
  multiple_awarded_label: text({
    en: 'Earned $1 times',
    es: 'Conseguido $1 veces',
    fr: 'Gagnée $1 fois',
    de: '$1-mal verdient',
    ja: '$1回獲得',
    'zh-chs': '已获得 $1 次',
  }),
  got_it_button_text: text({
    en: 'Got it',
    es: 'Entendido',
    fr: 'Compris',
    de: 'Verstanden',
    ja: '閉じる',
    'zh-chs': '知道了',
  }),
  disclaimer_alert_title: text({
    en: 'About this award',
    es: 'Sobre este premio',
    fr: 'À propos de cette récompense',
    de: 'Über diese Auszeichnung',
    ja: 'このアワードについて',
    'zh-chs': '关于此奖励',
  }),
  glisane_logoConnection: picture('glisane-word'),
  corvessa_logoConnection: picture('corvessa-word'),
}
