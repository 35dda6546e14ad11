import { text } from '../../cms/fields.ts'

/** What leads from an order back to the cart. */
export const all_checkout_cart_strings = {
  back_to_cart_text: text({
    en: 'Back to cart',
    es: 'Volver al carrito',
    fr: 'Retour au panier',
    de: 'Zurück zum Warenkorb',
    ja: 'カートに戻る',
    'zh-chs': '返回购物车',
    ko: '장바구니로 돌아가기',
  }),
}
