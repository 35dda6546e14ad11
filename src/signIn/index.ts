export type { EID } from './AuthClient'
export { AuthErrorCode } from './authErrors'
export { type AuthStoreConfig, type IAuthStore, useAuthStore } from './authStore'
export { getMaraltUser, invalidateNextGenSession } from './maraltSession'
