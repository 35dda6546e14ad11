/*
 * Opens the details page on top of another route, once with an award and once without, and checks
 * its texts and the way back.
 */
import { renderScreens } from '@qv/testing/renderScreens'
import { fireEvent, screen } from '@testing-library/react'
import type { Award } from '../records/Award'
import { AwardDetailsScreen } from './AwardDetailsScreen'

/**
 * Earned twice and at 6 of 10 towards the next time, so that count, date and progress must all
 * show together.
 */
const award = {
  id: 'a-1',
  title: 'Early Bird',
  description: 'Ten treatments before eight',
  badgeImageUrl: 'https://pelto.example/badge.svg',
  backgroundColor: 'DF7A1C',
  multiple: true,
  awardedCount: 2,
  progressCount: 6,
  targetCount: 10,
  lastAwarded: '2024-03-05T12:00:00Z',
  disclaimer: 'By the clock of the phone',
} as Award

/**
 * Index 1 makes the details page the current one with DEVICE beneath it, so the back button has
 * somewhere to go. Leaving out params stands for a route opened without an award.
 */
const open = (params?: object) =>
  renderScreens(
    { DEVICE: null, AWARD_DETAILS: AwardDetailsScreen },
    { initialState: { index: 1, routes: [{ name: 'DEVICE' }, { name: 'AWARD_DETAILS', params }] } },
  )

test('tells all of an award: how often and when it was earned, and how far the next time is', () => {
  open({ award })
  expect(screen.getByRole('heading', { name: 'Early Bird' })).toBeTruthy()
  for (const text of ['2', 'March 05, 2024', award.description, '6/10', award.disclaimer])
    expect(screen.getByText(text)).toBeTruthy()
})

test('without an award it says so, and has a way back', () => {
  const { routes } = open()
  expect(screen.getByText('This page cannot be opened.')).toBeTruthy()
  fireEvent.click(screen.getByTestId('pelto-header-back-btn'))
  expect(routes()).toEqual(['DEVICE'])
})
