import { SelfiePhotoData } from '../selfies/selfiePhotoData'
import type { Size } from '../slide/moves'

const { selfieAspectRatio, selfieAspectRatioInverse } = SelfiePhotoData

/** Two selfies over each other: as high as the texts and buttons around them let them be */
export function slideSize(screen: Size, isAndroid: boolean): Size {
  const height = screen.height - 350 - (isAndroid ? 60 : 0)
  const width = height * selfieAspectRatioInverse
  if (width <= screen.width) return { width, height }
  return { width: 0.95 * screen.width, height: 0.95 * screen.width * selfieAspectRatio }
}

/** One of two selfies side by side, and the gap between them */
export function tileSize(screen: Size): Size & { gap: number } {
  const gap = (0.1 * screen.width) / 3
  const width = 0.45 * screen.width
  const height = width * selfieAspectRatio
  if (height + 400 <= screen.height) return { width, height, gap }
  return { width: 0.9 * width, height: 0.9 * height, gap }
}
