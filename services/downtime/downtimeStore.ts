/*
 * Holds the latest maintenance windows, one for everybody and perhaps one for the market, and
 * answers questions about them. The answers are worked out from the stored state at each call, and
 * before any state is set they are false, 0 and an empty string.
 */
import { create } from 'zustand'

type DowntimeWindow = {
  next_downtime_date: string
  downtime_active: boolean
  /**
   * Stays as it was set; nothing here counts it down.
   */
  hours_to_next_downtime: number
}
export type DowntimeConfigState = {
  globalDowntime: DowntimeWindow
  /** Present while the current market has an entry of its own. */
  marketDowntime?: DowntimeWindow
}

type DowntimeConfigStore = {
  downtimeConfigState: DowntimeConfigState | undefined
  setDowntimeConfig: (state: DowntimeConfigState | undefined) => void
  isAppInMaintenance: () => boolean
  getHoursUntilNextMaintenance: () => number
  getNextDowntimeDateString: () => string
}

export const useDowntimeConfigStore = create<DowntimeConfigStore>()((set, get) => {
  /** The window that begins first; one without hours to go has begun, passed or was never set. */
  function nextWindow(): DowntimeWindow | undefined {
    const { globalDowntime: all, marketDowntime: market } = get().downtimeConfigState ?? {}
    const allHours = all?.hours_to_next_downtime ?? 0
    const marketHours = market?.hours_to_next_downtime ?? 0
    // With 3 hours for all and 2 for the market, the market's window is returned; with 5 and 5,
    // the one for all.
    if (allHours > 0 && (marketHours <= 0 || allHours <= marketHours)) return all
    return market
  }

  return {
    downtimeConfigState: undefined,
    // Replaces both windows together, so a state without `marketDowntime` drops the former one.
    setDowntimeConfig: downtimeConfigState => set({ downtimeConfigState }),
    isAppInMaintenance() {
      const { globalDowntime, marketDowntime } = get().downtimeConfigState ?? {}
      return Boolean(globalDowntime?.downtime_active || marketDowntime?.downtime_active)
    },
    getHoursUntilNextMaintenance: () => nextWindow()?.hours_to_next_downtime ?? 0,
    getNextDowntimeDateString: () => nextWindow()?.next_downtime_date ?? '',
  }
})
