/*
 * Connects the run made by createRoutineRun to the app's stores, the Bluetooth service, the
 * account services and the log. The run learns of the device through readSnapshot and acts on it
 * through the command ports, so it needs no store of its own for that. After the last step it asks
 * for the result here: first the award, then the score. The caller gets the run together with a
 * switch for the skip question and with follow, which must be called for store changes to reach
 * the run and whose returned function ends both.
 */
import type { Device } from '@qv/device-records/devices/Device'
import type { Routine, RoutineStep } from '@qv/device-records/routines/Routine'
import type { RoutineLog } from '@qv/device-records/routines/RoutineLog'
import { useOrvantaCorvessaRoutineStore } from '@qv/device-records/routines/routineStores'
import { expireResults } from '@qv/device-records/runs/runResults'
import { DMAccessTokenError } from '@qv/device-records/service/accessToken'
import { randomUuid } from '@qv/platform/random'
import { DeviceType } from '@qv/qde-engine/protocol/enumerations'
import { useActiveSessionsStateStore } from '@qv/qde-engine/stores/activeSessionsStore'
import { ConnectionState, useConnectionsStateStore } from '@qv/qde-engine/stores/connectionsStore'
import { useVanticStateStore } from '@qv/qde-engine/stores/vanticStore'
import { getLocalization, LocalizationFormat } from '@qv/services/localization/localization'
import { Logger } from '@qv/services/logging/Logger'
import { currentSession } from '@qv/services/signIn/session'
import { useDemoModeStore } from '../../demoModeStore'
import { logDeviceError, logDeviceEvent } from '../../deviceLog'
import { getLiveDevice } from '../../devices/state/useLiveDevice'
import { BLEDeviceService } from '../../operations/BLEDeviceService'
import { DMNotConnectedError } from '../../operations/connectedDevice'
import { forOwner } from '../../run/forOwner'
import { beginResultWait } from '../../run/resultWait'
import { getCorvessaJustAchievedAward } from '../../service/awards'
import { getCorvessaKexiScore } from '../../service/scores'
import {
  getUserSpecificStorageItem,
  StorageKeys,
  setUserSpecificStorageItem,
} from '../../userStorage'
import { getCorvessaArea } from '../routineFacts'
import { createRoutineRun } from './routineRun'
import type { RoutineRunOptions, RoutineSnapshot } from './routineRunPorts'

const source = 'RoutineRunScreen'
const askBeforeSkip = StorageKeys.CORVESSA_SHOW_SKIP_STEP_CONFIRMATION
/**
 * Read at each call, so a change of the demo mode during a run counts from the next question on.
 */
const isDemo = () => useDemoModeStore.getState().enabled

type ResultWait = ReturnType<typeof beginResultWait>

/**
 * The serial number finds the connection, and the id of its device then finds the session and the
 * live data. Without a connection there is no device, and isConnected is false. The stores are
 * read anew at each call, so nothing here can be out of date.
 */
function readSnapshot({ serialNumber }: Device): RoutineSnapshot {
  const connection = useConnectionsStateStore.getState().getDeviceConnection(serialNumber)
  const device = connection?.device
  return {
    device: device && { id: device.id, wakeStatus: device.wakeStatus },
    isConnected: connection?.connectionState === ConnectionState.ConnectedAsRwmGattClient,
    session: useActiveSessionsStateStore.getState().sessionStates.get(device?.id ?? ''),
    live: useVanticStateStore.getState().vanticDataMap.get(device?.id ?? ''),
  }
}

/**
 * finish and leave go to the run unchanged, while asksForScore is narrowed below before the run
 * sees it.
 */
type Options = {
  device: Device
  routine: Routine
  isManual: boolean
  isSampleRoutine: boolean
  /** There is a goal that a score can be measured by. */
  asksForScore: () => boolean
  /** The live insights are open. */
  showsInsights: () => boolean
} & Pick<RoutineRunOptions['ports'], 'finish' | 'leave'>

