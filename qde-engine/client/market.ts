let market = ''

/** The country code that the client was started for; "" until then. */
export const getMarket = () => market

export function setMarket(country: string) {
  market = country
}
