import { text } from '../../cms/fields.ts'

/** Over the products that go well with a treatment */
export const all_product_upsell_widget = {
  upsell_widget_header: text({
    en: 'You might like',
    es: 'Te puede gustar',
    fr: 'Vous aimerez aussi',
    de: 'Das könnte Ihnen gefallen',
    ja: 'おすすめ',
    'zh-chs': '您可能会喜欢',
  }),
}
