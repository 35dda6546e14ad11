import { text } from '../../cms/fields.ts'

/** What people read while too many want to order. */
export const all_checkout_wr_strings = {
  wr_time: text({
    en: 'Many people are ordering right now. Minutes until it is your turn: {waitTime}',
    es: 'Muchas personas están haciendo pedidos ahora. Minutos hasta tu turno: {waitTime}',
    fr: 'Beaucoup de personnes commandent en ce moment. Minutes avant votre tour : {waitTime}',
    de: 'Gerade bestellen sehr viele. Minuten, bis Sie an der Reihe sind: {waitTime}',
    ja: 'ただいまご注文が混み合っています。順番までの待ち時間（分）：{waitTime}',
    'zh-chs': '当前下单人数较多。距离轮到您还有（分钟）：{waitTime}',
    ko: '지금 주문이 많습니다. 차례까지 남은 시간(분): {waitTime}',
  }),
}
