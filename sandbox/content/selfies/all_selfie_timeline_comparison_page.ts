/*
 * Holds the labels, pictures and day limits for comparing two selfies and for sharing the result.
 * The values are built once, when the module loads, and nothing here reacts to the user: whoever
 * reads the object applies the limits and puts numbers in for `$1`. The sharing texts follow the
 * order of the steps: the button, the two messages for an unsuitable gap, the agreement, then the
 * words that go with the picture.
 */
import { text } from '../../cms/fields.ts'
import { picture } from '../../pictures/index.ts'
import { words } from '../shared/words.ts'

/**
 * Labels both the share button on the page and the accept button of the agreement, so a change of
 * wording here reaches both.
 */
const share = text({
  en: 'Share',
  es: 'Compartir',
  fr: 'Partager',
  de: 'Teilen',
  ja: '共有',
  'zh-chs': '分享',
})

/**
 * The gap text puts its number after a colon in the European languages, so "Days between them: 1"
 * reads as well as 12 would. The two limit messages do use a plural around `$1`, which suits 7 and
 * 365 but would not suit a limit of 1. They say "at least" and "at most", so by their wording gaps
 * of exactly 7 and exactly 365 days are allowed, while 6 is too short and 366 too long. The
 * agreement body ends in a colon in every language because the privacy link follows it. That
 * link's path ends in the `privacy-notice` key of `documents`, so the two must be renamed
 * together.
 */
