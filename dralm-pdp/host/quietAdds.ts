import { createEvents } from '@qv/platform/createEvents'

/**
 * Something went into the cart on a page that keeps quiet about it: who opened the page tells. The
 * event says how far above the lower edge there is room for that.
 */
export const quietAdds = createEvents<number>()
