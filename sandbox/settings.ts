/**
 * What the app and the services both know. The app's half is the defaults in `services/settings.ts`;
 * a service refuses every other value.
 */
export const settings = {
  configurationClientId: '5a0d0b0c5a0d0b0c5a0d0b0c5a0d0b0c',
  cmsStackKey: 'stk5a0d0b0c5a0d0b0c',
  cmsDeliveryToken: 'dt5a0d0b0c5a0d0b0c5a0d0b0c',
  eidClientId: '0e1d0e1d0e1d0e1d0e1d0e1d0e1d0e1d',
  eidClientSecret: 'sandbox-eid-secret',
  /** The app's registration at the identity provider: a public client with PKCE. */
  oidcClientId: 'pelto-app',
  oidcRedirectUri: 'pelto://signed-in',
  oidcRedirectUriEndSession: 'pelto://signed-out',
  /** Reach the app through the remote configuration. */
  customerClientId: 'c057c057c057c057c057c057c057c057',
  customerClientSecret: 'sandbox-customer-secret',
  koreanClient: 'pelto-korea',
  koreanKey: 'sandbox-korea-key',
  /** Everybody's password. */
  password: 'pelto',
} as const
