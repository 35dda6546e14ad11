import { useSharedText } from '@qv/services/cms/useSharedText'
import type { ComponentProps } from 'react'
import { CircularProgress } from './CircularProgress'

type Props = Omit<
  ComponentProps<typeof CircularProgress>,
  'consultImage' | 'currentValue' | 'label'
> & {
  /** How far it has come */
  minValue?: number
  /** The address of the picture in the middle */
  consultImage?: string
}

const picture = 65

/** The ring of a consultation's progress, which is also said. */
export const CommonCircularProgress = ({ minValue, consultImage, ...ring }: Props) => (
  <CircularProgress
    label={useSharedText('progress', 'Progress')}
    currentValue={minValue}
    consultImage={consultImage}
    circularStyles={{
      top: (ring.size - picture) / 2,
      width: picture,
      height: picture,
      borderRadius: picture / 2,
    }}
    {...ring}
  />
)
