import { create } from 'zustand'
import { getLocalization, LocalizationFormat } from '../localization/localization'
import { getConfig } from './configurationStore'
import type { MarketFlag } from './marketFlagNames'

/** A flag that was never loaded is missing, and counts as false. */
export type MarketFlags = { [Name in MarketFlag]?: boolean }

type MarketFlagsStore = {
  flags: MarketFlags
  addMarketFlag: (flags: MarketFlags) => void
}

export const useMarketFlagsStore = create<MarketFlagsStore>()(set => ({
  flags: {},
  addMarketFlag: added => set(({ flags }) => ({ flags: { ...flags, ...added } })),
}))

/** Whether the configuration list of this name holds the current country, as of now. */
export async function loadMarketFlag(name: MarketFlag) {
  const markets = getConfig(name)
  const country = getLocalization(LocalizationFormat.JUST_COUNTRY)
  const listed =
    (Array.isArray(markets) || typeof markets === 'string') && markets.includes(country)
  useMarketFlagsStore.getState().addMarketFlag({ [name]: listed })
}
