// Feeds one hour of a session's live data at ten times the real rate through the app's own code, up
// to the curves that are drawn of them, and prints what that costs. Neither the memory nor the time
// for an event may grow with the session.
// Run it with: node scripts/run.mjs measureLiveData.ts
import { setFlagsFromString } from 'node:v8'
import { runInNewContext } from 'node:vm'
import './appImports.ts'

const { processLiveData } = await import('../qde-engine/client/liveData')
const { useActiveSessionsStateStore } = await import('../qde-engine/stores/activeSessionsStore')
const { useVanticStateStore } = await import('../qde-engine/stores/vanticStore')
const { HpxCorvessaSessionLiveDataEvent } = await import('../qde-engine/protocol/events')
const { liveSample, sampleFrequencyHz, serumScripts } = await import(
  '../platform/deviceEngine/liveSamples'
)
const { curve, movementCurves, pointsText, serumNeedle, voltagePulses } = await import(
  '../device-management-feature/routines/insights/traces'
)

setFlagsFromString('--expose-gc')
const collectGarbage: () => void = runInNewContext('gc')

const deviceId = 'measured'
const seconds = 3600
const samplesPerEvent = sampleFrequencyHz / 2
const eventsPerSecond = 2 * 10

function usedMegabytes() {
  collectGarbage()
  return process.memoryUsage().heapUsed / 1024 / 1024
}

const plot = { width: 358, height: 72 }
let drawn = 0

/** As the page of a running session does with each event */
function drawCurves() {
  const data = useVanticStateStore.getState().vanticDataMap.get(deviceId)
  if (!data) return
  const { uAData, voltageData, xData, yData, zData } = data
  const curves = [
    curve(uAData, { ...plot, min: 0, max: 600 }),
    voltagePulses(voltageData, plot.width, plot.height),
    ...movementCurves([xData, yData, zData], { ...plot, min: -2, max: 2 }),
  ]
  for (const points of curves) drawn += pointsText(points).length
  drawn += serumNeedle(data.serumDataAverage, data.baselineSerumCurrent).angle
}

let number = 0

function feedSecond(sessionTimeElapsed: number) {
  useActiveSessionsStateStore
    .getState()
    .setActiveSessionState(deviceId, { sessionTimeElapsed, sessionActive: true })
  for (let event = 0; event < eventsPerSecond; event += 1) {
    const samples = Array.from({ length: samplesPerEvent }, (_, index) =>
      liveSample(serumScripts.lowSerum, number * samplesPerEvent + index),
    )
    number += 1
    processLiveData(
      new HpxCorvessaSessionLiveDataEvent({
        deviceId,
        eventType: 3,
        eventName: 19,
        sequenceNumber: number,
        payload: { samples, sampleCount: samples.length, eventNumber: number },
      }),
    )
    drawCurves()
  }
}

/** Microseconds for one event. */
function feedMinutes(from: number, to: number) {
  const start = performance.now()
  for (let second = from * 60; second < to * 60; second += 1) feedSecond(second)
  return ((performance.now() - start) * 1000) / ((to - from) * 60 * eventsPerSecond)
}

feedMinutes(0, 5)
const before = usedMegabytes()
const early = feedMinutes(5, 15)
feedMinutes(15, 50)
const late = feedMinutes(50, seconds / 60)
const after = usedMegabytes()

const data = useVanticStateStore.getState().vanticDataMap.get(deviceId)
console.log(`${number} events, ${data?.liveDataCount} samples, ${data?.liveData.length} kept`)
if (drawn === 0) throw new Error('Nothing was drawn')
console.log(`Memory: ${before.toFixed(2)} MB after 5 minutes, ${after.toFixed(2)} MB after an hour`)
console.log(`One event: ${early.toFixed(1)} µs early on, ${late.toFixed(1)} µs in the last minutes`)
