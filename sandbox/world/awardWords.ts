import { text } from '../cms/fields.ts'

/** What the awards of both kinds of devices share. */
export const categories = {
  beginnings: text({ en: 'Getting started', de: 'Der Anfang' }),
  habits: text({ en: 'Keeping it up', de: 'Dranbleiben' }),
  challenges: text({ en: 'Challenges', de: 'Herausforderungen' }),
}
export const groups = {
  firstSteps: text({ en: 'First steps', de: 'Erste Schritte' }),
  streaks: text({ en: 'Streaks', de: 'Serien' }),
  totals: text({ en: 'Totals', de: 'Gesamt' }),
  timesOfDay: text({ en: 'Times of the day', de: 'Tageszeiten' }),
  mastery: text({ en: 'Mastery', de: 'Können' }),
}

export const colors = {
  blue: '#3783B9',
  slate: '#4A6987',
  violet: '#7123D9',
  rose: '#B61A73',
  gold: '#DF7A1C',
  green: '#387155',
}

export const again = text({ en: 'You can earn it again', de: 'Immer wieder möglich' })
