import { createTurns } from '@qv/services/createTurns'
import { currentSession, forgetWithPerson } from '@qv/services/signIn/session'

/**
 * Each section's saves go one after another, or older answers could stay stored. Those that still
 * wait when the person leaves are dropped, and the next person waits for none of them.
 */
export function createSaves<Section extends string>() {
  type Saves = { waiting: number; inTurn: ReturnType<typeof createTurns> }
  const sections = new Map<Section, Saves>()
  forgetWithPerson(() => sections.clear())

  return {
    /** What is saved of the section may be older than the answers in hand. */
    isUnderWay: (section: Section) => Boolean(sections.get(section)?.waiting),

    async save<Outcome>(section: Section, send: () => Promise<Outcome>): Promise<Outcome | 'left'> {
      const { isCurrent } = currentSession()
      const saves = sections.get(section) ?? { waiting: 0, inTurn: createTurns() }
      sections.set(section, saves)
      saves.waiting++
      try {
        return await saves.inTurn(async () => (isCurrent() ? send() : 'left'))
      } finally {
        saves.waiting--
      }
    },
  }
}
