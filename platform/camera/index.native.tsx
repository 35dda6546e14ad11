import { CameraView } from 'expo-camera'
import { useImperativeHandle, useRef } from 'react'
import { StyleSheet } from 'react-native'
import { filePath } from '../files/paths'
import type { CameraProps } from './contract'

export type { CameraHandle, CameraProps, PhotoFile } from './contract'

const noPhoto = 'The camera gave no photo'

export function Camera({ ref, onReady, onFailure }: CameraProps) {
  const camera = useRef<CameraView>(null)
  useImperativeHandle(ref, () => ({
    async takePhoto() {
      const photo = await camera.current?.takePictureAsync({ base64: true, quality: 0.6 })
      if (!photo?.base64) throw new Error(noPhoto)
      return `data:image/jpeg;base64,${photo.base64}`
    },
    async takePhotoFile() {
      const photo = await camera.current?.takePictureAsync({ quality: 0.85 })
      if (!photo) throw new Error(noPhoto)
      const { uri, width, height } = photo
      return { path: filePath(decodeURI(uri)), width, height }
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
