import { DeviceSubType, DeviceType } from '../protocol/enumerations'

const bodyPrefixes = { corvessa: 'OrvantaBodrix', tandrel: 'QVBodrix' }

const upper = (country: string | undefined) => country?.toUpperCase() ?? ''

const getCorvessaDeviceName = (country: string) =>
  upper(country) === 'TW' ? 'Ferrow Kexi' : 'Corvessa Kexi'

const getTandrelDeviceName = (country: string) =>
  upper(country) === 'TH' ? 'Corvessa Kexi' : 'Tandrel Kexi'

/** The name that the market knows, made from the advertised one. */
export function getDeviceName<N extends string | undefined>(name: N, country: string): N | string {
  if (name?.startsWith(bodyPrefixes.corvessa)) {
    return getCorvessaDeviceName(country) + name.slice(bodyPrefixes.corvessa.length)
  }
  if (name?.startsWith(bodyPrefixes.tandrel)) {
    return getTandrelDeviceName(country) + name.slice(bodyPrefixes.tandrel.length)
  }
  return name
}

export function getDeviceTypeForName(name: string | undefined): DeviceType {
  if (name?.startsWith('Glisane')) return DeviceType.Glisane
  const isBody = Object.values(bodyPrefixes).some(prefix => name?.startsWith(prefix))
  return isBody ? DeviceType.Corvessa : DeviceType.Unknown
}

export function getDeviceSubTypeForName(name: string | undefined): DeviceSubType {
  if (name?.startsWith(bodyPrefixes.corvessa)) return DeviceSubType.Corvessa
  if (name?.startsWith(bodyPrefixes.tandrel)) return DeviceSubType.Tandrel
  return DeviceSubType.Undefined
}

/** These markets sell the body device in its Tandrel form, all others in its Corvessa form. */
const sellsTandrel = (country: string) => ['US', 'TH'].includes(upper(country))

/** Which form of a device line to look for in a market. */
export function getDeviceSubType(type: DeviceType, country: string): DeviceSubType {
  if (type !== DeviceType.Corvessa) return DeviceSubType.Undefined
  return sellsTandrel(country) ? DeviceSubType.Tandrel : DeviceSubType.Corvessa
}

/** Whether a device belongs in the market. Body devices stored long ago have no subtype. */
export function validateDeviceSubType(
  type: DeviceType | undefined,
  subType: DeviceSubType | undefined,
  country: string,
): boolean {
  if (type !== DeviceType.Corvessa) return true
  if (sellsTandrel(country)) return subType === DeviceSubType.Tandrel
  return subType === undefined || subType === DeviceSubType.Corvessa
}
