import { text } from '../../cms/fields.ts'

/** Where an order goes. */
export const all_shipping_component = {
  shipping_information: text({
    en: 'Shipping address',
    es: 'Dirección de envío',
    fr: 'Adresse de livraison',
    de: 'Lieferadresse',
    ja: 'お届け先',
    'zh-chs': '收货地址',
    ko: '배송지',
  }),
  shipping_disclaimer: text({
    en: 'We cannot deliver to post office boxes.',
    es: 'No podemos entregar en apartados de correos.',
    fr: 'Nous ne livrons pas aux boîtes postales.',
    de: 'An Postfächer können wir nicht liefern.',
    ja: '私書箱にはお届けできません。',
    'zh-chs': '无法寄送至邮政信箱。',
    ko: '사서함으로는 배송할 수 없습니다.',
  }),
  error: text({
    en: 'Something went wrong',
    es: 'Algo ha ido mal',
    fr: 'Un problème est survenu',
    de: 'Etwas ist schiefgegangen',
    ja: 'エラーが発生しました',
    'zh-chs': '出错了',
    ko: '문제가 발생했습니다',
  }),
  field_required: text({
    en: 'This field is required',
    es: 'Este campo es obligatorio',
    fr: 'Ce champ est obligatoire',
    de: 'Bitte ausfüllen',
    ja: '必須項目です',
    'zh-chs': '此项必填',
    ko: '필수 입력 항목입니다',
  }),
}
