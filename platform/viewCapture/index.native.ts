import { captureRef } from 'react-native-view-shot'
import { filePath } from '../files/paths'
import type { CaptureView } from './contract'

export const captureView: CaptureView = async view =>
  filePath(await captureRef(view, { format: 'jpg', quality: 1, result: 'tmpfile' }))
