/*
 * Checks how the skin type is settled before a profile is sent. A known type stays, help answers
 * are turned into the type they point to and dropped, and where no type has been said combination
 * is added and the progress becomes 100.
 */
import { toRecommendationRequest } from './toRecommendationRequest'

const answer = (id: string, ...answers: string[]) => ({ id, answers })
const combination = answer('skinType', 'combination')
const sensitivity = answer('sensitivity', 'extremely')
const helped = [answer('byLunch', 'oily'), answer('tZone', 'oily')]

type Answers = ReturnType<typeof answer>[]

test.each<[string, Answers | undefined, Answers, number]>([
  ['knows it', [answer('skinType', 'dry')], [answer('skinType', 'dry')], 50],
  [
    'was helped',
    [...helped, answer('skinType', 'help'), sensitivity],
    [answer('skinType', 'oily'), sensitivity],
    50,
  ],
  ['has not said', [sensitivity], [sensitivity, combination], 100],
  ['has taken it back', [answer('skinType')], [combination, combination], 100],
  ['has answered nothing', undefined, [combination], 100],
])('the skin type of somebody who %s', (_, questions, sent, percentageProgress) => {
  // For undefined questions `yourSkin` is undefined as well, and the request is still expected to
  // have the section.
  const profile = { yourSkin: questions && { percentageProgress: 50, questions } }
  // Compared again at the end, since the profile comes from the store and must not be changed in
  // place.
  const before = JSON.stringify(profile)
  const { skinProfile } = toRecommendationRequest('US', profile, {})
  expect(skinProfile.yourSkin).toEqual({ percentageProgress, questions: sent })
  expect(JSON.stringify(profile)).toBe(before)
})
