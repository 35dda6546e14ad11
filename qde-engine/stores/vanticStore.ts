import { create } from 'zustand'
import type { LiveSample } from '../protocol/events'

export const SerumMeterState = {
  Disabled: 0,
  Calculating: 1,
  BaselineFailed: 2,
  Active: 3,
} as const
export type SerumMeterState = (typeof SerumMeterState)[keyof typeof SerumMeterState]

/** Microamperes: a mean current must lie above it to become the baseline. */
export const MIN_SERUM_BASELINE = 350
/** Stands in for the baseline when none could be learnt. */
export const FAILED_SERUM_BASELINE = -1

/** What a body device's live samples say about the running session. */
export type VanticData = {
  /** The latest samples. */
  liveData: LiveSample[]
  /** How many samples the session has sent. */
  liveDataCount: number
  voltageRampStartSampleNum: number
  /** Microamperes, or the failed baseline; none until it has been measured. */
  baselineSerumCurrent?: number
  serumReadingsValid: boolean
  previousSerumReadingsValid: boolean
  /** The latest values, one for each sample. */
  uAData: number[]
  voltageData: number[]
  xData: number[]
  yData: number[]
  zData: number[]
  positiveCurrent: boolean
  serumMeterState: SerumMeterState
  serumDataAverage: number
  lowSerumDetected: boolean
  serumWarningCount: number
  averageMicroCurrent: number
  uAAdjustmentCount: number
  polarityChangeCount: number
}

const emptyCurve = () => Array<number>(130).fill(0)

/** A record of its own, to begin a session with. */
export const createVanticData = (): VanticData => ({
  liveData: [],
  liveDataCount: 0,
  voltageRampStartSampleNum: 0,
  baselineSerumCurrent: undefined,
  serumReadingsValid: false,
  previousSerumReadingsValid: false,
  uAData: emptyCurve(),
  voltageData: emptyCurve(),
  xData: emptyCurve(),
  yData: emptyCurve(),
  zData: emptyCurve(),
  positiveCurrent: false,
  serumMeterState: SerumMeterState.Calculating,
  serumDataAverage: 0,
  lowSerumDetected: false,
  serumWarningCount: 0,
  averageMicroCurrent: 0,
  uAAdjustmentCount: 0,
  polarityChangeCount: 0,
})

/** What is drawn before the first live data. Never changed: records begin with `createVanticData`. */
export const EMPTY_VANTIC_DATA: Readonly<VanticData> = createVanticData()

type VanticStore = {
  /** By Bluetooth id. A record stays until the device's next session begins. */
  vanticDataMap: Map<string, VanticData>
  setVanticData(id: string, data: VanticData): void
}

export const useVanticStateStore = create<VanticStore>()((set, get) => ({
  vanticDataMap: new Map(),
  setVanticData: (id, data) => set({ vanticDataMap: new Map(get().vanticDataMap).set(id, data) }),
}))
