/*
 * Checks how commands turn their arguments into packets, and how answers and events turn raw
 * packets into fields. The classes are built from plain objects and compared with literal results,
 * so a renamed field or a changed number shows up here without a device.
 */
import { HpxGetBatteryLevelCommandAR, HpxGetDeviceInfoCommandAR } from './acknowledgements'
import {
  HpxSetTreatmentSlotCommand,
  HpxStartCorvessaSessionCommand,
  HpxStopCorvessaSessionCommand,
  HpxStopTreatmentCommand,
} from './commands'
import { HpxCorvessaSessionEndDetailEvent } from './events'

test('packets carry exactly what the device expects', () => {
  const treatment = {
    slotNumber: 2,
    treatmentUuid: 'e9c2',
    treatmentName: 'Evening',
    red: 1,
    green: 2,
    blue: 3,
    totalTreatmentTime: 60,
    zones: [],
  }
  // Spreading a second object gets imageUrl past TypeScript's excess property check; the payload
  // must come out without it.
  expect(new HpxSetTreatmentSlotCommand({ ...treatment, ...{ imageUrl: 'x' } }).payload).toEqual({
    treatmentSlot: treatment,
  })
  const session = { sessionDuration: 180, pauseDelay: 2, relatedData: { run: 1 } }
  expect(new HpxStartCorvessaSessionCommand(session)).toEqual({
    packetTypeId: 1,
    packetNameId: 17,
    payload: {
      treatmentUuid: '00000000-0000-0000-0000-000000000000',
      duration: 180,
      pauseDelay: 2,
      relatedData: { run: 1 },
    },
  })
  const stop = { packetTypeId: 1, packetNameId: 3, payload: {} }
  // Both stops give equal packets, so nothing in the packet tells which command built it.
  expect([new HpxStopTreatmentCommand(), new HpxStopCorvessaSessionCommand()]).toEqual([stop, stop])
})

test('an answer without a payload, or no answer at all, leaves the fields unset', () => {
  const answer = new HpxGetBatteryLevelCommandAR({ commandType: 0, acknowledgementStatus: 0 })
  expect(answer).toMatchObject({ payload: {}, acknowledgementStatus: 0, batteryLevel: undefined })
  // An Error in place of an answer must not throw, and its undefined status stays distinct from
  // the 0 above.
  expect(new HpxGetBatteryLevelCommandAR(new Error('late')).acknowledgementStatus).toBeUndefined()
})

test.each([
  [2, 'Rosti'],
  [7, undefined],
])('the manufacturer with code %s is %s', (odmCode, name) => {
  expect(new HpxGetDeviceInfoCommandAR({ payload: { odmCode } }).getOdmName()).toBe(name)
})

test('the end of a session reads each fact under its own name', () => {
  const event = new HpxCorvessaSessionEndDetailEvent({
    eventType: 3,
    eventName: 21,
    sequenceNumber: 9,
    payload: { scrubbingAlertCount: 1, scrubAlertCount: 2, idleTermination: true },
  })
  expect(event).toMatchObject({ deviceId: '', scrubbingAlertCount: 1, idleTermination: true })
  // The two counts differ, 1 and 2, to prove that neither is read in place of the other; likewise
  // idleTermination leaves idleTimeoutEnd false.
  expect(event.sessionLog).toMatchObject({ scrubAlertCount: 2, idleTimeoutEnd: false })
})
