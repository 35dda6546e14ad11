import { Refusal } from '../router.ts'
import type { Person } from '../world/people.ts'
import type { World } from '../world/world.ts'
import { verifyAccessToken } from './identityTokens.ts'

/** The person whose access token this is; anything else is refused with 401. */
export function expectAccess(world: World, token: string | undefined): Person {
  const person = token ? verifyAccessToken(world, token) : undefined
  if (!person) throw new Refusal(401, { error: 'The access token is missing or not accepted' })
  return person
}

/** Refuses a call with 403 that names, by its id, another person than the one of its token. */
export function expectOwn(id: string, named: unknown) {
  if (named !== id) throw new Refusal(403, { error: `"${named}" is not the person of the token` })
}

/** The token of an Authorization header with the scheme "bearer", in any letter case. */
export const bearer = (header: string | undefined) => /^bearer (.*)$/i.exec(header ?? '')?.[1]
