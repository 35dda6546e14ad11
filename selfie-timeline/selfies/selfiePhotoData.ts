import { Dimensions } from 'react-native'

/** The measures that the screens of the selfies share */
export const SelfiePhotoData = {
  selfieAspectRatioWidth: 3,
  selfieAspectRatioHeight: 4,
  /** Height by width */
  selfieAspectRatio: 4 / 3,
  /** Width by height */
  selfieAspectRatioInverse: 3 / 4,
  /** A screen that is drawn anew with its window reads `useWindowDimensions` instead. */
  getTrueDimensions() {
    const { width, height } = Dimensions.get('window')
    return { width, height }
  },
  selfieListItemMargin: 10,
  selfieSelectedScale: 28,
  selfieSelectedMargin: 14,
} as const
