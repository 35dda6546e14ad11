import { shareAsync } from 'expo-sharing'
import { whilePhoneShows } from '../aboveModals/phonePages'
import type { SharePicture } from './contract'

/**
 * The picture's ending says what it is. Told the type as well, an iPhone would share a copy, which
 * stays on it for long.
 */
export const sharePicture: SharePicture = ({ title, address }) =>
  whilePhoneShows(() => shareAsync(address, { dialogTitle: title }))
