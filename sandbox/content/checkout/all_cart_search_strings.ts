import { text } from '../../cms/fields.ts'

/** What the search within the cart says. */
export const all_cart_search_strings = {
  search_field_default: text({
    en: 'Add a product',
    es: 'Añadir un producto',
    fr: 'Ajouter un produit',
    de: 'Produkt hinzufügen',
    ja: '商品を追加',
    'zh-chs': '添加产品',
    ko: '제품 추가',
  }),
  search_atp_error_txt: text({
    en: '{productName} is sold out for now.',
    es: '{productName} está agotado por ahora.',
    fr: '{productName} est épuisé pour le moment.',
    de: '{productName} ist zurzeit ausverkauft.',
    ja: '{productName}は現在売り切れです。',
    'zh-chs': '{productName} 暂时售罄。',
    ko: '{productName}: 현재 품절입니다.',
  }),
  add_item_as_zrm_txt: text({
    en: 'We have put it into your recurring order.',
    es: 'Lo hemos añadido a tu pedido recurrente.',
    fr: 'Nous l’avons ajouté à votre commande récurrente.',
    de: 'Wir haben es zu Ihrer regelmäßigen Bestellung gelegt.',
    ja: '定期購入に追加しました。',
    'zh-chs': '已加入您的定期订单。',
    ko: '정기 주문에 담았습니다.',
  }),
  show_more_results: text({
    en: 'Show more',
    es: 'Mostrar más',
    fr: 'Afficher plus',
    de: 'Mehr anzeigen',
    ja: 'もっと見る',
    'zh-chs': '显示更多',
    ko: '더 보기',
  }),
}
