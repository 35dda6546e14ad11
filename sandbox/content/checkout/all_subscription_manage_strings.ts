import { text } from '../../cms/fields.ts'

/** What people read about their recurring orders. */
export const all_subscription_manage_strings = {
  subscription_label: text({
    en: 'Subscription number:',
    es: 'Número de suscripción:',
    fr: 'Numéro d’abonnement :',
    de: 'Abonnementnummer:',
    ja: '定期購入番号：',
    'zh-chs': '定期订单号：',
    ko: '정기 주문 번호:',
  }),
  subscription_number: text({
    en: 'Subscription number',
    es: 'Número de suscripción',
    fr: 'Numéro d’abonnement',
    de: 'Abonnementnummer',
    ja: '定期購入番号',
    'zh-chs': '定期订单号',
    ko: '정기 주문 번호',
  }),
  no_subscriptions: text({
    en: 'You have no recurring order yet. You can begin one from your cart.',
    es: 'Aún no tienes ningún pedido recurrente. Puedes empezar uno desde el carrito.',
    fr: 'Vous n’avez pas encore de commande récurrente. Vous pouvez en créer une depuis le panier.',
    de: 'Sie haben noch keine regelmäßige Bestellung. Im Warenkorb können Sie eine beginnen.',
    ja: '定期購入はまだありません。カートからお申し込みいただけます。',
    'zh-chs': '您还没有定期订单，可以从购物车开始创建。',
    ko: '아직 정기 주문이 없습니다. 장바구니에서 시작하실 수 있습니다.',
  }),
  update_subscription: text({
    en: 'Add this to your recurring order?',
    es: '¿Añadir esto a tu pedido recurrente?',
    fr: 'Ajouter ceci à votre commande récurrente ?',
    de: 'Das zur regelmäßigen Bestellung hinzufügen?',
    ja: '次の商品を定期購入に追加しますか？',
    'zh-chs': '将以下产品加入定期订单？',
    ko: '다음 제품을 정기 주문에 추가할까요?',
  }),
  scan_cards_left_out: text({
    en: 'The scan cards that you have redeemed are not added to it.',
    es: 'Las tarjetas de escaneo que has canjeado no se añaden.',
    fr: 'Les cartes de scan que vous avez utilisées n’y sont pas ajoutées.',
    de: 'Ihre eingelösten Scan-Karten werden nicht hinzugefügt.',
    ja: '使用済みのスキャンカードは追加されません。',
    'zh-chs': '您已兑换的扫描卡不会一并加入。',
    ko: '사용한 스캔 카드는 추가되지 않습니다.',
  }),

  // Headings, to which a colon is added
  recurring_items: text({
    en: 'Every month',
    es: 'Cada mes',
    fr: 'Chaque mois',
    de: 'Jeden Monat',
    ja: '毎月お届け',
    'zh-chs': '每月寄送',
    ko: '매월 배송',
  }),
  one_time_items: text({
    en: 'Only with the next order',
    es: 'Solo con el próximo pedido',
    fr: 'Seulement avec la prochaine commande',
    de: 'Nur mit der nächsten Bestellung',
    ja: '次回のみお届け',
    'zh-chs': '仅随下次订单寄送',
    ko: '다음 주문에만 포함',
  }),

  last_order_date: text({
    en: 'Last order: {date}',
    es: 'Último pedido: {date}',
    fr: 'Dernière commande : {date}',
    de: 'Letzte Bestellung: {date}',
    ja: '前回のご注文：{date}',
    'zh-chs': '上次订单：{date}',
    ko: '지난 주문: {date}',
  }),
  next_order_date: text({
    en: 'Next order: {date}',
    es: 'Próximo pedido: {date}',
    fr: 'Prochaine commande : {date}',
    de: 'Nächste Bestellung: {date}',
    ja: '次回のご注文：{date}',
    'zh-chs': '下次订单：{date}',
    ko: '다음 주문: {date}',
  }),
}