export const all_selfie_timeline_comparison_page = {
  title: text({
    en: 'Comparison',
    es: 'Comparación',
    fr: 'Comparaison',
    de: 'Vergleich',
    ja: '比較',
    'zh-chs': '对比',
  }),
  overlay_button_text: text({
    en: 'Overlay',
    es: 'Superpuestos',
    fr: 'Superposés',
    de: 'Übereinander',
    ja: '重ねる',
    'zh-chs': '重叠',
  }),
  side_by_side_button_text: text({
    en: 'Side by side',
    es: 'Lado a lado',
    fr: 'Côte à côte',
    de: 'Nebeneinander',
    ja: '並べる',
    'zh-chs': '并排',
  }),
  half_face_view_slider_handleConnection: picture('selfie-handle'),
  before_text_header: text({
    en: 'Before',
    es: 'Antes',
    fr: 'Avant',
    de: 'Vorher',
    ja: '以前',
    'zh-chs': '之前',
  }),
  after_text_header: text({
    en: 'After',
    es: 'Después',
    fr: 'Après',
    de: 'Nachher',
    ja: '以後',
    'zh-chs': '之后',
  }),
  // "$1" may be 1.
  selfies_days_apart_text: text({
    en: 'Days between them: $1',
    es: 'Días entre ellos: $1',
    fr: 'Jours entre les deux\u202f: $1',
    de: 'Tage dazwischen: $1',
    ja: '$1日の間隔',
    'zh-chs': '相隔 $1 天',
  }),
  selfies_same_day_text: text({
    en: 'Taken on the same day',
    es: 'Del mismo día',
    fr: 'Pris le même jour',
    de: 'Vom selben Tag',
    ja: '同じ日に撮影',
    'zh-chs': '同一天拍摄',
  }),
  new_comparison_button_text: text({
    en: 'Compare others',
    es: 'Comparar otros',
    fr: 'Comparer d’autres',
    de: 'Andere vergleichen',
    ja: '他を比べる',
    'zh-chs': '对比其他',
  }),
  // The app zooms by pinching.
  selfie_compare_zoom_inConnection: null,
  selfie_compare_zoom_outConnection: null,

  share_button_text: share,
  share_button_iconConnection: picture('selfie-share'),
  share_photo_min_days: 7,
  share_photo_max_days: 365,
  share_photos_too_short: text({
    en: 'To share them, choose selfies that lie at least $1 days apart.',
    es: 'Para compartirlos, elige selfies con al menos $1 días de diferencia.',
    fr: 'Pour les partager, choisissez des selfies pris à au moins $1 jours d’intervalle.',
    de: 'Zum Teilen wählen Sie bitte Selfies, zwischen denen mindestens $1 Tage liegen.',
    ja: '共有するには、$1日以上の間隔があるセルフィーを選んでください。',
    'zh-chs': '若要分享，请选择至少相隔 $1 天的自拍。',
  }),
  share_photos_too_long: text({
    en: 'To share them, choose selfies that lie at most $1 days apart.',
    es: 'Para compartirlos, elige selfies con un máximo de $1 días de diferencia.',
    fr: 'Pour les partager, choisissez des selfies pris à $1 jours d’intervalle au plus.',
    de: 'Zum Teilen wählen Sie bitte Selfies, zwischen denen höchstens $1 Tage liegen.',
    ja: '共有するには、間隔が$1日以内のセルフィーを選んでください。',
    'zh-chs': '若要分享，请选择相隔不超过 $1 天的自拍。',
  }),

  sharing_agreement_title: text({
    en: 'Before you share',
    es: 'Antes de compartir',
    fr: 'Avant de partager',
    de: 'Bevor Sie teilen',
    ja: '共有する前に',
    'zh-chs': '分享之前',
  }),
  sharing_agreement_subtitle: text({
    en: 'You are about to give others a picture of your face. Once it has left your phone, Pelto cannot take it back.',
    es: 'Vas a dar a otras personas una foto de tu cara. Cuando salga de tu teléfono, Pelto no podrá recuperarla.',
    fr: 'Vous allez confier à d’autres une image de votre visage. Une fois qu’elle a quitté votre téléphone, Pelto ne peut plus la reprendre.',
    de: 'Sie geben gleich ein Bild Ihres Gesichts weiter. Sobald es Ihr Telefon verlassen hat, kann Pelto es nicht mehr zurückholen.',
    ja: 'お顔の写真をほかの人に渡そうとしています。一度送った写真は、Peltoでは取り消せません。',
    'zh-chs': '您即将把自己的面部照片交给他人。照片一旦离开您的手机，Pelto 便无法收回。',
  }),
  sharing_agreement_body: text({
    en: 'I want to share this picture. How Pelto treats my photos:',
    es: 'Quiero compartir esta foto. Cómo trata Pelto mis fotos:',
    fr: 'Je souhaite partager cette image. Comment Pelto traite mes photos\u202f:',
    de: 'Ich möchte dieses Bild teilen. Wie Pelto mit meinen Fotos umgeht:',
    ja: 'この写真を共有します。写真の取り扱いについて：',
    'zh-chs': '我希望分享这张照片。Pelto 如何处理我的照片：',
  }),
  sharing_agreement_link_url: {
    title: words.privacyNotice,
    href: '/site/documents/privacy-notice',
  },
  share_modal_accept_button: share,
  share_modal_cancel_button: words.cancel,
  // The sentence around the link stands in the body now.
  sharing_agreement_link_prefix: null,
  sharing_agreement_link_url_text: null,
  sharing_agreement_link_suffix: null,

  selfie_share_copy_1: text({
    en: 'My own photos, taken with Pelto. Everybody’s skin is different.',
    es: 'Mis propias fotos, hechas con Pelto. Cada piel es distinta.',
    fr: 'Mes propres photos, prises avec Pelto. Chaque peau est différente.',
    de: 'Meine eigenen Fotos, aufgenommen mit Pelto. Jede Haut ist anders.',
    ja: 'Peltoで撮影した本人の写真です。肌の変化には個人差があります。',
    'zh-chs': '本人照片，由 Pelto 拍摄。肌肤状况因人而异。',
  }),
  sharing_default_title: text({
    en: 'My skin with Pelto',
    es: 'Mi piel con Pelto',
    fr: 'Ma peau avec Pelto',
    de: 'Meine Haut mit Pelto',
    ja: 'Peltoで見る私の肌',
    'zh-chs': '我的肌肤与 Pelto',
  }),
  sharing_default_message: null,
}
