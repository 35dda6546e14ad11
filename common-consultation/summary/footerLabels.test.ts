/*
 * Checks which title and which time the footer gets for various saved profiles, among them empty
 * entries, null and times that are hard to read.
 */
import { footerLabels } from './footerLabels'

/**
 * The times differ on purpose: a plain blank, a no-break space, no number at all, and a unit right
 * behind its number.
 */
const data = {
  consultation_buttons: [{ consultation_title: 'Begin', consultation_time: '10 min' }],
  continue_consultation: { consultation_title: 'Go on' },
  revisit_consultation: { consultation_title: 'Look again' },
  consult_list: [
    { api_key: 'you', list_time: '3 min' },
    { api_key: 'life', list_time: '5\u00a0min' },
    { api_key: 'skin', list_time: 'soon' },
    { api_key: 'photo', list_time: '4分' },
  ],
}
const full = { percentageProgress: 100 }
const none = { percentageProgress: 0 }

// With "life" and "you" unanswered, 5 and 3 make 8, and the unit is that of the last one. "soon"
// counts as 0 and has no second word, so "0" stands alone.
test.each([
  ['nothing was saved', {}, 'Begin', '10 min'],
  ['nothing was answered', { life: none, you: {} }, 'Begin', '8  min'],
  ['some sections are open', { you: full, life: null }, 'Go on', '5  min'],
  ['the others were never saved', { you: full }, 'Go on', '10 min'],
  ['a time says no number', { you: full, skin: none }, 'Go on', '0'],
  ['a time has its unit without a blank', { you: full, photo: none }, 'Go on', '4'],
  [
    'answers to something else count',
    { you: full, life: full, skin: full, goals: full },
    'Look again',
    '10 min',
  ],
])('%s', (_, profile, title, time) => {
  expect(footerLabels(data, profile)).toEqual({ title, time })
})

// With no list there is nothing to take a share of, so even a full profile gets the first title.
test('without sections it begins', () => {
  expect(footerLabels({ ...data, consult_list: null }, { you: full }).title).toBe('Begin')
})
