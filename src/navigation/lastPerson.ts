import { storage } from '@qv/platform/storage'

const key = 'last-signed-in-person'

/** Kept over restarts and sign-outs, so that a returning person is told from a new one. */
export async function isAnotherPerson(personId: string | undefined): Promise<boolean> {
  const last = await storage.getItem(key)
  return last !== null && last !== personId
}

export async function rememberPerson(personId: string | undefined): Promise<void> {
  if (personId !== undefined) await storage.setItem(key, personId)
}
