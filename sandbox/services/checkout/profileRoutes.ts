import { type Call, Refusal } from '../../router.ts'
import type { SavedRecords } from '../../world/checkout/SavedRecords.ts'
import type { Person } from '../../world/people.ts'
import type { World } from '../../world/world.ts'
import { expectOwn } from '../access.ts'
import { expectBuyer } from './buyer.ts'

type Buyer = { person: Person; language: string; country: string }

/**
 * Saves, changes and deletes what one of the profile services keeps for people. A change replaces the
 * whole record: what it does not name is empty then.
 */
export function profileRoutes<Saved extends Record<string, unknown>>(options: {
  world: World
  path: string
  /** How answers name a record */
  name: string
  records: () => SavedRecords<Saved>
  /** Refuses what cannot be saved. */
  read: (body: Record<string, unknown>, buyer: Buyer, known?: Saved) => Partial<Saved>
  toWire: (saved: Saved, buyer: Buyer) => unknown
}) {
  const { world, path, name, records, read, toWire } = options

  const expectKnown = (person: Person, id: unknown) => {
    const known = records().find(person, id)
    if (!known) throw new Refusal(404, { error: `The account has no ${name} ${id}` })
    return known
  }
  const save = (isChange: boolean) => async (call: Call) => {
    const buyer = expectBuyer(world, call)
    expectOwn(buyer.person.accountNumber, call.params.id)
    const body = await call.json()
    const { idField } = records()
    const known = isChange ? expectKnown(buyer.person, body[idField]) : undefined
    if (!isChange && body[idField] !== undefined)
      throw new Refusal(400, { error: `A new ${name} has no ${idField} yet` })
    const saved = records().save(buyer.person, {
      ...read(body, buyer, known),
      ...(known && { [idField]: known[idField] }),
    })
    return { status: isChange ? 200 : 201, json: { [name]: toWire(saved, buyer) } }
  }

  return {
    [`POST ${path}/:id`]: save(false),
    [`PUT ${path}/:id`]: save(true),
    // The id of a record stands where the account number stands otherwise.
    [`DELETE ${path}/:id`](call: Call) {
      const { person } = expectBuyer(world, call)
      const id = Number(call.params.id)
      expectKnown(person, id)
      records().remove(person, id)
      return { status: 204 }
    },
  }
}

/** The texts that a record may have. Others are refused, and so is whatever is no text. */
export function readTexts<Name extends string>(
  body: Record<string, unknown>,
  names: readonly Name[],
  others: readonly string[],
): Partial<Record<Name, string>> {
  const texts: Record<string, string> = {}
  for (const [name, value] of Object.entries(body)) {
    if (others.includes(name) || value === null) continue
    if (!names.includes(name as Name)) throw new Refusal(400, { error: `There is no "${name}"` })
    if (typeof value !== 'string') throw new Refusal(400, { error: `Field ${name} must be a text` })
    texts[name] = value
  }
  return texts as Partial<Record<Name, string>>
}
