import { text } from '../../cms/fields.ts'

/** Beside the ring of the whole */
export const progressLabel = text({
  en: '{progress}% complete',
  es: '{progress}\u00a0% completado',
  fr: 'Terminé à {progress}\u00a0%',
  de: 'Zu {progress}\u00a0% fertig',
  ja: '{progress}%完了',
  'zh-chs': '已完成 {progress}%',
})
