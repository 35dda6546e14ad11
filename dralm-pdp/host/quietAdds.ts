import { createEvents } from '@qv/platform/createEvents'

/**
 * Something went into the cart on a page, or by a card, that keeps quiet about it: who has shown it
 * tells. Each comes with what is in the cart now.
 */
export const quietAdds = createEvents<number>()
