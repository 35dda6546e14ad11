/*
 * Supplies the alert that comes before a routine or session while demo mode is on. It warns that
 * nothing will count for score and awards, and offers three ways on: continue in demo mode, turn
 * it off first, or cancel.
 */
import { text } from '../../cms/fields.ts'
import { words } from '../shared/words.ts'

/**
 * The message and the button that turns demo mode off exist twice, once plain and once with the
 * prefix lumbra_. The plain message speaks of a routine and the other of a session, so a change to
 * one usually needs the same change in its twin. The labels for continuing and cancelling have no
 * second form and must suit both cases.
 */
export const all_demo_mode_routine_run_alert = {
  title: text({
    en: 'Demo mode is on',
    es: 'El modo demostración está activado',
    fr: 'Le mode démo est activé',
    de: 'Der Demomodus ist an',
    ja: 'デモモードがオンです',
    'zh-chs': '演示模式已开启',
  }),
  message: text({
    en: 'This routine will not count for your score and your awards.',
    es: 'Esta rutina no contará para tu puntuación ni tus premios.',
    fr: 'Cette routine ne comptera ni pour votre score ni pour vos récompenses.',
    de: 'Diese Routine zählt nicht für Ihren Score und Ihre Auszeichnungen.',
    ja: 'このルーティンはスコアやアワードに反映されません。',
    'zh-chs': '此护理程序不会计入您的评分和奖励。',
  }),
  lumbra_message: text({
    en: 'This session will not count for your score and your awards.',
    es: 'Esta sesión no contará para tu puntuación ni tus premios.',
    fr: 'Cette séance ne comptera ni pour votre score ni pour vos récompenses.',
    de: 'Diese Sitzung zählt nicht für Ihren Score und Ihre Auszeichnungen.',
    ja: 'このセッションはスコアやアワードに反映されません。',
    'zh-chs': '此次护理不会计入您的评分和奖励。',
  }),
  continue_button_text: text({
    en: 'Continue in demo mode',
    es: 'Continuar en modo demostración',
    fr: 'Continuer en mode démo',
    de: 'Im Demomodus weiter',
    ja: 'デモモードで続ける',
    'zh-chs': '以演示模式继续',
  }),
  disable_and_continue_button_text: text({
    en: 'Turn it off and start',
    es: 'Desactivarlo y empezar',
    fr: 'Le désactiver et commencer',
    de: 'Ausschalten und starten',
    ja: 'オフにして始める',
    'zh-chs': '关闭并开始',
  }),
  lumbra_disable_and_continue_button_text: text({
    en: 'Turn it off and go on',
    es: 'Desactivarlo y seguir',
    fr: 'Le désactiver et continuer',
    de: 'Ausschalten und weiter',
    ja: 'オフにして続ける',
    'zh-chs': '关闭并继续',
  }),
  cancel_button_text: words.cancel,
}
