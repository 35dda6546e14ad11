/** A browser scales the whole page, not single texts, so there is nothing to turn off. */
export const turnOffTextScaling = () => {}
