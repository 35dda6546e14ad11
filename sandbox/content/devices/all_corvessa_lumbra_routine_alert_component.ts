/*
 * Supplies the alert for a routine that is about to begin while the device is still busy with a
 * session started on the device itself. It explains the conflict and offers to start the routine
 * or to cancel.
 */
import { text } from '../../cms/fields.ts'
import { words } from '../shared/words.ts'

/**
 * The message tells people that the running session has to end first. The continue label names the
 * routine, so that it cannot be read as continuing the session.
 */
export const all_corvessa_lumbra_routine_alert_component = {
  title: text({
    en: 'Your device is already at work',
    es: 'Tu dispositivo ya está en marcha',
    fr: 'Votre appareil est déjà au travail',
    de: 'Ihr Gerät arbeitet schon',
    ja: 'デバイスはすでに動作中です',
    'zh-chs': '仪器已在运行',
  }),
  message: text({
    en: 'A session that you started on the device is running. It has to end before the routine begins.',
    es: 'Hay una sesión iniciada en el dispositivo. Tiene que terminar antes de que empiece la rutina.',
    fr: 'Une séance lancée sur l’appareil est en cours. Elle doit se terminer avant que la routine commence.',
    de: 'Eine Sitzung, die Sie am Gerät gestartet haben, läuft noch. Sie muss enden, bevor die Routine beginnt.',
    ja: 'デバイスで始めたセッションが続いています。ルーティンを始める前に終了する必要があります。',
    'zh-chs': '您在仪器上启动的护理仍在进行。需要先结束它，才能开始护理程序。',
  }),
  continue_button_text: text({
    en: 'Start the routine',
    es: 'Empezar la rutina',
    fr: 'Commencer la routine',
    de: 'Routine starten',
    ja: 'ルーティンを始める',
    'zh-chs': '开始护理程序',
  }),
  cancel_button_text: words.cancel,
}
