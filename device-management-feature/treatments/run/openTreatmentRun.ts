/*
 * Connects a treatment run to the app: it supplies createTreatmentRun with the state of the
 * device, the Bluetooth commands, the requests for the result and the logging. The run reads the
 * device through snapshots taken from two stores, and changes in either store call its update.
 * When a result is due, the award is fetched before the score, and the caller's finish, leave and
 * follow decide what is shown next. The caller must call follow on the returned run and later the
 * function it gives back, or the run neither hears the device nor is disposed of.
 */
import type { Device } from '@qv/device-records/devices/Device'
import { expireResults } from '@qv/device-records/runs/runResults'
import { DMAccessTokenError } from '@qv/device-records/service/accessToken'
import type { GlisaneTreatment } from '@qv/device-records/treatments/GlisaneTreatment'
import type { TreatmentLog } from '@qv/device-records/treatments/TreatmentLog'
import { phone } from '@qv/platform/phone'
import { DeviceType, TreatmentState } from '@qv/qde-engine/protocol/enumerations'
import { useActiveTreatmentsStateStore } from '@qv/qde-engine/stores/activeTreatmentsStore'
import { useConnectionsStateStore } from '@qv/qde-engine/stores/connectionsStore'
import { getLocalization, LocalizationFormat } from '@qv/services/localization/localization'
import { Logger } from '@qv/services/logging/Logger'
import { currentSession } from '@qv/services/signIn/session'
import { logDeviceError } from '../../deviceLog'
import { getLiveDevice } from '../../devices/state/useLiveDevice'
import { BLEDeviceService } from '../../operations/BLEDeviceService'
import { DMNotConnectedError } from '../../operations/connectedDevice'
import { DMInvalidHeadError } from '../../operations/heads'
import { forOwner } from '../../run/forOwner'
import { beginResultWait } from '../../run/resultWait'
import { getJustAchievedAward } from '../../service/awards'
import { getKexiScore } from '../../service/scores'
import { getSlotColor } from '../getSlotColor'
import { getTreatmentAreasBitfieldForType } from '../treatmentFacts'
import { createTreatmentRun } from './treatmentRun'
import type { CommandFailure, RunSnapshot, TreatmentRunOptions } from './treatmentRunPorts'

/**
 * The outcomes that need navigation are left to the screen; the other ports are filled in here.
 */
type Ways = Pick<TreatmentRunOptions['ports'], 'finish' | 'leave' | 'follow'>

const source = 'TreatmentRunScreen'
/**
 * A function, so that the language is read at each request and not once when the module loads.
 */
const language = () => getLocalization(LocalizationFormat.CONTENT_STACK)

/**
 * Joins two stores into one plain value. The connection is found by serial number, but the
 * treatment state is kept under the live device's id, so the connection has to be read first.
 * Where no run is found, the snapshot says idle, zone 0 and no time elapsed.
 */
function readSnapshot({ serialNumber }: Device): RunSnapshot {
  const connection = useConnectionsStateStore.getState().getDeviceConnection(serialNumber)
  const live = connection?.device
  const run = useActiveTreatmentsStateStore.getState().treatmentStates.get(live?.id ?? '')
  return {
    device: live && {
      id: live.id,
      serialNumber: live.orvantaDeviceSerialNumber,
      headId: live.tcsHeadId,
      wakeStatus: live.wakeStatus,
    },
    connectionState: connection?.connectionState,
    isAtWork: run?.treatmentActive === true,
    treatmentId: run?.treatment?.treatmentUuid,
    treatmentState: run?.treatmentState ?? TreatmentState.Idle,
    activeZoneIndex: run?.activeZoneIndex ?? 0,
    zoneTimeElapsed: run?.zoneTimeElapsed ?? 0,
  }
}

/**
 * Translates thrown errors into the few causes that the run tells apart, so that it need not know
 * the error classes. Anything unrecognized becomes 'other'.
 */
