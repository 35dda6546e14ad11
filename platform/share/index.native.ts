import { shareAsync } from 'expo-sharing'
import { whilePhoneShows } from '../aboveModals/phonePages'
import type { SharePicture } from './contract'

export const sharePicture: SharePicture = ({ title, address }) =>
  whilePhoneShows(() =>
    shareAsync(address, { dialogTitle: title, mimeType: 'image/jpeg', UTI: 'public.jpeg' }),
  )
