/** What everybody works towards until they choose for themselves */
export const all_default_active_challenges = {
  challenges: [
    { award_id: 'facial-week-streak' },
    { award_id: 'facial-ten' },
    { award_id: 'body-three-days' },
    { award_id: 'body-ten' },
  ],
}
