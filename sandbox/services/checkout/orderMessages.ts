/*
 * Puts the reasons against an order into words, in the form in which the order service answers. A
 * note carries a code and details; the code picks a row of one table, which gives an exception
 * name and the words, and the details then fill the placeholders. The message can be used on its
 * own or be thrown inside a Refusal that ends the request. Nothing is kept between calls. A new
 * reason needs just a row in the table, because the allowed codes are derived from its keys.
 */
import { inLocale } from '../../cms/content.ts'
import { text } from '../../cms/fields.ts'
import { Refusal } from '../../router.ts'
import { nameOf } from '../cartMessages.ts'

/**
 * These names go out as the type of a message and at the start of its technical message. The table
 * is checked against them with satisfies, so a misspelt name does not compile, while as const
 * keeps the exact names instead of widening them to string. Codes can share a name: codeUnknown
 * and codeOver are both a PromoCodeException, so telling them apart takes the code.
 */
type Exception =
  | 'ShopException'
  | 'MemberException'
  | 'ShipException'
  | 'PaymentException'
  | 'PromoCodeException'
  | 'OrderException'
  | 'ProductDiscontinuedException'

/** Why an order cannot be, by code, with the exception that the service names and what it says */
const reasons = {
  outOfStock: [
    'OrderException',
    text({
      en: 'There is less left of some products than you ordered.',
      es: 'Quedan menos unidades de algunos productos de las que has pedido.',
      fr: 'Il reste moins de certains produits que vous n’en avez commandé.',
      de: 'Von einigen Produkten ist weniger da, als Sie bestellt haben.',
      ja: '在庫がご注文の数量に足りない商品があります。',
      'zh-chs': '部分产品库存不足。',
      ko: '일부 제품의 재고가 주문하신 수량보다 적습니다.',
    }),
  ],
  discontinued: [
    'ProductDiscontinuedException',
    text({
      en: '{product} (# {sku}) is no longer sold.',
      es: '{product} (# {sku}) ya no se vende.',
      fr: '{product} (# {sku}) n’est plus en vente.',
      de: '{product} (# {sku}) wird nicht mehr verkauft.',
      ja: '{product}（# {sku}）の販売は終了しました。',
      'zh-chs': '{product}（# {sku}）已停售。',
      ko: '{product}(# {sku})의 판매가 종료되었습니다.',
    }),
  ],
  quantityLimit: [
    'ShopException',
    text({
      en: 'You can order at most {count} of {product}.',
      es: 'Puedes pedir como máximo {count} de {product}.',
      fr: 'Vous pouvez commander au plus {count} × {product}.',
      de: 'Sie können höchstens {count} × {product} bestellen.',
      ja: '{product}のご注文は{count}点までです。',
      'zh-chs': '{product} 最多可订购 {count} 件。',
      ko: '{product}: 최대 {count}개까지 주문하실 수 있습니다.',
    }),
  ],
  priceChanged: [
    'OrderException',
    text({
      en: 'The price of your order has changed. Please look at it again.',
      es: 'El precio de tu pedido ha cambiado. Revísalo de nuevo.',
      fr: 'Le prix de votre commande a changé. Veuillez la vérifier.',
      de: 'Der Preis Ihrer Bestellung hat sich geändert. Bitte sehen Sie sie noch einmal an.',
      ja: 'ご注文の金額が変わりました。もう一度ご確認ください。',
      'zh-chs': '您的订单价格已变动，请重新确认。',
      ko: '주문 금액이 변경되었습니다. 다시 확인해 주세요.',
    }),
  ],
  requestInProgress: [
    'OrderException',
    text({
      en: 'We already have this order and are working on it.',
      es: 'Ya tenemos este pedido y lo estamos tramitando.',
      fr: 'Nous avons déjà reçu cette commande et nous la traitons.',
      de: 'Diese Bestellung haben wir schon, sie ist in Arbeit.',
      ja: 'このご注文はすでに承り、処理中です。',
      'zh-chs': '我们已收到此订单，正在处理。',
      ko: '이미 접수된 주문이며 처리 중입니다.',
    }),
  ],
  starterMissing: [
    'MemberException',
    text({
      en: 'Your first order needs {product}.',
      es: 'Tu primer pedido debe incluir {product}.',
      fr: 'Votre première commande doit contenir {product}.',
      de: 'Zu Ihrer ersten Bestellung gehört {product}.',
      ja: '初回のご注文には{product}が必要です。',
      'zh-chs': '首个订单必须包含 {product}。',
      ko: '첫 주문에는 {product}이(가) 포함되어야 합니다.',
    }),
  ],
  closed: [
    'ShopException',
    text({
      en: 'Nothing can be ordered at the moment. Please try again later.',
      es: 'En este momento no se pueden hacer pedidos. Inténtalo más tarde.',
      fr: 'Aucune commande n’est possible pour le moment. Réessayez plus tard.',
      de: 'Zurzeit kann nichts bestellt werden. Bitte versuchen Sie es später noch einmal.',
      ja: '現在ご注文いただけません。後ほどお試しください。',
      'zh-chs': '目前无法下单，请稍后再试。',
      ko: '현재 주문하실 수 없습니다. 나중에 다시 시도해 주세요.',
    }),
  ],
  addressIncomplete: [
    'ShipException',
    text({
      en: 'The shipping address is incomplete.',
      es: 'La dirección de envío está incompleta.',
      fr: 'L’adresse de livraison est incomplète.',
      de: 'Die Lieferadresse ist unvollständig.',
      ja: 'お届け先住所に不足があります。',
      'zh-chs': '收货地址不完整。',
      ko: '배송 주소가 완전하지 않습니다.',
    }),
  ],
  abroad: [
    'ShipException',
    text({
      en: 'We cannot send this order to another country.',
      es: 'No podemos enviar este pedido a otro país.',
      fr: 'Nous ne pouvons pas livrer cette commande dans un autre pays.',
      de: 'In ein anderes Land können wir diese Bestellung nicht senden.',
      ja: 'このご注文は国外へお届けできません。',
      'zh-chs': '此订单无法寄往其他国家或地区。',
      ko: '이 주문은 다른 국가로 배송할 수 없습니다.',
    }),
  ],
  postBox: [
    'ShipException',
    text({
      en: 'We cannot deliver to a PO box. Please give us a street.',
      es: 'No podemos entregar en un apartado postal. Indica una calle.',
      fr: 'Nous ne livrons pas aux boîtes postales. Veuillez indiquer une rue.',
      de: 'An ein Postfach können wir nicht liefern. Bitte geben Sie eine Straße an.',
      ja: '私書箱へはお届けできません。住所をご入力ください。',
      'zh-chs': '无法寄送至邮政信箱，请填写街道地址。',
      ko: '사서함으로는 배송할 수 없습니다. 도로명 주소를 입력해 주세요.',
    }),
  ],
  shipMethodGone: [
    'ShipException',
    text({
      en: 'Please choose how we should send your order.',
      es: 'Elige cómo quieres que enviemos tu pedido.',
      fr: 'Veuillez choisir un mode de livraison.',
      de: 'Bitte wählen Sie, wie wir Ihre Bestellung senden sollen.',
      ja: '配送方法を選択してください。',
      'zh-chs': '请选择配送方式。',
      ko: '배송 방법을 선택해 주세요.',
    }),
  ],
  pickupPoint: [
    'ShipException',
    text({
      en: 'The pick-up point does not go with the way in which the order is sent.',
      es: 'El punto de recogida no corresponde a la forma de envío.',
      fr: 'Le point de retrait ne correspond pas au mode de livraison.',
      de: 'Die Abholstelle passt nicht zur Versandart.',
      ja: '受取場所が配送方法と合っていません。',
      'zh-chs': '自提点与配送方式不符。',
      ko: '수령 장소가 배송 방법과 맞지 않습니다.',
    }),
  ],
  codeUnknown: [
    'PromoCodeException',
    text({
      en: 'There is no code “{code}”.',
      es: 'No existe el código «{code}».',
      fr: 'Le code « {code} » n’existe pas.',
      de: 'Den Code „{code}“ gibt es nicht.',
      ja: 'コード「{code}」は存在しません。',
      'zh-chs': '没有代码“{code}”。',
      ko: '코드 "{code}"이(가) 없습니다.',
    }),
  ],
  codeOver: [
    'PromoCodeException',
    text({
      en: 'The code “{code}” is no longer valid.',
      es: 'El código «{code}» ya no es válido.',
      fr: 'Le code « {code} » n’est plus valable.',
      de: 'Der Code „{code}“ gilt nicht mehr.',
      ja: 'コード「{code}」の有効期限は切れています。',
      'zh-chs': '代码“{code}”已失效。',
      ko: '코드 "{code}"의 유효 기간이 지났습니다.',
    }),
  ],
  paymentNotOffered: [
    'PaymentException',
    text({
      en: 'This order cannot be paid in this way.',
      es: 'Este pedido no se puede pagar de esta forma.',
      fr: 'Cette commande ne peut pas être payée de cette façon.',
      de: 'Diese Bestellung kann so nicht bezahlt werden.',
      ja: 'このご注文には、このお支払い方法をご利用いただけません。',
      'zh-chs': '此订单不支持该付款方式。',
      ko: '이 주문에는 사용할 수 없는 결제 수단입니다.',
    }),
  ],
  cardExpired: [
    'PaymentException',
    text({
      en: 'This card has expired.',
      es: 'Esta tarjeta ha caducado.',
      fr: 'Cette carte a expiré.',
      de: 'Diese Karte ist abgelaufen.',
      ja: 'このカードの有効期限は切れています。',
      'zh-chs': '此卡已过期。',
      ko: '유효 기간이 지난 카드입니다.',
    }),
  ],
  cardCodeWrong: [
    'PaymentException',
    text({
      en: 'The security code does not belong to this card.',
      es: 'El código de seguridad no corresponde a esta tarjeta.',
      fr: 'Le code de sécurité ne correspond pas à cette carte.',
      de: 'Der Sicherheitscode gehört nicht zu dieser Karte.',
      ja: 'セキュリティコードがこのカードと一致しません。',
      'zh-chs': '安全码与此卡不符。',
      ko: '보안 코드가 이 카드와 맞지 않습니다.',
    }),
  ],
  instalments: [
    'PaymentException',
    text({
      en: 'This order cannot be paid in {count} instalments.',
      es: 'Este pedido no se puede pagar en {count} plazos.',
      fr: 'Cette commande ne peut pas être payée en {count} fois.',
      de: 'Diese Bestellung kann nicht in {count} Raten bezahlt werden.',
      ja: 'このご注文は{count}回払いをご利用いただけません。',
      'zh-chs': '此订单不支持分 {count} 期付款。',
      ko: '이 주문은 {count}개월 할부로 결제하실 수 없습니다.',
    }),
  ],
  paymentDeclined: [
    'PaymentException',
    text({
      en: 'Your payment was declined. Nothing has been charged.',
      es: 'El pago ha sido rechazado. No se ha cobrado nada.',
      fr: 'Votre paiement a été refusé. Rien n’a été débité.',
      de: 'Ihre Zahlung wurde abgelehnt. Es wurde nichts abgebucht.',
      ja: 'お支払いが承認されませんでした。請求は発生していません。',
      'zh-chs': '付款被拒绝，未产生扣款。',
      ko: '결제가 거절되었습니다. 청구된 금액은 없습니다.',
    }),
  ],
  shipDayGone: [
    'ShipException',
    text({
      en: 'We cannot send your recurring order on this day. Please choose another one.',
      es: 'No podemos enviar tu pedido recurrente ese día. Elige otro.',
      fr: 'Nous ne pouvons pas envoyer votre commande récurrente ce jour-là. Choisissez-en un autre.',
      de: 'An diesem Tag können wir Ihre regelmäßige Bestellung nicht senden. Bitte wählen Sie einen anderen.',
      ja: 'この日は定期購入の商品を発送できません。別の日をお選びください。',
      'zh-chs': '我们无法在这一天寄出您的定期订单，请选择其他日期。',
      ko: '이 날짜에는 정기 주문을 발송할 수 없습니다. 다른 날짜를 선택해 주세요.',
    }),
  ],
  subscriptionClosed: [
    'ShopException',
    text({
      en: 'We are already packing your next order. You can change the one after it in a few days.',
      es: 'Ya estamos preparando tu próximo pedido. Podrás cambiar el siguiente en unos días.',
      fr: 'Nous préparons déjà votre prochaine commande. Vous pourrez modifier la suivante dans quelques jours.',
      de: 'Ihre nächste Bestellung packen wir schon. Die übernächste können Sie in einigen Tagen ändern.',
      ja: '次回のご注文はすでに発送準備中です。その次のご注文は数日後に変更いただけます。',
      'zh-chs': '您的下一个订单正在打包。几天后即可更改之后的订单。',
      ko: '다음 주문은 이미 포장 중입니다. 그다음 주문은 며칠 뒤에 변경하실 수 있습니다.',
    }),
  ],
  subscriptionChanged: [
    'OrderException',
    text({
      en: 'Your recurring order has changed in the meantime. Please look at it again.',
      es: 'Tu pedido recurrente ha cambiado mientras tanto. Revísalo de nuevo.',
      fr: 'Votre commande récurrente a changé entre-temps. Veuillez la vérifier.',
      de: 'Ihre regelmäßige Bestellung hat sich inzwischen geändert. Bitte sehen Sie sie noch einmal an.',
      ja: '定期購入の内容が変更されています。もう一度ご確認ください。',
      'zh-chs': '您的定期订单已有变动，请重新确认。',
      ko: '그사이 정기 주문이 변경되었습니다. 다시 확인해 주세요.',
    }),
  ],
  /** The bank itself says no more than this, to those who look after the shop. */
  bankSilent: ['PaymentException', ''],
} as const satisfies Record<string, [Exception, unknown]>

