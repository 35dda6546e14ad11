import { randomUUID } from 'node:crypto'
import type { Address, Person } from './people.ts'

/** A person's first address, under which both account services know them. */
export const homeAddress = ({ addresses }: Person): Address | undefined => addresses[0]

export function changeHomeAddress(person: Person, address: Omit<Address, 'id'>) {
  const id = homeAddress(person)?.id ?? newAddressId()
  person.addresses = [{ id, ...address }, ...person.addresses.slice(1)]
}

export const newAddressId = () => `adr-${randomUUID().slice(0, 8)}`
