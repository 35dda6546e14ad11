import {
  CorvessaRoutineSourceType,
  type Routine,
  type RoutineStep,
} from '@qv/device-records/routines/Routine'
import { randomUuid } from '@qv/platform/random'
import { layOverRoutine } from '../../service/routines'

type DraftStep = {
  /** Stays with the step when it changes its place */
  id: string
  step: RoutineStep
}

/** A routine of the person's own while it is being made or changed */
export type RoutineDraft = {
  name: string
  steps: DraftStep[]
  imageUrl?: string
  soundId?: string
  /** Once something has been changed, it stays so. */
  isChanged: boolean
}

const { custom, preDefined } = CorvessaRoutineSourceType
const maxMinutes = 5

/** A copy of one of the maker's routines begins without a name. */
export const draftOf = ({ source, name, steps, imageUrl, soundId }: Routine): RoutineDraft => ({
  name: source === preDefined ? '' : name,
  steps: steps.map((step, index) => ({ id: String(index + 1), step })),
  imageUrl,
  soundId,
  isChanged: false,
})

/** A name that is empty, or that of the given routine, is no change by itself. */
export const withName = (draft: RoutineDraft, name: string, given: Routine): RoutineDraft => ({
  ...draft,
  name,
  isChanged: draft.isChanged || (name !== '' && name !== given.name),
})

/** One minute more or less, from none to five; half minutes at the ends stay as they are. */
export function changeMinutes(draft: RoutineDraft, id: string, by: 1 | -1): RoutineDraft {
  const changed = draft.steps.find(it => it.id === id)
  const duration = (changed?.step.duration ?? 0) + by * 60
  if (!changed || duration < 0 || duration > maxMinutes * 60) return draft
  return {
    ...draft,
    steps: draft.steps.map(it => (it === changed ? { id, step: { ...it.step, duration } } : it)),
    isChanged: true,
  }
}

/** Whether a step has come to the end of what can be chosen */
export const isShortest = ({ duration }: RoutineStep) => duration === 0
export const isLongest = ({ duration }: RoutineStep) => duration === maxMinutes * 60

export const canSave = ({ name, steps, isChanged }: RoutineDraft) =>
  isChanged && name.trim() !== '' && steps.some(({ step }) => step.duration > 0)

/** What another phone has changed of the routine meanwhile comes in, but for what was changed here. */
export function followRoutine(draft: RoutineDraft, before: Routine, now: Routine): RoutineDraft {
  const { name, imageUrl, soundId } = draft
  const mine = draft.steps.map(it => it.step)
  const merged = layOverRoutine(now, before, { ...before, name, imageUrl, soundId, steps: mine })
  const isInPlace =
    merged.steps.length === mine.length &&
    merged.steps.every(({ areaType }, index) => mine[index]?.areaType === areaType)
  return {
    name: merged.name,
    imageUrl: merged.imageUrl,
    soundId: merged.soundId,
    // The rows stay what they are, also the one that is being touched.
    steps: draftOf(merged).steps.map((it, index) => ({
      ...it,
      id: (isInPlace && draft.steps[index]?.id) || it.id,
    })),
    isChanged: draft.isChanged,
  }
}

/** The routine that the service is to keep: a new one, unless the given one is the person's own. */
export const routineOf = (
  { name, steps, imageUrl, soundId }: RoutineDraft,
  given: Routine,
): Routine => ({
  id: given.source === custom ? given.id : randomUuid(),
  name,
  type: given.type,
  source: custom,
  description: given.description,
  isActive: false,
  createdAt: Date.now(),
  soundId,
  imageUrl,
  steps: steps.map(it => it.step),
})
