import { extendBench } from '../bench/hub'
import {
  attachHead,
  type ByHand,
  type Choice,
  contact,
  dock,
  hold,
  press,
  report,
  set,
  sleep,
  undock,
  wakeUp,
} from './byHand'
import type { CommandName } from './commands'
import { createDevice, type DeviceSetup, type Firmware, silently } from './device'
import type { FaultKind } from './faults'
import { type SerumReading, serumScripts } from './liveSamples'
import { breakRun, type StateName } from './run'
import { emit, findSimulated, happen, simulatedDevices, surroundings } from './simulator'

/** A device in somebody's hand. Each operation resolves when it has taken effect. */
function handleOf(id: string) {
  const act = (action: ByHand) => happen({ kind: 'byHand', deviceId: id, action })
  return {
    id,
    get state() {
      return findSimulated(id)
    },
    dock: () => act(dock),
    undock: () => act(undock),
    /** Attaches the head with this id; "" takes it off. */
    head: (head: string) => act(attachHead(head)),
    battery: (level: number) => act(set({ battery: level })),
    owner: (hash: string) => act(set({ owner: hash })),
    sleep: () => act(sleep),
    wake: () => act(wakeUp),
    /** Out of Bluetooth's reach, which breaks the link. */
    leave: () => act(set({ inReach: false })),
    comeBack: () => act(set({ inReach: true })),
    /**
     * The button: starts, pauses and resumes a run; held down, it ends it. A start takes what the
     * person has chosen on the device: `{ slot: 3 }` or, on a body device, `{ seconds: 120 }`.
     */
    press: (choice?: Choice) => act(press(choice)),
    hold: () => act(hold),
    /** What it runs ends in an error, without a log. */
    breakOff: () => act(breakRun),
    /** On and off the skin, which a body device notices. */
    touch: () => act(contact(true)),
    lift: () => act(contact(false)),
    /** Any state, such as "movementAlert" or "unknownError", while the run goes on. */
    report: (state: StateName, seconds?: number) => act(report(state, seconds)),
    serum: (script: keyof typeof serumScripts | SerumReading[]) =>
      act(set({ serum: typeof script === 'string' ? serumScripts[script] : script })),
    firmware: (firmware: Partial<Firmware>) =>
      act(device => silently(device, { firmware: { ...device.firmware, ...firmware } })),
    /** Puts the device into firmware-recovery mode. */
    recovery: () => act(set({ isDFUMode: true })),
    connectDelay: (ms: number) => act(set({ connectDelay: ms })),
    /** The next connections are refused. */
    refuse: (count = 1) => act(set({ refuses: count })),
    /**
     * What becomes of the next command of this name, or of "any": 'refused', 'lost', 'silent' (no
     * answer at all) or 'late' (it works, but the answer takes `delay` ms).
     */
    fault: (
      command: CommandName | 'any',
      kind: FaultKind,
      { times = 1, delay = 7000 }: { times?: number; delay?: number } = {},
    ) =>
      act(device =>
        silently(device, { faults: [...device.faults, { command, kind, times, delay }] }),
      ),
    /** Takes back all faults and refusals to come. */
    repair: () => act(set({ faults: [], refuses: 0 })),
  }
}

const devices = {
  add(setup: DeviceSetup) {
    const { setups } = surroundings.devices.value
    const device = createDevice(setup, setups.length + 1)
    surroundings.devices.change({ setups: [...setups, setup] })
    void happen({ kind: 'add', device })
    return handleOf(device.id)
  },
  list: () => simulatedDevices().map(it => handleOf(it.id)),
  /** By the beginning of its name, such as "Glisane". */
  find(name: string) {
    const device = simulatedDevices().find(it => it.name.startsWith(name))
    if (!device) throw new Error(`No device's name begins with "${name}"`)
    return handleOf(device.id)
  },
  /** What the engine itself may report. */
  expireToken: () => emit('onJWTInvalidated', undefined),
  reportError: (title: string, message: string) => emit('onRwmGattError', { title, message }),
  /** The engine lets go of every device and of the app. */
  async release() {
    for (const { id } of simulatedDevices()) await happen({ kind: 'disconnect', deviceId: id })
    emit('onRelease', undefined)
  },
}

const entries = {
  devices,
  bluetooth: (on: boolean) => surroundings.bluetooth.change({ on }),
  /** How many times as fast as real ones the devices live; answers what holds from now on. */
  speed(factor?: number) {
    if (factor !== undefined) surroundings.speed.change({ factor })
    return surroundings.speed.value.factor
  },
}

type Entries = typeof entries

declare global {
  interface Bench extends Entries {}
}

extendBench(entries)
