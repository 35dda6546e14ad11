import { text } from '../../cms/fields.ts'
import { picture } from '../../pictures/index.ts'

/** The questions before somebody leaves. The app names the page in the place of "{Section Name}". */
export const all_commonwellnessstrings = {
  title: null,
  exit_popup_iconConnection: picture('section-warning'),
  exit_popup_title: text({
    en: 'Leave the consultation?',
    es: '¿Salir de la consulta?',
    fr: 'Quitter le bilan\u202f?',
    de: 'Beratung verlassen?',
    ja: 'カウンセリングを終了しますか？',
    'zh-chs': '退出咨询？',
  }),
  exit_section_popup_title: text({
    en: 'Leave this section?',
    es: '¿Salir de esta sección?',
    fr: 'Quitter cette partie\u202f?',
    de: 'Diesen Abschnitt verlassen?',
    ja: 'このセクションを離れますか？',
    'zh-chs': '离开此部分？',
  }),
  exit_popup_subtitle: text({
    en: 'You are leaving “{Section Name}”. Only finished sections are saved.',
    es: 'Vas a salir de «{Section Name}». Solo se guardan las secciones terminadas.',
    fr: 'Vous quittez «\u00a0{Section Name}\u00a0». Seules les parties terminées sont enregistrées.',
    de: 'Sie verlassen „{Section Name}“. Nur fertige Abschnitte werden gespeichert.',
    ja: '「{Section Name}」を離れます。保存されるのは完了したセクションだけです。',
    'zh-chs': '您将离开“{Section Name}”。只有已完成的部分会被保存。',
  }),
  continue_btn: text({
    en: 'Leave',
    es: 'Salir',
    fr: 'Quitter',
    de: 'Verlassen',
    ja: '離れる',
    'zh-chs': '离开',
  }),
  cancel_btn: text({
    en: 'Stay here',
    es: 'Quedarme aquí',
    fr: 'Rester ici',
    de: 'Hier bleiben',
    ja: 'このまま続ける',
    'zh-chs': '留在这里',
  }),
}
