/** The session recorder is gone; what still calls it is told so. */
const deprecated = () =>
  console.log('Fullstory will be deprecated soon. Please remove any code related.')

function withKeys(key: unknown, value: unknown) {
  deprecated()
  console.log('key', key)
  console.log('key', value)
}

export const fsAnonymize = deprecated
export const fsRestart = deprecated
export const fsShutdown = deprecated
export const fsEvent = withKeys
export const fsIdentify = withKeys
export function fsConsent(value: unknown) {
  deprecated()
  console.log('value', value)
}
