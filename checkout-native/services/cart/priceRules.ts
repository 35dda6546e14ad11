import { getConfiguration } from '@qv/services/configuration/remoteConfiguration'
import { describeError } from '@qv/services/logging/describeError'
import { create } from 'zustand'
import { isInMarket, type Market } from '../configuration/market'
import type { PriceType } from './LineItem'

type PriceRules = {
  /** The market that they are for */
  market?: Market
  /** Everybody buys at the members' prices. */
  showWholeSalePricing?: boolean
  /** Preferred customers collect points, as distributors do. */
  showPsvForPfc?: boolean
}

/** Who sees which prices */
export const usePriceRules = create<PriceRules>()(() => ({}))

/** Until the market's own rules have come, it is as in most markets. */
function getRules(): PriceRules {
  const rules = usePriceRules.getState()
  return rules.market && isInMarket(rules.market) ? rules : {}
}

export async function loadPriceRules(market: Market) {
  const { country, environment, clientId } = market
  try {
    const { Cart } = await getConfiguration(['Cart'], { country, environment, clientId })
    if (isInMarket(market)) usePriceRules.setState({ ...Cart, market }, true)
  } catch (error) {
    console.error('The rules for prices did not come', describeError(error))
  }
}

type Buyer = { beType?: string | null } | null | undefined

/** Who has no known type is a retail customer. */
export const getPriceType = (user: Buyer): PriceType =>
  !getRules().showWholeSalePricing && (user?.beType || 'CUST') === 'CUST' ? 'retail' : 'wholesale'

/** Whether somebody collects points. */
export function showPsvTo(user: Buyer): boolean {
  const type = user?.beType?.toLowerCase()
  return type === 'dist' || (type === 'pref' && Boolean(getRules().showPsvForPfc))
}
