/*
 * Carries a command to a device and its answer back, as tasks on the engine's clock. `send` uses
 * up a matching fault and queues the packet, `answer` lets the device obey and settles the call,
 * and `reply` does so later for a late answer. The link's `attempt` travels along, so a packet
 * does not outlive the link it was sent on.
 */
import { answerCommand, commandName, refuse, Status } from './commands'
import type { EngineCommand } from './contract'
import { takeFault } from './faults'
import { fail, findDevice, later, setDevice, succeed, type Task, type Turn } from './turn'

const answerMs = 60
const tellMs = 40
const lostMs = 120
const brokenLink = 'The connection broke before the device answered'

const isSameLink = (
  { world }: Turn,
  { deviceId, attempt }: { deviceId: string; attempt: number },
) => world.links[deviceId]?.stage === 'ready' && world.links[deviceId].attempt === attempt

/** A packet on its way to a device. */
export function send(turn: Turn, call: number, deviceId: string, command: EngineCommand) {
  const known = findDevice(turn, deviceId)
  const link = turn.world.links[deviceId]
  if (!known || link?.stage !== 'ready') return fail(turn, call, 'The device is not connected')
  const { device, fault } = takeFault(known, commandName(known.line, command))
  // Stored before the fault takes effect, so a lost or silent command uses up one of its `times`
  // too.
  setDevice(turn, device)
  if (fault?.kind === 'lost') return later(turn, lostMs, { kind: 'lose', call })
  if (fault?.kind === 'silent') return
  const { attempt } = link
  later(turn, answerMs, { kind: 'answer', deviceId, attempt, call, command, fault })
}

/** The device has the packet and does what it says. */
export function answer(turn: Turn, task: Extract<Task, { kind: 'answer' }>) {
  const { deviceId, attempt, call, command, fault } = task
  const device = findDevice(turn, deviceId)
  // The link broke on the way, so the device does not carry out the command, even if a new link
  // stands by now.
  if (!device || !isSameLink(turn, task)) return fail(turn, call, brokenLink)
  const answered =
    fault?.kind === 'refused'
      ? refuse(device, Status.invalidState)
      : answerCommand(device, command, turn.now)
  setDevice(turn, answered.device)
  const result = {
    commandType: command.packetTypeId,
    commandOperation: command.packetNameId,
    acknowledgementStatus: answered.status,
    payload: answered.payload,
  }
  // The device has already obeyed. With a `delay` of 7000 the answer comes 7060 ms after sending,
  // and if the link breaks before that, the call fails although the command took effect.
  if (fault?.kind === 'late') {
    later(turn, fault.delay, { kind: 'reply', deviceId, attempt, call, answer: result })
  } else {
    succeed(turn, call, result)
  }
  // Events follow 40 ms after the device obeys, so they can overtake a late answer.
  if (answered.events.length)
    later(turn, tellMs, { kind: 'tell', deviceId, events: answered.events })
}

/** An answer that comes late, if the link still stands. */
export function reply(turn: Turn, task: Extract<Task, { kind: 'reply' }>) {
  if (isSameLink(turn, task)) succeed(turn, task.call, task.answer)
  else fail(turn, task.call, brokenLink)
}
