/*
 * Holds the headings for a section of the consultation, in one pair for a completed section and
 * one for an unanswered one, with the labels to go on or back. No text names a section, so the
 * same wording fits whichever one it stands for. The progress and continue labels are shared with
 * neighbouring content and are not worded here.
 */
import { text } from '../../cms/fields.ts'
import { continueLabel } from '../skinConsultation/skinSection.ts'
import { progressLabel } from './progressLabel.ts'

/**
 * In French the incomplete subtitle, "Une seule suffit", takes its noun from "réponse" in the
 * title above it, so reword the two together.
 */
export const all_consultation_section_summary = {
  type: 'skin_consultation',
  header_title_completed: text({
    en: 'Well done!',
    es: '¡Muy bien!',
    fr: 'Bravo\u202f!',
    de: 'Sehr schön!',
    ja: '完了しました！',
    'zh-chs': '做得好！',
  }),
  header_subtitle_completed: text({
    en: 'We know your skin a little better now.',
    es: 'Ahora conocemos un poco mejor tu piel.',
    fr: 'Nous connaissons un peu mieux votre peau.',
    de: 'Jetzt kennen wir Ihre Haut ein wenig besser.',
    ja: 'あなたの肌のことが、少しわかりました。',
    'zh-chs': '我们对您的肌肤又多了一些了解。',
  }),
  header_title_incomplete: text({
    en: 'Not answered yet',
    es: 'Aún sin responder',
    fr: 'Pas encore de réponse',
    de: 'Noch nicht beantwortet',
    ja: 'まだ回答がありません',
    'zh-chs': '尚未回答',
  }),
  header_subtitle_incomplete: text({
    en: 'One answer is enough to begin.',
    es: 'Para empezar basta una.',
    fr: 'Une seule suffit pour commencer.',
    de: 'Eine Antwort genügt für den Anfang.',
    ja: 'まずはひとつだけでも大丈夫です。',
    'zh-chs': '先回答一个问题就好。',
  }),
  header_progress_label: progressLabel,
  continue_button_label: continueLabel,
  revisit_button_label: text({
    en: 'Back to this section',
    es: 'Volver a esta sección',
    fr: 'Revenir à cette partie',
    de: 'Zurück zum Abschnitt',
    ja: 'このセクションに戻る',
    'zh-chs': '返回本部分',
  }),
}
