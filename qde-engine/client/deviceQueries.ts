/*
 * Asks a device about itself and turns the answers into typed values or stored fields. createQuery
 * builds the query functions from a command class and an answer class, adding a time limit and
 * resending. A query also resolves when the device refuses, so its caller has to check the status.
 * The get and refresh functions do so through requireSuccess, while the handshake calls the bare
 * queries with its own number of retries and decides itself which refusals matter.
 */
import { Logger } from '@qv/services/logging/Logger'
import { cleanSerialNumber } from '../bridge/cleanSerialNumber'
import { ReactNativeRwmGattClient as engine } from '../bridge/ReactNativeRwmGattClient'
import {
  HpxGetAudioVolumeAR,
  HpxGetBatteryLevelCommandAR,
  HpxGetDeviceInfoCommandAR,
  HpxGetOrvantaUserIdAR,
  HpxGetTcsHeadInfoAR,
  HpxGetWakeStatusCommandAR,
} from '../protocol/acknowledgements'
import {
  HpxGetAudioVolume,
  HpxGetBatteryLevelCommand,
  HpxGetDeviceInfoCommand,
  HpxGetOrvantaUserId,
  HpxGetTcsHeadInfo,
  HpxGetWakeStatusCommand,
} from '../protocol/commands'
import { AcknowledgementStatus, type WakeStatus } from '../protocol/enumerations'
import type { HpxCommand, HpxCommandAR } from '../protocol/HpxPacket'
import type { BLEDevice } from '../stores/BLEDevice'
import { updateConnectedDevice } from '../stores/connectionsStore'

/**
 * Holds for one attempt, not for the whole query. With one retry, a first attempt that fails just
 * before its limit and a second that times out take almost 10 seconds together.
 */
const answerTimeoutMs = 5000
/** For everything outside the handshake. */
const usualRetries = 1

/** A query that is not answered in time resolves with an error, which then reads as unsuccessful. */
async function sendWithTimeout(name: string, pending: Promise<object>): Promise<object> {
  let timer: ReturnType<typeof setTimeout> | undefined
  // Resolves with the error instead of rejecting. A rejection would land in the catch of
  // createQuery and cause the command to be sent again.
  const late = new Promise<Error>(resolve => {
    const text = `RWMGattClient failed to respond to command: ${name} before timeout`
    timer = setTimeout(() => resolve(new Error(text)), answerTimeoutMs)
  })
  try {
    // Losing the race does not cancel the command. An answer that arrives after the limit is
    // dropped.
    return await Promise.race([pending, late])
  } catch (error) {
    // A rejection may carry no error object or an empty message, hence the fallback text.
    const reason = (error as Error | undefined)?.message || 'no error message provided'
    throw new Error(`Hpx Command ${name} failed due to error: ${reason}`)
  } finally {
    // Otherwise the timer would run on for the rest of its time after each answered query.
    clearTimeout(timer)
  }
}

/** Failures are sent again, at once; a query that timed out is not. */
const createQuery = <A extends HpxCommandAR>(
  name: string,
  Command: new () => HpxCommand,
  Answer: new (result: object) => A,
) =>
  async function query(id: string, retries = usualRetries, attempt = 0): Promise<A> {
    // Attempts count from 0, so one retry means at most two sends, logged as [0] of 1 and [1] of
    // 1.
    Logger.info(`QDE Engine: Sending ${name} Command --- attempt [${attempt}] of ${retries}`)
    try {
      // The answer is built inside the try, so a result that its class cannot take in is also a
      // failure and leads to another send.
      return new Answer(await sendWithTimeout(name, engine.sendCommand(id, new Command())))
    } catch (error) {
      // After the last attempt the caller gets that attempt's error; the earlier ones are dropped.
      if (attempt >= retries) throw error
      return query(id, retries, attempt + 1)
    }
  }

