/*
 * Turns each request to a device into a protocol command, sends it by device id and wraps the raw
 * result in an acknowledgement class. The commands share one path: sendCommand puts a time limit
 * on the engine's reply, and requireSuccess throws when the acknowledgement does not report
 * success. A promise that resolves therefore means that the device accepted the command. Nothing
 * is written to the stores here. Related data takes another way, straight to the engine with no
 * acknowledgement to check.
 */
import { inTime } from '@qv/services/inTime'
import { Logger } from '@qv/services/logging/Logger'
import { ReactNativeRwmGattClient as engine } from '../bridge/ReactNativeRwmGattClient'
import {
  HpxPauseResumeTreatmentCommandAR,
  HpxTriggerLogFlushAR,
} from '../protocol/acknowledgements'
import { CorvessaSession } from '../protocol/CorvessaSession'
import {
  HpxPauseResumeTreatmentCommand,
  HpxSetAudioVolume,
  HpxSetOrvantaUserId,
  HpxSetTreatmentSlotCommand,
  HpxStartCorvessaSessionCommand,
  HpxStartDefinedTreatmentCommand,
  HpxStopCorvessaSessionCommand,
  HpxStopTreatmentCommand,
  HpxTriggerLogFlush,
} from '../protocol/commands'
import { type HpxCommand, HpxCommandAR } from '../protocol/HpxPacket'
import type { Treatment } from '../protocol/Treatment'
import { isSuccess, requireSuccess } from './deviceQueries'

/** Commands are sent once. One that is not answered in time fails, though the device may obey it. */
export const sendCommand = (id: string, command: HpxCommand) =>
  inTime(engine.sendCommand(id, command))

/**
 * Enough where only the status of the acknowledgement matters. Commands whose answer carries a
 * value call sendCommand themselves and wrap the result in their own class. A timeout rejects
 * before any answer is built, so it reaches the caller with its own error, not with a "Failed To"
 * text.
 */
const send = async (id: string, command: HpxCommand) =>
  new HpxCommandAR(await sendCommand(id, command))

export async function setOrvantaUserId(id: string, hash: string): Promise<void> {
  const answer = await send(id, new HpxSetOrvantaUserId(hash))
  requireSuccess(answer, 'Failed To Set Orvanta User ID')
}

/** Has the device hand over its stored logs; answers how many there are. */
export async function triggerLogFlush(id: string, requestCount: number): Promise<number> {
  const answer = new HpxTriggerLogFlushAR(
    await sendCommand(id, new HpxTriggerLogFlush(requestCount)),
  )
  // The status comes first, so that a count is returned only from an acknowledged flush.
  requireSuccess(answer, 'Failed To Trigger Log Flush')
  return answer.queuedItemCount as number
}

export async function setAudioVolume(id: string, volume: number): Promise<void> {
  requireSuccess(await send(id, new HpxSetAudioVolume(volume)), 'Failed To SetAudio Volume')
}

export async function setTreatmentSlot(id: string, treatment: Treatment): Promise<void> {
  const answer = await send(id, new HpxSetTreatmentSlotCommand(treatment))
  // requireSuccess throws a fixed text without the device's status, so a refused answer is logged
  // in full before that happens. A successful write leaves no log line.
  if (!isSuccess(answer)) {
    Logger.info(`writeTreatmentSlotCommandAR: ${JSON.stringify(answer, null, 2)}`)
  }
  requireSuccess(answer, 'Failed To Write BLE Treatment')
}

export async function sendStartTreatment(id: string, treatment: Treatment): Promise<void> {
  Logger.info('QDE Engine: Start Treatment')
  const answer = await send(id, new HpxStartDefinedTreatmentCommand(treatment))
  // Logged before the check, so that a refused start leaves its answer in the log too.
  Logger.info(`Start Treatment Command AR: ${JSON.stringify(answer)}`)
  requireSuccess(answer, 'Failed To Start Treatment')
}

/**
 * Both directions use one command and differ in its flag: 'Resume' sends true, 'Pause' sends
 * false. The name also goes into the log lines and the error text. The result is the state that
 * the device reports back, not the one that was asked for.
 */
async function pauseOrResume(id: string, name: 'Pause' | 'Resume'): Promise<boolean> {
  Logger.info(`QDE Engine: ${name} Treatment`)
  const command = new HpxPauseResumeTreatmentCommand(name === 'Resume')
  const answer = new HpxPauseResumeTreatmentCommandAR(await sendCommand(id, command))
  Logger.info(`${name}: pauseResumeCommandAR ${JSON.stringify(answer)}`)
  requireSuccess(answer, `Failed To ${name} Treatment`)
  return answer.pauseResumeState as boolean
}

export const sendPauseTreatment = (id: string) => pauseOrResume(id, 'Pause')
export const sendResumeTreatment = (id: string) => pauseOrResume(id, 'Resume')

export async function sendStopTreatment(id: string): Promise<void> {
  Logger.info('QDE Engine: Stop Treatment')
  const answer = await send(id, new HpxStopTreatmentCommand())
  Logger.info(`Stop: stopCommandAR ${JSON.stringify(answer)}`)
  requireSuccess(answer, 'Failed To Stop Treatment')
}

export async function sendStartSession(id: string, session: CorvessaSession): Promise<void> {
  // Without its related data, which has the name that a person gave their routine.
  const { sessionDuration, pauseDelay } = session
  Logger.info('QDE Engine: Start Corvessa Session', { sessionDuration, pauseDelay })
  const command = new HpxStartCorvessaSessionCommand(new CorvessaSession(session))
  const answer = await send(id, command)
  Logger.info(`Start Session Command AR: ${JSON.stringify(answer)}`)
  requireSuccess(answer, 'Failed To Start Session')
}

export async function sendStopSession(id: string): Promise<void> {
  Logger.info('QDE Engine: Stop Corvessa Session')
  const answer = await send(id, new HpxStopCorvessaSessionCommand())
  Logger.info(`Stop: stopCommandAR ${JSON.stringify(answer)}`)
  requireSuccess(answer, 'Failed To Stop Session')
}

/** Attaches the app's data to the run that began at the time stamp. */
export function sendRelatedData(timestamp: number, relatedData: unknown) {
  // Only the time stamp is logged, not the data. No device id is passed and nothing is returned,
  // so a caller cannot learn from this call whether the data arrived.
  Logger.info(`QDE Engine: sending related data (timestamp: ${timestamp})`)
  engine.pushRelatedData(timestamp, { relatedData })
}
