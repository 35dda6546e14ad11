/** A browser has no start picture of its own. */
export const fadeStartPicture = () => {}
