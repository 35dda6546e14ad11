export type Market = {
  country: string
  /** In the order in which the app offers them, as the CMS names them ("zh-chs"). */
  languages: string[]
  /** The commerce platform's store. */
  store: string
}

export const markets: readonly Market[] = [
  { country: 'US', languages: ['en', 'es', 'zh-chs'], store: '1001' },
  { country: 'CA', languages: ['en', 'fr'], store: '1002' },
  { country: 'MX', languages: ['es'], store: '1003' },
  { country: 'JP', languages: ['ja'], store: '1004' },
  { country: 'GB', languages: ['en'], store: '1005' },
  { country: 'AU', languages: ['en'], store: '1006' },
  { country: 'DE', languages: ['de', 'en'], store: '1007' },
  { country: 'ID', languages: ['en', 'id'], store: '1008' },
  { country: 'KR', languages: ['ko'], store: '1009' },
]

export const findMarket = (country: string) => markets.find(market => market.country === country)
