/*
 * Checks which controls `treatmentControls` offers for a treatment type, an occasion and the
 * devices it is saved to. Each row spells out the offered names in the order in which the function
 * returns its keys, so moving a key there breaks rows here.
 */
import { TreatmentSourceType } from '@qv/device-records/treatments/GlisaneTreatment'
import { DeviceType } from '@qv/qde-engine/protocol/enumerations'
import { treatmentControls } from './treatmentControls'

const device = {
  serialNumber: 'GA1',
  name: 'Bathroom',
  deviceType: DeviceType.Glisane,
  syncRequired: false,
  muteAudio: false,
}
const { glisaneDefault, glisaneCustom, glisanePreDefined } = TreatmentSourceType
const here = [{ deviceSerialNumber: 'GA1' }]
const elsewhere = [{ deviceSerialNumber: 'GA2' }]

test.each([
  [glisaneDefault, { device }, here, 'canStart'],
  [glisanePreDefined, { device }, [], 'canFavor canAddToDevice canStart'],
  [glisanePreDefined, { device }, elsewhere, 'canFavor canAddToDevice canStart'],
  [glisanePreDefined, { device }, here, 'canFavor canStart'],
  [glisanePreDefined, {}, [], 'canFavor'],
  [glisaneCustom, { device }, [], 'canEdit canDelete canAddToDevice canStart'],
  [glisaneCustom, {}, here, 'canEdit canDelete'],
  [glisaneCustom, { device, isAdding: true }, [], 'canAddToDevice'],
  [glisaneDefault, { device, isAdding: true }, [], ''],
  [glisaneCustom, { device, isReadOnly: true }, [], ''],
])('of type %d, for %j and saved to %j: %s', (type, occasion, savedTo, expected) => {
  // `canTakeOff` is a function and would pass the filter below as truthy, so it is taken out and
  // tried with slot numbers instead.
  const { canTakeOff, ...controls } = treatmentControls({ type }, occasion, savedTo, true)
  const shown = Object.entries(controls).flatMap(([name, isShown]) => (isShown ? name : []))
  expect(shown.join(' ')).toBe(expected)
  // Goes by the presence of the keys, not their values: a row with `isAdding: false` would count
  // as not free.
  const isFree = !('isAdding' in occasion || 'isReadOnly' in occasion)
  expect([1, 2, 4].filter(slotNumber => canTakeOff({ slotNumber }))).toEqual(isFree ? [2, 4] : [])
})

test('a treatment that was deleted on another phone goes on no device', () => {
  // With `isKept` false, only the custom type is refused; a predefined one needs no keeping to be
  // offered.
  const canAdd = [glisaneCustom, glisanePreDefined].map(
    type => treatmentControls({ type }, { device }, [], false).canAddToDevice,
  )
  expect(canAdd).toEqual([false, true])
})
