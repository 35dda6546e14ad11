/** Where an element lies on the page. */
export type Frame = { x: number; y: number; width: number; height: number }

/** The part of the page that the notch and the phone's lower edge leave free. */
export type Room = { top: number; bottom: number }

/** A list hangs below its box, or above it where there is more room; it scrolls where both are short. */
export function placeList(box: Frame, listHeight: number, room: Room) {
  const end = box.y + box.height
  const below = room.bottom - end
  const above = box.y - room.top
  const hangs = listHeight < below || below >= above
  const maxHeight = Math.max(0, hangs ? below : above)
  const top = hangs ? end : box.y - Math.min(listHeight, maxHeight)
  return { left: box.x, top, width: box.width, maxHeight }
}
