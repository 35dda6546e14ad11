import { createEvents } from '@qv/platform/createEvents'

/** Something went into the cart on a page that keeps quiet about it: who opened the page tells. */
export const quietAdds = createEvents<void>()
