import type { ImageProps } from 'expo-image'

/** The app's own files. Each is named by its path, with or without "file://" before it. */
export type Files = {
  /** Holds what shall stay on the phone. It may lie elsewhere after an update of the app. */
  readonly folder: string
  /** Makes the folders around it as well; one that is there already is fine. */
  makeFolder(path: string): Promise<void>
  move(from: string, to: string): Promise<void>
  /** Rejects with a `MissingFileError` where there is no such file. */
  remove(path: string): Promise<void>
}

export type FilePictureProps = Omit<ImageProps, 'source'> & {
  /** A file, or whatever else a picture can be read from */
  address: string
  /** It stands in a view of which a picture is taken. */
  isCaptured?: boolean
}
