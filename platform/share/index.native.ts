import { shareAsync } from 'expo-sharing'
import type { SharePicture } from './contract'

export const sharePicture: SharePicture = ({ title, address }) =>
  shareAsync(address, { dialogTitle: title, mimeType: 'image/jpeg', UTI: 'public.jpeg' })
