import { text } from '../../cms/fields.ts'

/** The page of every promotion. */
export const all_promo_landing_page = {
  header_title: text({
    en: 'Our picks',
    es: 'Selección',
    fr: 'Sélection',
    de: 'Unsere Auswahl',
    ja: 'おすすめ',
    'zh-chs': '精选',
  }),
  // Behind their number
  product_count_label: text({
    en: 'products',
    es: 'productos',
    fr: 'produits',
    de: 'Produkte',
    ja: '点の製品',
    'zh-chs': '件产品',
  }),
  no_products_label: text({
    en: 'There is nothing here at the moment.',
    es: 'Ahora mismo no hay nada aquí.',
    fr: 'Il n’y a rien ici pour le moment.',
    de: 'Hier gibt es zurzeit nichts.',
    ja: '現在、こちらに製品はありません。',
    'zh-chs': '目前这里没有产品。',
  }),
  add_to_cart_message: text({
    en: 'It’s in your cart.',
    es: 'Ya está en tu carrito.',
    fr: 'C’est dans votre panier.',
    de: 'Liegt in Ihrem Warenkorb.',
    ja: 'カートに入れました。',
    'zh-chs': '已加入购物车。',
  }),
}
