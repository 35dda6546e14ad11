import type { Content } from '../cms/content.ts'

/** What a visitor from a link reads first in Japan. */
export const all_japan_regulatory: Content = [
  {
    en: {
      title: 'Japan regulatory notice',
      url: '/site/documents/direct-sales-notice',
      welcome_header: 'Welcome to Orvanta',
      multi_line:
        'Orvanta products are sold by independent distributors.\n\nBefore anybody tells you about our products or about working with us, they must give you their name, name Orvanta as the maker, and say what the conversation is for. You are free to say no at any time.\n\nOrders can be cancelled in writing within 20 days.',
      agree_label: 'Create an account',
      skip_label: 'Look around first',
    },
    ja: {
      welcome_header: 'Orvantaへようこそ',
      multi_line:
        'Orvantaの製品は、独立した販売員がご案内しています。\n\n販売員は、製品やビジネスのご説明に先立ち、氏名、会社名（Orvanta）、および勧誘が目的であることをお伝えする義務があります。お話はいつでもお断りいただけます。\n\nご契約は、書面を受け取った日から20日以内であれば、書面により解除できます。',
      agree_label: 'アカウントを作成',
      skip_label: 'まずは見てみる',
    },
  },
]
