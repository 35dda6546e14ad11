/** Lets a mouse drag what a finger would swipe, until the page is left. */
export type DragByMouse = () => void

/** Keeps the end of a drag from pressing what lies under the mouse. */
export type SwallowClick = () => void
