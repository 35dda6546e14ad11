import type { Ref } from 'react'

/**
 * The camera beside the screen, mirrored as people know themselves; fills its parent. Ask for the
 * permission first.
 */
export type CameraProps = {
  ref?: Ref<CameraHandle>
  /** Its picture shows. */
  onReady: () => void
  /** There is no camera, or it cannot be used. */
  onFailure: (reason: string) => void
}

export type CameraHandle = {
  /** Gives the photo as a data address, so that it lies nowhere else. */
  takePhoto(): Promise<string>
  /** Leaves the photo as a file, for the caller to move where it shall stay, or to delete. */
  takePhotoFile(): Promise<PhotoFile>
}

/** Its path, and its size in pixels */
export type PhotoFile = { path: string; width: number; height: number }
