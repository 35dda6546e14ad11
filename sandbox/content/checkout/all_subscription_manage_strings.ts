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
}
