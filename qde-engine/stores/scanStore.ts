/*
 * Holds the scanning flag and the devices found; changes to the list replace the array instead of
 * altering it, so subscribers notice them.
 */
import { create } from 'zustand'
import type { ScannedDevice } from './BLEDevice'

type ScanStore = {
  isScanning: boolean
  /** In the order of discovery. */
  scanResults: ScannedDevice[]
  addScanResult(device: ScannedDevice): void
  updateScanResult(device: ScannedDevice): void
  setScanResults(devices: ScannedDevice[]): void
  setScanning(isScanning: boolean): void
}

export const useScanStateStore = create<ScanStore>()((set, get) => ({
  isScanning: false,
  scanResults: [],
  // Does not look for the same id, so a device already listed belongs in updateScanResult, which
  // keeps its place.
  addScanResult: device => set({ scanResults: [...get().scanResults, device] }),
  updateScanResult: device =>
    set({ scanResults: get().scanResults.map(it => (it.id === device.id ? device : it)) }),
  setScanResults: scanResults => set({ scanResults }),
  setScanning: isScanning => set({ isScanning }),
}))
