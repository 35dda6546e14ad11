/*
 * Describes the phone by the bench's `outside.phone` values. Nearly all facts are getters, so a
 * change there shows at the next read.
 */
import { expo } from '../../app.json'
import { outside } from '../bench/outside'
import type { Phone } from './contract'

export type { Phone, PlatformName } from './contract'

const set = outside.phone

export const phone: Phone = {
  get platform() {
    return set.value.platform
  },
  get apiLevel() {
    return set.value.platform === 'android' ? set.value.apiLevel : 0
  },
  applicationName: expo.name,
  get version() {
    return set.value.version
  },
  get buildNumber() {
    return String(set.value.build)
  },
  get locale() {
    return set.value.locale
  },
  get screenReader() {
    return set.value.screenReader
  },
  onScreenReader(listener) {
    // Each listener remembers the last state for itself, so another fact changing while the reader
    // is on does not call it again.
    let wasOn = set.value.screenReader
    return set.onChange(({ screenReader: isOn }) => {
      const starts = isOn && !wasOn
      wasOn = isOn
      if (starts) listener()
    })
  },
}
