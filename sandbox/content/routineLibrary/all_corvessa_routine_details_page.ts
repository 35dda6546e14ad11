/*
 * Holds the texts of a page about one routine: its headings, its buttons, and what it says while a
 * routine is added, removed or deleted and when that fails. The texts for adding and removing are
 * read from the management page, so that both pages use the same words, while deleting has its
 * own. They are read as soon as this module loads, so the management page must not import this one
 * in turn: in such a cycle its object could still be unset here.
 */
import { text } from '../../cms/fields.ts'
import { words } from '../shared/words.ts'
import { all_corvessa_routine_management_page } from './all_corvessa_routine_management_page.ts'

/**
 * Adding, removing and deleting have three fields each: a text for the wait, a title for the
 * failure and a message below it. The six fields for adding and removing point to fields of the
 * same name on the management page, so their wording is changed there, and a field renamed there
 * must be renamed here too. For deleting, only the message is borrowed, from the shared words.
 */
export const all_corvessa_routine_details_page = {
  title: text({
    en: 'Routine',
    es: 'Rutina',
    fr: 'Routine',
    de: 'Routine',
    ja: 'ルーティン',
    'zh-chs': '护理程序',
  }),
  customize_routine_button_text: text({
    en: 'Make it your own',
    es: 'Hazla a tu medida',
    fr: 'Personnaliser',
    de: 'Anpassen',
    ja: '自分用にアレンジ',
    'zh-chs': '自定义',
  }),
  edit_routine_button_text: text({
    en: 'Edit routine',
    es: 'Editar rutina',
    fr: 'Modifier la routine',
    de: 'Routine bearbeiten',
    ja: 'ルーティンを編集',
    'zh-chs': '编辑护理程序',
  }),
  routine_preview_title: text({
    en: 'Step by step',
    es: 'Paso a paso',
    fr: 'Pas à pas',
    de: 'Schritt für Schritt',
    ja: 'ステップ',
    'zh-chs': '护理步骤',
  }),
  products_title: text({
    en: 'Use it with',
    es: 'Úsalo con',
    fr: 'À utiliser avec',
    de: 'Passt dazu',
    ja: '一緒に使う製品',
    'zh-chs': '搭配使用',
  }),
  considerations_title: text({
    en: 'You might like',
    es: 'Te puede gustar',
    fr: 'Vous aimerez aussi',
    de: 'Das könnte Ihnen gefallen',
    ja: 'おすすめ',
    'zh-chs': '您可能会喜欢',
  }),
  run_routine_button_text: text({
    en: 'Start the routine',
    es: 'Empezar la rutina',
    fr: 'Commencer la routine',
    de: 'Routine starten',
    ja: 'ルーティンを始める',
    'zh-chs': '开始护理程序',
  }),
  adding_routine_distractor_text:
    all_corvessa_routine_management_page.adding_routine_distractor_text,
  add_routine_failed_alert_title:
    all_corvessa_routine_management_page.add_routine_failed_alert_title,
  add_routine_failed_alert_message:
    all_corvessa_routine_management_page.add_routine_failed_alert_message,
  removing_routine_distractor_text:
    all_corvessa_routine_management_page.removing_routine_distractor_text,
  remove_routine_failed_alert_title:
    all_corvessa_routine_management_page.remove_routine_failed_alert_title,
  remove_routine_failed_alert_message:
    all_corvessa_routine_management_page.remove_routine_failed_alert_message,
  deleting_routine_distractor_text: text({
    en: 'Deleting your routine',
    es: 'Eliminando tu rutina',
    fr: 'Suppression de votre routine',
    de: 'Ihre Routine wird gelöscht',
    ja: 'ルーティンを削除しています',
    'zh-chs': '正在删除您的护理程序',
  }),
  delete_routine_failed_alert_title: text({
    en: 'Your routine was not deleted',
    es: 'Tu rutina no se ha eliminado',
    fr: 'Votre routine n’a pas été supprimée',
    de: 'Ihre Routine wurde nicht gelöscht',
    ja: 'ルーティンを削除できませんでした',
    'zh-chs': '您的护理程序未能删除',
  }),
  delete_routine_failed_alert_message: words.checkConnection,
}
