import { CameraView } from 'expo-camera'
import { useImperativeHandle, useRef } from 'react'
import { StyleSheet } from 'react-native'
import type { CameraProps } from './contract'

export type { CameraHandle, CameraProps } from './contract'

export function Camera({ ref, onReady, onFailure }: CameraProps) {
  const camera = useRef<CameraView>(null)
  useImperativeHandle(ref, () => ({
    async takePhoto() {
      const photo = await camera.current?.takePictureAsync({ base64: true, quality: 0.6 })
      if (!photo?.base64) throw new Error('The camera gave no photo')
      return `data:image/jpeg;base64,${photo.base64}`
    },
  }))
  return (
    <CameraView
      ref={camera}
      facing="front"
      mirror
      onCameraReady={onReady}
      onMountError={({ message }) => onFailure(message)}
      style={StyleSheet.absoluteFill}
    />
  )
}
