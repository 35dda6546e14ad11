/*
 * Translates events from the engine into changes of the app's stores. A realtime event is first
 * matched to a stored connection and to the market, then handed to the handler registered under
 * its event name, which parses it and writes the result under the device's id. For treatments and
 * sessions, a start detail sets up the state of a run, status events carry it on, and the charger,
 * or for a session its end detail, closes it. Log events are only announced, and engine errors are
 * shown to the user.
 */
import type { EngineEvents } from '@qv/platform/deviceEngine/contract'
import { showNativeAlert } from '@qv/platform/nativeAlert'
import { Logger } from '@qv/services/logging/Logger'
import { validateDeviceSubType } from '../bridge/deviceNaming'
import * as codes from '../protocol/codes'
import {
  CorvessaSessionState,
  DeviceType,
  TreatmentState,
  WakeStatus,
  wakeStatusToString,
} from '../protocol/enumerations'
import {
  HpxCorvessaSessionEndDetailEvent,
  HpxCorvessaSessionLiveDataEvent,
  HpxCorvessaSessionStartDetailEvent,
  HpxCorvessaSessionStatusEvent,
  HpxTcsHeadAttachedEvent,
  HpxTreatmentStartDetailEvent,
  HpxTreatmentStatusEvent,
  HpxWakeStatusEvent,
} from '../protocol/events'
import { isActiveSession, useActiveSessionsStateStore } from '../stores/activeSessionsStore'
import { isActiveTreatment, useActiveTreatmentsStateStore } from '../stores/activeTreatmentsStore'
import type { BLEDevice } from '../stores/BLEDevice'
import { findConnection, updateConnectedDevice } from '../stores/connectionsStore'
import { createVanticData, useVanticStateStore } from '../stores/vanticStore'
import { resumeBrokenSession } from './brokenSessions'
import type { Listeners } from './listeners'
import { processLiveData } from './liveData'
import { getMarket } from './market'

type RealtimeEvent = EngineEvents['onRealtimeDeviceEvent']

/**
 * Event names that are not listed here are passed over without a log line.
 */
const logNames: Record<number, string> = {
  [codes.EVENT_NAME_DEVICE_HISTORY_LOG]: 'Device History',
  [codes.EVENT_NAME_TCS_HEADS_LOG]: 'TCS Heads',
  [codes.EVENT_NAME_HISTORICAL_TREATMENT]: 'Historical Treatment',
  [codes.EVENT_NAME_HISTORICAL_CHARGE]: 'Historical Charge',
  [codes.EVENT_NAME_QUALITY_LOG]: 'Quality',
}

const announce = (event: string) => Logger.info(`QDE Engine: ${event}`)

/**
 * Keyed by the event name's code. followDevice is the one caller, so a handler can rely on a
 * device that has a connection entry and fits the market. The device is the stored record as it
 * was when the event came in.
 */
