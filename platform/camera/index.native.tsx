/*
 * Shows the phone's front camera and gives the parent a handle for taking photos. Both of its
 * methods go through `take`, which turns the picture's address into a path. They differ in the
 * file's fate: one removes it and returns the picture as text, the other leaves it to the caller.
 */
import { type CameraPictureOptions, CameraView } from 'expo-camera'
import { useImperativeHandle, useRef } from 'react'
import { StyleSheet } from 'react-native'
import { files } from '../files'
import { filePath } from '../files/paths'
import type { CameraProps } from './contract'

export type { CameraHandle, CameraProps, PhotoFile } from './contract'

const noPhoto = 'The camera gave no photo'

export function Camera({ ref, onReady, onFailure }: CameraProps) {
  const camera = useRef<CameraView>(null)
  async function take(options: CameraPictureOptions) {
    files.clearLeftovers()
    // With no camera mounted this gives undefined, which the check below turns into an error.
    const photo = await camera.current?.takePictureAsync(options)
    // On a full iPhone it has no file.
    if (!photo?.uri) throw new Error(noPhoto)
    return { ...photo, path: filePath(decodeURI(photo.uri)) }
  }
  useImperativeHandle(ref, () => ({
    async takePhoto() {
      const { path, base64 } = await take({ base64: true, quality: 0.6 })
      // The library writes a file in any case. One that stays goes when the app starts again.
      await files.remove(path).catch(() => {})
      // Checked after the removal, so the file does not stay behind when the text is lacking.
      if (!base64) throw new Error(noPhoto)
      return `data:image/jpeg;base64,${base64}`
    },
    async takePhotoFile() {
      const { path, width, height } = await take({ quality: 0.85 })
      return { path, width, height }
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
