import { phone } from '@qv/platform/phone'

const isPlainRecord = (value: unknown): value is object =>
  Object.prototype.toString.call(value) === '[object Object]' &&
  [Object.prototype, null].includes(Object.getPrototypeOf(value))

/** The build's fixed environment, and its version. */
export const Utils = {
  isTestEnv: () => false,
  getEnvName: () => 'prod',
  buildAppVersion: () => `${phone.applicationName} App v${phone.version}`,

  /** True for nothing, the empty text, an empty list and a plain record without keys. */
  isEmpty(value: unknown): boolean {
    if (value === undefined || value === null || value === '') return true
    if (Array.isArray(value)) return value.length === 0
    return isPlainRecord(value) && Object.keys(value).length === 0
  },
}
