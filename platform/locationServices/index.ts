/*
 * Plays the phone's location switch from the bench's state: where it is on, the answer is yes at
 * once, and otherwise `next` decides between a refusal, a failure and switching it on.
 */
import { record } from '../bench/hub'
import { outside } from '../bench/outside'
import type { LocationServices } from './contract'

export type { LocationServices } from './contract'

const services = outside.locationServices

export const locationServices: LocationServices = {
  async askToSwitchOn() {
    record('locationServices', 'askToSwitchOn')
    const { on, next } = services.value
    if (on) return true
    if (next === 'refuse') return false
    if (next === 'fail') throw new Error('The phone’s settings could not be read')
    // The change stays, so the next call finds the switch on.
    services.change({ on: true })
    return true
  },
}
