import type { Device } from '@qv/device-records/devices/Device'
import { useDeviceStore } from '@qv/device-records/devices/deviceStore'

/** A device as the phone has it by now: the record that a page or a list was given may be older. */
export function useStoredDevice<Given extends Device | undefined>(given: Given): Device | Given {
  const stored = useDeviceStore(s => s.devices.find(it => it.serialNumber === given?.serialNumber))
  return stored ?? given
}
