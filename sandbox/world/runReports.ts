import type { BodyRun } from './bodyUse.ts'
import { daysAgo } from './days.ts'
import type { facialScore } from './facialScore.ts'
import type { Person } from './people.ts'
import type { World } from './world.ts'

/** The app asks for a score right after a treatment, without saying which one it was. */
type ScoreReport = {
  at: number
  headId: string
  programmed: number
  zoneCount: number
  result: ReturnType<typeof facialScore>
  /** The answer has reached the app. */
  isTold: boolean
}

type Reports = {
  scores: ScoreReport[]
  /** By the run's id; the app tells of one for its award and again for its score. */
  bodyRuns: Map<string, BodyRun>
  /** Such as a pairing, with the time */
  events: { type: number; at: number }[]
}

const atStart = () =>
  new Map<string, Reports>([
    [
      'US01004711',
      {
        scores: [],
        bodyRuns: new Map(),
        events: [
          { type: 1, at: daysAgo(120, '18:30') },
          { type: 2, at: daysAgo(95, '18:30') },
          { type: 7, at: daysAgo(62, '18:30') },
        ],
      },
    ],
  ])

/** What the app has told of a person's use; the same record each time, so a change stays. */
export function reportsOf(world: World, { accountNumber }: Person): Reports {
  const all = world.get(atStart)
  const known = all.get(accountNumber) ?? { scores: [], bodyRuns: new Map(), events: [] }
  all.set(accountNumber, known)
  return known
}
