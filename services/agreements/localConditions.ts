import { storage } from '@qv/platform/storage'
import { describeError } from '../logging/describeError'
import type { AgreementCondition } from './privacyCenterStore'

/** Upper-case country to the conditions as they were last chosen or loaded on this phone. */
type LocalConditions = Record<string, AgreementCondition[]>

/** The app's terms are kept under their own key, every other agreement under its key and a suffix. */
const storageKey = (agreement: string) =>
  agreement === 'pelto-agreement' ? agreement : `${agreement}-agreement`

function parse(text: string): LocalConditions {
  const value: unknown = JSON.parse(text)
  if (typeof value !== 'object' || value === null || !Object.values(value).every(Array.isArray)) {
    throw new TypeError('Stored agreements are no lists of conditions by country')
  }
  return value as LocalConditions
}

export async function readLocalConditions(agreement: string): Promise<LocalConditions> {
  const text = await storage.getItem(storageKey(agreement))
  if (!text) return {}
  try {
    return parse(text)
  } catch (error) {
    console.error('PELTO::Stored agreements were dropped', agreement, describeError(error))
    await storage.removeItem(storageKey(agreement))
    return {}
  }
}

export async function saveLocalConditions(
  agreement: string,
  country: string,
  conditions: AgreementCondition[],
) {
  const local = await readLocalConditions(agreement)
  await storage.setItem(storageKey(agreement), JSON.stringify({ ...local, [country]: conditions }))
}
