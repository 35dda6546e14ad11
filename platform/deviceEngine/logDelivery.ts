import { network } from '../network'
import type { LogService } from './contract'
import type { Device } from './device'
import { type DeviceLog, waitingLogs } from './logs'

type Devices = {
  /** The connected ones whose logs the service does not have yet. */
  listWaiting(): Device[]
  tellSent(deviceId: string, logs: DeviceLog[]): Promise<void>
  /** The service has refused the one at hand. */
  askForToken(): void
}

const noService: LogService = () =>
  Promise.reject(new Error('The device engine has no service for its logs'))

const beginMs = 1000
const retryMs = 30_000

/**
 * Takes the logs of connected devices to the maker's service, in the person's name. What the
 * service does not take stays on its device, and goes with a new token, with the network, or later.
 */
export function createLogDelivery({ listWaiting, tellSent, askForToken }: Devices) {
  let post = noService
  let token = ''
  let isBusy = false
  let timer: ReturnType<typeof setTimeout> | undefined

  async function send(device: Device) {
    const logs = waitingLogs(device)
    const body = {
      // Body devices send a vertical tab in front of it.
      serialNumber: device.serialNumber.trim(),
      ownerHash: device.owner,
      firmwareVersion: device.firmware.version,
      logs: logs.map(({ id, eventName, payload, relatedData }) => ({
        id,
        eventName,
        payload,
        relatedData,
      })),
    }
    const answer = await post(body, token)
    if (answer === 'taken') await tellSent(device.id, logs)
    return answer
  }

  async function deliver() {
    timer = undefined
    if (isBusy || !token || !network.online) return
    isBusy = true
    const answers: string[] = []
    for (const device of listWaiting())
      answers.push(await send(device).catch(() => 'not taken' as const))
    isBusy = false
    if (listWaiting().length) later(answers.every(it => it === 'taken') ? beginMs : retryMs)
    if (answers.includes('token refused')) askForToken()
  }

  function later(ms: number) {
    clearTimeout(timer)
    timer = setTimeout(() => void deliver(), ms)
  }
  const hurry = () => later(0)
  network.onChange(hurry)

  return {
    /** Something waits. The app gets a moment to say more about a run that has just ended. */
    begin() {
      if (!timer && !isBusy) later(beginMs)
    },
    hurry,
    sendWith(service: LogService) {
      post = service
    },
    setToken(next: string) {
      // The same token would be refused again.
      if (next !== token) later(beginMs)
      token = next
    },
  }
}
