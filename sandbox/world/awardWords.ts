/*
 * Holds the translated headings, the badge colours and one subtitle that award lists refer to, so
 * that their awards need not repeat them.
 */
import { text } from '../cms/fields.ts'

/** What the awards of both kinds of devices share. */
export const categories = {
  beginnings: text({
    en: 'Getting started',
    es: 'Para empezar',
    fr: 'Pour bien débuter',
    de: 'Der Anfang',
    ja: 'はじめに',
    'zh-chs': '入门',
  }),
  habits: text({
    en: 'Keeping it up',
    es: 'Constancia',
    fr: 'Régularité',
    de: 'Dranbleiben',
    ja: '続けるコツ',
    'zh-chs': '持之以恒',
  }),
  challenges: text({
    en: 'Challenges',
    es: 'Retos',
    fr: 'Défis',
    de: 'Herausforderungen',
    ja: 'チャレンジ',
    'zh-chs': '挑战',
  }),
}
/**
 * Headings one level below the categories. The order a group is shown with comes from its place in
 * a category's list, not from its place here.
 */
export const groups = {
  firstSteps: text({
    en: 'First steps',
    es: 'Primeros pasos',
    fr: 'Premiers pas',
    de: 'Erste Schritte',
    ja: 'はじめの一歩',
    'zh-chs': '第一步',
  }),
  streaks: text({
    en: 'Streaks',
    es: 'Rachas',
    fr: 'Séries',
    de: 'Serien',
    ja: '連続記録',
    'zh-chs': '连续记录',
  }),
  totals: text({
    en: 'Totals',
    es: 'En total',
    fr: 'Au total',
    de: 'Gesamt',
    ja: '累計',
    'zh-chs': '累计',
  }),
  timesOfDay: text({
    en: 'Times of the day',
    es: 'Momentos del día',
    fr: 'Moments de la journée',
    de: 'Tageszeiten',
    ja: '時間帯',
    'zh-chs': '时段',
  }),
  mastery: text({
    en: 'Mastery',
    es: 'Maestría',
    fr: 'Maîtrise',
    de: 'Können',
    ja: 'テクニック',
    'zh-chs': '技巧',
  }),
}

/**
 * `toData` passes the string on unchanged as `backgroundColor`, so each value needs its leading
 * `#`.
 */
export const colors = {
  blue: '#3783B9',
  slate: '#4A6987',
  violet: '#7123D9',
  rose: '#B61A73',
  gold: '#DF7A1C',
  green: '#387155',
}

/**
 * Only wording: what lets an award be earned repeatedly is `multiple: true`, so set both together.
 */
export const again = text({
  en: 'Can be repeated',
  es: 'Se puede repetir',
  fr: 'Renouvelable',
  de: 'Wiederholbar',
  ja: '何度でも獲得できます',
  'zh-chs': '可重复获得',
})
