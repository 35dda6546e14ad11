/*
 * Supplies the texts and icons for looking at a single selfie and deleting it. The delete button
 * leads to a question that warns of the loss, and a separate message covers a deletion that fails.
 */
import { text } from '../../cms/fields.ts'
import { picture } from '../../pictures/index.ts'

/**
 * Shared by the button on the page and the confirming button in the dialog, so both name the
 * action alike.
 */
const deleteIt = text({
  en: 'Delete',
  es: 'Eliminar',
  fr: 'Supprimer',
  de: 'Löschen',
  ja: '削除する',
  'zh-chs': '删除',
})

/**
 * The dialog's subtitle promises that the selfie exists on this phone alone, as the splash page
 * also does. Storing selfies anywhere else would make both texts untrue, in all six languages.
 */
export const all_selfie_timeline_photo_detail_page = {
  title: text({
    en: 'Your selfie',
    es: 'Tu selfie',
    fr: 'Votre selfie',
    de: 'Ihr Selfie',
    ja: 'セルフィー',
    'zh-chs': '您的自拍',
  }),
  selfie_caption_textfield_iconConnection: picture('selfie-caption'),
  selfie_detail_delete_button: deleteIt,
  selfie_delete_button_iconConnection: picture('selfie-delete'),

  delete_selfie_modal_alert_iconConnection: picture('section-warning'),
  delete_selfie_modal_title: text({
    en: 'Delete this selfie?',
    es: '¿Eliminar este selfie?',
    fr: 'Supprimer ce selfie\u202f?',
    de: 'Dieses Selfie löschen?',
    ja: 'このセルフィーを削除しますか？',
    'zh-chs': '删除这张自拍？',
  }),
  delete_selfie_modal_subtitle: text({
    en: 'It lies on this phone alone, so nobody can bring it back.',
    es: 'Solo está en este teléfono, así que no se podrá recuperar.',
    fr: 'Il ne se trouve que sur ce téléphone et ne pourra pas être récupéré.',
    de: 'Es liegt nur auf diesem Telefon und lässt sich nicht wiederherstellen.',
    ja: 'このスマートフォンだけに保存されているため、元に戻せません。',
    'zh-chs': '它只保存在这部手机上，删除后无法恢复。',
  }),
  delete_selfie_modal_confirm: deleteIt,
  selfie_delete_error: text({
    en: 'The selfie could not be deleted. Please try again.',
    es: 'No se ha podido eliminar el selfie. Inténtalo de nuevo.',
    fr: 'Le selfie n’a pas pu être supprimé. Veuillez réessayer.',
    de: 'Das Selfie konnte nicht gelöscht werden. Bitte versuchen Sie es noch einmal.',
    ja: 'セルフィーを削除できませんでした。もう一度お試しください。',
    'zh-chs': '自拍未能删除，请重试。',
  }),
}
