/*
 * Works out a session's next record from the one before and the new live samples, without touching
 * a store. The curves, the ramp start and the counters come first, because the serum measurement
 * reads the window that already contains the new samples. Polarity follows, and the meter's state
 * comes last, since it depends on the baseline and validity just found. Whatever has to outlast an
 * event, such as the ramp start or the low serum flag, lives in the record itself.
 */
import type { LiveSample } from '../protocol/events'
import {
  FAILED_SERUM_BASELINE,
  MIN_SERUM_BASELINE,
  SerumMeterState,
  type VanticData,
} from '../stores/vanticStore'

/** Samples, and values of each curve, that a record keeps. */
const keptValues = 94

const samplesPerSecond = 26
const adjustmentsPerSecond = 83

/** After a new contact the device raises its voltage step by step. */
const ramp = { fromRSET: 126, samples: 52, startVolt: 2.2, riseVolt: 7.8 }
/**
 * The cap holds up to about 130 microampere, where 29.162 - 0.0472 * 130 is still just above 23.
 */
const steady = { maxVolt: 23, startVolt: 29.162, perMicroampere: 0.0472 }

const serum = {
  /** Seconds of session time before the first reading. */
  from: 22,
  samples: 52,
  invalidFromRSET: 60,
  recovered: 0.9,
  low: 0.75,
}
const shownSamples = 3

/**
 * Builds a new list and drops the oldest values: 94 kept and 26 added leave the last 68 of the old
 * ones.
 */
const latest = <T>(kept: T[], added: T[]) => [...kept, ...added].slice(-keptValues)

/**
 * Signs are dropped so that currents of opposite polarity do not cancel out. An empty list gives
 * 0, as the divisor is then 1.
 */
const meanCurrent = (samples: LiveSample[]) =>
  samples.reduce((sum, it) => sum + Math.abs(it.microampere), 0) / (samples.length || 1)

/** In g; the raw count stands four bits too low. */
const acceleration = (raw: number) => (raw << 4) / 1000

/**
 * Halfway up the ramp, 26 samples after its start, this gives 2.2 + 7.8 * 26 / 52 = 6.1, with the
 * sign of the current.
 */
function voltage({ microampere }: LiveSample, sinceRampStart: number) {
  if (microampere === 0) return 0
  const sign = microampere > 1 ? 1 : -1
  if (sinceRampStart < ramp.samples) {
    return (ramp.startVolt + (ramp.riseVolt * sinceRampStart) / ramp.samples) * sign
  }
  const volt = steady.startVolt - steady.perMicroampere * Math.abs(microampere)
  // Only the upper end is bounded: above about 617 microampere the line itself is negative.
  return Math.min(steady.maxVolt, volt) * sign
}

/** The session's record after more live samples. Neither it nor its lists are changed. */
export function nextVanticData(
  before: VanticData,
  samples: LiveSample[],
  sessionTime: number,
): VanticData {
  let rampStart = before.voltageRampStartSampleNum
  const volts = samples.map((sample, index) => {
    const number = before.liveDataCount + index + 1
    // Every sample at or above the limit moves the start to itself, so the voltage stays at 2.2 in
    // size until RSET drops. Numbers run on through the session, which lets a ramp continue in the
    // next event.
    if (sample.RSET >= ramp.fromRSET) rampStart = number
    return voltage(sample, number - rampStart)
  })
  const liveDataCount = before.liveDataCount + samples.length
  const data: VanticData = {
    ...before,
    liveData: latest(before.liveData, samples),
    liveDataCount,
    voltageRampStartSampleNum: rampStart,
    uAData: latest(
      before.uAData,
      samples.map(it => Math.abs(it.microampere)),
    ),
    voltageData: latest(before.voltageData, volts),
    xData: latest(
      before.xData,
      samples.map(it => acceleration(it.mgX)),
    ),
    yData: latest(
      before.yData,
      samples.map(it => acceleration(it.mgY)),
    ),
    zData: latest(
      before.zData,
      samples.map(it => acceleration(it.mgZ)),
    ),
    uAAdjustmentCount: Math.round((liveDataCount / samplesPerSecond) * adjustmentsPerSecond),
  }
  const measured = sessionTime >= serum.from ? measureSerum(data) : data
  const polarised = followPolarity(measured)
  return { ...polarised, serumMeterState: meterState(polarised) }
}

/**
 * Judges the last 52 samples, which may come from several events. While one of them has an RSET of
 * 60 or more, the average, the baseline and the low serum flag stay as they were.
 */
function measureSerum(data: VanticData): VanticData {
  if (data.uAData.length < serum.samples) return data
  const window = data.liveData.slice(-serum.samples)
  // A fresh copy, so the assignments further down leave the record that was passed in alone.
  const next = {
    ...data,
    previousSerumReadingsValid: data.serumReadingsValid,
    serumReadingsValid: window.every(it => it.RSET < serum.invalidFromRSET),
  }
  if (!next.serumReadingsValid) return next

  const mean = meanCurrent(window)
  const baseline = data.baselineSerumCurrent
  next.serumDataAverage = mean
  if (!baseline || baseline === FAILED_SERUM_BASELINE) {
    // A failed baseline can still be learnt later.
    next.baselineSerumCurrent = mean > MIN_SERUM_BASELINE ? mean : FAILED_SERUM_BASELINE
  } else if (mean > serum.recovered * baseline) {
    // Between 0.75 and 0.9 of the baseline neither branch runs and the flag stays, which keeps a
    // current near one limit from switching it to and fro.
    next.lowSerumDetected = false
  } else if (mean < serum.low * baseline) {
    // Must look at the flag before it is set: only the step from not low to low counts as a
    // warning.
    if (!data.lowSerumDetected) next.serumWarningCount += 1
    next.lowSerumDetected = true
  }
  return next
}

/**
 * The last sample alone decides the polarity, so a change and its reversal within one event go
 * uncounted. Zero counts as not positive.
 */
function followPolarity(data: VanticData): VanticData {
  const shown = data.liveData.slice(-shownSamples)
  const last = shown.at(-1)
  if (!last) return { ...data, averageMicroCurrent: 0 }
  const positiveCurrent = last.microampere > 0
  const changes = positiveCurrent === data.positiveCurrent ? 0 : 1
  return {
    ...data,
    averageMicroCurrent: meanCurrent(shown),
    positiveCurrent,
    polarityChangeCount: data.polarityChangeCount + changes,
  }
}

function meterState({ baselineSerumCurrent, serumReadingsValid }: VanticData): SerumMeterState {
  // Has to come first: the failure mark is a number other than 0 and would pass for a learnt
  // baseline below.
  if (baselineSerumCurrent === FAILED_SERUM_BASELINE) return SerumMeterState.BaselineFailed
  return baselineSerumCurrent && serumReadingsValid
    ? SerumMeterState.Active
    : SerumMeterState.Calculating
}
