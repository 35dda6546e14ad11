import { randomBytes } from 'node:crypto'
import type { Person } from './people.ts'
import type { World } from './world.ts'

const noTokens = () => new Map<string, Person>()

/**
 * A token that the sign-up pages hand to the app. The identity provider signs its person in for
 * it, once.
 */
export function createSessionToken(world: World, person: Person): string {
  const token = randomBytes(24).toString('base64url')
  world.get(noTokens).set(token, person)
  return token
}

export function redeemSessionToken(world: World, token: string): Person | undefined {
  const tokens = world.get(noTokens)
  const person = tokens.get(token)
  tokens.delete(token)
  return person
}
