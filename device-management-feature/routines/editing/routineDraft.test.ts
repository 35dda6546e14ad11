/*
 * Checks the rules of a routine's draft without any screen: the limits of the minutes, when a
 * draft can be saved, what is handed to the service, and how changes from elsewhere are merged.
 * The tests start from one shared routine and pass it through the real functions in turn. That
 * works because each function returns a draft and leaves its input as it was.
 */
import type { Routine } from '@qv/device-records/routines/Routine'
import { canSave, changeMinutes, draftOf, followRoutine, routineOf, withName } from './routineDraft'

/**
 * The positions serve as the source values, and `as const` keeps them literal so that they fit the
 * type of `source`.
 */
const [preDefined, custom, kexiScore] = [0, 1, 2] as const
/**
 * The steps have different areas, which lets the merge tests tell whether the rows are still in
 * the same order.
 */
const given: Routine = {
  id: 'light-legs',
  source: preDefined,
  name: 'Light Legs',
  description: 'After a long day',
  isActive: true,
  soundId: 'rain',
  imageUrl: 'legs.svg',
  type: 0,
  createdAt: 1,
  createdBy: 'Orvanta',
  steps: [
    { name: 'Left lower leg', duration: 90, areaType: 0 },
    { name: 'Right lower leg', duration: 60, areaType: 1 },
  ],
}

// Seconds before, minutes added, seconds after. From 270, one more minute would be 330, above the
// limit of 300, so it stays 270; from 30, one less would be -30, so it stays 30.
test.each([
  [120, 1, 180],
  [60, -1, 0],
  [0, -1, 0],
  [300, 1, 300],
  [30, -1, 30],
  [270, 1, 270],
] as const)('%i seconds changed by %i minute are %i', (duration, by, changed) => {
  const draft = draftOf({ ...given, steps: [{ duration, areaType: 0 }] })
  // `draftOf` numbers the steps from 1, so the only step here is '1'.
  const after = changeMinutes(draft, '1', by)
  expect(after.steps[0]?.step.duration).toBe(changed)
  expect(after.isChanged).toBe(changed !== duration)
})

test('what is made of the maker’s routine needs a name of its own, or a change and any name', () => {
  // The source is `preDefined`, so the draft starts without a name and unchanged.
  const draft = draftOf(given)
  expect(draft.name).toBe('')
  expect(canSave(withName(draft, 'Light Legs', given))).toBe(false)
  expect(canSave(withName(draft, 'Sunday', given))).toBe(true)
  expect(canSave(withName(changeMinutes(draft, '1', 1), 'Light Legs', given))).toBe(true)
  // The draft still counts as changed after 'Sunday', so it is the empty name alone that prevents
  // saving.
  expect(canSave(withName(withName(draft, 'Sunday', given), '', given))).toBe(false)
})

test('a routine of no time at all cannot be saved', () => {
  const draft = withName(draftOf({ ...given, steps: [{ duration: 60, areaType: 0 }] }), 'X', given)
  // 60 seconds less one minute leaves 0, and no step with any time remains.
  expect([canSave(draft), canSave(changeMinutes(draft, '1', -1))]).toEqual([true, false])
})

test('a routine of the person’s own keeps its id, and any other becomes a new one', () => {
  const save = (source: Routine['source']) => {
    const routine = { ...given, source }
    return routineOf(changeMinutes(draftOf(routine), '1', 1), routine)
  }
  // The first step went from 90 to 150 seconds. `isActive` is false although the given routine was
  // active, and `createdAt` is the time of the call.
  expect(save(custom)).toEqual({
    id: 'light-legs',
    source: custom,
    name: 'Light Legs',
    description: 'After a long day',
    isActive: false,
    soundId: 'rain',
    imageUrl: 'legs.svg',
    type: 0,
    createdAt: expect.any(Number),
    steps: [
      { name: 'Left lower leg', duration: 150, areaType: 0 },
      { name: 'Right lower leg', duration: 60, areaType: 1 },
    ],
  })
  // Here the id must be a fresh one, 36 characters of hex digits and hyphens, which 'light-legs'
  // cannot match.
  for (const source of [preDefined, kexiScore]) {
    expect(save(source)).toMatchObject({
      source: custom,
      id: expect.stringMatching(/^[\da-f-]{36}$/),
    })
  }
})

test('a draft takes in what another phone has changed, but for what was changed here', () => {
  const own = { ...given, source: custom }
  const there = changeMinutes(withName(draftOf(own), 'Named there', own), '2', 1)
  const now = { ...routineOf(there, own), soundId: 'sea' }
  // Three versions meet: `own` is the common start, `now` has a new name, a new sound and 120
  // seconds for the second step, and the draft has 150 for the first. Each side's change survives.
  const draft = followRoutine(changeMinutes(draftOf(own), '1', 1), own, now)
  expect(draft).toMatchObject({ name: 'Named there', soundId: 'sea', isChanged: true })
  expect(draft.steps.map(it => [it.id, it.step.duration])).toEqual([
    ['1', 150],
    ['2', 120],
  ])
  expect(followRoutine(withName(draft, 'Named here', now), own, now).name).toBe('Named here')

  // Only the order was changed here. It is kept, the second step still takes its 120 seconds from
  // `now`, and the ids move along with their steps.
  const moved = { ...draftOf(own), steps: draftOf(own).steps.toReversed() }
  expect(followRoutine(moved, own, now).steps.map(it => [it.id, it.step.duration])).toEqual([
    ['2', 120],
    ['1', 90],
  ])
})
