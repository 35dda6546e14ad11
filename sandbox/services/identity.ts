import { text } from '../cms/fields.ts'
import { type Call, Refusal, type Service } from '../router.ts'
import { settings } from '../settings.ts'
import { passwordOf } from '../world/passwords.ts'
import { everyone, findPerson, type Person, providerClaims } from '../world/people.ts'
import type { World } from '../world/world.ts'
import { bearer } from './access.ts'
import { expectPerson } from './expect.ts'
import { signInPage } from './identityPage.ts'
import { createProvider, tokenLifetimes } from './identityProvider.ts'
import { takeRefreshTokens } from './identityRecords.ts'
import { readClaims, verifyAccessToken } from './identityTokens.ts'
import { messagePage, pageLanguage } from './page.ts'

/** By subject, the last second whose tokens the provider refuses. */
const nothingEnded = () => new Map<string, number>()

/** The claims of a token that the provider itself still accepts. */
function acceptedClaims(world: World, token: string) {
  const claims = readClaims(token)
  const ended = claims && world.get(nothingEnded).get(claims.sub)
  return ended !== undefined && claims && claims.iat <= ended ? undefined : claims
}

/** The app's identity provider: OpenID Connect, with a sign-in page that lists everybody. */
export const identityService: Service = ({ origin, world }) => {
  const provider = createProvider(origin, world)
  const forward = provider.callback()

  /** The language of the page for a sign-in that is under way, else undefined. */
  const languageOf = ({ request, response, headers }: Call) =>
    provider.interactionDetails(request, response).then(
      ({ params }) => pageLanguage(params.ui_locales, headers['accept-language']),
      () => undefined,
    )

  return {
    'GET /identity/sign-in/:uid': async call => {
      const language = await languageOf(call)
      return language ? { html: signInPage(language, everyone(world)) } : noLongerOpen(call)
    },

    'POST /identity/sign-in/:uid': async call => {
      const language = await languageOf(call)
      if (!language) return noLongerOpen(call)
      const form = new URLSearchParams(await call.text())
      const person = chosenPerson(world, form)
      if (!person && !form.has('cancel'))
        return {
          html: signInPage(language, everyone(world), { username: form.get('username') ?? '' }),
        }
      const result = person
        ? { login: { accountId: person.subject } }
        : { error: 'access_denied', error_description: 'The sign-in was cancelled' }
      await provider.interactionFinished(call.request, call.response, result)
      return 'sent'
    },

    // The library reads and introspects opaque access tokens only, and the app's is a JWT.
    'GET /identity/me': ({ headers }) => {
      const token = bearer(headers.authorization) ?? ''
      const person = acceptedClaims(world, token) && verifyAccessToken(world, token)
      if (!person) throw new Refusal(401, { error: 'invalid_token' })
      return { json: providerClaims(person) }
    },

    'POST /identity/token/introspection': async call => {
      const form = new URLSearchParams(await call.text())
      if (form.get('client_id') !== settings.oidcClientId)
        throw new Refusal(401, { error: 'invalid_client' })
      const token = form.get('token')
      if (!token) throw new Refusal(400, { error: 'invalid_request' })
      const refreshToken = await provider.RefreshToken.find(token)
      const exp = refreshToken?.isValid ? refreshToken.exp : acceptedClaims(world, token)?.exp
      return { json: exp ? { active: true, exp } : { active: false } }
    },

    /**
     * {"accessTokenSeconds": 5}: how long the tokens live that are given from now on.
     * {"endSessionOf": "customer"}: their tokens are refused, while the sign-in page still knows them.
     */
    'POST /control/identity': async call => {
      const { accessTokenSeconds, endSessionOf } = await call.json()
      if (endSessionOf !== undefined)
        await endSession(world, expectPerson(world, { username: String(endSessionOf) }))
      else if (Number.isInteger(accessTokenSeconds) && Number(accessTokenSeconds) > 0)
        world.get(tokenLifetimes).accessTokenSeconds = Number(accessTokenSeconds)
      else
        throw new Refusal(400, {
          error: 'accessTokenSeconds, a whole number above 0, or endSessionOf is expected',
        })
      return { status: 204 }
    },

    '* /identity/*': ({ request, response }) => {
      // From the whole address the library learns under which path it is mounted.
      Object.assign(request, { originalUrl: request.url })
      request.url = request.url?.replace(/^\/identity/, '')
      forward(request, response)
      return 'sent'
    },
  }
}

/** Tokens name the second in which they were given, so it ends before anybody gets new ones. */
async function endSession(world: World, { subject }: Person) {
  takeRefreshTokens(world, subject)
  const now = Date.now()
  world.get(nothingEnded).set(subject, Math.floor(now / 1000))
  await new Promise(resolve => setTimeout(resolve, 1000 - (now % 1000)))
}

const noLongerOpen = ({ headers }: Call) => ({
  status: 400,
  html: messagePage(pageLanguage(headers['accept-language']), {
    title: text({
      en: 'Please sign in again',
      es: 'Inicia sesión de nuevo',
      fr: 'Veuillez vous reconnecter',
      de: 'Bitte melden Sie sich neu an',
      ja: 'もう一度サインインしてください',
      'zh-chs': '请重新登录',
    }),
    text: text({
      en: 'This sign-in is no longer open. Go back to the app and start once more.',
      es: 'Este inicio de sesión ya no está abierto. Vuelve a la app y empieza de nuevo.',
      fr: 'Cette connexion n’est plus ouverte. Revenez à l’application et recommencez.',
      de: 'Diese Anmeldung ist abgelaufen. Gehen Sie zurück zur App und beginnen Sie neu.',
      ja: 'このサインインは無効になりました。アプリに戻ってやり直してください。',
      'zh-chs': '此次登录已失效。请返回应用重新开始。',
    }),
  }),
})

/** A click on a person is enough; the form wants the password. */
function chosenPerson(world: World, form: URLSearchParams): Person | undefined {
  const clicked = form.get('person')
  if (clicked) return findPerson(world, { username: clicked })
  const person = findPerson(world, { username: form.get('username') ?? '' })
  return person && form.get('password') === passwordOf(world, person) ? person : undefined
}
