import type { CommandName } from './commands'
import type { Device } from './device'

/**
 * What becomes of a command: the device refuses it, it never arrives, which the engine notices,
 * nobody ever answers, or the device obeys and its answer comes late.
 */
export type FaultKind = 'refused' | 'lost' | 'silent' | 'late'

export type Fault = {
  /** "any" is whatever comes next. */
  command: CommandName | 'any'
  kind: FaultKind
  times: number
  /** How late an answer comes, in milliseconds. */
  delay: number
}

/** The fault that meets this command, and the device with one less of it. */
export function takeFault(
  device: Device,
  name: CommandName | undefined,
): { device: Device; fault?: Fault } {
  const fault = device.faults.find(it => it.command === 'any' || it.command === name)
  if (!fault) return { device }
  const left = { ...fault, times: fault.times - 1 }
  const faults = device.faults.flatMap(it => (it !== fault ? it : left.times > 0 ? left : []))
  return { device: { ...device, faults }, fault }
}