function failureOf(error: unknown): CommandFailure {
  if (error instanceof DMNotConnectedError) return 'not connected'
  if (error instanceof DMInvalidHeadError) return 'wrong head'
  return error instanceof DMAccessTokenError ? 'no account' : 'other'
}

/** The run of a treatment on one of the person's devices. */
export function openTreatmentRun(
  device: Device,
  treatment: GlisaneTreatment,
  isLumbra: boolean,
  { finish, leave, follow }: Ways,
) {
  // The live device is looked up when the error occurs, so the log gets its state at that moment
  // and not at the opening of the run.
  const logError = (message: string, error: unknown) =>
    logDeviceError(message, source, error, {}, getLiveDevice(device))

  // A failure is logged and ends as undefined, which reads as no award, so the score is still
  // fetched.
  async function fetchAward(headId: string, wait: ReturnType<typeof beginResultWait>) {
    try {
      // The await matters: if the promise were returned as it is, its rejection would pass by the
      // catch below.
      return await wait.award(getJustAchievedAward(headId, language()))
    } catch (error) {
      logError('Device Management:: getJustAchievedAward failed', error)
    }
  }

  // The steps run one after the other under the same wait. A failed award is absorbed above, but a
  // failed score rejects and is left to the caller.
  async function fetchResult(headId: string, log: TreatmentLog) {
    // After a change of person, the score would be asked for in the name of the next one.
    const wait = beginResultWait()
    const award = await currentSession().whileSignedIn(fetchAward(headId, wait))
    return { log: await wait.score(getKexiScore(headId, log, language())), award }
  }

  // The run gets only the duration and the area bits of each zone, in the treatment's order, so
  // its zone indexes match those of treatment.zones. Its tick is slower on Android, 500 ms against
  // 100 ms elsewhere.
  const run = createTreatmentRun({
    treatment,
    zones: treatment.zones.map(({ duration, areaType }) => ({
      duration,
      areaBitField: getTreatmentAreasBitfieldForType(areaType),
    })),
    isLumbra,
    tickMs: phone.platform === 'android' ? 500 : 100,
    ports: {
      // Reads the stores anew at each call, so the run never works from a stale copy.
      read: () => readSnapshot(device),
      commands: {
        forgetRun: BLEDeviceService.resetTreatmentState,
        isOnCharger: id => BLEDeviceService.checkForChargerConnected(id, true),
        // Starting needs the treatment and its slot color besides the serial number, so both are
        // bound here; the color is worked out at the moment of the start.
        start: serialNumber =>
          BLEDeviceService.sendStartTreatment(
            serialNumber,
            treatment,
            getSlotColor(device, treatment),
          ),
        pause: BLEDeviceService.sendPauseTreatment,
        resume: BLEDeviceService.sendResumeTreatment,
        stop: BLEDeviceService.sendStopTreatment,
      },
      isAccentHead: BLEDeviceService.isAccentHead,
      failureOf,
      expireResults: () => expireResults(DeviceType.Glisane),
      // This names run while it is still being created. That works because the arrow function is
      // called later; a call during createTreatmentRun would throw, as the constant has no value
      // yet.
      fetchResult: (headId, log) => forOwner(run.view, () => fetchResult(headId, log)),
      finish,
      leave,
      follow,
      logError,
      logInfo: message => Logger.info(message),
      logWarning: message => Logger.warn(message),
    },
  })
  // The run's own members are passed on, with a follow added that ties it to the stores.
  return {
    ...run,
    /** For as long as the screen is there */
    follow() {
      // Both stores are needed because a snapshot draws on both: a lost connection shows in the
      // first, a change of zone or state in the second.
      const listeners = [
        useConnectionsStateStore.subscribe(run.update),
        useActiveTreatmentsStateStore.subscribe(run.update),
      ]
      // The listeners stop before the run is disposed of, so no store change can reach it
      // afterwards.
      return () => {
        for (const stop of listeners) stop()
        run.dispose()
      }
    },
  }
}
