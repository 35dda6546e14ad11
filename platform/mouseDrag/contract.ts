/** Lets a mouse drag what a finger would swipe, until the page is left. */
export type DragByMouse = () => void

/** What lies under the mouse at the end of a drag has not been pressed. */
export type SwallowClick = () => void
