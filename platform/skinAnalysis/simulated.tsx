/*
 * Offers the engine's view and its module, tied together by the `current` session. Mounting the
 * view opens a session, and the module's calls are recorded and passed on to it. What the session
 * shows comes back as the view's state, and what it tells goes to the view's handlers. Once the
 * view is gone, new calls reject.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { Image, StyleSheet, View } from 'react-native'
import { record } from '../bench/hub'
import { Camera, type CameraHandle } from '../camera'
import type { SkinAnalysisEngine, SkinCareModule, SkinCareProps } from './contract'
import { DrawnFace } from './DrawnFace'
import { FaceMarks } from './FaceMarks'
import { drawnPhoto, emptyScene, openSession, type Session } from './openSession'

/** The session of the view that was drawn last */
let current: Session | undefined

/**
 * Records first, so that a call without a view is on record too.
 */
function session(operation: keyof SkinCareModule, ...args: unknown[]) {
  record('skinAnalysis', operation, ...args)
  if (!current) throw new Error('The engine has no view in the page')
  return current
}

/**
 * The functions are async so that the error of `session` becomes a rejection. Each call looks the
 * session up anew, as the view may have changed.
 */
const QVSkinCare: SkinCareModule = {
  startCamera: async () => session('startCamera').startCamera(),
  capture: async () => session('capture').capture(),
  reset: async () => session('reset').reset(),
  analyze: async () => session('analyze').analyze(),
  showAnalysis: async features => session('showAnalysis', features).showAnalysis(features),
  close: async () => session('close').close(),
  isInitialized: async () => session('isInitialized').isInitialized(),
}

function SkinCareView({
  settings,
  onInitialized,
  onCameraReady,
  onCheckedResult,
  onSetImage,
  style,
  ...view
}: SkinCareProps) {
  const [scene, setScene] = useState(emptyScene)
  const camera = useRef<CameraHandle>(null)
  // The view's own session, for its camera's events: `current` may already belong to another view.
  const opened = useRef<Session>(undefined)
  const handlers = { onInitialized, onCameraReady, onCheckedResult, onSetImage }
  // Reaches the handlers of the latest drawing, so the effect need not open a new session when
  // they change.
  const tell = useEffectEvent((event: keyof typeof handlers, nativeEvent: object) =>
    (handlers[event] as ((event: object) => void) | undefined)?.({ nativeEvent }),
  )
  useEffect(() => {
    // Steps that still wait when the view goes will end later; this keeps them from reaching it.
    let isShown = true
    const own = openSession({
      show: next => isShown && setScene(next),
      tell: (event, nativeEvent) => isShown && tell(event, nativeEvent),
      async takePhoto() {
        if (!camera.current) throw new Error('The camera has gone')
        return camera.current.takePhoto()
      },
    })
    opened.current = own
    current = own
    return () => {
      isShown = false
      own.end()
      // A newer view may have put its session here already, and that one must stay.
      if (current === own) current = undefined
    }
  }, [])

  // The camera stays mounted beneath the photo, so a reset has only to take the photo away.
  const { photo, scores, features } = scene
  return (
    <View style={[styles.view, style]} {...view}>
      {scene.camera === 'real' && (
        <Camera
          ref={camera}
          onReady={() => opened.current?.cameraReady()}
          onFailure={() => opened.current?.cameraFailed()}
        />
      )}
      {(scene.camera === 'drawn' || photo === drawnPhoto) && <DrawnFace />}
      {photo && photo !== drawnPhoto && (
        <Image source={{ uri: photo }} resizeMode="cover" style={StyleSheet.absoluteFill} />
      )}
      {photo && scores && <FaceMarks scores={scores} features={features} />}
    </View>
  )
}

const styles = StyleSheet.create({ view: { overflow: 'hidden', backgroundColor: '#1B1B1F' } })

/** The engine's other modules have no caller in the app, so that nobody needs them simulated. */
export const skinAnalysis = { SkinCareView, QVSkinCare } satisfies SkinAnalysisEngine
