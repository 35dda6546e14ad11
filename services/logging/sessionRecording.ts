/** Stubs of a session recorder that the app no longer has */
const deprecated = () =>
  console.log('Fullstory will be deprecated soon. Please remove any code related.')

export const fsAnonymize = deprecated
export const fsRestart = deprecated
export const fsShutdown = deprecated
export const fsEvent = deprecated
export const fsIdentify = deprecated
export const fsConsent = deprecated
