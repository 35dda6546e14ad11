/** The session recorder is gone; what still calls it is told so. */
const deprecated = () =>
  console.log('Fullstory will be deprecated soon. Please remove any code related.')

export const fsAnonymize = deprecated
export const fsRestart = deprecated
export const fsShutdown = deprecated
export const fsEvent = deprecated
export const fsIdentify = deprecated
export const fsConsent = deprecated
