/*
 * Holds the wording of an alert shown before a change of treatment head.
 */
import { text } from '../../cms/fields.ts'

/**
 * The message has to name the consequence, because going on removes the areas that do not suit the
 * new head from the treatment.
 */
export const all_treatment_head_select_page = {
  incompatible_head_alert_title: text({
    en: 'Change the head?',
    es: '¿Cambiar el cabezal?',
    fr: 'Changer de tête\u00a0?',
    de: 'Aufsatz wechseln?',
    ja: 'ヘッドを変更しますか？',
    'zh-chs': '要更换刷头吗？',
  }),
  incompatible_head_alert_message: text({
    en: 'Some of your areas are not for this head. They will be removed from the treatment.',
    es: 'Algunas zonas no son para este cabezal. Se quitarán del tratamiento.',
    fr: 'Certaines zones ne conviennent pas à cette tête. Elles seront retirées du soin.',
    de: 'Einige Ihrer Bereiche sind nicht für diesen Aufsatz. Sie werden aus der Behandlung entfernt.',
    ja: 'このヘッドに対応していない部位があります。その部位はトリートメントから外れます。',
    'zh-chs': '部分部位不适用于此刷头，将从护理中移除。',
  }),
}