/** The run of a routine on one of the person's devices. */
export function openRoutineRun({
  device,
  routine,
  isManual,
  isSampleRoutine,
  ...options
}: Options) {
  // A function, so that each log entry looks the device up at the moment it is written.
  const live = () => getLiveDevice(device)
  const logError = (message: string, error: unknown) =>
    logDeviceError(message, source, error, {}, live())
  const logEvent = (name: string, params: Record<string, unknown>) =>
    logDeviceEvent(name, source, params, live())
  /** The same for all sessions of the run, for its award and for its score */
  const runId = randomUuid()
  // Both the start of a session and its metadata spread this tuple into their arguments, so its
  // order must fit both calls. With `as const` it keeps its fixed length and types, which the
  // spread needs.
  const sessionOf = (step: RoutineStep, index: number, count: number) =>
    [runId, routine, step, index, count, isDemo()] as const

  // In demo mode no score is asked for, whatever the caller's goal says.
  const asksForScore = () => !isDemo() && options.asksForScore()

  // An error is logged and turned into undefined, so that a lost award does not keep fetchResult
  // from asking for the score.
  async function fetchAward(log: RoutineLog, language: string, wait: ResultWait) {
    try {
      return await wait.award(getCorvessaJustAchievedAward(language, runId, log, undefined))
    } catch (error) {
      logError('Device Management:: getCorvessaJustAchievedAward failed', error)
    }
  }

  // An error of the score is not caught here. It rejects the port's promise, and the run can then
  // tell an account error from others with isAccountError.
  async function fetchResult(log: RoutineLog) {
    const language = getLocalization(LocalizationFormat.CONTENT_STACK)
    // After a change of person, the score would be asked for in the name of the next one.
    const { whileSignedIn } = currentSession()
    // One wait for both requests, begun before the first of them.
    const wait = beginResultWait()
    const award = isDemo() ? undefined : await whileSignedIn(fetchAward(log, language, wait))
    if (asksForScore()) await wait.score(getCorvessaKexiScore(language, runId, log))
    // Reached only when the score, if one was asked for, has come without an error.
    if (isSampleRoutine) logEvent('DM_Sample_Routine_Complete', { routine })
    return award
  }

  const run = createRoutineRun({
    routine,
    isManual,
    ports: {
      read: () => readSnapshot(device),
      commands: {
        isOnCharger: id => BLEDeviceService.checkForChargerConnected(id, true),
        // The run passes the step, its index and the count after the id, and sessionOf puts them
        // in the order that the service takes.
        start: (id, ...step) =>
          BLEDeviceService.sendStartSession(
            id,
            BLEDeviceService.createBLECorvessaSessionForRoutineStep(...sessionOf(...step)),
          ),
        stop: BLEDeviceService.sendStopSession,
        describe: (startTime, ...step) =>
          BLEDeviceService.sendRoutineMetadata(startTime, ...sessionOf(...step)),
        changeLiveData(id, changes) {
          // The changes are laid over a copy of the present data. If the store has none for this
          // id, nothing is written, so no half-filled record comes into being.
          const { vanticDataMap, setVanticData } = useVanticStateStore.getState()
          const data = vanticDataMap.get(id)
          if (data) setVanticData(id, { ...data, ...changes })
        },
      },
      hasArea: step => getCorvessaArea(step.areaType) !== undefined,
      knowsAreas: () => useOrvantaCorvessaRoutineStore.getState().orvantaAreas.length > 0,
      isNotConnected: error => error instanceof DMNotConnectedError,
      isAccountError: error => error instanceof DMAccessTokenError,
      // A failed read counts as "do not ask": the error is logged and the skip goes ahead.
      asksBeforeSkip: () =>
        getUserSpecificStorageItem(askBeforeSkip, true).catch(error => {
          logError('Device Management:: getStorageItem failed', error)
          return false
        }),
      expireResults: () => expireResults(DeviceType.Corvessa),
      counts: () => !isDemo(),
      asksForScore,
      // `run` is looked up when the port is called. createRoutineRun must therefore not call it
      // while it is still building the run.
      fetchResult: log => forOwner(run.view, () => fetchResult(log)),
      // Whether the insights are open is asked at the start of the step, not at the start of the
      // run.
      tellStepStarted: activeStepIndex =>
        logEvent(
          options.showsInsights()
            ? 'DM_Routine_Session_Start_Vantic_Shown'
            : 'DM_Routine_Session_Start_Vantic_Hidden',
          { routine, activeStepIndex },
        ),
      finish: options.finish,
      leave: options.leave,
      logError,
      logWarning: message => Logger.warn(message),
    },
  })
  return {
    ...run,
    stopAskingBeforeSkip() {
      setUserSpecificStorageItem(askBeforeSkip, false).catch(error =>
        logError('Device Management:: getStorageItem failed', error),
      )
    },
    /** For as long as the screen is there */
    follow() {
      // Only connections and sessions wake the run. New live data alone does not, and is seen with
      // the next snapshot.
      const listeners = [
        useConnectionsStateStore.subscribe(run.update),
        useActiveSessionsStateStore.subscribe(run.update),
      ]
      // The listeners go first, so that no store change reaches a run that has been disposed of.
      return () => {
        for (const stop of listeners) stop()
        run.dispose()
      }
    },
  }
}

export type OpenRoutineRun = ReturnType<typeof openRoutineRun>