const handlers: Record<number, (event: RealtimeEvent, device: BLEDevice) => void> = {
  [codes.EVENT_NAME_DEVICE_WAKE_STATUS](event, device) {
    const { wakeStatus } = new HpxWakeStatusEvent(event)
    announce(`Device Wake Status Event => ${wakeStatusToString(wakeStatus)}`)
    // Ends a running treatment or session in the stores first, since the device may send no
    // closing event of its own for it.
    if (wakeStatus === WakeStatus.ChargerConnected) endActivity(device)
    updateConnectedDevice(device.id, { wakeStatus })
  },

  [codes.EVENT_NAME_TREATMENT_START_DETAIL](event, { id }) {
    announce('Treatment Start Detail Event')
    const { batteryLevel, treatment, slotNumber } = new HpxTreatmentStartDetailEvent(event)
    const store = useActiveTreatmentsStateStore.getState()
    // It counts as running from here on, although its state is still idle.
    const begun = { batteryLevel, treatment, treatmentActive: true }
    // The idle values reset zone and times. After a run that stood in zone 3, the new one shows
    // zone 0 until its first status event.
    store.setActiveTreatmentState(id, { ...idleTreatment, ...begun, slotNumber })
    store.setLumbraBannerDismissed(false)
  },

  [codes.EVENT_NAME_TREATMENT_STATUS](event, { id }) {
    announce('Treatment Status Event')
    const status = new HpxTreatmentStatusEvent(event)
    // The active flag is derived anew from the state in each event, so it replaces the true that
    // the start detail set in advance.
    useActiveTreatmentsStateStore.getState().setActiveTreatmentState(id, {
      treatmentState: status.treatmentState,
      batteryLevel: status.batteryLevel,
      slotNumber: status.slotNumber,
      activeZoneIndex: status.activeZoneIndex,
      zoneTimeElapsed: status.zoneTimeElapsed,
      treatmentTimeElapsed: status.treatmentTimeElapsed,
      treatmentActive: isActiveTreatment(status.treatmentState),
    })
  },

  [codes.EVENT_NAME_TCS_HEAD_ATTACHED](event, { id }) {
    const head = new HpxTcsHeadAttachedEvent(event)
    Logger.info('QDE Engine: TCS Head Attached Event', { ...head })
    // Written on detachment as well, so that the record does not go on naming a head that has been
    // taken off. The id in the event counts only while a head is attached.
    updateConnectedDevice(id, { tcsHeadId: head.isAttached ? head.tcsHeadId : '' })
  },

  [codes.EVENT_NAME_TCS_HEAD_EXPIRATION]: () => announce('TCS Head Expiration Event'),

  [codes.EVENT_NAME_CORVESSA_SESSION_START_DETAIL](event, { id }) {
    announce('Corvessa Session Start Detail Event')
    const detail = new HpxCorvessaSessionStartDetailEvent(event)
    const store = useActiveSessionsStateStore.getState()
    // A new session begins as paused yet active, with time and alert count at zero. The log is set
    // to undefined explicitly, so that the one from an earlier session does not stay with the new
    // one.
    store.setActiveSessionState(id, {
      sessionState: CorvessaSessionState.Paused,
      sampleFrequency: detail.sampleFrequencyHz,
      batteryLevel: detail.batteryLevel,
      sessionTimeElapsed: 0,
      sessionDuration: detail.programmedDuration,
      ccEventCount: 0,
      sessionActive: true,
      sessionLog: undefined,
    })
    store.setLumbraBannerDismissed(false)
    // Replaces what an earlier session left under the same id.
    useVanticStateStore.getState().setVanticData(id, createVanticData())
  },

  [codes.EVENT_NAME_CORVESSA_SESSION_STATUS](event, { id }) {
    announce('Corvessa Session Status Event')
    const status = new HpxCorvessaSessionStatusEvent(event)
    // Must come before the store is read: the state fetched below is a snapshot, and would miss
    // anything that this call changes there.
    resumeBrokenSession(id, status.sessionTimeElapsed)
    const { sessionStates, setActiveSessionState } = useActiveSessionsStateStore.getState()
    const before = sessionStates.get(id)
    const { CCAlert, CompleteWithLog } = CorvessaSessionState
    // The comfort alert counts once each time the session enters it.
    const entersAlert = before && before.sessionState !== CCAlert && status.sessionState === CCAlert
    // A finished session stays finished, whatever arrives late.
    const isFinished = before?.sessionState === CompleteWithLog
    // The active flag below follows this state, not the reported one, so a late status cannot make
    // a finished session active again.
    const sessionState = isFinished ? CompleteWithLog : status.sessionState
    // From a count of 0, the states paused, alert, alert, paused, alert give 2: the repeated alert
    // does not count. Without an earlier entry there is no change to see, so a first status that
    // is already an alert leaves the count at 0.
    setActiveSessionState(id, {
      sessionState,
      batteryLevel: status.batteryLevel,
      sessionTimeElapsed: status.sessionTimeElapsed,
      ccEventCount: (before?.ccEventCount ?? 0) + (entersAlert ? 1 : 0),
      sessionActive: isActiveSession(sessionState),
    })
  },

  [codes.EVENT_NAME_CORVESSA_SESSION_LIVE_DATA](event) {
    announce('Corvessa Session Live Data Event')
    processLiveData(new HpxCorvessaSessionLiveDataEvent(event))
  },

  [codes.EVENT_NAME_CORVESSA_SESSION_END_DETAIL](event, { id }) {
    announce('Corvessa Session End Detail Event')
    // Storing CompleteWithLog is what makes the status handler treat the session as finished. The
    // next start detail lifts that by setting Paused.
    useActiveSessionsStateStore.getState().setActiveSessionState(id, {
      sessionState: CorvessaSessionState.CompleteWithLog,
      sessionLog: new HpxCorvessaSessionEndDetailEvent(event).sessionLog,
      sessionTimeElapsed: 0,
      ccEventCount: 0,
      sessionActive: false,
    })
  },
}

/**
 * Shared by the start of a treatment and its end on the charger. It stands below the handlers that
 * spread it, which works because they run only after the module has loaded.
 */
const idleTreatment = {
  treatmentState: TreatmentState.Idle,
  activeZoneIndex: 0,
  zoneTimeElapsed: 0,
  treatmentTimeElapsed: 0,
}

/** On the charger nothing runs. */
function endActivity({ id, type }: BLEDevice) {
  const treatments = useActiveTreatmentsStateStore.getState()
  const sessions = useActiveSessionsStateStore.getState()
  // The check for an existing entry keeps the charger from creating a state for a device that has
  // had no treatment. The same holds for sessions below.
  if (type === DeviceType.Glisane && treatments.treatmentStates.has(id)) {
    const ended = { ...idleTreatment, slotNumber: 0, treatmentActive: false }
    treatments.setActiveTreatmentState(id, ended)
  }
  if (type === DeviceType.Corvessa && sessions.sessionStates.has(id)) {
    sessions.setActiveSessionState(id, {
      sessionState: CorvessaSessionState.Idle,
      sessionTimeElapsed: 0,
      sessionDuration: 0,
      ccEventCount: 0,
      sessionActive: false,
    })
  }
}

/** Devices that are not known, or do not belong in the market, are not followed. */
function followDevice(event: RealtimeEvent) {
  const device = findConnection(event.deviceId)?.device
  if (!device || !validateDeviceSubType(device.type, device.subType, getMarket())) return
  // An event name without a handler is ignored.
  handlers[event.eventName]?.(event, device)
}

export const deviceListeners: Listeners = {
  onAsynchronousLogEvent({ eventName }) {
    const name = logNames[eventName]
    if (name) announce(`${name} Log Event`)
  },
  onRealtimeDeviceEvent: followDevice,
}

export const errorListeners: Listeners = {
  onRwmGattError({ title, message }) {
    console.error('onRwmGattError Event Received')
    showNativeAlert(title, message)
  },
}
