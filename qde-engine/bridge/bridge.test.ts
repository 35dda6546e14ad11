/*
 * Checks in tables how an advertised name and a country turn into a name, a type and a subtype,
 * and what the client does without an engine. No device and no engine takes part.
 */
import { DeviceSubType, DeviceType } from '../protocol/enumerations'
import {
  getDeviceName,
  getDeviceSubType,
  getDeviceSubTypeForName,
  getDeviceTypeForName,
  validateDeviceSubType,
} from './deviceNaming'
import { getQDERegion, RNHpxGattClient } from './ReactNativeRwmGattClient'

const { Corvessa, Tandrel, Undefined } = DeviceSubType

// The prefix is replaced and the rest kept: in "tw", "OrvantaBodrix 07" becomes "Ferrow Kexi" and
// " 07". In "TH" both prefixes give the same name, so the subtype must come from the advertised
// name, not from the shown one.
test.each([
  ['Glisane A1', 'TW', 'Glisane A1', DeviceType.Glisane, Undefined],
  ['OrvantaBodrix 07', 'tw', 'Ferrow Kexi 07', DeviceType.Corvessa, Corvessa],
  ['OrvantaBodrix 07', 'TH', 'Corvessa Kexi 07', DeviceType.Corvessa, Corvessa],
  ['QVBodrix 12', 'TH', 'Corvessa Kexi 12', DeviceType.Corvessa, Tandrel],
  ['QVBodrix 12', 'US', 'Tandrel Kexi 12', DeviceType.Corvessa, Tandrel],
  ['Headphones', 'US', 'Headphones', DeviceType.Unknown, Undefined],
  [undefined, 'US', undefined, DeviceType.Unknown, Undefined],
])('%s in %s is %s', (advertised, country, name, type, subType) => {
  expect(getDeviceName(advertised, country)).toBe(name)
  expect(getDeviceTypeForName(advertised)).toBe(type)
  expect(getDeviceSubTypeForName(advertised)).toBe(subType)
})

// A missing subtype passes where the Corvessa form is sold, but not where the Tandrel form is.
test.each([
  ['US', Tandrel, { Tandrel: true, Corvessa: false, Undefined: false, unset: false }],
  ['th', Tandrel, { Tandrel: true, Corvessa: false, Undefined: false, unset: false }],
  ['JP', Corvessa, { Tandrel: false, Corvessa: true, Undefined: false, unset: true }],
])('the body devices of %s', (country, wanted, valid) => {
  const isValid = (subType?: DeviceSubType) =>
    validateDeviceSubType(DeviceType.Corvessa, subType, country)
  expect(getDeviceSubType(DeviceType.Corvessa, country)).toBe(wanted)
  expect({
    Tandrel: isValid(Tandrel),
    Corvessa: isValid(Corvessa),
    Undefined: isValid(Undefined),
    unset: isValid(),
  }).toEqual(valid)
  expect(validateDeviceSubType(DeviceType.Glisane, Tandrel, country)).toBe(true)
})

test('only the exact code of China has a region of its own', () => {
  expect(['CN', 'cn', 'US'].map(getQDERegion)).toEqual(['China', 'United States', 'United States'])
})

test('without the engine every use says what is missing', () => {
  const client = new RNHpxGattClient(undefined)
  // toThrow looks for a part of the message, so the steps, which depend on the platform, are left
  // out.
  const message = "The package 'QDEEngine' doesn't seem to be linked. Make sure: \n\n"
  expect(() => client.version()).toThrow(message)
  expect(() => client.eventEmitter).toThrow(message)
})
