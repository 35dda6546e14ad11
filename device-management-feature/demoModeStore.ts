import { create } from 'zustand'

type DemoModeStore = { enabled: boolean; setEnabled: (enabled: boolean) => void }

/** Lets a distributor show the body device's screens. Off after every start of the app. */
export const useDemoModeStore = create<DemoModeStore>()(set => ({
  enabled: false,
  setEnabled: enabled => set({ enabled }),
}))
