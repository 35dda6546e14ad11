type Tax = {
  /** In percent */
  rate: number
  /** A second one, which receipts name apart */
  further?: number
  /** It is part of the prices already. */
  isIncluded?: boolean
}

const included: Record<string, number> = { MX: 16, JP: 10, GB: 20, AU: 10, DE: 19, ID: 11, KR: 10 }

/** Where there is none, or another than usual */
const states: Record<string, number> = {
  AK: 0,
  DE: 0,
  MT: 0,
  NH: 0,
  OR: 0,
  UT: 7.25,
  CA: 8.5,
  NY: 8.875,
  TX: 8.25,
  WA: 10.1,
  IL: 10.25,
}
const provinces: Record<string, Tax> = {
  ON: { rate: 13 },
  NB: { rate: 15 },
  NL: { rate: 15 },
  NS: { rate: 14 },
  PE: { rate: 15 },
  QC: { rate: 5, further: 9.975 },
  BC: { rate: 5, further: 7 },
  MB: { rate: 5, further: 7 },
  SK: { rate: 5, further: 6 },
}

export function taxOf(country: string, region: string): Tax {
  const rate = included[country]
  if (rate !== undefined) return { rate, isIncluded: true }
  return country === 'CA' ? (provinces[region] ?? { rate: 5 }) : { rate: states[region] ?? 6 }
}
