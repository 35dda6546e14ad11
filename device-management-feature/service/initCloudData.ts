import { describeError } from '@qv/services/logging/describeError'
import { currentSession } from '@qv/services/signIn/session'
import { initRoutineData } from './routines'
import { initKexiScoreData } from './scores'
import { initTreatmentData } from './treatments'
import { sendWishes } from './weeklyGoal'

const steps = Object.entries({ initTreatmentData, initRoutineData, initKexiScoreData, sendWishes })

let latest = 0

/**
 * Fetches the person's treatments, routines and scores, and sends what could not be sent before. Never
 * fails: what does not come stays as it was. A later call takes over, since it knows the newer person
 * or language.
 */
export async function initCloudData(language: string): Promise<void> {
  const { isCurrent } = currentSession()
  const turn = ++latest
  for (const [name, load] of steps) {
    if (turn !== latest || !isCurrent()) return
    try {
      await load(language)
    } catch (error) {
      console.warn(`init:: ${name} failed: `, describeError(error))
    }
  }
}
