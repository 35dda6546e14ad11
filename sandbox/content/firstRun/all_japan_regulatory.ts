import { text } from '../../cms/fields.ts'
import { words } from '../shared/words.ts'

/** What a visitor from a link reads first in Japan. */
export const all_japan_regulatory = {
  title: 'Japan regulatory notice',
  url: '/site/documents/direct-sales-notice',
  welcome_header: text({
    en: 'Welcome to Orvanta',
    es: 'Te damos la bienvenida',
    fr: 'Bienvenue chez Orvanta',
    de: 'Willkommen bei Orvanta',
    ja: 'Orvantaへようこそ',
    'zh-chs': '欢迎来到 Orvanta',
  }),
  multi_line: text({
    en: 'Orvanta products are sold by independent distributors.\n\nBefore anybody tells you about our products or about working with us, they must give you their name, name Orvanta as the maker, and say what the conversation is for. You are free to say no at any time.\n\nOrders can be cancelled in writing within 20 days.',
    es: 'Los productos de Orvanta los venden distribuidores independientes.\n\nAntes de hablarte de nuestros productos o de trabajar con nosotros, deben decirte su nombre, indicar que Orvanta es el fabricante y explicar el motivo de la conversación. Puedes decir que no en cualquier momento.\n\nLos pedidos se pueden cancelar por escrito en un plazo de 20 días.',
    fr: 'Les produits Orvanta sont vendus par des distributeurs indépendants.\n\nAvant de vous parler de nos produits ou d’une collaboration, ils doivent vous donner leur nom, citer Orvanta comme fabricant et dire le but de la conversation. Vous pouvez refuser à tout moment.\n\nLes commandes peuvent être annulées par écrit dans un délai de 20 jours.',
    de: 'Orvanta-Produkte werden von selbstständigen Vertriebspartnern verkauft.\n\nBevor Ihnen jemand von unseren Produkten oder einer Zusammenarbeit erzählt, muss er seinen Namen nennen, Orvanta als Hersteller angeben und den Zweck des Gesprächs sagen. Sie dürfen jederzeit ablehnen.\n\nBestellungen können Sie innerhalb von 20 Tagen schriftlich widerrufen.',
    ja: 'Orvantaの製品は、独立した販売員がご案内しています。\n\n販売員は、製品やビジネスのご説明に先立ち、氏名、会社名（Orvanta）、および勧誘が目的であることをお伝えする義務があります。お話はいつでもお断りいただけます。\n\nご契約は、書面を受け取った日から20日以内であれば、書面により解除できます。',
    'zh-chs':
      'Orvanta 产品由独立经销商销售。\n\n在向您介绍产品或合作机会之前，经销商必须告知其姓名、说明制造商为 Orvanta，并讲明谈话目的。您可以随时拒绝。\n\n订单可在 20 天内以书面形式取消。',
  }),
  agree_label: words.createAccount,
  skip_label: words.lookAround,
}
