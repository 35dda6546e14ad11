import type { DragByMouse } from './contract'

/** Lists follow a finger by themselves. */
export const dragByMouse: DragByMouse = () => {}
