/*
 * Shows the engine's make-up view and gives the parent a handle with its operations and events.
 * Where the platform has no such view a plain View stands in, and the handle is still there.
 */
import { skinAnalysis } from '@qv/platform/skinAnalysis'
import { type Ref, useImperativeHandle } from 'react'
import { View, type ViewProps } from 'react-native'
import { linked } from './linked'
import { useEngineEvents } from './useEngineEvents'

/**
 * Looked up at each call, so importing this module does not touch the engine.
 */
const engine = () => linked(skinAnalysis.QVPhotoMakeup, 'QVPhotoMakeup')

/**
 * Being async, these turn an error thrown by the lookup into a rejected promise.
 */
const operations = {
  isInitialized: async () => engine().isInitialized(),
  apply: async (options: unknown) => engine().apply(options),
  clear: async (options: unknown) => engine().clear(options),
  reset: async () => engine().reset(),
}

export type PhotoMakeupHandle = typeof operations & {
  /** Until the view has gone */
  addEventListener(name: string, listener: (event: unknown) => void): Promise<void>
}

/** The engine's make-up on a photo. */
export function PhotoMakeup({ ref, ...props }: ViewProps & { ref?: Ref<PhotoMakeupHandle> }) {
  const addEventListener = useEngineEvents(engine)
  useImperativeHandle(ref, () => ({ ...operations, addEventListener }))
  const EngineView = skinAnalysis.PhotoMakeupView ?? View
  return <EngineView {...props} />
}
