import { create } from 'zustand'
import { logEntries } from './logEntries'
import { withoutEntry } from './mapEntries'

/** 0 to 100. */
export type FirmwareStatus = { percentComplete: number }

type FirmwareStore = {
  /** By Bluetooth id. An entry stays with its last value after the update. */
  firmwareStatuses: Map<string, FirmwareStatus>
  setFirmwareStatus(id: string, status: FirmwareStatus): void
  removeFirmwareStatus(id: string): void
  logState(): void
}

export const useFirmwareStateStore = create<FirmwareStore>()((set, get) => ({
  firmwareStatuses: new Map(),
  setFirmwareStatus: (id, status) =>
    set({ firmwareStatuses: new Map(get().firmwareStatuses).set(id, status) }),
  removeFirmwareStatus: id => set({ firmwareStatuses: withoutEntry(get().firmwareStatuses, id) }),
  logState: () => logEntries('firmware-state', get().firmwareStatuses),
}))
