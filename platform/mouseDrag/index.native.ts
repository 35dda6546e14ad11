import type { DragByMouse, SwallowClick } from './contract'

/** Lists follow a finger by themselves. */
export const dragByMouse: DragByMouse = () => {}

/** A finger that swipes presses nothing. */
export const swallowClick: SwallowClick = () => {}
