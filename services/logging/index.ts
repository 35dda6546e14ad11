export { FirebaseActions } from './FirebaseActions'
export { removeUser, setUser, setUserDD } from './identity'
export { initSplunkLogger, Logger } from './Logger'
export { SplunkLogger } from './SplunkLogger'
