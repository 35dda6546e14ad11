import { record } from '../bench/hub'
import { outside } from '../bench/outside'
import type { LocationServices } from './contract'

export type { LocationServices } from './contract'

const services = outside.locationServices

const failed = (message: string, code: string) => Object.assign(new Error(message), { code })

export const locationServices: LocationServices = {
  async promptForEnableLocationIfNeeded(options) {
    record('locationServices', 'promptForEnableLocationIfNeeded', options)
    const { on, next } = services.value
    if (on) return 'already-enabled'
    if (next === 'refuse') throw failed('The location services stay off', 'ERR00')
    if (next === 'fail') throw failed('The phone’s settings could not be read', 'ERR01')
    services.change({ on: true })
    return 'enabled'
  },
}
