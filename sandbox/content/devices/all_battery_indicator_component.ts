/*
 * Pairs the four battery levels, from no bar to three, with the pictures battery-0 to battery-3.
 */
import { picture } from '../../pictures/index.ts'

export const all_battery_indicator_component = {
  title: 'Battery',
  battery_zero_bar_iconConnection: picture('battery-0'),
  battery_one_bar_iconConnection: picture('battery-1'),
  battery_two_bar_iconConnection: picture('battery-2'),
  battery_three_bar_iconConnection: picture('battery-3'),
}
