import { text } from '../../cms/fields.ts'
import { body } from './body.ts'
import { evening } from './evening.ts'
import { facialDevice } from './facialDevice.ts'
import { morning } from './morning.ts'

/** The maker's own routines, and how to follow them. */
export const all_routine = {
  title: text({
    en: 'Routines',
    es: 'Rutinas',
    fr: 'Routines',
    de: 'Routinen',
    ja: 'お手入れ',
    'zh-chs': '护理方案',
  }),
  sort_list_label: text({
    en: 'Our picks for this season',
    es: 'Nuestra selección de la temporada',
    fr: 'Notre choix de la saison',
    de: 'Unsere Auswahl der Saison',
    ja: 'この季節のおすすめ',
    'zh-chs': '本季精选',
  }),
  products_used_label: null,
  routines: [morning, evening, facialDevice, body],
}
