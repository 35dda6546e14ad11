import { create } from 'zustand'
import { logEntries } from './logEntries'
import { withoutEntry } from './mapEntries'

/** 0 to 100. */
export type FirmwareStatus = { percentComplete: number }

type FirmwareStore = {
  /** By Bluetooth id. An entry stays with its last value after the update. */
  firmwareStatuses: Map<string, FirmwareStatus>
  /** The Bluetooth ids of the devices that are getting new firmware now */
  updating: ReadonlySet<string>
  setFirmwareStatus(id: string, status: FirmwareStatus): void
  setUpdating(id: string, isUpdating: boolean): void
  removeFirmwareStatus(id: string): void
  logState(): void
}

export const useFirmwareStateStore = create<FirmwareStore>()((set, get) => ({
  firmwareStatuses: new Map(),
  updating: new Set(),
  setFirmwareStatus: (id, status) =>
    set({ firmwareStatuses: new Map(get().firmwareStatuses).set(id, status) }),
  setUpdating(id, isUpdating) {
    const others = [...get().updating].filter(it => it !== id)
    set({ updating: new Set(isUpdating ? [...others, id] : others) })
  },
  removeFirmwareStatus: id => set({ firmwareStatuses: withoutEntry(get().firmwareStatuses, id) }),
  logState: () => logEntries('firmware-state', get().firmwareStatuses),
}))
