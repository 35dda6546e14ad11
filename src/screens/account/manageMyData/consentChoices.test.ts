/*
 * Checks the pure functions behind the consent options: how presses add up to unsaved choices, and
 * how those become the records that are sent.
 */
import { choose, toConsents } from './consentChoices'

const given = { conditionKey: 'news', consentState: true }
const withdrawn = { conditionKey: 'news', consentState: false }

// Each row holds a name, the stored consent, the presses in order and the choices that should be
// left.
test.each([
  ['an unknown consent, "given"', undefined, [true], [given]],
  ['an unknown consent, "withdrawn"', undefined, [false], [withdrawn]],
  ['an unknown consent, "withdrawn" twice', undefined, [false, false], [withdrawn]],
  ['a given consent, "withdrawn"', true, [false], [withdrawn]],
  ['a given consent, the checked "given"', true, [true], []],
  ['a withdrawn consent, the checked "withdrawn"', false, [false], []],
  ['a given consent, there and back', true, [false, true], []],
])('pressed on %s', (_, stored, presses, expected) => {
  // The stored consent stays the same through all presses, as before a save. With true stored,
  // pressing false and then true gives one choice, then none.
  const choices = presses.reduce(
    (held, pressed) => choose(held, 'news', stored, pressed),
    [] as ReturnType<typeof choose>,
  )
  expect(choices).toEqual(expected)
})

test('the latest choice goes first, each to the agreement that holds its condition', () => {
  // No agreement knows "research", so its record should carry neither guid nor market.
  const terms = { guid: 'g1', market: 'US', conditions: [{ key: 'news', state: false }] }
  const choices = choose([given], 'research', undefined, false)
  const person = { personId: '900', oktaId: '' }
  expect(toConsents(choices, [undefined, terms], person)).toEqual([
    { ...person, source: 'pelto', conditionKey: 'research', consentState: false },
    { ...person, ...given, source: 'pelto', guid: 'g1', market: 'US' },
  ])
})
