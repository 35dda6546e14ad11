import { syncPresets } from '../../devices/syncPresets'
import { forgetDeletedPresets } from './deletedPresets'

/**
 * Writes the phone's presets to a facial device, but for treatments that were deleted on another
 * phone: no device takes a preset that nobody knows.
 */
export function syncKnownPresets(serialNumber: string): Promise<void> {
  forgetDeletedPresets(serialNumber)
  return syncPresets(serialNumber)
}
