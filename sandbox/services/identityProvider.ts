/*
 * Sets up the OpenID Connect provider for a single client, the app, with its records, accounts and
 * token lifetimes taken from the world. A sign-in goes either through the page, where the library
 * asks for a grant, or directly through the password and token exchange grants. Both ways use
 * createGrant and end in an authorization code, so they lead to the same kinds of tokens. The
 * access token is a JWT for the services under /cloud.
 */
import Provider, { type Context, errors, interactionPolicy } from 'oidc-provider'
import { text } from '../cms/fields.ts'
import { settings } from '../settings.ts'
import { passwordOf } from '../world/passwords.ts'
import { findPerson, type Person, providerClaims } from '../world/people.ts'
import { redeemSessionToken } from '../world/sessionTokens.ts'
import type { World } from '../world/world.ts'
import { identityRecords } from './identityRecords.ts'
import { signingKey } from './identityTokens.ts'
import { messagePage, pageLanguage } from './page.ts'

/** The claims that come with each scope of the identity provider itself. */
const claims = {
  openid: ['sub'],
  profile: ['name', 'given_name', 'family_name', 'preferred_username'],
  email: ['email', 'email_verified'],
  account: ['sapid', 'account_id', 'person_id'],
  user_profile: ['user_profile'],
}
/**
 * offline_access carries no claims, so it is added by hand: "openid profile email account
 * user_profile offline_access".
 */
const identityScopes = [...Object.keys(claims), 'offline_access'].join(' ')
/** What the app may do at the maker's services with its access token. */
const serviceScopes = [
  'qjservice:lms:info:read',
  'self:device:treatment:write',
  'self:device:usagetracking:read',
  'self:maralt:storefront:write',
].join(' ')

/** The app in a browser comes back to a page of its own; the port makes no difference. */
const browserRedirectUri = 'http://localhost/identity-return.html'
const tokenExchange = 'urn:ietf:params:oauth:grant-type:token-exchange'

/**
 * The starting value for a world, in seconds. It is an object so that the control route can change
 * the number in place.
 */
export const tokenLifetimes = () => ({ accessTokenSeconds: 3600 })

