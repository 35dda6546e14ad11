import { text } from '../../cms/fields.ts'

/** Where an order ends that cannot be placed. */
export const all_checkout_error_strings = {
  fatal_error_message: text({
    en: 'Your cart is as it was. If this happens again, please contact us.',
    es: 'Tu carrito sigue como estaba. Si vuelve a ocurrir, ponte en contacto con nosotros.',
    fr: 'Votre panier est resté tel quel. Si cela se reproduit, veuillez nous contacter.',
    de: 'Ihr Warenkorb ist noch da. Wenn das wieder geschieht, melden Sie sich bitte bei uns.',
    ja: 'カートの中身はそのまま残っています。繰り返し発生する場合は、お問い合わせください。',
    'zh-chs': '您的购物车保持不变。如果再次出现此问题，请联系我们。',
    ko: '장바구니는 그대로 있습니다. 같은 문제가 계속되면 문의해 주세요.',
  }),
  fatal_error_home_link_txt: text({
    en: 'Back to the start',
    es: 'Volver al inicio',
    fr: 'Retour à l’accueil',
    de: 'Zur Startseite',
    ja: 'ホームに戻る',
    'zh-chs': '返回首页',
    ko: '홈으로',
  }),
}
