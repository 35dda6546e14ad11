/*
 * Keeps changed passwords by account number for each world; whoever has no entry there falls back
 * to the one password from the settings.
 */
import { settings } from '../settings.ts'
import type { Person } from './people.ts'
import type { World } from './world.ts'

const noChanges = () => new Map<string, string>()

/** Everybody has the same password until they change theirs. */
export const passwordOf = (world: World, { accountNumber }: Person) =>
  world.get(noChanges).get(accountNumber) ?? settings.password

export const changePassword = (world: World, { accountNumber }: Person, password: string) =>
  void world.get(noChanges).set(accountNumber, password)