export function createProvider(origin: string, world: World): Provider {
  const issuer = `${origin}/identity`
  const services = `${origin}/cloud`

  // Stores what the person allows the app and returns the id of that grant. Scopes of the provider
  // and scopes of the services are recorded separately, and a token can carry only what its grant
  // holds.
  async function createGrant(accountId: string): Promise<string> {
    const grant = new provider.Grant({ accountId, clientId: settings.oidcClientId })
    grant.addOIDCScope(identityScopes)
    grant.addResourceScope(services, serviceScopes)
    return grant.save()
  }

  /** The app is the maker's own, so nobody is asked for consent. */
  async function loadExistingGrant({ oidc: { client, session } }: Context) {
    const grantId = session.grantIdFor(client.clientId)
    const existing = grantId && (await provider.Grant.find(grantId))
    // A first sign-in has no grant id, and an expired grant is no longer found; both get a new
    // grant, read back because createGrant returns only its id.
    return existing || provider.Grant.find(await createGrant(session.accountId ?? ''))
  }

  // Reads the world at each call, so a lifetime changed through the control route counts for the
  // next token without a new provider.
  const accessTokenSeconds = () => world.get(tokenLifetimes).accessTokenSeconds
  const policy = interactionPolicy.base()
  // Without this the library could stop a sign-in at a consent prompt, for which the sign-in route
  // has no page.
  policy.remove('consent')

  const provider: Provider = new Provider(issuer, {
    adapter: identityRecords(world),
    clients: [
      {
        client_id: settings.oidcClientId,
        application_type: 'native',
        token_endpoint_auth_method: 'none',
        grant_types: ['authorization_code', 'refresh_token', 'password', tokenExchange],
        redirect_uris: [settings.oidcRedirectUri, browserRedirectUri],
        post_logout_redirect_uris: [settings.oidcRedirectUriEndSession, browserRedirectUri],
      },
    ],
    claims,
    scopes: identityScopes.split(' '),
    jwks: { keys: [signingKey] },
    cookies: { keys: [crypto.randomUUID()] },
    // Lets the app in a browser read the provider's answers from whatever origin its page has.
    clientBasedCORS: () => true,
    interactions: {
      policy,
      // The identity service answers this path with the sign-in page and finds the open sign-in
      // again there.
      url: (_: Context, { uid }: { uid: string }) => `/identity/sign-in/${uid}`,
    },
    loadExistingGrant,
    // Replaces the library's own rule, so a refresh token is given whether or not offline_access
    // was asked for.
    issueRefreshToken: () => true,
    // Tokens stay valid for their own lifetime when the browser session ends.
    expiresWithSession: () => false,
    // The account id is the person's subject throughout. For an unknown subject the result is
    // undefined, which the library takes as no account.
    findAccount(_: Context, subject: string) {
      const person = findPerson(world, { subject })
      return person && { accountId: subject, claims: () => providerClaims(person) }
    },
    extraTokenClaims: (_: Context, { accountId }: { accountId: string }) => ({ uid: accountId }),
    ttl: {
      AccessToken: accessTokenSeconds,
      IdToken: accessTokenSeconds,
      Interaction: 3600,
      Session: 14 * 24 * 3600,
      Grant: 14 * 24 * 3600,
      RefreshToken: 14 * 24 * 3600,
    },
    features: {
      devInteractions: { enabled: false },
      introspection: { enabled: true },
      revocation: { enabled: true },
      resourceIndicators: {
        enabled: true,
        // Stands in when the app names no resource, so its access token is still meant for the
        // services.
        defaultResource: () => services,
        // Without this, a token request with the openid scope and no resource would get an opaque
        // token for the userinfo endpoint instead of the JWT.
        useGrantedResource: () => true,
        getResourceServerInfo: () => ({
          scope: serviceScopes,
          audience: services,
          accessTokenTTL: accessTokenSeconds(),
          accessTokenFormat: 'jwt',
        }),
      },
      rpInitiatedLogout: { enabled: true, logoutSource: signOutAtOnce },
    },
    renderError(ctx: Context, { error, error_description }: Record<string, string>) {
      ctx.type = 'html'
      const language = pageLanguage(ctx.headers['accept-language'])
      const title = text({
        en: 'This did not work',
        es: 'Esto no funcionó',
        fr: 'Cela n’a pas fonctionné',
        de: 'Das hat nicht geklappt',
        ja: 'うまくいきませんでした',
        'zh-chs': '操作未成功',
      })
      ctx.body = messagePage(language, { title, text: `${error}: ${error_description}` })
    },
  })

  /** Hands out tokens without the sign-in page, through a code that never leaves the server. */
  const signInDirectly = (find: (params: Context['oidc']['params']) => Person | undefined) =>
    async function handle(ctx: Context) {
      const person = find(ctx.oidc.params)
      // An unknown user, a wrong password and a refused session token all get this same answer.
      if (!person) throw new errors.InvalidGrant('not accepted')
      const redirectUri = settings.oidcRedirectUri
      // The code must name the same client and redirect address as the request below, or the token
      // endpoint refuses it.
      const code = new provider.AuthorizationCode({
        accountId: person.subject,
        client: ctx.oidc.client,
        grantId: await createGrant(person.subject),
        redirectUri,
        resource: services,
        scope: `${identityScopes} ${serviceScopes}`,
        authTime: Math.floor(Date.now() / 1000),
      })
      const body = new URLSearchParams({
        grant_type: 'authorization_code',
        client_id: settings.oidcClientId,
        redirect_uri: redirectUri,
        code: await code.save(),
      })
      // The server calls its own token endpoint, so it must already be listening at origin. The
      // library then issues the tokens as it does after a sign-in on the page.
      const answer = await fetch(`${issuer}/token`, { method: 'POST', body })
      ctx.body = await answer.json()
    }

  // The last argument lists the parameters that the library passes on to the handler; one that is
  // missing there would not reach find.
  provider.registerGrantType(
    'password',
    signInDirectly(({ username, password }) => {
      const person = findPerson(world, { username })
      return person && password === passwordOf(world, person) ? person : undefined
    }),
    ['username', 'password', 'scope'],
  )
  provider.registerGrantType(
    tokenExchange,
    signInDirectly(({ subject_token = '' }) => redeemSessionToken(world, subject_token)),
    ['subject_token', 'subject_token_type', 'scope'],
  )
  // The caller learns only of a general server error; the cause comes with this event.
  provider.on('server_error', (_, error) => console.error('Identity provider failed', error))
  return provider
}

/** The app has already asked, so the page confirms by itself. */
function signOutAtOnce(ctx: Context, form: string) {
  // The form comes from the library with the id op.logoutForm, to which the hidden input attaches
  // itself from outside. Its logout value tells the library to end the whole session, and the
  // script sends the form without a click.
  ctx.body = `<!doctype html><title>Signing out</title>${form}
    <input type="hidden" form="op.logoutForm" name="logout" value="yes">
    <script>document.forms[0].submit()</script>`
}
