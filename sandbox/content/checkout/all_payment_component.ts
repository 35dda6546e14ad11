import { text } from '../../cms/fields.ts'

/** What the checkout says of payments, and where a service fails. */
export const all_payment_component = {
  server_error_title: text({
    en: 'That did not work.',
    es: 'No ha funcionado.',
    fr: 'Cela n’a pas fonctionné.',
    de: 'Das hat nicht geklappt.',
    ja: 'うまくいきませんでした。',
    'zh-chs': '操作失败。',
    ko: '처리하지 못했습니다.',
  }),
  server_error_message: text({
    en: 'Please try again in a moment.',
    es: 'Inténtalo de nuevo en un momento.',
    fr: 'Veuillez réessayer dans un instant.',
    de: 'Bitte versuchen Sie es gleich noch einmal.',
    ja: 'しばらくしてからもう一度お試しください。',
    'zh-chs': '请稍后重试。',
    ko: '잠시 후 다시 시도해 주세요.',
  }),
}
