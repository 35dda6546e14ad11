/*
 * Lists the ways an order can be delivered in each market, with names in several languages and a
 * price. Three small makers combine the shared names with a code and a cost, and the table at the
 * end calls them for each market.
 */
import { type Localized, text } from '../../cms/fields.ts'

export type ShipMethod = {
  /**
   * Tells methods apart within one market only: K1 stands in both GB and DE, at different costs.
   */
  code: string
  name: Localized
  /** In the market's currency */
  cost: number
  /** People fetch their order at a point near them. */
  isPickup?: boolean
}

const standard = text({
  en: 'Standard delivery, 3 to 5 working days',
  es: 'Envío estándar, de 3 a 5 días laborables',
  fr: 'Livraison standard, 3 à 5 jours ouvrés',
  de: 'Standardversand, 3 bis 5 Werktage',
  ja: '通常配送（3〜5営業日）',
  'zh-chs': '标准配送，3 至 5 个工作日',
  ko: '일반 배송, 영업일 기준 3~5일',
})
const express = text({
  en: 'Express delivery, 2 working days',
  es: 'Envío exprés, 2 días laborables',
  fr: 'Livraison express, 2 jours ouvrés',
  de: 'Expressversand, 2 Werktage',
  ja: '速達（2営業日）',
  'zh-chs': '快速配送，2 个工作日',
  ko: '빠른 배송, 영업일 기준 2일',
})
const pickup = text({
  en: 'Pick it up near you',
  es: 'Recógelo cerca de ti',
  fr: 'Retrait près de chez vous',
  de: 'In Ihrer Nähe abholen',
  ja: 'お近くの受取場所で受け取る',
  'zh-chs': '就近自提',
  ko: '가까운 곳에서 직접 수령',
})

/**
 * The code and name are the same in every market that has this method; only the cost differs.
 */
const home = (cost: number): ShipMethod => ({ code: 'G1', name: standard, cost })
const fast = (cost: number): ShipMethod => ({ code: 'E1', name: express, cost })
/**
 * Takes its code as well, since pickup goes by M3 in MX and by K1 in GB and DE. A cost of 0, as in
 * MX, is a real price and not a missing one.
 */
const fetched = (code: string, cost: number): ShipMethod => ({
  code,
  name: pickup,
  cost,
  isPickup: true,
})

/** By market; the first one is taken where nobody has chosen. */
export const shipMethods: Record<string, readonly ShipMethod[]> = {
  US: [home(7.95), fast(18.5)],
  CA: [home(9.95), fast(22)],
  MX: [home(99), fetched('M3', 0)],
  JP: [home(880)],
  GB: [home(3.95), fast(8.95), fetched('K1', 2.95)],
  AU: [home(9.95), fast(16)],
  DE: [home(4.9), fetched('K1', 3.9)],
  ID: [home(25_000)],
  KR: [home(3000)],
}
