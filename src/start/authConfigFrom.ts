/*
 * Maps a loaded configuration to the record with which the auth store is initialised. Absent
 * values become empty strings; the start store refuses a record that is left without a client id.
 */
import type { Configurations } from '@qv/services/configuration/configurationStore'
import type { AuthStoreConfig } from '@qv/services/signIn/authStore'

/**
 * Shared by all the records, so it must not be changed in place. `offline_access` is what asks for
 * a refresh token.
 */
const scopes = [
  'profile',
  'offline_access',
  'email',
  'account',
  'openid',
  'qjservice:lms:info:read',
  'user_profile',
  'self:device:treatment:write',
  'self:device:usagetracking:read',
  'self:maralt:storefront:write',
]

/** A new record for each configuration load: the auth store is initialised once with each. */
export const authConfigFrom = (configuration: Configurations): AuthStoreConfig => ({
  oidcClientId: configuration.OIDC_CLIENT_ID ?? '',
  oidcRedirectUri: configuration.OIDC_REDIRECT_URI ?? '',
  oidcRedirectUriEndSession: configuration.OIDC_REDIRECT_URI_END_SESSION ?? '',
  oidcDiscoveryUri: configuration.OIDC_DISCOVERY_URI ?? '',
  orvantaUrl: configuration.ORVANTA_URL ?? '',
  orvantaCloudUrl: configuration.ORVANTA_CLOUD_URL ?? '',
  qjServiceUrlPath: configuration.QJ_SERVICE_URL_PATH ?? '',
  androidChromeTabColor: 'white',
  scopes,
})
