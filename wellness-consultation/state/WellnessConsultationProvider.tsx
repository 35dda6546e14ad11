import { createContext, type ReactNode } from 'react'

export const WellnessContext = createContext(false)

/**
 * Stands around the navigator. The state itself loads with the first screen that reads it, and is
 * there until the app ends.
 */
export const WellnessConsultationProvider = ({ children }: { children: ReactNode }) => (
  <WellnessContext.Provider value>{children}</WellnessContext.Provider>
)
