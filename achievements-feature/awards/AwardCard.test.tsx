/*
 * Draws the card for one award in each of its standings and checks which picture it takes and
 * which texts it shows, in their order. A case spreads a few changed fields over one base award,
 * so its row names just what differs. The last two tests cover the selection control and a picture
 * that fails to load.
 */
import { getDeviceColors } from '@qv/device-records/palette/deviceColors'
import { DeviceSubType, DeviceType } from '@qv/qde-engine/protocol/enumerations'
import { fireEvent, render, screen } from '@testing-library/react'
import type { Award } from '../records/Award'
import { AwardCard } from './AwardCard'

const deviceColors = getDeviceColors(DeviceType.Glisane, DeviceSubType.Undefined)
/**
 * The words badge and grey in the two picture addresses let a case tell by a substring which of
 * them was taken.
 */
const award = {
  id: 'a-1',
  title: 'Seven days',
  description: 'Every day',
  badgeImageUrl: 'https://pelto.example/badge.svg',
  disabledBadgeImageUrl: 'https://pelto.example/grey.svg',
  awardedCount: 0,
  progressCount: 0,
  targetCount: 10,
} as Award
/**
 * Noon UTC is still 5 March in every zone from UTC-12 to UTC+11, so the expected date holds there
 * wherever the test runs.
 */
const earned = { lastAwarded: '2024-03-05T12:00:00Z', awardedCount: 2 }

test.each<[string, Partial<Award>, string, string]>([
  ['not begun', {}, 'grey', 'Seven days|Every day'],
  ['not begun, with a subtitle', { subtitle: 'A week' }, 'grey', 'Seven days|A week'],
  ['begun', { progressCount: 3 }, 'badge', 'Seven days|3/10'],
  ['with all its steps, but not yet given', { progressCount: 10 }, 'grey', 'Seven days|Every day'],
  ['earned', earned, 'badge', 'Seven days|March 05, 2024'],
  ['earned again and again', { ...earned, multiple: true }, 'badge', 'Seven days|2|March 05, 2024'],
  [
    'earned, and begun anew',
    { ...earned, multiple: true, progressCount: 3 },
    'badge',
    'Seven days|2|3/10',
  ],
  ['still to be earned again and again', { multiple: true }, 'grey', 'Seven days|Every day'],
])('an award %s', (_, changes, badge, texts) => {
  const { container } = render(
    <AwardCard award={{ ...award, ...changes }} deviceColors={deviceColors} />,
  )
  // Elements with children are skipped, since their textContent would repeat that of their leaves.
  // Joining the rest with a bar checks order and absence at once: a stray count or date would
  // change the string.
  const leaves = [...container.querySelectorAll('*')].filter(
    it => it.childElementCount === 0 && it.textContent,
  )
  expect(leaves.map(it => it.textContent).join('|')).toBe(texts)
  expect(container.querySelector('img')?.src).toContain(badge)
})

test('is chosen beside the card, which need not be pressable itself', () => {
  const toggle = jest.fn()
  render(
    <AwardCard
      award={award}
      deviceColors={deviceColors}
      showSelection
      isSelected
      onTogglePress={toggle}
    />,
  )
  expect(screen.queryByRole('button')).toBeNull()
  fireEvent.click(screen.getByRole('checkbox', { name: 'Seven days', checked: true }))
  expect(toggle).toHaveBeenCalledTimes(1)
})

test('a picture that does not come leaves a plain badge in its place', () => {
  const { container } = render(<AwardCard award={award} deviceColors={deviceColors} />)
  expect(container.querySelector('svg')).toBeNull()
  // No picture is loaded here, so the failure has to be fired by hand; the svg is what then takes
  // the place of the img.
  fireEvent.error(container.querySelector('img') as HTMLElement)
  expect(container.querySelector('img')).toBeNull()
  expect(container.querySelector('svg')).toBeTruthy()
})
