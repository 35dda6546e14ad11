/** The path of one of our drawings: `picture('serum-bottle')`. */
export const picture = (name: string) => `/pictures/${name}.svg`
