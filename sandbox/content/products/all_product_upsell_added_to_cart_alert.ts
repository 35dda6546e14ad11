import { text } from '../../cms/fields.ts'

/** Follows a press on a suggested product's cart button. */
export const all_product_upsell_added_to_cart_alert = {
  body_text: text({
    en: 'It’s in your cart.',
    es: 'Ya está en tu carrito.',
    fr: 'C’est dans votre panier.',
    de: 'Liegt in Ihrem Warenkorb.',
    ja: 'カートに入れました。',
    'zh-chs': '已加入购物车。',
  }),
  single_item_count_text: text({
    en: 'You have $1 item in your cart.',
    es: 'Tienes $1 artículo en el carrito.',
    fr: 'Votre panier contient $1 article.',
    de: 'Ihr Warenkorb enthält $1 Artikel.',
    ja: 'カートには$1点あります。',
    'zh-chs': '购物车中有 $1 件商品。',
  }),
  multiple_item_count_text: text({
    en: 'You have $1 items in your cart.',
    es: 'Tienes $1 artículos en el carrito.',
    fr: 'Votre panier contient $1 articles.',
    de: 'Ihr Warenkorb enthält $1 Artikel.',
    ja: 'カートには$1点あります。',
    'zh-chs': '购物车中有 $1 件商品。',
  }),
  close_alert_button_text: text({
    en: 'Stay here',
    es: 'Seguir aquí',
    fr: 'Rester ici',
    de: 'Hier bleiben',
    ja: 'このまま続ける',
    'zh-chs': '留在此页',
  }),
  view_cart_button_text: text({
    en: 'View cart',
    es: 'Ver el carrito',
    fr: 'Voir le panier',
    de: 'Zum Warenkorb',
    ja: 'カートを見る',
    'zh-chs': '查看购物车',
  }),
}
