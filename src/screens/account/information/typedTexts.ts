import { keepUnsent } from '@qv/services/signIn/brokenSession'
import { forgetWithPerson } from '@qv/services/signIn/session'
import type { SectionName } from './texts'

type Texts = Partial<Record<string, string>>

/** What somebody has typed on the page of their account and not saved, for after the next sign-in */
let typed = new Map<SectionName, Texts>()

keepUnsent(() => {
  const kept = typed
  return kept.size === 0
    ? undefined
    : () => {
        typed = kept
      }
})
forgetWithPerson(() => {
  typed = new Map()
})

export const typedIn = (section: SectionName) => typed.get(section)

/** Passwords are never kept. Without texts it forgets those that were typed before. */
export function keepTyped(section: SectionName, texts?: Texts) {
  if (texts && section !== 'password') typed.set(section, texts)
  else typed.delete(section)
}
