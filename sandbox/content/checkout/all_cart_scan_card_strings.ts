import { text } from '../../cms/fields.ts'

/** What leads from the cart to the cards that people redeem there. */
export const all_cart_scan_card_strings = {
  scan_card_label: text({
    en: 'Scan cards',
    es: 'Tarjetas de escaneo',
    fr: 'Cartes de scan',
    de: 'Scan-Karten',
    ja: 'スキャンカード',
    'zh-chs': '扫描卡',
    ko: '스캔 카드',
  }),
}
