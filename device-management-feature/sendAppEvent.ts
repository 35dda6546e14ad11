import type { AwardInputType } from '@qv/achievements-feature/records/AwardInputType'
import { sendAppEvent as send } from '@qv/achievements-feature/usageService'
import type { BLEDevice } from '@qv/qde-engine/stores/BLEDevice'
import { logDeviceError } from './deviceLog'

/** Tells the service of something that may earn the person an award. Nobody waits for it. */
export const sendAppEvent = (
  device: BLEDevice | undefined,
  language: string,
  type: AwardInputType,
  data: unknown,
): Promise<void> =>
  send(language, type, data).catch((error: unknown) =>
    logDeviceError(
      'Device Management:: sendAppEvent failed',
      'sendAppEvent',
      error,
      { type },
      device,
    ),
  )
