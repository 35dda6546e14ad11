/*
 * Gathers the texts of the cart: its lines, the two kinds of order with their totals, and the
 * buttons that lead on. Most come in seven languages, Korean among them. Some carry placeholders
 * such as {qty}, which are filled in elsewhere and must survive every translation unchanged,
 * wherever the grammar puts them.
 */
import { text } from '../../cms/fields.ts'

/**
 * Built once and used for both psv_pfc and psv_cust, so the two cannot drift apart; give one its
 * own text before changing it alone. psv_dist does not use it and says "PV" in six languages,
 * without Korean. subtotal_item_count is no translated text but a bare pattern: with 3 for {0} it
 * reads "(3)".
 */
const points = text({
  en: 'Points',
  es: 'Puntos',
  fr: 'Points',
  de: 'Punkte',
  ja: 'ポイント',
  'zh-chs': '积分',
  ko: '포인트',
})

/** What the cart of the app's own checkout says. */
export const all_cart_general_strings = {
  cart_header: text({
    en: 'Cart',
    es: 'Carrito',
    fr: 'Panier',
    de: 'Warenkorb',
    ja: 'カート',
    'zh-chs': '购物车',
    ko: '장바구니',
  }),

  // A line. "# " and its product number follow the first text.
  item: text({
    en: 'Item',
    es: 'Artículo',
    fr: 'Article',
    de: 'Artikel',
    ja: '商品番号',
    'zh-chs': '产品编号',
    ko: '제품 번호',
  }),
  qty_changed_atp_error_txt: text({
    en: 'You cannot order {qty} of this product at the moment. Please choose fewer.',
    es: 'Ahora no puedes pedir {qty} unidades de este producto. Elige menos.',
    fr: 'Vous ne pouvez pas commander {qty} de ces articles pour le moment. Choisissez-en moins.',
    de: '{qty} Stück dieses Produkts sind zurzeit nicht möglich. Bitte wählen Sie weniger.',
    ja: 'この商品は現在{qty}点ご注文いただけません。数を減らしてください。',
    'zh-chs': '该产品目前无法订购 {qty} 件，请减少数量。',
    ko: '현재 이 제품을 {qty}개 주문하실 수 없습니다. 수량을 줄여 주세요.',
  }),
  zrm_label: text({
    en: 'Send every month',
    es: 'Enviar cada mes',
    fr: 'Envoyer chaque mois',
    de: 'Jeden Monat liefern',
    ja: '毎月届ける',
    'zh-chs': '每月配送',
    ko: '매월 받기',
  }),

  // The totals, each with its number of pieces
  order_total_label: text({
    en: 'One-time order',
    es: 'Pedido único',
    fr: 'Commande unique',
    de: 'Einmalige Bestellung',
    ja: '今回のご注文',
    'zh-chs': '单次订单',
    ko: '일반 주문',
  }),
  subscription_total_label: text({
    en: 'Recurring order',
    es: 'Pedido recurrente',
    fr: 'Commande récurrente',
    de: 'Regelmäßige Bestellung',
    ja: '定期購入',
    'zh-chs': '定期订单',
    ko: '정기 주문',
  }),
  subtotal_item_count: '({0})',
  psv_dist: text({ en: 'PV', es: 'PV', fr: 'PV', de: 'PV', ja: 'PV', 'zh-chs': 'PV' }),
  psv_pfc: points,
  psv_cust: points,

  order_continue_txt: text({
    en: 'Checkout',
    es: 'Tramitar pedido',
    fr: 'Passer la commande',
    de: 'Zur Kasse',
    ja: 'レジに進む',
    'zh-chs': '去结算',
    ko: '주문하기',
  }),
  zrm_existing_txt: text({
    en: 'Add to my recurring order',
    es: 'Añadir a mi pedido recurrente',
    fr: 'Ajouter à ma commande récurrente',
    de: 'Zur regelmäßigen Bestellung',
    ja: '定期購入に追加',
    'zh-chs': '加入我的定期订单',
    ko: '정기 주문에 추가',
  }),
}
