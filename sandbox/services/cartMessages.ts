import { inLocale } from '../cms/content.ts'
import { type Localized, text } from '../cms/fields.ts'
import type { CartNote } from '../world/carts.ts'
import { findProduct } from '../world/catalogue/products.ts'
import { languageFor, say } from '../world/catalogue/words.ts'

const messages: Record<string, Localized> = {
  ProductUnknown: text({
    en: 'We could not find this product.',
    es: 'No encontramos este producto.',
    fr: 'Ce produit est introuvable.',
    de: 'Dieses Produkt wurde nicht gefunden.',
    ja: 'この商品は見つかりませんでした。',
    'zh-chs': '找不到该产品。',
    ko: '이 제품을 찾을 수 없습니다.',
  }),
  NotSoldHere: text({
    en: '{product} is not sold in your market.',
    es: '{product} no se vende en tu mercado.',
    fr: '{product} n’est pas vendu dans votre pays.',
    de: '{product} wird in Ihrem Land nicht verkauft.',
    ja: '{product}は、お住まいの地域では販売していません。',
    'zh-chs': '{product} 在您所在的地区不出售。',
    ko: '{product}: 고객님의 지역에서는 판매하지 않습니다.',
  }),
  NotForSale: text({
    en: '{product} is not for sale at the moment.',
    es: '{product} no está a la venta en este momento.',
    fr: '{product} n’est pas en vente actuellement.',
    de: '{product} ist zurzeit nicht erhältlich.',
    ja: '{product}は、現在販売していません。',
    'zh-chs': '{product} 目前不出售。',
    ko: '{product}: 현재 판매하지 않습니다.',
  }),
  OnlyInSet: text({
    en: '{product} is only sold in a set.',
    es: '{product} solo se vende en un set.',
    fr: '{product} est vendu uniquement en coffret.',
    de: '{product} gibt es nur im Set.',
    ja: '{product}は、セットでのみ販売しています。',
    'zh-chs': '{product} 仅随套装出售。',
    ko: '{product}: 세트로만 판매합니다.',
  }),
  SoldOut: text({
    en: '{product} is sold out.',
    es: '{product} está agotado.',
    fr: '{product} est épuisé.',
    de: '{product} ist ausverkauft.',
    ja: '{product}は売り切れです。',
    'zh-chs': '{product} 已售罄。',
    ko: '{product}: 품절되었습니다.',
  }),
  OnlyOnce: text({
    en: '{product} cannot be part of a recurring order.',
    es: '{product} no puede formar parte de un pedido recurrente.',
    fr: '{product} ne peut pas faire partie d’une commande récurrente.',
    de: '{product} kann nicht regelmäßig geliefert werden.',
    ja: '{product}は、定期購入の対象外です。',
    'zh-chs': '{product} 不能加入定期订单。',
    ko: '{product}: 정기 주문에 담을 수 없습니다.',
  }),
  QuantityLimit: text({
    en: 'You can have at most {count} of {product} in your cart.',
    es: 'Puedes tener como máximo {count} de {product} en tu carrito.',
    fr: 'Votre panier peut contenir au plus {count} × {product}.',
    de: 'Sie können höchstens {count} × {product} in den Warenkorb legen.',
    ja: '{product}は、カートに{count}点まで入れられます。',
    'zh-chs': '购物车中最多可放入 {count} 件 {product}。',
    ko: '{product}: 장바구니에 최대 {count}개까지 담을 수 있습니다.',
  }),
  RecurringInstead: text({
    en: '{product} is sold out for now. We have put it into your recurring order.',
    es: '{product} está agotado por ahora. Lo hemos añadido a tu pedido recurrente.',
    fr: '{product} est épuisé pour le moment. Nous l’avons ajouté à votre commande récurrente.',
    de: '{product} ist zurzeit ausverkauft. Wir haben es zu Ihrer regelmäßigen Bestellung gelegt.',
    ja: '{product}は現在売り切れのため、定期購入に追加しました。',
    'zh-chs': '{product} 暂时售罄，已加入您的定期订单。',
    ko: '{product}: 현재 품절되어 정기 주문에 담았습니다.',
  }),
  ScanCardUnknown: text({
    en: 'There is no card with this number.',
    es: 'No existe ninguna tarjeta con este número.',
    fr: 'Aucune carte ne porte ce numéro.',
    de: 'Es gibt keine Karte mit dieser Nummer.',
    ja: 'この番号のカードはありません。',
    'zh-chs': '没有该号码的卡片。',
    ko: '이 번호의 카드가 없습니다.',
  }),
  ScanCardUsed: text({
    en: 'This card has already been redeemed.',
    es: 'Esta tarjeta ya se ha canjeado.',
    fr: 'Cette carte a déjà été utilisée.',
    de: 'Diese Karte wurde schon eingelöst.',
    ja: 'このカードはすでに使用されています。',
    'zh-chs': '该卡片已兑换。',
    ko: '이미 사용한 카드입니다.',
  }),
  ScanCardLimit: text({
    en: 'Scan cards for your cart: {count} at most.',
    es: 'Tarjetas de escaneo para tu carrito: {count} como máximo.',
    fr: 'Cartes de scan pour votre panier : {count} au maximum.',
    de: 'Scan-Karten für Ihren Warenkorb: höchstens {count}.',
    ja: 'このカートで使えるカードは{count}枚です。',
    'zh-chs': '您的购物车可使用 {count} 张卡片。',
    ko: '장바구니에 카드 {count}장을 사용할 수 있습니다.',
  }),
  ScanCardsReturned: text({
    en: 'Scan cards for your cart: now {count} at most. Any more are yours again.',
    es: 'Tarjetas de escaneo para tu carrito: ahora {count} como máximo. Las que sobran vuelven a estar disponibles.',
    fr: 'Cartes de scan pour votre panier : désormais {count} au maximum. Celles en trop sont à nouveau disponibles.',
    de: 'Scan-Karten für Ihren Warenkorb: jetzt höchstens {count}. Weitere können Sie wieder verwenden.',
    ja: 'このカートで使えるカードは{count}枚になりました。超えた分のカードはまた使えます。',
    'zh-chs': '您的购物车现在可使用 {count} 张卡片，多出的卡片可再次使用。',
    ko: '이제 장바구니에 카드 {count}장을 사용할 수 있습니다. 넘는 카드는 다시 쓸 수 있습니다.',
  }),
}

/** "Radiance serum, 50 ml" */
export function nameOf(sku: string, language: string): string {
  const product = findProduct(sku)
  if (!product) return sku
  const spoken = languageFor(language)
  const variant = product.variants.length > 1 && product.variants.find(each => each.sku === sku)
  const title = say(product.title, spoken)
  return variant ? `${title}, ${say(variant.label, spoken)}` : title
}

/** What a note says in a language such as "en", "zh" or "zh-chs" */
export function cartMessage({ code, sku = '', count }: CartNote, language: string): string {
  const spoken = language.startsWith('zh') ? 'zh-chs' : language
  return String(inLocale(messages[code], spoken))
    .replace('{product}', () => nameOf(sku, language))
    .replace('{count}', String(count))
}
