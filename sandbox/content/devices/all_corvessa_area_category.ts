import { text } from '../../cms/fields.ts'
import { picture } from '../../pictures/index.ts'

/** The icons are tinted by the app. */
export const all_corvessa_area_category = {
  title: 'Regions of the body',
  area_category: [
    {
      type: 0,
      name: text({
        en: 'Legs',
        es: 'Piernas',
        fr: 'Jambes',
        de: 'Beine',
        ja: '脚',
        'zh-chs': '腿部',
      }),
      iconConnection: picture('icon-legs'),
    },
    {
      type: 1,
      name: text({
        en: 'Torso',
        es: 'Torso',
        fr: 'Buste',
        de: 'Rumpf',
        ja: '胴体',
        'zh-chs': '躯干',
      }),
      iconConnection: picture('icon-torso'),
    },
    {
      type: 2,
      name: text({
        en: 'Arms',
        es: 'Brazos',
        fr: 'Bras',
        de: 'Arme',
        ja: '腕',
        'zh-chs': '手臂',
      }),
      iconConnection: picture('icon-arms'),
    },
  ],
}