/**
 * The details must suit the code, which the compiler does not check. quantityLimit needs sku and
 * count, discontinued and starterMissing a sku, instalments a count, and codeUnknown and codeOver
 * what was typed. Other texts have no placeholders.
 */
export type OrderNote = {
  /**
   * Comes from the keys of the table, so the lookup of a row cannot miss, and renaming a key shows
   * at compile time wherever the old one is used. The code is also part of the answer, so a rename
   * changes what clients receive.
   */
  code: keyof typeof reasons
  /**
   * Fills {sku}, and {product} by way of the name that nameOf gives for the language. The
   * technical message names it even if the text has no place for it, as with outOfStock.
   */
  sku?: string
  /**
   * The highest quantity allowed for quantityLimit, the number of payments for instalments. It is
   * written without separators: 1200 stays "1200".
   */
  count?: number
  /**
   * The promotion code as entered, for {code} in the text. It is separate from code, which names
   * the reason: codeOver with "SPRING" typed gives: The code “SPRING” is no longer valid.
   */
  typed?: string
}

/** A message of the order service; only those of the level "ERROR" are in the way of an order. */
export function orderMessage(note: OrderNote, language: string) {
  // Without a sku the technical message ends after the code, as in "OrderException: outOfStock";
  // with one it goes on, as in "OrderException: outOfStock at 01110601". There is no default for
  // count, so a text with {count} relies on the caller to give it.
  const { code, sku = '', count, typed = '' } = note
  // The words are still in all their languages here, and inLocale picks one before the
  // placeholders are filled. Each replace changes the first match only, which is enough as no text
  // repeats a placeholder. The typed code is handed over by a function because replace reads signs
  // such as $& in a plain string as patterns: "SAVE$&" would come out as "SAVE{code}". It also
  // goes in last, so a typed "{count}" stays as it is.
  const [type, words] = reasons[code]
  return {
    code,
    level: 'ERROR',
    type,
    message: String(inLocale(words, language))
      .replace('{product}', () => nameOf(sku, language))
      .replace('{sku}', sku)
      .replace('{count}', String(count))
      .replace('{code}', () => typed),
    technicalMessage: `${type}: ${code}${sku && ` at ${sku}`}`,
  }
}

/** Refuses an order in the service's own form, which has a priced order where that explains it. */
export function refuseOrder(
  note: OrderNote,
  { language, status = 400, response }: { language: string; status?: number; response?: unknown },
): never {
  // Because this always throws, the return type is never, and the compiler knows that nothing
  // after a call runs. The status, 400 unless given, goes out twice: with the refusal and inside
  // the body. SalesOrderResponse is left out altogether when response is undefined, since
  // spreading false adds no key; a null would still be sent. The messages are a list in the
  // service's form, though this puts just one in it.
  throw new Refusal(status, {
    ...(response !== undefined && { SalesOrderResponse: response }),
    status,
    messages: [orderMessage(note, language)],
  })
}
