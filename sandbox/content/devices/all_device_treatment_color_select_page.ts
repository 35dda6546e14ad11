/*
 * Holds the translated words of the page where the user picks the color in which the device lights
 * up for a treatment.
 */
import { text } from '../../cms/fields.ts'

/**
 * The label for a color in use says that it is taken, not that it is the current choice: the
 * German word is "Vergeben". Keep that sense in a new translation.
 */
export const all_device_treatment_color_select_page = {
  title: text({
    en: 'Choose a color',
    es: 'Elige un color',
    fr: 'Choisir une couleur',
    de: 'Farbe wählen',
    ja: 'カラーを選択',
    'zh-chs': '选择颜色',
  }),
  instructions: text({
    en: 'Your device lights up in this color when the treatment is selected.',
    es: 'Tu dispositivo se ilumina en este color cuando el tratamiento está seleccionado.',
    fr: 'Votre appareil s’allume de cette couleur quand le soin est sélectionné.',
    de: 'In dieser Farbe leuchtet Ihr Gerät, wenn die Behandlung ausgewählt ist.',
    ja: 'このトリートメントを選ぶと、デバイスがこの色に光ります。',
    'zh-chs': '选中该护理时，仪器会亮起此颜色。',
  }),
  already_in_use_label: text({
    en: 'In use',
    es: 'En uso',
    fr: 'Utilisée',
    de: 'Vergeben',
    ja: '使用中',
    'zh-chs': '已使用',
  }),
  next_button_text: text({
    en: 'Next',
    es: 'Siguiente',
    fr: 'Suivant',
    de: 'Weiter',
    ja: '次へ',
    'zh-chs': '下一步',
  }),
}
