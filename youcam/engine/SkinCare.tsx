import { type SkinCareModule, type SkinCareProps, skinAnalysis } from '@qv/platform/skinAnalysis'
import { type Ref, useEffect, useEffectEvent, useImperativeHandle } from 'react'
import { View } from 'react-native'
import { linked } from './linked'
import { useEngineEvents } from './useEngineEvents'

export type SkinCareHandle = SkinCareModule & {
  /** Until the view has gone */
  addEventListener(name: string, listener: (event: unknown) => void): Promise<void>
}

const engine = () => linked(skinAnalysis.QVSkinCare, 'QVSkinCare')

const operations: SkinCareModule = {
  startCamera: async () => engine().startCamera(),
  capture: async () => engine().capture(),
  reset: async () => engine().reset(),
  analyze: async () => engine().analyze(),
  showAnalysis: async features => engine().showAnalysis(features),
  close: async () => engine().close(),
  isInitialized: async () => engine().isInitialized(),
}

/**
 * The engine's camera. It starts when it is first drawn; whoever draws it then calls `startCamera`,
 * and `close` before it goes.
 */
export function SkinCare({ ref, ...props }: SkinCareProps & { ref?: Ref<SkinCareHandle> }) {
  const addEventListener = useEngineEvents(() =>
    linked(skinAnalysis.QVSkinCareLib, 'QVSkinCareLib'),
  )
  useImperativeHandle(ref, () => ({ ...operations, addEventListener }))
  const EngineView = skinAnalysis.SkinCareView ?? MissingEngine
  return <EngineView {...props} />
}

/** Says so, or people would wait for a camera that never comes. */
function MissingEngine({
  settings,
  onInitialized,
  onCameraReady,
  onCheckedResult,
  onSetImage,
  ...view
}: SkinCareProps) {
  const tell = useEffectEvent(() =>
    onInitialized?.({ nativeEvent: { error: 'This version of the app cannot analyse photos.' } }),
  )
  useEffect(() => void tell(), [])
  return <View {...view} />
}
