import type { Service } from '../router.ts'
import { deviceLogsOf } from '../world/deviceLogs.ts'
import { pastUseOf } from '../world/pastUse.ts'
import { operation, refusal } from './connectedDevicesAnswer.ts'

const root = '/connected-devices/api/v1'

/**
 * The devices that have sent logs for a person. The app says nothing of devices and slots yet, so
 * there is nothing to keep.
 */
export const connectedDevicesDevices: Service = ({ world }) => ({
  [`GET ${root}/mydevices`]: operation(world, ({ person }) => {
    const logs = [...pastUseOf(world, person), ...deviceLogsOf(world, person)]
    const devices = new Map(
      logs.map(({ serialNumber, eventName }) => {
        const isBody = eventName === 18
        const device = {
          serial_number: serialNumber,
          device_type: isBody ? 2 : 1,
          name: isBody ? 'Corvessa' : 'Glisane',
          sync_required: false,
          mute_audio: false,
        }
        return [serialNumber, device]
      }),
    )
    if (!devices.size) throw refusal('qv006')
    return [...devices.values()]
  }),
  [`POST ${root}/mydevices`]: operation(world, () => undefined),
  [`GET ${root}/device-treatments`]: operation(world, () => []),
  [`POST ${root}/device-treatments`]: operation(world, () => undefined),
})
