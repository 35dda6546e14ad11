import { getCommonStrings } from './commonStrings'

/**
 * Built-in texts of a screen for which the CMS has no entry. Each reads in the current language
 * where the editors have written a shared text of the same name.
 */
export function sharedTexts<Texts extends Record<string, string>>(defaults: Texts): Texts {
  const texts = { ...defaults }
  for (const [name, text] of Object.entries(defaults))
    Object.defineProperty(texts, name, { get: () => getCommonStrings()[name] || text })
  return texts
}
