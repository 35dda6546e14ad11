import { createContext, type ReactNode } from 'react'

export const SkinFeatureContext = createContext(false)

/**
 * Stands around the navigator. The state itself loads with the first screen that reads it, and is
 * there until the app ends.
 */
export const SkinFeatureProvider = ({ children }: { children: ReactNode }) => (
  <SkinFeatureContext.Provider value>{children}</SkinFeatureContext.Provider>
)
