/*
 * Names the three places a routine can come from, each under a number.
 */
import { text } from '../../cms/fields.ts'

/**
 * The first name is a brand and stays a plain string, while the others are translated, so a reader
 * of name meets both kinds.
 */
export const all_corvessa_routine_source = {
  title: 'Routine sources',
  sources: [
    { type: 0, name: 'Orvanta' },
    {
      type: 1,
      name: text({
        en: 'My own',
        es: 'Propia',
        fr: 'Personnelle',
        de: 'Eigene',
        ja: 'マイルーティン',
        'zh-chs': '我的自定义',
      }),
    },
    {
      type: 2,
      name: text({
        en: 'For your goal',
        es: 'Para tu objetivo',
        fr: 'Pour votre objectif',
        de: 'Für Ihr Ziel',
        ja: '目標に合わせて',
        'zh-chs': '为您的目标定制',
      }),
    },
  ],
}
