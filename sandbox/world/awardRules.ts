import { all_corvessa_area } from '../content/devices/all_corvessa_area.ts'
import type { BodyRun } from './bodyUse.ts'
import { addDays, dayOf, hourOf, mondayOf, today } from './days.ts'
import type { FacialRun } from './facialUse.ts'

/** Something that brings an award nearer, such as a run or its last one on a day. */
type Step = { at: number; key?: string }

/** Steps that count together. Those of a streak that has been broken lead nowhere any more. */
type Chain = { steps: Step[]; isBroken?: boolean }

/** What somebody has done, the first first. */
export type Use<Run extends Step> = { runs: Run[]; events: { type: number; at: number }[] }

export type Rule<Run extends Step> = (use: Use<Run>) => Chain[]

export const everyRun: Rule<Step> = ({ runs }) => [{ steps: runs }]

export const runsThat =
  <Run extends Step>(fits: (run: Run) => boolean): Rule<Run> =>
  ({ runs }) => [{ steps: runs.filter(fits) }]

/** The app tells of it, as of a pairing. */
export const eventsOf =
  (type: number): Rule<Step> =>
  ({ events }) => [{ steps: events.filter(it => it.type === type) }]

/** The first run with each different thing. */
export const different =
  <Run extends Step>(thingsOf: (run: Run) => unknown[]): Rule<Run> =>
  ({ runs }) => {
    const seen = new Set<unknown>()
    const steps = runs.flatMap(run => {
      const fresh = [...new Set(thingsOf(run))].filter(it => !seen.has(it))
      for (const it of fresh) seen.add(it)
      return fresh.map(() => run)
    })
    return [{ steps }]
  }

/** Chains of periods that follow each other. The running period still has time. */
function streaks(
  steps: Map<string, Step>,
  next: (period: string) => string,
  current: string,
): Chain[] {
  const chains: { steps: Step[]; last: string }[] = []
  for (const [period, step] of steps) {
    const chain = chains.at(-1)
    if (chain && next(chain.last) === period) {
      chain.steps.push(step)
      chain.last = period
    } else chains.push({ steps: [step], last: period })
  }
  return chains.map(it => ({
    steps: it.steps,
    isBroken: it.last !== current && next(it.last) !== current,
  }))
}

/** The run of each period that makes it count. */
function nthOfEach<Run extends Step>(runs: Run[], count: number, periodOf: (run: Run) => string) {
  const counts = new Map<string, number>()
  const steps = new Map<string, Step>()
  for (const run of runs) {
    const period = periodOf(run)
    counts.set(period, (counts.get(period) ?? 0) + 1)
    if (counts.get(period) === count) steps.set(period, run)
  }
  return steps
}

export const daysInARow: Rule<Step> = ({ runs }) =>
  streaks(
    nthOfEach(runs, 1, run => dayOf(run.at)),
    day => addDays(day, 1),
    today(),
  )

const weekOf = (run: Step) => mondayOf(dayOf(run.at))

/** Weeks with at least so many runs. */
export const weeksInARow =
  (count: number): Rule<Step> =>
  ({ runs }) =>
    streaks(nthOfEach(runs, count, weekOf), week => addDays(week, 7), mondayOf(today()))

/** Each week is a chain of its days. */
export const daysOfAWeek: Rule<Step> = ({ runs }) => {
  const weeks = new Map<string, Step[]>()
  for (const step of nthOfEach(runs, 1, run => dayOf(run.at)).values())
    weeks.set(weekOf(step), [...(weeks.get(weekOf(step)) ?? []), step])
  return [...weeks].map(([week, steps]) => ({ steps, isBroken: week !== mondayOf(today()) }))
}

export const isEarly = (run: Step) => hourOf(run.at) < 8
export const isLate = (run: Step) => hourOf(run.at) >= 21
export const hasTopScore = ({ result }: FacialRun) => result.score >= 95
export const treatmentOf = ({ treatmentId }: FacialRun) => [treatmentId.toLowerCase()]

/** Legs, torso and arms */
export const partsOf = ({ sessions }: BodyRun) =>
  sessions
    .filter(it => it.duration > 0)
    .map(({ area }) => all_corvessa_area.areas.find(it => it.type === area)?.category)

/** When an award was earned and by which run, and how far the person is on the way to the next time. */
export function progressOf(chains: Chain[], target: number, multiple: boolean) {
  const all = chains
    .flatMap(({ steps }) => steps.filter((_, index) => (index + 1) % target === 0))
    .sort((one, other) => one.at - other.at)
  const earned = multiple ? all : all.slice(0, 1)
  const last = chains.at(-1)
  const steps = last && !last.isBroken ? last.steps.length : 0
  const isDone = !multiple && earned.length > 0
  return { earned, progress: isDone ? target : steps % target }
}

/** The weeks in a row with use, up to this one. */
export function weekStreak(runs: Step[]): number {
  const last = weeksInARow(1)({ runs, events: [] }).at(-1)
  return last && !last.isBroken ? last.steps.length : 0
}