export const queryDeviceInfo = createQuery(
  'GetDeviceInfo',
  HpxGetDeviceInfoCommand,
  HpxGetDeviceInfoCommandAR,
)
export const queryOwnerHash = createQuery(
  'GetOrvantaUserId',
  HpxGetOrvantaUserId,
  HpxGetOrvantaUserIdAR,
)
export const queryBatteryLevel = createQuery(
  'GetBatteryLevel',
  HpxGetBatteryLevelCommand,
  HpxGetBatteryLevelCommandAR,
)
export const queryHeadInfo = createQuery('GetTcsHeadInfo', HpxGetTcsHeadInfo, HpxGetTcsHeadInfoAR)
export const queryWakeStatus = createQuery(
  'GetWakeStatus',
  HpxGetWakeStatusCommand,
  HpxGetWakeStatusCommandAR,
)
const queryAudioVolume = createQuery('GetAudioVolume', HpxGetAudioVolume, HpxGetAudioVolumeAR)

export const isSuccess = (answer: HpxCommandAR) =>
  answer.acknowledgementStatus === AcknowledgementStatus.Success

/**
 * The error has only the given text, not the device's status. Callers that want the status on
 * record log the answer first.
 */
export function requireSuccess(answer: HpxCommandAR, failure: string) {
  if (!isSuccess(answer)) throw new Error(failure)
}

function readSerialNumber(sent: string | undefined) {
  const clean = sent && cleanSerialNumber(sent)
  // Logged only when cleaning has changed something. A missing number stays undefined and logs
  // nothing.
  if (clean !== sent) Logger.info(`QDE Engine::Sanitized Corvessa Serial Number: ${clean}`)
  return clean
}

/** What a device says about itself, as it is stored. */
export const deviceInfoFields = (answer: HpxGetDeviceInfoCommandAR): Partial<BLEDevice> => ({
  ...answer.payload,
  orvantaDeviceSerialNumber: readSerialNumber(answer.orvantaDeviceSerialNumber),
  odmName: answer.getOdmName(),
})

export async function refreshDeviceInfo(id: string): Promise<void> {
  const answer = await queryDeviceInfo(id)
  Logger.info('QDE Engine: refreshDeviceInfo: getInfoAR', { ...answer })
  // Throws before the store is touched, so a refused query leaves the known fields as they were.
  requireSuccess(answer, 'Get device info failed')
  updateConnectedDevice(id, deviceInfoFields(answer))
}

/** The hash of the owner's account number that the device holds. */
export async function getOrvantaUserId(id: string): Promise<string> {
  const answer = await queryOwnerHash(id)
  Logger.info('QDE Engine: Sending GetOrvantaUserId CommandAR', { ...answer })
  requireSuccess(answer, 'Failed To Get Orvanta User ID')
  return answer.userIdShaHash as string
}

/** Per cent; also stored with the device. */
export async function getBatteryLevel(id: string): Promise<number> {
  const answer = await queryBatteryLevel(id)
  requireSuccess(answer, 'Failed To Get Battery Level')
  const { batteryLevel } = answer
  // Zero counts as invalid, like a missing or negative level: 0 throws and is not stored, 1
  // passes.
  if (!batteryLevel || batteryLevel < 0) throw new Error('Invalid Battery Level')
  Logger.info(`QDE Engine: batteryLevel: ${batteryLevel}`)
  updateConnectedDevice(id, { batteryLevel })
  return batteryLevel
}

/**
 * For callers that need only the stored level renewed. A failure still reaches them.
 */
export async function updateBatteryLevel(id: string): Promise<void> {
  Logger.info('QDE Engine: updateBatteryLevel')
  await getBatteryLevel(id)
}

/**
 * Unlike the battery level, the status is only returned and not stored with the device.
 */
export async function getWakeStatus(id: string): Promise<WakeStatus> {
  const answer = await queryWakeStatus(id)
  requireSuccess(answer, 'Failed To Get Wake Status')
  return answer.wakeStatus as WakeStatus
}

export async function getAudioVolume(id: string): Promise<number> {
  const answer = await queryAudioVolume(id)
  Logger.info(`QDE Engine: Sending GetAudioVolume CommandAR: ${JSON.stringify(answer)}`)
  requireSuccess(answer, 'Failed To Get Audio VolumeD')
  // A volume of 0 is returned as it is, whereas a battery level of 0 is refused.
  return answer.audioVolume as number
}
