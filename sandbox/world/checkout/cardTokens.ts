import { randomBytes } from 'node:crypto'
import type { World } from '../world.ts'

const none = () => new Map<string, string>()
/** What is readable of the numbers behind the tokens; the sandbox remembers no more of them. */
const shownNumbers = (world: World) => world.get(none)

export const endOf = (number: string) => `************${number.replace(/\D/g, '').slice(-4)}`

/** A token that stands for the number of a card, at the services for payments and orders. */
export function createCardToken(world: World, number: string): string {
  const token = `tok_${randomBytes(9).toString('hex')}`
  shownNumbers(world).set(token, endOf(number))
  return token
}

/** Such as "************1111"; nothing for a token that nobody was given. */
export const numberOfToken = (world: World, token: unknown) =>
  shownNumbers(world).get(String(token))
