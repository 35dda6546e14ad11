/** Lets a mouse drag what a finger would swipe, until the page is left. */
export type DragByMouse = () => void
