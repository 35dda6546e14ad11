import { captureRef } from 'react-native-view-shot'
import { keepForNow } from '../files/passingPictures'
import type { CaptureView } from './contract'

/** The library's own files lie in places that differ, and are not always cleared away. */
export const captureView: CaptureView = async view =>
  keepForNow(await captureRef(view, { format: 'jpg', quality: 1, result: 'base64' }))
