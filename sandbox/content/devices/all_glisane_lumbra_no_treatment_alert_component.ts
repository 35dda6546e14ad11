/*
 * Holds the words of an alert for two cases in which there is no treatment to show. In one the app
 * does not know the treatment on the device, and in the other the presets are out of date. The
 * second pair of texts has the prefix sync_required_, and one button text serves both.
 */
import { text } from '../../cms/fields.ts'

/**
 * Use a title with the message of its own case: only the sync_required_ message tells the user
 * what to do, which is to sync in the treatment library.
 */
export const all_glisane_lumbra_no_treatment_alert_component = {
  title: text({
    en: 'Nothing to show',
    es: 'Nada que mostrar',
    fr: 'Rien à afficher',
    de: 'Nichts anzuzeigen',
    ja: '表示できるものがありません',
    'zh-chs': '没有可显示的内容',
  }),
  message: text({
    en: 'The app does not know the treatment on your device.',
    es: 'La app no conoce el tratamiento de tu dispositivo.',
    fr: "L'application ne connaît pas le soin de votre appareil.",
    de: 'Die App kennt die Behandlung auf Ihrem Gerät nicht.',
    ja: 'デバイスのトリートメントはアプリに登録されていません。',
    'zh-chs': '应用无法识别设备上的护理。',
  }),
  sync_required_title: text({
    en: 'Your presets are not up to date',
    es: 'Tus programas no están actualizados',
    fr: 'Vos programmes ne sont pas à jour',
    de: 'Ihre Programme sind nicht aktuell',
    ja: 'プリセットが最新ではありません',
    'zh-chs': '您的预设不是最新的',
  }),
  sync_required_message: text({
    en: 'Sync your device in the treatment library, and then start again.',
    es: 'Sincroniza el dispositivo en la biblioteca de tratamientos y vuelve a empezar.',
    fr: 'Synchronisez votre appareil dans la bibliothèque de soins, puis recommencez.',
    de: 'Synchronisieren Sie Ihr Gerät in der Behandlungsbibliothek und starten Sie dann erneut.',
    ja: 'トリートメントライブラリで同期してから、もう一度開始してください。',
    'zh-chs': '请在护理库中同步设备后重新开始。',
  }),
  okay_button_text: text({ en: 'OK', es: 'OK', fr: 'OK', de: 'OK', ja: 'OK', 'zh-chs': '好' }),
}
