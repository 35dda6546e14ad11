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
  /** A file's text. Rejects with a `MissingFileError` where there is no such file. */
  read(path: string): Promise<string>
  /** Puts a text in the place of a file, as a whole: as on a full phone, the former one may stay. */
  write(path: string, text: string): Promise<void>
  /** What lies in a folder: nothing where there is no such folder. */
  list(path: string): Promise<ListedFile[]>
  /**
   * Deletes the pictures that earlier runs of the app have left where a camera and `captureView` put
   * theirs. It works once in each run, before the first new one.
   */
  clearLeftovers(): void
  /** Empties the phone's cache of pictures. Those of the CMS come anew. */
  emptyPictureCache(): Promise<void>
}

/** `time` is that of its last change, in milliseconds. */
export type ListedFile = { name: string; time: number }

export type FilePictureProps = Omit<ImageProps, 'source'> & {
  /** A file, or whatever else a picture can be read from */
  address: string
  /** For a picture within a view that `captureView` copies */
  isCaptured?: boolean
}
