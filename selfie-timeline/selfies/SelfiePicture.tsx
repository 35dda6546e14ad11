/*
 * Shows a selfie from its file. `base64` holds a file name, from which the address is made here,
 * so callers cannot pass their own.
 */
import { FilePicture } from '@qv/platform/files'
import type { ComponentProps } from 'react'
import type { Selfie } from './Selfie'
import { SelfieFileSystem } from './selfieFiles'

type Props = Omit<ComponentProps<typeof FilePicture>, 'address'> & { selfie: Selfie }

export const SelfiePicture = ({ selfie, ...props }: Props) => (
  <FilePicture address={SelfieFileSystem.platformDependentFilePath(selfie.base64)} {...props} />
)
