/*
 * Supplies the labels and the header picture for a summary of a finished routine, in six
 * languages. Only the completion text has a $1, and it stands where the sentence wants a date; the
 * other texts are plain labels.
 */
import { text } from '../../cms/fields.ts'
import { picture } from '../../pictures/index.ts'

/**
 * The place of $1 differs by language: Japanese puts it first, the others last, so it can't simply
 * be joined to the end.
 */
export const all_corvessa_routine_summary = {
  title: text({
    en: 'Your routine',
    es: 'Tu rutina',
    fr: 'Votre routine',
    de: 'Ihre Routine',
    ja: 'あなたのルーティン',
    'zh-chs': '您的护理程序',
  }),
  header_background_imageConnection: picture('usage-routine'),
  completed_text: text({
    en: 'Completed on $1',
    es: 'Completada el $1',
    fr: 'Terminée le $1',
    de: 'Beendet am $1',
    ja: '$1に完了',
    'zh-chs': '完成于 $1',
  }),
  total_time_label: text({
    en: 'Total time',
    es: 'Tiempo total',
    fr: 'Durée totale',
    de: 'Gesamtzeit',
    ja: '合計時間',
    'zh-chs': '总时长',
  }),
  areas_label: text({
    en: 'Areas',
    es: 'Zonas',
    fr: 'Zones',
    de: 'Bereiche',
    ja: '部位',
    'zh-chs': '部位',
  }),
  scrub_alerts_label: text({
    en: 'Movement alerts',
    es: 'Avisos de movimiento',
    fr: 'Alertes de mouvement',
    de: 'Hinweise',
    ja: '動きのお知らせ',
    'zh-chs': '移动提示',
  }),
  areas_completed_header: text({
    en: 'Areas completed',
    es: 'Zonas completadas',
    fr: 'Zones traitées',
    de: 'Behandelte Bereiche',
    ja: 'ケアした部位',
    'zh-chs': '已护理部位',
  }),
}
