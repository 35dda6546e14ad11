import { BottomTabBarHeightContext } from '@react-navigation/bottom-tabs'
import { useContext } from 'react'
import { useWindowDimensions } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { SelfiePhotoData } from './selfiePhotoData'

const { selfieAspectRatio, selfieAspectRatioInverse } = SelfiePhotoData
const headerHeight = 60
/** Of the window, besides a selfie in its whole width */
const rest = 100

/**
 * The size of a large selfie below the header: as wide as the window, or `share` of its height where
 * that would be too high. `foot` is what must fit below it, and `room` what there is.
 */
export function useSelfieFrame(share: number, foot: number) {
  const { width, height } = useWindowDimensions()
  const { top, bottom } = useSafeAreaInsets()
  // The selfies may lie within a tab.
  const tabBar = useContext(BottomTabBarHeightContext) ?? 0
  const page = height - top - headerHeight - bottom - tabBar
  const whole = width * selfieAspectRatio
  const wanted = whole + rest > height ? share * height : whole
  const fitting = Math.min(wanted, page - foot)
  return {
    frame: { width: fitting * selfieAspectRatioInverse, height: fitting },
    room: page - fitting,
  }
}
