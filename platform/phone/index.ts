import { expo } from '../../app.json'
import { benchSetting, extendBench } from '../bench/hub'
import type { Phone, PlatformName } from './contract'

export type { Phone, PlatformName } from './contract'

type Settings = {
  platform: PlatformName
  apiLevel: number
  version: string
  build: number | string
  locale: string | undefined
}

const set = benchSetting<Settings>('phone', {
  platform: 'ios',
  apiLevel: 34,
  version: expo.version,
  build: expo.ios.buildNumber,
  locale: 'en-US',
})

extendBench({ phone: (part: Partial<Settings>) => set.change(part) })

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
}
