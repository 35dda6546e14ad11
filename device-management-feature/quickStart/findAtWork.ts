import { useDeviceStore } from '@qv/device-records/devices/deviceStore'
import { useConnectionsStateStore } from '@qv/qde-engine/stores/connectionsStore'

/** The first device that is at work by these reports, if the person has it. */
export function findAtWork<Report>(
  reports: ReadonlyMap<string, Report>,
  isAtWork: (report: Report) => boolean | undefined,
) {
  const [id, report] = [...reports].find(([, it]) => isAtWork(it)) ?? []
  const live = id && useConnectionsStateStore.getState().deviceConnections.get(id)?.device
  const device =
    live &&
    useDeviceStore.getState().devices.find(it => it.serialNumber === live.orvantaDeviceSerialNumber)
  return device && report && { device, live, report }
}
