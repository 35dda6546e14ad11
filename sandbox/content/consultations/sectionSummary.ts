import { text } from '../../cms/fields.ts'
import { picture } from '../../pictures/index.ts'

/** What is said at the end of a section, in each consultation. */
export const sectionSummary = {
  completed_title: text({
    en: 'Saved',
    es: 'Guardado',
    fr: 'C’est enregistré',
    de: 'Gespeichert',
    ja: '保存しました',
    'zh-chs': '已保存',
  }),
  completed_subtitle: text({
    en: 'Thank you for your answers.',
    es: 'Gracias por tus respuestas.',
    fr: 'Merci pour vos réponses.',
    de: 'Danke für Ihre Antworten.',
    ja: 'ご回答ありがとうございます。',
    'zh-chs': '感谢您的回答。',
  }),
  not_completed_title: text({
    en: 'Nothing answered yet',
    es: 'Aún sin respuestas',
    fr: 'Pas encore de réponse',
    de: 'Noch nichts beantwortet',
    ja: 'まだ回答がありません',
    'zh-chs': '尚未作答',
  }),
  not_completed_subtitle: text({
    en: 'You can come back to it whenever you like.',
    es: 'Puedes volver cuando quieras.',
    fr: 'Vous pouvez y revenir quand vous voulez.',
    de: 'Sie können jederzeit darauf zurückkommen.',
    ja: 'いつでも続きから回答できます。',
    'zh-chs': '您可以随时回来作答。',
  }),
  completed_status: text({
    en: '{percentage}% of all sections done',
    es: '{percentage}\u00a0% de las secciones',
    fr: '{percentage}\u00a0% des parties terminées',
    de: '{percentage}\u00a0% der Abschnitte fertig',
    ja: '全体の{percentage}%が完了',
    'zh-chs': '已完成全部内容的 {percentage}%',
  }),
  section_progress_image: {
    completed_iconConnection: picture('section-done'),
    not_completed_iconConnection: picture('section-unanswered'),
    default_iconConnection: picture('section-open'),
  },
  back_button: null,
  back_arrowConnection: null,
}
